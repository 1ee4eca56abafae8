/*
 * Alternates between following the hero and aiming at him. While aiming, each step first finishes
 * the previous throw, then restarts the countdown until the blades are drawn, goes back to
 * following, breaks off or throws, in that order of precedence. An interrupted throw counts
 * towards the total too.
 */
namespace Linxi.Game;

/// <summary>
/// The Butcher follows the hero until he has him in sight, aims, and throws both cleavers. Enough damage interrupts a throw.
/// </summary>
sealed class ButcherThrow(ZombieBossButcher butcher, ButcherFollowThrowNode node, float speed) : BossAct
{
    const float ThrowSeconds = 1, StunSeconds = 1, LookInterval = 1, AimBraking = 2;

    readonly HpBudget patience = new(node.isBossHpCutPercent, node.bossHpPercent, node.bossHpAmount);
    int count = node.attackCount;
    float timer, lookTimer;
    bool isFollowing, hasThrown;

    bool CanThrow => butcher.VictimDistance < node.maxThrowDist && butcher.SeesVictim;

    public override void Begin()
    {
        isFollowing = !CanThrow;
        Aim();
    }

    public override void Step()
    {
        if (isFollowing)
        {
            Follow();
            return;
        }
        butcher.FaceVictim();
        butcher.Brake(AimBraking);
        timer += Time.Delta;
        if (hasThrown) PickUp();
        else if (!butcher.DrawBlades()) Aim();
        else if (!CanThrow) LoseSight();
        else if (patience.IsSpent) Break();
        else if (timer > node.attackInterval) Throw();
    }

    public override void NoteLoss(float points, float fraction) => patience.Take(points, fraction);

    /// <summary>
    /// Closes in to minThrowDist, though he may throw from up to maxThrowDist, so small moves of
    /// the hero don't set him walking again. Within that distance, the line of sight is checked
    /// about once a second.
    /// </summary>
    void Follow()
    {
        butcher.WalkToVictim(speed);
        if (butcher.VictimDistance >= node.minThrowDist || (lookTimer += Time.Delta) <= LookInterval) return;
        lookTimer = 0;
        if (!butcher.SeesVictim) return;
        butcher.Stand();
        isFollowing = false;
        Aim();
    }

    void LoseSight()
    {
        isFollowing = true;
        patience.Refill();
    }

    /// <summary>
    /// With intervals of 4 and 1, the timer starts at 3, so the throw comes about one second later.
    /// </summary>
    void Aim() => timer = node.attackInterval - node.startAttackInterval;

    /// <summary>
    /// The timer starts at its end, so PickUp waits only for the blades.
    /// </summary>
    void Break()
    {
        butcher.BreakThrow(StunSeconds);
        (hasThrown, timer) = (true, ThrowSeconds);
    }

    void Throw()
    {
        butcher.BeginThrow();
        (hasThrown, timer) = (true, 0);
    }

    void PickUp()
    {
        if (timer < ThrowSeconds || !butcher.DrawBlades()) return;
        patience.Refill();
        (hasThrown, timer) = (false, 0);
        if (--count <= 0) butcher.Done();
    }
}
