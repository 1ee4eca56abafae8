/*
 * Follows the hero until it is near and has a clear line to him, lets a random delay pass, turns
 * and brakes in the last second of it, and leaps to a point behind him. The base class moves it
 * along the arc, while this class watches the distance to slow time on the way. Readiness and leap
 * share one timer, which is reset on entering each.
 */
namespace Linxi.Game;

/// <summary>A zombie that leaps right over the hero's head, while time all but stands still.</summary>
public sealed class ZombieHunter : ZombieLeaper
{
    const string SlowMotion = "hunter";
    const float SlowMotionScale = 0.01f, SlowMotionTime = 3, SlowMotionDistance = 3, OverheadDistance = 1;
    const float EyeHeight = 3, TurnSeconds = 1, Braking = 5, LandsBeyond = 2;

    readonly float jumpDelay = Rng.Gameplay.Range(3f, 5f);
    bool isPushedDown;

    public override string? StateMachine => null;

    protected override Gait Gait => Gait.Walking;
    protected override float fallAcc => 10;

    // The clips have root motion.
    protected override bool IsAdvancing => false;

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        desireSpeed = Rng.Gameplay.Range(0.5f, 5f);
    }

    protected override void ProcessMove()
    {
        if (!agent.On) return;
        FollowGoal();
        if (DistanceToGoal <= JumpDistance && HasClearLine(EyeHeight, Hero, EyeHeight))
        {
            state = STATE_JUMP_READY;
            timer = 0;
            return;
        }
        currentSpeed = desireSpeed;
        LimitSpeedByAvoidance();
    }

    protected override void ProcessJumpReady()
    {
        timer += Time.Delta;
        // With a delay of 4, nothing changes for 3 seconds, and it turns during the fourth: at 3.5
        // the share passed to TurnBy is 3.5 + 1 - 4 = 0.5.
        if (timer <= jumpDelay - TurnSeconds) return;
        agent.Stopped = true;
        currentSpeed = Math.Max(0, currentSpeed - Braking * Time.Delta);
        TurnBy(Hero.Position - Owner.Position, timer + TurnSeconds - jumpDelay);
        if (timer <= jumpDelay) return;
        currentSpeed = 0;
        anim.SetBool("Jump", true);
        var offset = (Hero.Position - Owner.Position).Flat;
        // Aims past him but takes the time from the distance to him: from 20 away it covers about
        // 22 in 20 / 20 = 1 second.
        Leap(LandingNear(Hero.Position + offset.Normalized * LandsBeyond), offset.Length());
    }

    protected override void ProcessJump()
    {
        base.ProcessJump();
        // The base call may just have ended the leap, hence the second look at the state.
        if (isPushedDown || state != STATE_JUMP) return;
        float distance = (Hero.Position - Owner.Position).Flat.Length();
        if (distance > SlowMotionDistance) return;
        // Set even when he is already within 1, so there is a single chance of slow motion,
        // between 1 and 3.
        isPushedDown = true;
        if (distance > OverheadDistance) GameSlowMotion.INSTANCE.Slow(SlowMotion, SlowMotionScale, SlowMotionTime, duration: 0);
    }

    protected override void Land()
    {
        anim.SetBool("Jump", false);
        SetAgentDestination(Goal);
    }

    protected override void PlayDieAnim()
    {
        GameSlowMotion.INSTANCE.Stop(SlowMotion);
        anim.SetFloat("DieBlend", 1);
        anim.CrossFade("DIE", 0.3f);
    }
}
