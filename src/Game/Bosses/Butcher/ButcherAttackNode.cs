namespace Linxi.Game;

/// <summary>The Butcher goes up to the hero and strikes him with both cleavers, until the last blow has landed.</summary>
public sealed class ButcherAttackNode : BossNode<ZombieBossButcher>
{
    public bool isRunAway;
    public float desiredSpeed = 3;

    /// <summary>Seconds from his arrival to the first blow, and from one to the next.</summary>
    public float startAttackInterval = 1, attackInterval = 4;

    public int attackCount = 10;
    public float damage = 10;

    protected override void Drive(ZombieBossButcher butcher) => butcher.MoveToAttack(this);
}
