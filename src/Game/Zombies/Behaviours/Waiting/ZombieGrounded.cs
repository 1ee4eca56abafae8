namespace Linxi.Game;

/// <summary>
/// Base of the zombies that wait on the ground instead of wandering, and have to stand up before they can chase.
/// </summary>
public abstract class ZombieGrounded : ZombieWander
{
    protected const float RisingTurnSpeed = 10, RisenTurnSpeed = 720;

    double standStart;

    public bool isStand { get; private set; }
    public bool isZombieStand => isStand && Time.Now - standStart >= RiseTime;

    protected abstract float RiseTime { get; }

    public override void WakeUp()
    {
        if (state != STATE_WANDER || isDead) return;
        base.WakeUp();
        isStand = true;
        standStart = Time.Now;
        anim.SetBool("Stand", true);
        agent.TurnSpeed = RisingTurnSpeed;
    }

    public override void AttackToWalk()
    {
        if (isZombieStand) base.AttackToWalk();
        else WakeUp();
    }

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        state = STATE_WANDER;
    }

    /// <summary>Stands up at full animation speed after a hit.</summary>
    protected void JumpUp()
    {
        WakeUp();
        anim.Speed = 1;
        Speak("born", ZombieAudioType.APPEAR);
    }

    protected override void ProcessWander()
    {
    }

    protected override void ProcessWanderRot()
    {
        if (!isZombieStand) return;
        state = STATE_MOVE;
        agent.TurnSpeed = RisenTurnSpeed;
        anim.Speed = 1;
    }

    protected override void PlayDieAnim() => PlayDeath(DefaultDeathState);
}
