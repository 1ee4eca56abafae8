namespace Linxi.Game;

/// <summary>Base of the nodes in which the Wolf King hunts somebody down and strikes a number of times.</summary>
public abstract class WereWolfHuntNode : BossNode<ZombieWereWolf>
{
    /// <summary>
    /// Seconds from his arrival to the first blow, and from one to the next; then the damage of each, and how many.
    /// </summary>
    public FloatParameter? startAttackInterval, attackInterval, dmg, attackCount;

    /// <summary>Whether he bites instead of clawing.</summary>
    public bool isBite;

    public float StartInterval => startAttackInterval?.In(blackBoard) ?? 1;
    public float Interval => attackInterval?.In(blackBoard) ?? 3;
    public float Damage => dmg?.In(blackBoard) ?? 0;
    public int Count => attackCount?.WholeIn(blackBoard) ?? 1;
}
