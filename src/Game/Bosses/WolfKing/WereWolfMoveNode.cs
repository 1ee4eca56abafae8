namespace Linxi.Game;

/// <summary>The Wolf King runs to a place.</summary>
public sealed class WereWolfMoveNode : BossNode<ZombieWereWolf>
{
    public Vector3 bossPosition;

    protected override void Drive(ZombieWereWolf wolf) => wolf.MoveToPoint(this);
}
