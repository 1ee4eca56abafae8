namespace Linxi.Game;

/// <summary>The Convict follows the path on its object, and throws masonry at the hero from its end.</summary>
public sealed class PrisonBossAttackNode : BossPathNode<ZombiePrisonBoss>
{
    public int attackCount = 2;
    public float dmg = 10;

    protected override void Drive(ZombiePrisonBoss convict) => convict.MoveToAttack(this);
}
