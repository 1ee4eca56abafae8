/*
 * Passes through STATE_WANDER and STATE_WANDER_ROT before the base class's states take over.
 * WakeUp makes the first change, and Chase makes the last, either when warnDelay has run out or at
 * once when Hit calls Startle. The timer serves both states and is cleared between them.
 */
namespace Linxi.Game;

/// <summary>Roams and looks about until it is woken, then takes a moment to notice the hero. A hit sets it off at once.</summary>
public class ZombieWander : ZombieAbs
{
    public const int STATE_WANDER = 10, STATE_WANDER_ROT = 11;

    const float RoamingRange = 10;

    float rewanderTime, wanderSpeed, wanderAcc, animSpeed, warnDelay;
    bool isDestinationSet;

    public override bool IsWaiting => state == STATE_WANDER;

    public override void WakeUp()
    {
        if (state == STATE_WANDER) (state, timer) = (STATE_WANDER_ROT, 0);
    }

    public override void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        base.Hit(dmg, attackedBlend, attackedForce, basePower);
        // Reads the state only after base.Hit, so one that was woken meanwhile still counts, and
        // one that is dead doesn't start running.
        if (state is STATE_WANDER or STATE_WANDER_ROT && !isDead) Startle();
    }

    protected override void SetProp()
    {
        Equip(MachineOfType());
        state = STATE_WANDER;
        rewanderTime = Rng.Play.Range(4, 8);
        // Begins part of the way through the first wait: with rewanderTime 5 and timer 3 the first
        // decision comes after 2 seconds.
        timer = Rng.Play.Range(2, rewanderTime);
        wanderSpeed = Rng.Play.Range(1, 1.3f);
        wanderAcc = Rng.Play.Range(0.3f, 0.45f);
        animSpeed = Rng.Play.Range(0.4f, 0.6f);
        warnDelay = Rng.Play.Range(1f, 4f);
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

    /// <summary>It has been hit before it had joined the chase.</summary>
    protected virtual void Startle() => Chase(ZombieAudioType.APPEAR);

    protected virtual void ProcessWander()
    {
        timer += Time.Delta;
        anim.Speed = animSpeed;
        currentSpeed = Math.Max(0, currentSpeed - wanderAcc * Time.Delta);
        // Only ever sets Stopped here, never clears it, so a stop made elsewhere isn't undone by a
        // higher speed.
        agent.Stopped |= currentSpeed <= 0.2f;
        if (timer < rewanderTime) return;
        timer = 0;
        Speak("wander", ZombieAudioType.WANDER);
        // Above 0.4 it stays and looks about; otherwise it strolls to a point up to 10 units away
        // along each axis.
        if (Rng.Play.Value > 0.4f)
        {
            anim.CrossFade("IDLE_LOOK", 0.4f);
            return;
        }
        currentSpeed = wanderSpeed;
        SetAgentDestination(Owner.Position + new Vector3(Rng.Play.Range(-1f, 1f), 0, Rng.Play.Range(-1f, 1f)) * RoamingRange);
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
        // Other animations are left to run on; only the look-about one has to give way before it
        // moves off.
        if (anim.State == "IDLE_LOOK") anim.CrossFade(RestingState, 0.3f);
        Speak("born", cry);
    }
}
