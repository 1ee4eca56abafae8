/*
 * Scales the boss evenly over two seconds, starting from his size when the act was created. Begin
 * turns on the dust and the screen effect. Leave turns both off, whether the growth is complete or
 * abandoned.
 */
namespace Linxi.Game;

/// <summary>The Butcher grows, in a cloud of dust.</summary>
sealed class ButcherGrowth(ZombieBossButcher butcher, float scale) : BossAct
{
    const float Seconds = 2;

    readonly float startScale = butcher.Scale;
    float timer;

    public override void Begin()
    {
        butcher.anim.CrossFade("snarlStart", 0.2f);
        butcher.bossDust?.SetRun(true);
        ScreenEffect.INSTANCE?.ChangeQuality(ScreenQuality.High);
        ScreenEffect.INSTANCE?.PushEffect(CEffect.BossBomb);
    }

    public override void Step()
    {
        butcher.Brake();
        butcher.FaceVictim();
        timer += Time.Delta;
        // Capped at 1, so the last step lands on the target scale. From 1 to 2, one second gives
        // 1.5.
        float grown = Math.Min(timer / Seconds, 1);
        butcher.Owner.LocalScale = new(float.Lerp(startScale, scale, grown));
        if (grown < 1) return;
        butcher.anim.CrossFade("snarlEnd", 0.2f);
        butcher.Done();
    }

    public override void Leave()
    {
        butcher.bossDust?.SetRun(false);
        ScreenEffect.INSTANCE?.PopEffect(CEffect.BossBomb);
    }
}
