namespace Linxi.Game;

/// <summary>
/// Base of the bosses. The graph of the fight gives him one <see cref="BossAct"/> after the other; between them he stands and
/// growls. His death ends that graph, unless one of its nodes has asked for more.
/// </summary>
public abstract partial class ZombieBoss : ZombieAbs, BossInterface
{
    public const int Danger = 1000;

    const int Coins = 50;
    const float CoinHeight = 75, HeadRoom = 2;
    const float CorpseSeconds = 4;
    const int MinSilence = 10, MaxSilence = 17;
    const float MinDeflectPitch = 0.75f, MaxDeflectPitch = 1.25f, DeflectVolume = 0.6f;
    const float MinVoicePitch = 0.9f, MaxVoicePitch = 1.1f;
    internal const float VoiceReach = 30;
    protected const string ClawMarks = "Effect/ZombieAttack";
    const float MinMarkAngle = 25, MaxMarkAngle = 35;

    Action<float>? cutHpAmount, cutHpPercent;
    BossAct? act;
    LogicNode? driver;
    LogicRoot? root;
    LoopAudioAssist? throat;
    float stunnedFor, idleTimeCount = 2;

    /// <summary>
    /// Whether the boss died before any graph had driven him. The first node that looks for him then ends its graph.
    /// </summary>
    public static bool DiedUndriven { get; private set; }

    public override bool CanBeLured => false;
    public override bool ComesWalking => false;
    public override bool DeflectsHits => Math.Min(MaxLoss, Budget) <= 0;
    public override IEnumerable<string> Templates => [BossHpUI.Template];

    /// <summary>The sound that the boss makes when he is idle.</summary>
    protected abstract string IdleCry { get; }

    /// <summary>The sound of the boss's death.</summary>
    protected abstract string DeathCry { get; }

    /// <summary>The pitch of the voice, which tells bosses with the same sounds apart.</summary>
    protected virtual float VoicePitch => 1;

    /// <summary>The maximum health that one hit can take now. At 0, hits ring like metal and the boss doesn't flash.</summary>
    protected virtual float MaxLoss => float.PositiveInfinity;

    /// <summary>The animation state in which the boss stands.</summary>
    protected virtual string StandState => "IDLE";

    /// <summary>The animation state in which the boss dies.</summary>
    protected virtual string DeathState => "DIE";

    /// <summary>Whether the listeners for lost health are called.</summary>
    public virtual bool ReportsHits => true;

    protected virtual bool DropsCoins => true;

    protected BossAct? Act => act;

    /// <summary>How often his roar has held the hero.</summary>
    internal int roarCount { get; set; }

    /// <summary>The health that he can still lose until his next act. Once it is lost, he breaks off the current one.</summary>
    internal float Budget { get; set; } = float.PositiveInfinity;

    /// <summary>Whom he goes for now.</summary>
    internal SceneObject Quarry => Victim;

    protected override ZombieTarget? ProtectedVictim => Victim.Get<ZombieTarget>();

    /// <summary>Forgets the boss of the last mission. Called at the start of the next.</summary>
    public static void Clear()
    {
        LogicRoot.bossInstance = null;
        DiedUndriven = false;
    }

    public Vector3 BossPosition() => Owner.Position;

    public Vector3 BossUpPosition() =>
        (anim.Bone(HumanoidBone.Head) ?? Owner).Position + Vector3.UnitY * HeadRoom * Scale;

    public float BossHpPercent() => totalHp > 0 ? Math.Clamp(hp / totalHp, 0, 1) : 0;

    public virtual void SetBossPower(float hp, float damage, float score, float size)
    {
        if (hp <= 0)
        {
            Log.Error($"{this}: a boss with {hp} health would neither live nor die");
            return;
        }
        this.hp = totalHp = hp;
        attackDmg = damage;
        Owner.LocalScale = new(size > 0 ? size : 1);
    }

