namespace Linxi.Game;

/// <summary>The Wolf King follows the path on its object, over the roofs.</summary>
public sealed class WereWolfMoveOnPointNode : BossPathNode<ZombieWereWolf>
{
    protected override bool StopsBoss => true;

    protected override void Drive(ZombieWereWolf wolf) => wolf.MoveOnLineTo(this);
}
