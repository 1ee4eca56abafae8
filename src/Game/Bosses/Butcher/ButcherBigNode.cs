namespace Linxi.Game;

/// <summary>The Butcher grows to a scale. Once begun, nothing but his death stops it.</summary>
public sealed class ButcherBigNode : BossNode<ZombieBossButcher>
{
    public float targetScale = 2;

    protected override bool StopsBoss => false;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.BossBomb);

    protected override void Drive(ZombieBossButcher butcher) => butcher.Big(this);
}
