/*
 * Shows the poster of the beaten boss, then reveals bulletObj with two shots and a shake after a
 * delay in real time. Show resets the timer and hides bulletObj, whose Active flag then tells Step
 * whether the shots have come, so they come once per showing.
 */
namespace Linxi.Game;

/// <summary>Celebrates the first victory over a boss, whose poster gets shot through.</summary>
[MenuScreen(1015, "boss-defeated")]
public sealed class MenuBossDefeat : BossPoster
{
    const float SecondsToShots = 1, SecondsBetweenShots = 0.2f;

    public SceneObject bulletObj;
    public CameraShakeEffect shakeEffect;
    public Label title;

    float timer;

    /// <summary>
    /// Counts on currentBlock having moved on: at 3, the beaten boss is that of area 2.
    /// </summary>
    protected override int Area => ProfileStgData.currentBlock - 1;

    protected override string Event => "beaten";

    public override void Show()
    {
        AudioManager.INSTANCE.Play("Bg/win");
        timer = 0;
        bulletObj.Active = false;
        base.Show();
    }

    public override void Refresh()
    {
        base.Refresh();
        title.Word = ProfileStgData.currentBlock < Constants.MAP_NUMBER ? "boss_new_area" : "boss_last_area";
    }

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (bulletObj.Active || timer <= SecondsToShots) return;
        bulletObj.Active = true;
        AudioManager.INSTANCE.Play("Gun/fire");
        AudioManager.INSTANCE.PlayDelay("Gun/fire", SecondsBetweenShots);
        shakeEffect.StartShake(5, 5, 0, circleTime: 0.04f, acc: 10, shakeCount: 5);
    }
}
