namespace Linxi.Game;

/// <summary>The Butcher follows the hero and throws his cleavers at him, a number of times.</summary>
public sealed class ButcherFollowThrowNode : BossNode<ZombieBossButcher>
{
    public bool isRunAway;
    public float desiredSpeed = 6;

    /// <summary>Seconds of aiming before the first throw, and before each further one.</summary>
    public float startAttackInterval = 1, attackInterval = 4;

    public int attackCount = 100;

    /// <summary>The distance to which he approaches, and the greatest distance from which he throws.</summary>
    public float minThrowDist = 50, maxThrowDist = 100;

    /// <summary>
    /// The health that he can lose before a throw is interrupted, in points or as a fraction of his full health.
    /// </summary>
    public bool isBossHpCutPercent;
    public float bossHpPercent = 0.01f, bossHpAmount = 20;

    protected override void Drive(ZombieBossButcher butcher) => butcher.FollowToThrow(this);
}
