/*
 * Turns the path, attack and transport nodes into acts, and supplies what those acts need: gait,
 * animations, cries and visibility. The nodes go through Appear, which shows the body and starts
 * the act; until the first one, SetProp leaves it hidden and ProcessState returns early. Strike
 * picks a side and starts the animation, whose event then deals the damage and reports it to the
 * running SpiderHunt. A leap opens a time window in which ProcessState knocks the hero down if he
 * is near.
 */
namespace Linxi.Game;

/// <summary>
/// The Spider: a man and a girl grown together. It creeps over walls and ceilings, and vanishes to come back from behind. It
/// stays invisible until it first sets out.
/// </summary>
public sealed class ZombieJiayeziBoss : ZombieBoss
{
    const string Creeping = "b3001", ManStrike = "b3002", GirlStrike = "b3003", HurtCry = "b3006";
    const string ManLaughter = "b3004", GirlLaughter = "b3005";
    const float ModelMoveSpeed = 7, MaxPace = 2, MaxDmg = 82.5f, StopDistance = 5, HurtInterval = 1.5f;
    const float PounceReach = 5, StrikeCryDelay = 0.1f, StrikeForce = 220;
    const int MinSilence = 15, MaxSilence = 20;

    static readonly PathGait gait =
        new(TopSpeed: ModelMoveSpeed, Acceleration: 3, LeapSpeed: 50, MinLeapSeconds: 0.5f, MaxLeapSeconds: 1,
        Gravity: -15, HeavyGravity: -15, LightPart: 1, LandingLead: 0.26f);

    float laughTimer = Rng.Cosmetic.Range(4f, 10f);
    /// <summary>
    /// The moment until which a leap can still knock the hero down; negative infinity means that no
    /// leap counts.
    /// </summary>
    double pounceEndsAt = double.NegativeInfinity;
    bool isAttack1, isSeen = true;

    public override string StateMachine => "jiayeziboss";
    public override string VoiceFolder => "zjiayeziboss";
    public override bool ReportsHits => false;

    /// <summary>How often a hit can still interrupt the blows of the current attack.</summary>
    internal int bossHurtCount { get; set; }

    /// <summary>Whether the Spider is visible. An invisible one can't be hit either.</summary>
    public bool IsSeen
    {
        get => isSeen;
        internal set
        {
            isSeen = value;
            foreach (var part in Owner.Children)
                part.Active = value;
            Owner.Get<BlobShadow>()?.On = value;
        }
    }

    protected override bool StartsOnGround => false;
    protected override string DeathState => "dead";
    protected override string IdleCry => ManLaughter;
    protected override string DeathCry => "b3007";
    protected override float MaxLoss => isSeen ? MaxDmg : 0;
    protected override float StrideSpeed => ModelMoveSpeed;
    protected override string StrideCurve => "SpeedCurve";

    public void MoveTo(JiayeziMoveNode node) => Appear(new BossPathWalk(this, () => Route(node, node.maxSpeed)), node);

    /// <summary>
    /// The damage is stored here because AnimatorEventAttack reads it later. The route is passed as
    /// a delegate that SpiderHunt calls in Begin, so none is built before the act begins.
    /// </summary>
    public void MoveToAttack(JiayeziAttackNode node)
    {
        attackDmg = node.attackDmg;
        Appear(new SpiderHunt(this, node, () => Route(node, node.moveSpeed)), node);
    }

    public void Transport(JiayeziTransportNode node) => Appear(new SpiderTransport(this, node), node);

    /// <summary>
    /// Lands the blow that Strike began. An event that comes after death, or once another act runs,
    /// is ignored. Landed lowers the hunt's count, so with an attackCount of 2 this has to get
    /// through twice before SpiderHunt calls Done.
    /// </summary>
    public void AnimatorEventAttack()
    {
        if (hp <= 0 || Act is not SpiderHunt) return;
        lastAttackTime = Time.Now;
        GameCameraController.INSTANCE?.ApplyForce(new(isAttack1 ? -StrikeForce : StrikeForce, 0, 0));
        HeroController.INSTANCE?.Hit(attackDmg, isRight: isAttack1);
        Act.Landed();
    }

    public override void AnimatorEventJumpStart()
    {
        base.AnimatorEventJumpStart();
        // Lasts as long as the longest possible leap, 1 second, even if this one is shorter.
        pounceEndsAt = Time.Now + gait.MaxLeapSeconds;
    }

    /// <summary>
    /// The side is drawn once per blow and kept in isAttack1, because the animation event needs it
    /// again for the camera push and the side of the hit.
    /// </summary>
    internal void Strike()
    {
        isAttack1 = Rng.Gameplay.Value > 0.5f;
        anim.CrossFade(isAttack1 ? "attack1" : "attack2", 0.1f);
        Cry(isAttack1 ? ManStrike : GirlStrike, ZombieAudioType.ATTACK, StrikeCryDelay);
    }

    /// <summary>Plays the sound of its creeping.</summary>
    internal override void Mutter() => Cry(Creeping, ZombieAudioType.WALK);

    internal override void BeginLeap() => anim.CrossFade("jumpup", 0.1f);

    internal override void BeginLanding() => anim.CrossFade("jumpdown", 0.1f);

    protected override void SetProp()
    {
        base.SetProp();
        acc = gait.Acceleration;
        slowdownDistance = StopDistance;
        IsSeen = false;
    }

    protected override void ProcessState()
    {
        if (!isSeen && Act == null) return;
        base.ProcessState();
        // Creeping slowly doesn't slow the animation: a speed of 3.5 gives 0.5, raised to 1, while
        // 21 gives 3, cut to 2.
        anim.Speed = Math.Clamp(currentSpeed / ModelMoveSpeed, 1, MaxPace);
        if (Act is not SpiderHunt { IsStriking: true }) Laugh();
        if (Time.Now < pounceEndsAt && VictimDistance < PounceReach) KnockDown();
    }

    /// <summary>
    /// SpiderHunt allows one interruption when it arrives, and it is used up only if TryReel
    /// succeeds. If it is left over while no blows are being struck, hits lower attackedSeed
    /// instead.
    /// </summary>
    protected override void Hurt()
    {
        LoseStride(ModelMoveSpeed);
        if (bossHurtCount <= 0) return;
        if (Act is not SpiderHunt { IsStriking: true }) attackedSeed -= IgnoredHitStagger;
        else if (TryReel(HurtCry, HurtInterval)) bossHurtCount--;
    }

    void Appear(BossAct act, LogicNode node)
    {
        IsSeen = true;
        Do(act, node);
    }

    BossRoute Route(BossPathNode<ZombieJiayeziBoss> node, float topSpeed) =>
        new(this, node.root, node.path, gait with { TopSpeed = topSpeed }, node.startAtLastPosition);

    /// <summary>
    /// The countdown stands still while the Spider strikes, since ProcessState doesn't call this
    /// then.
    /// </summary>
    void Laugh()
    {
        if ((laughTimer -= Time.Delta) > 0) return;
        laughTimer = Rng.Cosmetic.Range(MinSilence, MaxSilence + 1);
        Cry(Rng.Cosmetic.Value > 0.5f ? ManLaughter : GirlLaughter, ZombieAudioType.WANDER);
    }

    void KnockDown()
    {
        // Closing the window first lets one leap knock the hero down once at most, not again in
        // the next step.
        pounceEndsAt = double.NegativeInfinity;
        if (CustomHeroMove.INSTANCE is not { } move) return;
        move.boss = Owner;
        move.DoFall();
    }
}
