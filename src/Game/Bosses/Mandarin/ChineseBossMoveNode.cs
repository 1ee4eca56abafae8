namespace Linxi.Game;

/// <summary>The Mandarin hops to a place.</summary>
public sealed class ChineseBossMoveNode : ChineseBossNode
{
    public Vector3 bossPosition;

    protected override void Drive(ZombieChineseBoss boss) => boss.MoveTo(this);
}
