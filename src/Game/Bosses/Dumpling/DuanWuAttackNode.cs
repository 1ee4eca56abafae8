namespace Linxi.Game;

/// <summary>The Dumpling goes up to the hero and strikes him, until the last blow has landed.</summary>
public sealed class DuanWuAttackNode : PatientBossNode<ZombieDuanWuBoss>
{
    public float moveSpeed = 3;

    /// <summary>Seconds from his arrival to the first blow, and from one to the next.</summary>
    public float startAttackInterval = 1, attackInterval = 4;

    public int attackCount = 10;

    /// <summary>The damage of a blow; 0 keeps the last one.</summary>
    public float damage = 10;

    protected override void Drive(ZombieDuanWuBoss boss) => boss.MoveToAttack(this);
}
