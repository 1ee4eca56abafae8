/*
 * Runs one timer in real time and acts as it passes 0, time1 and time2, then winds it back after
 * time3.
 */
namespace Linxi.Game;

/// <summary>Loops a demonstration of an energy pack: its picture moves, then its contents take its place.</summary>
public sealed class EnergyShowItem : Component
{
    public float time1 = 2, time2 = 5, time3 = 6;

    public List<UITweener> tweeners = [], addTweeners = [];

    /// <summary>
    /// The first round starts after 2 seconds, later ones 1 second after the rewind to -1.
    /// </summary>
    float timer = -2;

    protected override void Step()
    {
        float previous = timer;
        timer += Time.RealDelta;
        if (Passes(0)) tweeners.ForEach(tween => tween.Replay());
        if (Passes(time1)) Swap(tweeners, addTweeners, tween => tween.Replay());
        if (Passes(time2)) Swap(addTweeners, tweeners, tween => tween.ResetFactor());
        if (timer > time3) timer = -1;

        // True in a single step per round, even if a frame jumps the mark: 1.98 to 2.01 passes 2.
        bool Passes(float time) => previous < time && timer >= time;
    }

    static void Swap(List<UITweener> leaving, List<UITweener> coming, Action<UITweener> begin)
    {
        leaving.ForEach(tween => tween.Owner.Active = false);
        foreach (var tween in coming)
        {
            tween.Owner.Active = true;
            begin(tween);
        }
    }
}
