namespace Linxi.Game;

/// <summary>
/// The base of all enemies: their stats and states. The other partial files hold the chase, attack, damage and death,
/// each as steps that a behaviour can replace or combine anew.
/// A behaviour initializes itself in <see cref="SetProp"/> and numbers its own states from 10.
/// </summary>
public abstract partial class ZombieAbs : Component
{
    public const int STATE_IDLE = 0, STATE_MOVE = 1, STATE_ATTACK = 2, STATE_ATTACKED = 3;

    /// <summary>
    /// The name in the type table. The part before "_" names the texture folder, the first two letters the voice.
    /// </summary>
    public string typeName = "";

    /// <summary>The danger of the enemy. Below 6 a kill counts as normal, from there as special; 1000 marks a boss.</summary>
    public int dangerLevel = 5;

    public float hp;

    /// <summary>Full health; set by behaviours that show a health bar.</summary>
    public float totalHp;
    public float attackDmg;

    /// <summary>Seconds from arrival to the first attack, and between attacks.</summary>
    public float startAttackInterval, attackInterval;

    public float attackDistance = 4;
    public float slowdownDistance = 4.5f;

    /// <summary>Seconds after which a corpse no longer blocks other agents.</summary>
    public float dieTime = 1.5f;

    bool isSetUp;

    /// <summary>Whether the mission continues after its boss has died.</summary>
    public static bool bossKilledContinue { get; set; }

    /// <summary>Called once, when the zombie dies.</summary>
    public event Action<ZombieAbs>? zombieDieDelegate;

    public int state { get; protected set; }

    /// <summary>Whether the zombie has left the fight, by its death or otherwise.</summary>
    public bool isDead { get; private set; }

    /// <summary>Whether the zombie is invulnerable now, so that no shot may be counted as a kill.</summary>
    public bool noHurt { get; set; }

    /// <summary>Whether the kill has been counted, though the zombie may not have died yet.</summary>
    public bool isLogicKilled { get; set; }

    /// <summary>
    /// Whether the zombie uses the mirrored state machine, which swaps the sides of its attacks and hit reactions.
    /// </summary>
    public bool isMirror { get; private set; }

    /// <summary>The zombie's spawn point, to which it returns if it ever leaves the level.</summary>
    public Vector3 preAgentPos { get; private set; }

    public NavAgent agent => field ??= Owner.GetOrAdd<NavAgent>();
    public Animator anim => field ??= Owner.GetOrAdd<Animator>();
    public Collider? zombieHeadCollider => body.HeadCollider;
    public Collider? zombieBodyCollider => body.TrunkCollider;
    public IReadOnlyList<SkinnedRenderer> zombieRenderers => body.Renderers;
    public SkinnedRenderer? zombieBodyRenderer => zombieRenderers.FirstOrDefault();

    /// <summary>Whether the zombie is on the ground or on four legs, so that allies aim lower.</summary>
    public virtual bool IsLow => false;

    /// <summary>Whether the zombie chases nobody until it is woken.</summary>
    public virtual bool IsWaiting => false;

    /// <summary>
    /// Whether it may begin out of the player's sight and walk to him. Who drops, lies or waits is where the script has him.
    /// </summary>
    public virtual bool ComesWalking => true;

    /// <summary>
    /// The name of the animation state machine; null for the one in the template. The default suits the build of the zombie's
    /// type.
    /// </summary>
    public virtual string? StateMachine =>
        typeName.Contains("fat", StringComparison.OrdinalIgnoreCase) ? "CommonFat1"
        : typeName.Contains("nurse", StringComparison.OrdinalIgnoreCase) ? "CommonNurse1"
        : "Common1";

    /// <summary>The folder below "Zombie/" with the zombie's own voice; null for the voice of its type.</summary>
    public virtual string? VoiceFolder => null;

    /// <summary>The templates that the zombie needs during the fight, which are loaded before the mission begins.</summary>
    public virtual IEnumerable<string> Templates => [];

