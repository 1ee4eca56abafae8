/*
 * Plays a chain of timed steps in which each starts the next. Show displays the level before the
 * new one and grows the badge; the end of that tween calls TweenEnd, which switches the number,
 * shrinks the badge, drops the gems and starts Shoot. Shoot then reveals the holes one after the
 * other.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>Celebrates a new player level: the number grows and changes, then gems rain and three shots ring out.</summary>
public sealed class MessageBoxLevelUp : BoxPanel
{
    const float GrowSeconds = 0.6f;
    const int Gems = 3;

    /// <summary>
    /// Seconds since the start of Shoot, not pauses between shots: the second shot comes 0.2 s
    /// after the first. Keep them ascending, as the loop waits for them in order.
    /// </summary>
    static readonly float[] shotTimes = [0.5f, 0.7f, 0.8f];

    public SceneObject badge;
    public Label levelLabel;
    public CameraShakeEffect shakeEffect;
    public List<SceneObject> holes = [];

    public override void Show(string detail)
    {
        levelLabel.Text = $"{Box.Count - 1}";
        foreach (var hole in holes)
            hole.Active = false;
        var grow = TweenScale.Begin(badge, GrowSeconds, new(1.35f, 1.35f, 1));
        grow.from = Vector3.One;
        grow.method = UITweener.Method.EaseIn;
        grow.onFinished = _ => TweenEnd();
    }

    void TweenEnd()
    {
        levelLabel.Text = $"{Box.Count}";
        TweenScale.Begin(badge, 0.25f, Vector3.One).method = UITweener.Method.BackOut;
        Menu.INSTANCE?.goldEffect.ShowFall(MoneyType.Gold, Gems);
        StartCoroutine(Shoot());
    }

    IEnumerator Shoot()
    {
        double start = Time.Real;
        // Zip stops at the shorter list, so a fourth hole would stay hidden and two holes would
        // give two shots.
        foreach (var (hole, time) in holes.Zip(shotTimes))
        {
            yield return Wait.Until(() => Time.Real >= start + time);
            hole.Active = true;
            AudioManager.INSTANCE.PlayIgnoreTimeScale("Gun/fire");
            shakeEffect.StartShake(5, 5, 0, circleTime: 0.04f, acc: 10, shakeCount: 5);
        }
    }
}
