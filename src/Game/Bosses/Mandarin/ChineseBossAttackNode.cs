namespace Linxi.Game;

/// <summary>The Mandarin goes for the hero and lashes him with his sleeves, until the last blow has landed.</summary>
public sealed class ChineseBossAttackNode : ChineseBossNode
{
    /// <summary>Seconds from his arrival to the first blow, and from one to the next.</summary>
    public float startAttackInterval = 1, attackInterval = 4;

    /// <summary>The damage of a blow; 0 keeps the last one.</summary>
    public float dmg;

    public int attackCount = 8;

    protected override void Drive(ZombieChineseBoss boss) => boss.MoveAttack(this);
}
