namespace Linxi.Game;

/// <summary>The Wolf King hunts the hero.</summary>
public sealed class WereWolfMoveToHeroNode : WereWolfHuntNode
{
    protected override void Drive(ZombieWereWolf wolf) => wolf.MoveToHero(this);
}