    /// <summary>The suffixes and folders of the zombie's voice clips.</summary>
    public virtual IEnumerable<string> Voices =>
        VoiceFolder is { } folder ? [TypeSuffix(typeName), folder] : [TypeSuffix(typeName)];

    /// <summary>Seconds since the last attack; behaviours use it for their own delays as well.</summary>
    protected float timer { get; set; }

    /// <summary>False for behaviours that spawn in the air and switch their agent on when they land.</summary>
    protected virtual bool StartsOnGround => true;

    protected static SceneObject Hero => HeroController.INSTANCE!.Owner;

    protected static bool MissionHasEnded => HeroController.INSTANCE is not { isLoaded: false };

    ZombieBody body => field ??= new ZombieBody(Owner, typeName);
    private protected ZombieVoice voice =>
        field ??= VoiceFolder is { } folder ? ZombieVoice.In(folder) : ZombieVoice.Of(TypeSuffix(typeName));

    /// <summary>The suffix of this type's voice clips.</summary>
    public static string TypeSuffix(string zombieTypeName) => zombieTypeName switch
    {
        ['m', 'f', ..] => "_mf",
        ['f', 's', ..] => "_fs",
        ['f', 'f', ..] => "_ff",
        _ => "_ms",
    };

    /// <summary>
    /// Preloads everything that the zombie needs during the fight. Returns false if its animations are damaged.
    /// </summary>
    public bool Preload()
    {
        if (PrefabResources.Get(ZombieTypeItem.Folder + typeName) is { } template)
            new ZombieBody(template, typeName).PrewarmMaterials();
        foreach (string path in Templates)
            PrefabResources.Load(path);
        if (FestiveHat.Template is { } hat) PrefabResources.Load(hat);
        return StateMachine == null || LocomotionResources.Preload(StateMachine);
    }

    /// <summary>
    /// Initializes the behaviour. A spawner calls it last, so that the zombie is posed and can be shot, woken or lured in
    /// the step in which it appears; otherwise <see cref="Started"/> does.
    /// </summary>
    public void SetUp()
    {
        if (isSetUp) return;
        isSetUp = true;
        SetProp();
    }

    /// <summary>Called for a noise or a hit nearby. Behaviours that chase from the start ignore it.</summary>
    public virtual void WakeUp()
    {
    }

    /// <summary>Outlines the zombie, even through walls.</summary>
    public virtual void AddIFEffect() => body.Outline();

    public virtual void RemoveIFEffect() => body.RemoveOutline();

    protected override void Created()
    {
        if (typeName == "") Log.Warning($"{Owner.Name} has no type name");
        agent.On = StartsOnGround;
        agent.Stopped = true;
    }

    protected override void Enabled()
    {
        preAgentPos = Owner.Position;
        FestiveHat.PutOn(Owner);
    }

    protected override void Started() => SetUp();

    protected override void Step()
    {
        if (isDead) return;
        if (hp > 0) ProcessState();
        else if (!MissionHasEnded) Die();
    }

    /// <summary>Runs before the first step, after the spawner has set the stats.</summary>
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
    /// Sets the state machine or its mirrored variant, and randomizes the walk animation, walking speed and acceleration.
    /// </summary>
    protected void SetStateMachine(bool mirrored)
    {
        isMirror = mirrored;
        if (StateMachine is { } name)
            anim.StateMachine = LocomotionResources.Get(mirrored ? name + LocomotionResources.MirrorSuffix : name);
        anim.SetFloat("MoveType", Rng.Gameplay.Value);
        desireSpeed = Rng.Gameplay.Range(MinWalkSpeed, MaxWalkSpeed);
        acc = Rng.Gameplay.Range(2f, 3f);
    }

    protected void SetStateMachine() => SetStateMachine(mirrored: Rng.Gameplay.Value > 0.5f);

    protected void Speak(string action, ZombieAudioType type) => ZombieAudioManager.Play(voice[action], type, Owner);
}