    public virtual void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null)
    {
        cutHpAmount += hpAmount;
        cutHpPercent += hpPercent;
    }

    public virtual void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent)
    {
        cutHpAmount -= hpAmount;
        cutHpPercent -= hpPercent;
    }

    public override float LossFrom(float dmg) =>
        hp <= 0 || MissionHasEnded ? 0 : Math.Min(Math.Min(Math.Abs(dmg), hp), Math.Min(MaxLoss, Budget));

    /// <summary>Called by the animation event at which a blow lands.</summary>
    public void AnimatorEventAttackEnd() => LandBlow(ClawMarks, anim.Bone(HumanoidBone.RightHand) ?? Owner);

    /// <summary>Abandons the current act if it serves a node that has been stopped.</summary>
    public void ForceStop(LogicNode node)
    {
        if (Serves(node)) Abandon();
    }

    /// <summary>Whether the boss is still busy with an act for this node.</summary>
    public bool Serves(LogicNode node) => driver == node;

    /// <summary>Begins an act for a node, and abandons the current one. The node finishes with the act.</summary>
    internal void Do(BossAct next, LogicNode node)
    {
        if (act != null) Abandon();
        (act, driver, root) = (next, node, node.root);
        next.Begin();
    }

    internal void Done()
    {
        var node = driver;
        Leave();
        node?.DoFinish();
    }

    /// <summary>Stuns the boss, while his act waits.</summary>
    internal void Stun(float seconds) => stunnedFor = seconds;

    internal void Cry(string sound, ZombieAudioType type, float delay = 0) =>
        ZombieAudioManager.Play(
            voice[sound], type, Owner, delay,
            pitch: VoicePitch * Rng.Cosmetic.Range(MinVoicePitch, MaxVoicePitch), near: VoiceReach);

    /// <summary>Plays a cry that can loop, or be cut short.</summary>
    internal void Bellow(string sound, bool loop = false)
    {
        throat ??= Owner.Add<LoopAudioAssist>();
        throat.Play($"Zombie/{VoiceFolder}/{sound}", loop, VoicePitch);
    }

    internal void FallSilent(float seconds = 0.15f) => throat?.Stop(seconds, seconds);

    protected override void React(Wound wound)
    {
        if (MissionHasEnded || hp <= 0 && !wound.IsDeadly) return;
        float lost = wound.Loss;
        if (lost <= 0)
        {
            AudioManager.INSTANCE.Play("Bow/hit_metal", DeflectVolume, Rng.Cosmetic.Range(MinDeflectPitch, MaxDeflectPitch));
            return;
        }
        SetMultiImage(HitFlashSeconds);
        if (ReportsHits) Report(lost);
        act?.NoteLoss(lost, lost / totalHp);
        Budget -= lost;
        if (hp > 0)
        {
            BreakOff();
            Hurt();
            return;
        }
        Leave();
        Cry(DeathCry, ZombieAudioType.HIT);
        EndFight();
    }

    protected override void SetProp()
    {
        if (StateMachine is { } machine) anim.StateMachine = LocomotionResources.Get(machine);

        // The graph chooses the target.
        target = null;
        dangerLevel = Danger;
        totalHp = hp;
        dieTime = CorpseSeconds;
        agent.Turns = false;
        FaceVictim(1);
        DiedUndriven = false;
        LogicRoot.bossInstance = this;
        BossHpUI.INSTANCE?.SetBoss(Owner);
    }

    protected override void Step()
    {
        if (MissionHasEnded) Leave();
        base.Step();
    }

    protected override void ProcessState()
    {
        if (stunnedFor > 0)
        {
            stunnedFor -= Time.Delta;
            Brake();
        }
        else if (act != null)
        {
            act.Step();
            BreakOff();
        }
        else
        {
            Brake();
            FaceVictim();
            Growl();
        }
    }

    protected override void PlayDieAnim()
    {
        anim.CrossFade(DeathState, 0.15f);
        if (!StartsOnGround) StartCoroutine(FallDown());
        anim.Speed = Rng.Gameplay.Range(0.8f, 1f);
        if (DropsCoins) GameUIGoldBoomEffect.Show(GameMenu.INSTANCE?.effect2PanelTrans, Coins, Vector3.UnitY * CoinHeight);
    }

    protected override void Disabled() => Leave();

    /// <summary>Reacts to a hit, besides losing health.</summary>
    protected virtual void Hurt() { }

    /// <summary>Ends the fight after the boss's death.</summary>
    protected virtual void EndFight()
    {
        BossHpUI.INSTANCE?.Dismiss();
        if (bossKilledContinue) return;
        DiedUndriven = root == null;
        root?.Finish();
    }

    protected void LandBlow(string marks, SceneObject weapon, int side = 0, bool pushedRight = true)
    {
        if (hp <= 0) return;
        lastAttackTime = Time.Now;
        if (HurtVictim(attackDmg, pushedRight, isRight: isMirror)) ShowWound(marks, weapon, side);
        act?.Landed();
    }

    /// <summary>Shows the marks of a blow on the screen, where the weapon appears.</summary>
    protected static void ShowWound(string marks, SceneObject weapon, int side = 0) =>
        ShowMarks(marks, weapon.Position, side, Rng.Cosmetic.Range(MinMarkAngle, MaxMarkAngle));

    /// <summary>Growls now and then. Must be called in every step.</summary>
    protected void Growl()
    {
        idleTimeCount -= Time.Delta;
        if (idleTimeCount > 0) return;
        idleTimeCount = Rng.Cosmetic.Range(MinSilence, MaxSilence + 1);
        if (Rng.Cosmetic.Value < 0.5f) Cry(IdleCry, ZombieAudioType.WANDER);
    }

    // Listeners may unsubscribe within the call.
    void Report(float lost)
    {
        cutHpAmount?.Invoke(lost);
        cutHpPercent?.Invoke(lost / totalHp);
    }

    void BreakOff()
    {
        if (Budget > 0 || act is not { CanBreakOff: true }) return;
        anim.CrossFade(StandState, 0.2f);
        Done();
    }

    void Abandon()
    {
        Leave();
        anim.CrossFade(StandState, 0.2f);
    }

    void Leave()
    {
        var left = act;
        (act, driver, stunnedFor) = (null, null, 0);
        left?.Leave();
        Stand();
    }
}
