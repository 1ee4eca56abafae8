namespace Linxi.Game;

/// <summary>The Wolf King hunts the nearest of those whom the hero protects.</summary>
public sealed class WereWolfMoveToNpcNode : WereWolfHuntNode
{
    protected override void Drive(ZombieWereWolf wolf) => wolf.MoveToNPC(this);
}
