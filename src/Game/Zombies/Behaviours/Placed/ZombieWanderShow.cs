namespace Linxi.Game;

/// <summary>
/// A decorative zombie that roams beyond the navigation mesh of a level. It notices nobody and can't be killed.
/// </summary>
public sealed class ZombieWanderShow : ZombieAbs
{
    public const int STATE_WANDER = 10;

    const float WanderTimeMax = 10, Range = 5, ArrivalDistance = 1;

    float rewanderTime, wanderSpeed, wanderAcc;
    Vector3 targetPos;

    public ZombieWanderShow() => noHurt = true;

    // The level brings the state machine, since it loads before the animations of the mission.
    public override string? StateMachine => null;

    protected override bool StartsOnGround => false;

    protected override void Step()
    {
        timer += Time.Delta;
        if (state == STATE_WANDER) ProcessWander();
        else ProcessIdle();
    }

    protected override void SetProp()
    {
        anim.SetFloat("MoveType", Rng.Cosmetic.Value);
        anim.Speed = 0.75f;
        rewanderTime = Rng.Cosmetic.Range(1f, 8f);
    }

    protected override void ProcessIdle()
    {
        if (timer < rewanderTime) return;
        timer = 0;
        state = STATE_WANDER;
        rewanderTime = Rng.Cosmetic.Range(1f, 6f);
        wanderSpeed = Rng.Cosmetic.Range(0.4f, 0.8f);
        wanderAcc = Rng.Cosmetic.Range(0.4f, 1f);
        targetPos = preAgentPos + new Vector3(Rng.Cosmetic.Range(-Range, Range), 0, Rng.Cosmetic.Range(-Range, Range));
    }

    void ProcessWander()
    {
        var toTarget = targetPos - Owner.Position;
        if (timer < WanderTimeMax && toTarget.Length() > ArrivalDistance)
        {
            currentSpeed = Math.Min(currentSpeed + wanderAcc * Time.Delta, wanderSpeed);
            TurnTowards(toTarget, rate: 1);
            return;
        }
        timer = 0;
        state = STATE_IDLE;
        currentSpeed = 0;
    }
}
