/*
 * Adds a throwing state to those of its base, which only a felt hit during the walk can start. The
 * grenade appears in the right hand as the throw begins and leaves it when the animation calls
 * AnimationThrowOut, while a timer of its own returns the zombie to idle. Its blows deal their
 * damage through further animation methods.
 */
namespace Linxi.Game;

/// <summary>A big zombie with a saw for one arm. Shot on its way, it may stop and throw a grenade, three times at most.</summary>
public sealed class ZombieBoss1 : ZombieSpecial
{
    public const int STATE_THROW = 10;

    const float Health = 100, HitSlowdown = 0.1f;
    const int MaxThrows = 3;
    const float ThrowDistanceMin = 10, ThrowDistanceMax = 45, ThrowFacing = 0.85f, ThrowArc = -5;
    const float ThrowAnimationTime = 1.5f, SpeedAfterThrow = 0.15f;
    const float FootHeight = 0.1f;
    static readonly Gait Stomping = Gait.Walking with { SpeedFactor = 2.5f };

    SceneObject? rightHandTrans, grenadeTrans;
    int throwTimes;
    float throwProb = 0.2f;

    public override string StateMachine => "Boss1";
    public override IEnumerable<string> Templates => ["Add/ZombieGrenade"];

    protected override Gait Gait => Stomping;
    protected override float FlinchPause => 0;

    bool CanThrow => DistanceToGoal is >= ThrowDistanceMin and <= ThrowDistanceMax && Facing(Goal) >= ThrowFacing
        && HasClearLine(FootHeight, Victim, FaceHeight);

    public void AnimationThrowOut()
    {
        ThrowAtVictim(grenadeTrans, ThrowArc);
        // Forgotten once thrown; BeginThrow spawns another for the next throw.
        grenadeTrans = null;
    }

    public void AnimationSawAttack(float angle) => LandAttack();

    public override void AnimationRightAttack(float angle) => LandAttack();

    public void AnimationStepFloor() => ShakeView(0.1f);

    protected override void React(Wound wound)
    {
        if (!Feels()) return;
        // Each felt hit takes a tenth of the current speed: 1 becomes 0.9, then 0.81.
        currentSpeed -= currentSpeed * HitSlowdown;
        SetMultiImage(HitFlashSeconds);
        // The chance per hit is 0.2 before the first throw, then 0.1 and 0.05, since each throw
        // halves it. A hit that starts no throw leaves it as it is.
        if (throwTimes >= MaxThrows || state != STATE_MOVE || Rng.Gameplay.Value >= throwProb || !CanThrow) return;
        throwProb /= 2;
        BeginThrow();
    }

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        hp = Health;
        desireSpeed = 1;
        acc = 0.5f;
        attackDistance = 4.5f;
        slowdownDistance = 5;
        rightHandTrans = Owner.Find("RightHandNode");
    }

    protected override void ProcessState()
    {
        if (state == STATE_THROW) ProcessThrow();
        else base.ProcessState();
    }

    protected override void BeginAttack()
    {
        // Drawn before the base begins the attack, so that the parameter is already set by then.
        anim.SetFloat("AttackType", Rng.Gameplay.Value);
        base.BeginAttack();
    }

    void BeginThrow()
    {
        state = STATE_THROW;
        throwTimes++;
        timer = 0;
        agent.Stopped = true;
        anim.CrossFade("THROW", 0.15f);
        grenadeTrans = PrefabResources.Spawn("Add/ZombieGrenade", parent: rightHandTrans);
    }

    void ProcessThrow()
    {
        timer += Time.Delta;
        if (timer < ThrowAnimationTime) return;
        // It sets off again almost from a standstill, whatever its speed was before the throw.
        currentSpeed = SpeedAfterThrow;
        state = STATE_IDLE;
    }
}
