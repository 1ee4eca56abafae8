namespace Linxi.Game;

/// <summary>
/// Base of the enemies that leap at their goal in a high arc and fight from where they land. Killed in the air, they fall.
/// </summary>
public abstract class ZombieLeaper : ZombieSpecial
{
    public const int STATE_JUMP_READY = 11, STATE_JUMP = 12;

    protected const float JumpDistance = 30;

    const float LeapSpeed = 20, LeapArc = -15, MinLeapSeconds = 0.1f;
    const float LandingSearch = 100;

    Vector3 fromPos, toPos;
    float fallSpeed;
    float? fallY;

    protected bool isJumped { get; private set; }
    protected float jumpTime { get; private set; }
    protected abstract float fallAcc { get; }

    /// <summary>The fraction of its speed with which a falling body bounces.</summary>
    protected virtual float Bounce => 0;

    public override bool CanBeLured => state != STATE_JUMP_READY && !isJumped;

    /// <summary>The ground nearest to a point, on which the enemy can land.</summary>
    protected static Vector3 LandingNear(Vector3 point) => Navigation.Nearest(point, LandingSearch) ?? point;

    protected override void Step()
    {
        base.Step();
        if (state == STATE_JUMP && hp <= 0) Fall();
    }

    protected override void ProcessState()
    {
        switch (state)
        {
            case STATE_JUMP_READY: ProcessJumpReady(); break;
            case STATE_JUMP: ProcessJump(); break;
            default: base.ProcessState(); break;
        }
    }

    protected abstract void ProcessJumpReady();

    /// <param name="distance">Determines the duration of the leap.</param>
    protected void Leap(Vector3 landing, float distance)
    {
        state = STATE_JUMP;
        timer = 0;
        isJumped = true;
        agent.On = false;
        fromPos = Owner.Position;
        toPos = landing;
        jumpTime = Math.Max(distance / LeapSpeed, MinLeapSeconds);
    }

    protected virtual void ProcessJump()
    {
        timer += Time.Delta;
        float t = Math.Min(timer / jumpTime, 1);
        Owner.Position = Vector3.Lerp(fromPos, toPos, t) + Vector3.UnitY * (LeapArc * t * (t - 1));
        if (t < 1) return;
        state = STATE_ATTACK;
        Land();
    }

    protected abstract void Land();

    void Fall()
    {
        fallY ??= GroundHeight;
        fallSpeed += fallAcc * Time.Delta;
        float height = Math.Max(fallY.Value, Owner.Position.Y - fallSpeed * Time.Delta);
        if (height <= fallY) fallSpeed = fallSpeed > 2 ? -Bounce * fallSpeed : 0;
        Owner.Position = Owner.Position with { Y = height };
    }
}
