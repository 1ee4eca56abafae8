namespace Linxi.Game;

/// <summary>The Spider follows the path on its object, goes for the hero from its end, and strikes.</summary>
public sealed class JiayeziAttackNode : BossPathNode<ZombieJiayeziBoss>
{
    public float moveSpeed = 5;

    /// <summary>Seconds from its arrival to the first blow, and from one to the next.</summary>
    public float startAttackInterval = 2, attackInterval = 4;

    public int attackCount = 1;
    public float attackDmg = 1;

    protected override void Drive(ZombieJiayeziBoss spider) => spider.MoveToAttack(this);
}
