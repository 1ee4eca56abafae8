/*
 * Approaches its goal until range, facing and a clear line allow a leap, then stops and turns
 * towards it. The end of the delay only sets an animator flag; the leap itself begins with an
 * event in the animation, if the enemy is still alive and ready. After landing, a timer starts the
 * attack clip at intervals, but the damage comes from the claw methods, not from the timer.
 */
namespace Linxi.Game;

/// <summary>An enemy that crouches for five seconds, leaps, and strikes with its long arms from where it has landed.</summary>
public sealed class ZombieJumper : ZombieLeaper
{
    const float JumpDelay = 5, LandsShort = 4, LandingSeconds = 0.2f;
    const float JumpFacing = 0.95f, ChestHeight = 1.5f;
    const float BlowInterval = 5, HeadStart = 1 / 6f, Reach = 8, SmallBlow = 0.5f;
    static readonly Gait Stalking = Striding(1);

    bool isAttackStart;

    public override string StateMachine => "sp.jumper";
    public override string VoiceFolder => "zjumper";
    public override bool IsLow => true;

    protected override string Medal => "jumper";
    protected override Gait Gait => Stalking;
    protected override float fallAcc => 15;
    protected override float Bounce => 0.15f;
    protected override bool CanFlinch => state != STATE_JUMP;
    protected override string DeathState => state == STATE_JUMP ? "JUMP_DIE" : "DIE";

    bool CanJump => DistanceToGoal <= JumpDistance && Facing(Goal) >= JumpFacing && HasClearLine(ChestHeight, Victim, FaceHeight);

    /// <summary>Called by the animation event at which the feet leave the ground.</summary>
    public void AnimatorJumpStart()
    {
        if (hp <= 0 || state != STATE_JUMP_READY) return;
        Speak("born", ZombieAudioType.APPEAR);
        var offset = (LandingNear(Goal) - Owner.Position).Flat;
        // Lands 4 short of the goal, in the time for the whole distance: from 20 away it covers
        // about 16 in 20 / 20 = 1 second.
        Leap(LandingNear(Owner.Position + offset - offset.Normalized * LandsShort), offset.Length());
    }

    public void AnimatorRightAttack() => Claw(1);

    public void AnimatorRightAttackSmall() => Claw(SmallBlow);

    /// <summary>Hits in the air do double damage.</summary>
    public override float LossFrom(float dmg) => base.LossFrom(state == STATE_JUMP ? 2 * dmg : dmg);

    protected override void SetProp()
    {
        base.SetProp();
        desireSpeed = Rng.Gameplay.Range(1f, 1.5f);
        attackInterval = BlowInterval;
    }

    protected override void ProcessMove()
    {
        if (!agent.On) return;
        FollowGoal();
        if (CanJump)
        {
            state = STATE_JUMP_READY;
            timer = 0;
            currentSpeed = 0;
            agent.Stopped = true;
            return;
        }
        Accelerate();
        FollowPath();
    }

    protected override void ProcessJumpReady()
    {
        timer += Time.Delta;
        // The state doesn't change here but in AnimatorJumpStart, so the flag is set again in each
        // step until that runs.
        if (timer > JumpDelay)
        {
            anim.SetBool("IsJump", true);
            return;
        }
        TurnBy(Goal - Owner.Position, timer / JumpDelay);
        // A flinch ends in the standing state.
        if (anim.State == LocomotionState) anim.CrossFade("JUMP_READY", 0.4f);
    }

    protected override void ProcessJump()
    {
        // Starts the landing clip early, and only once: in a leap of 1 second, from 0.8 on.
        if (!isAttackStart && timer >= jumpTime - LandingSeconds)
        {
            isAttackStart = true;
            anim.SetBool("IsJump", false);
            anim.CrossFade("JUMP_END", 0.05f);
        }
        TurnBy(Goal - Owner.Position, timer);
        base.ProcessJump();
    }

    /// <summary>
    /// ProcessAttack counts on from here, so the first blow comes after about 4.83 seconds instead
    /// of 5.
    /// </summary>
    protected override void Land() => timer = HeadStart;

    protected override void ProcessAttack()
    {
        timer += Time.Delta;
        TurnTowards(Goal - Owner.Position, rate: 1);
        if (timer < attackInterval) return;
        timer = 0;
        anim.CrossFade("ATTACK", 0.15f);
    }

    void Claw(float factor)
    {
        // The distance is measured at the moment of the blow, so a goal that has moved beyond 8
        // since the clip began isn't hit.
        if (DistanceToGoal <= Reach && LandAttack(factor: factor)) ShowAttackBlood(-1, false, Rng.Cosmetic.Range(-5f, 5f));
    }
}
