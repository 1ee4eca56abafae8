namespace Linxi.Game;

/// <summary>
/// What every enemy is: its numbers and its step. The files beside this one hold how it chases, strikes, is hit and dies.
/// A kind sets itself up in <see cref="SetProp"/> and numbers states of its own from 10.
/// </summary>
public abstract partial class ZombieAbs : Component
{
    public const int STATE_IDLE = 0, STATE_MOVE = 1, STATE_ATTACK = 2, STATE_ATTACKED = 3;

    /// <summary>From the type table: up to "_" the texture folder, and its first two letters choose the voice.</summary>
    public string typeName = "";

    /// <summary>Below 6 a kill counts as normal, from there as special; 1000 marks a boss.</summary>
    public int dangerLevel = 5;

    public float hp;

    /// <summary>Full health; set by kinds that show a bar.</summary>
    public float totalHp;
    public float attackDmg;

    /// <summary>Seconds from coming within reach to the first blow, and between blows.</summary>
    public float startAttackInterval, attackInterval;

    public float attackDistance = 4;
    public float slowdownDistance = 4.5f;

    /// <summary>Seconds after which a dead body no longer stands in the way.</summary>
    public float dieTime = 1.5f;

    bool isSetUp;

    /// <summary>The mission goes on after its boss has died.</summary>
    public static bool bossKilledContinue { get; set; }

    /// <summary>Called once, at its death.</summary>
    public event Action<ZombieAbs>? zombieDieDelegate;

    public int state { get; protected set; }
    public bool isDead { get; private set; }

    /// <summary>No shot kills it now, so none may be counted as its kill.</summary>
    public bool noHurt { get; protected set; }

    /// <summary>Its kill has been counted, though it may not have died yet.</summary>
    public bool isLogicKilled { get; set; }

    /// <summary>It moves with the mirrored machine, which swaps the sides of its blows and wounds.</summary>
    public bool isMirror { get; private set; }

    /// <summary>Where it was born, and where it is put back if it ever gets lost.</summary>
    public Vector3 preAgentPos { get; private set; }

    public NavAgent agent => field ??= Owner.GetOrAdd<NavAgent>();
    public Animator anim => field ??= Owner.GetOrAdd<Animator>();
    public Collider? zombieHeadCollider => body.HeadCollider;
    public Collider? zombieBodyCollider => body.TrunkCollider;
    public IReadOnlyList<SkinnedRenderer> zombieRenderers => body.Renderers;
    public SkinnedRenderer? zombieBodyRenderer => zombieRenderers.FirstOrDefault();

    /// <summary>It won't come by itself until it is woken.</summary>
    public virtual bool IsWaiting => false;

    /// <summary>Counts towards the next blow; kinds use it for their own waits as well.</summary>
    protected float timer { get; set; }

    /// <summary>False for kinds that begin in the air and switch their agent on when they land.</summary>
    protected virtual bool StartsOnGround => true;

    protected static SceneObject Hero => HeroController.INSTANCE!.Owner;

    static bool MissionHasEnded => HeroController.INSTANCE is not { isLoaded: false };

    ZombieBody body => field ??= new ZombieBody(Owner, typeName);
    ZombieVoice voice => field ??= ZombieVoice.Of(TypeSuffix(typeName));

    /// <summary>What the name of every voice clip of this type ends in.</summary>
    public static string TypeSuffix(string zombieTypeName) => zombieTypeName switch
    {
        ['m', 'f', ..] => "_mf",
        ['f', 's', ..] => "_fs",
        ['f', 'f', ..] => "_ff",
        _ => "_ms",
    };

    /// <summary>
    /// Ends a birth. A spawner calls it last of all, so that the zombie has its pose, and can be shot, woken or lured,
    /// in the very step in which it appears; for any other the start does.
    /// </summary>
    public void SetUp()
    {
        if (isSetUp) return;
        isSetUp = true;
        SetProp();
    }

    /// <summary>Something has disturbed it. Kinds that chase from the start take no notice.</summary>
    public virtual void WakeUp()
    {
    }

    /// <summary>Outlines it, also behind walls.</summary>
    public virtual void AddIFEffect() => body.Outline();

    protected override void Created()
    {
        if (typeName == "") Log.Warning($"{Owner.Name} has no type name");
        agent.On = StartsOnGround;
        agent.Stopped = true;
    }

    protected override void Enabled() => preAgentPos = Owner.Position;

    protected override void Started() => SetUp();

    protected override void Step()
    {
        if (hp > 0) ProcessState();
        else if (!isDead && !MissionHasEnded) Die();
    }

    /// <summary>Runs before the first step, when the spawner has filled in the numbers.</summary>
    protected abstract void SetProp();

    protected virtual void ProcessState()
    {
        switch (state)
        {
            case STATE_IDLE: ProcessIdle(); break;
            case STATE_MOVE: ProcessMove(); break;
            case STATE_ATTACK: ProcessAttack(); break;
            case STATE_ATTACKED: ProcessAttacked(); break;
        }
    }

    protected virtual void ProcessIdle()
    {
        state = STATE_MOVE;
        Speak("wander", ZombieAudioType.WALK);
    }

    protected virtual void ProcessAttacked() => state = STATE_IDLE;

    /// <summary>
    /// Takes the machine of that name, or its mirrored twin, and draws a gait, a walking pace and an acceleration.
    /// </summary>
    protected void Equip(string machine, bool mirrored)
    {
        isMirror = mirrored;
        anim.Machine = LocomotionResources.Get(mirrored ? machine + "Mirror" : machine);
        anim.SetFloat("MoveType", Rng.Play.Value);
        desireSpeed = Rng.Play.Range(1f, 2f);
        acc = Rng.Play.Range(2f, 3f);
    }

    protected void Equip(string machine) => Equip(machine, mirrored: Rng.Play.Value > 0.5f);

    /// <summary>For behaviours that any type may have: the machine that suits its build.</summary>
    protected string MachineOfType() =>
        typeName.Contains("fat", StringComparison.OrdinalIgnoreCase) ? "CommonFat1"
        : typeName.Contains("nurse", StringComparison.OrdinalIgnoreCase) ? "CommonNurse1"
        : "Common1";

    protected void Speak(string action, ZombieAudioType type) => ZombieAudioManager.Play(voice[action], type, Owner);
}
