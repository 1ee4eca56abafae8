/*
 * Adds two waiting states in front of the base class's states. SetProp starts it in STATE_WANDER,
 * WakeUp moves it to STATE_WANDER_ROT, and Chase hands it to STATE_MOVE, from where ProcessState
 * leaves the work to the base. Both waiting states count with the same timer, so WakeUp has to
 * clear it. A hit goes through React to Startle and skips the delay.
 */
namespace Linxi.Game;

/// <summary>
/// A zombie that wanders until it is woken, then chases the hero after a short delay. A hit starts the chase at once.
/// </summary>
public class ZombieWander : ZombieAbs
{
    public const int STATE_WANDER = 10, STATE_WANDER_ROT = 11;

    const float WanderRange = 10;
    const float WalkChance = 0.4f;

    float rewanderTime, wanderSpeed, wanderAcc, animSpeed, warnDelay;
    bool isDestinationSet;

    public override bool IsWaiting => state == STATE_WANDER;
    public override bool ComesWalking => false;

    public override void WakeUp()
    {
        if (state != STATE_WANDER) return;
        state = STATE_WANDER_ROT;
        timer = 0;
    }

    protected override void React(Wound wound)
    {
        base.React(wound);
        // The pattern takes both states together before the && applies. It is tested after
        // base.React, so a hit that has left it dead starts no chase.
        if (state is STATE_WANDER or STATE_WANDER_ROT && !isDead) Startle();
    }

    protected override void SetProp()
    {
        SetStateMachine();
        state = STATE_WANDER;
        rewanderTime = Rng.Gameplay.Range(4, 8);
        // A head start for the first decision: with rewanderTime 6 and timer 2.5 it comes after
        // 3.5 seconds, later ones after the full 6.
        timer = Rng.Gameplay.Range(2, rewanderTime);
        wanderSpeed = Rng.Gameplay.Range(1, 1.3f);
        wanderAcc = Rng.Gameplay.Range(0.3f, 0.45f);
        animSpeed = Rng.Gameplay.Range(0.4f, 0.6f);
        warnDelay = Rng.Gameplay.Range(1f, 4f);
    }

    protected override void ProcessState()
    {
        switch (state)
        {
            case STATE_WANDER: ProcessWander(); break;
            case STATE_WANDER_ROT: ProcessWanderRot(); break;
            default: base.ProcessState(); break;
        }
    }

    /// <summary>Called for a hit before the chase has started.</summary>
    protected virtual void Startle() => Chase(ZombieAudioType.APPEAR);

    protected virtual void ProcessWander()
    {
        timer += Time.Delta;
        anim.Speed = animSpeed;
        // Each stroll runs down by itself: from speed 1 at 0.3 a second it reaches the stopping
        // limit of 0.2 after about 2.7 seconds.
        currentSpeed = Math.Max(0, currentSpeed - wanderAcc * Time.Delta);
        agent.Stopped |= currentSpeed <= 0.2f;
        if (timer < rewanderTime) return;
        timer = 0;
        Speak("wander", ZombieAudioType.WANDER);
        if (Rng.Gameplay.Value > WalkChance)
        {
            anim.CrossFade("IDLE_LOOK", 0.4f);
            return;
        }
        currentSpeed = wanderSpeed;
        var offset = new Vector3(Rng.Gameplay.Range(-1f, 1f), 0, Rng.Gameplay.Range(-1f, 1f)) * WanderRange;
        SetAgentDestination(Owner.Position + offset);
    }

    protected virtual void ProcessWanderRot()
    {
        timer += Time.Delta;
        if (timer >= warnDelay)
            Chase(ZombieAudioType.WALK);
        else if (!isDestinationSet)
        {
            isDestinationSet = true;
            currentSpeed = 1;
            SetAgentDestination(Hero.Position);
        }
    }

    void Chase(ZombieAudioType cry)
    {
        state = STATE_MOVE;
        anim.Speed = 1;
        if (anim.State == "IDLE_LOOK") anim.CrossFade(LocomotionState, 0.3f);
        Speak("born", cry);
    }
}
