/*
 * Turns path nodes into acts and carries out the throws that PrisonThrows times. BeginThrow starts
 * the animation, whose events then create the brick on his box, hurl it and report the end to the
 * act. The brick is kept in breakScript from one event to the next, and checked with Alive before
 * use because it may be destroyed in the meantime.
 */
namespace Linxi.Game;

/// <summary>
/// The Convict. He leaps from roof to roof, and hurls masonry that can be shot in the air. Between two throws he roars, and is an
/// easy target.
/// </summary>
public sealed class ZombiePrisonBoss : ZombieBoss
{
    const string Brick = "Add/BossBrick", Roar = "b2002", ThrowCry = "b2005", Gallop = "b2006", HurtCry = "2007";
    const float MaxDmg = 75, FlinchInterval = 1.5f, ThrowCryDelay = 0.5f;
    const float ThrowSpeed = 40, BoxPace = 0.8f;

    static readonly PathGait gait = new(TopSpeed: 15, Acceleration: 20, LeapSpeed: 60, MinLeapSeconds: 1.5f, MaxLeapSeconds: 10,
        Gravity: -40, HeavyGravity: -150, LightPart: 0.65f, LandingLead: 0.45f);

    GameItemBossBreak? breakScript;

    public override string StateMachine => "prisonboss";
    public override string VoiceFolder => "zprisonboss";
    public override IEnumerable<string> Templates => [.. base.Templates, Brick];
    public override bool ReportsHits => false;

    protected override bool StartsOnGround => false;
    protected override string DeathState => "dead";
    protected override string IdleCry => "b2001";
    protected override string DeathCry => "2008";
    protected override string TakeOffCry => "b2003";
    protected override string LandingCry => "b2004";
    protected override float LandingCryDelay => 0.5f;
    protected override float StrideSpeed => gait.TopSpeed;
    protected override string StrideCurve => "SpeedCurve";
    protected override float MaxLoss => MaxDmg;

    /// <summary>
    /// Falls back to his own object if there is no such box, so the brick has a parent either way.
    /// </summary>
    SceneObject boxPosition => field ??= Owner.Find("Box002") ?? Owner;

    public void MoveTo(PrisonBossMoveNode node) => Do(new BossPathWalk(this, () => Route(node)), node);

    public void MoveToAttack(PrisonBossAttackNode node)
    {
        attackDmg = node.dmg;
        // The route is passed as a function, so it is built in the act's Begin and not here.
        Do(new PrisonThrows(this, () => Route(node), node.attackCount), node);
    }

    /// <summary>Called by the animation event at which he reaches for the masonry on his back.</summary>
    public void AnimatorEventThrowStart()
    {
        // Without a clip player above the box only this extra animation is skipped; the throw goes
        // on.
        if (boxPosition.GetAbove<ClipPlayer>() is not { } box) return;
        box.On = true;
        box["throw"].Speed = BoxPace;
        box.Play("throw");
    }

    public void AnimatorEventCreateThrowObject()
    {
        if (hp <= 0) return;
        // If the spawn fails, breakScript is null and the next event hurls nothing, but the throw
        // still counts in EndThrow.
        breakScript = PrefabResources.Spawn(Brick, parent: boxPosition)?.Get<GameItemBossBreak>();
    }

    public void AnimatorEventThrowObjectRun()
    {
        if (hp <= 0 || breakScript.Alive() is not { } brick) return;
        Hurl(brick, attackDmg, ThrowSpeed);
    }

    public void AnimatorEventThrowEnd() => (Act as PrisonThrows)?.EndThrow();

    public void AnimatorEventSnarl() => (Act as PrisonThrows)?.EndRoar();

    internal void BeginThrow()
    {
        anim.CrossFade("throw", 0);
        Cry(ThrowCry, ZombieAudioType.ATTACK, ThrowCryDelay);
    }

    internal void BeginRoar()
    {
        anim.SetBool("snarl", true);
        Bellow(Roar);
    }

    /// <summary>
    /// Runs after a roar and whenever PrisonThrows is left. A brick that still has a parent was
    /// never let go, so it is broken; one without a parent flies on.
    /// </summary>
    internal void Relax()
    {
        anim.SetBool("snarl", false);
        if (breakScript.Alive()?.Owner.Parent != null) BreakBrick();
    }

    internal override void BeginRun() => Bellow(Gallop, loop: true);

    protected override void Hurt()
    {
        LoseStride(gait.TopSpeed);
        // He reels only with no act, or when he has arrived and neither throws nor roars. On the
        // path, in a throw or in a roar the hit lowers attackedSeed instead.
        if (Act is null or PrisonThrows { IsIdle: true }) TryReel(HurtCry, FlinchInterval);
        else attackedSeed -= IgnoredHitStagger;
    }

    protected override void PlayDieAnim()
    {
        // Unlike Relax, death also breaks a brick that is already in flight.
        BreakBrick();
        base.PlayDieAnim();
    }

    /// <summary>Breaks the masonry in his hand or in the air, before it can hurt anybody.</summary>
    void BreakBrick()
    {
        if (breakScript.Alive() is not { } brick) return;
        // Made hittable and detached in place before the blow, which goes through the brick's own
        // Hit and is marked as no bullet.
        brick.CanbeHit = true;
        brick.Owner.SetParent(null, keepWorldPose: true);
        brick.Hit(1, 1, Vector3.Zero, brick.Owner.Position, isHitByBullet: false);
    }

    BossRoute Route(BossPathNode<ZombiePrisonBoss> node) => new(this, node.root, node.path, gait, node.startAtLastPosition);
}
