/*
 * Sends the boss along paths, either only to move or to throw bricks on the way, with a BossRoute
 * doing the moving. The acts start throws and roars through BeginThrow and BeginRoar, and
 * animation events create the brick, hurl it and tell PrisonThrows when a throw or roar has ended.
 * The brick stays in breakScript even after it was hurled, so Relax looks at its parent to see
 * whether he still holds it.
 */
namespace Linxi.Game;

/// <summary>Leaps from roof to roof, and hurls masonry that can be shot in the air. Between two throws he roars, and is an easy mark.</summary>
public sealed class ZombiePrisonBoss : ZombieBoss
{
    const string Brick = "Add/BossBrick", Roar = "b2002", ThrowCry = "b2005", Gallop = "b2006";
    const float maxDmg = 75, FlinchInterval = 1.5f, ThrowCryDelay = 0.5f;
    const float ThrowSpeed = 40, BoxPace = 0.8f;

    static readonly PathGait gait = new(TopSpeed: 15, Acceleration: 20, LeapSpeed: 60, MinLeapSeconds: 1.5f, MaxLeapSeconds: 10,
        Gravity: -40, HeavyGravity: -150, LightPart: 0.65f, LandingLead: 0.45f);

    SceneObject boxPosition;
    GameItemBossBreak? breakScript;

    public override string StateMachine => "prisonboss";
    public override string VoiceFolder => "zprisonboss";
    public override IEnumerable<string> Templates => [.. base.Templates, Brick];
    /// <summary>
    /// Makes BossHpCutNode report a mistake in a graph with this boss, since it would wait for
    /// losses that he doesn't tell.
    /// </summary>
    public override bool ReportsHits => false;

    protected override bool StartsOnGround => false;
    protected override string DeathState => "dead";
    protected override string IdleCry => "b2001";
    protected override string DeathCry => "2008";
    protected override string TakeOffCry => "b2003";
    protected override string LandingCry => "b2004";
    protected override float LandingCryDelay => 0.5f;
    protected override float StrideSpeed => gait.TopSpeed;
    protected override float MaxLoss => maxDmg;

    /// <summary>
    /// The route is built when the act begins, not when the node orders it, so it starts from where
    /// he is then.
    /// </summary>
    public void MoveTo(PrisonBossMoveNode node) => Do(new BossPathWalk(this, () => Route(node)), node);

    public void MoveToAttack(PrisonBossAttackNode node)
    {
        // Taken as it is, so a dmg of 0 is not replaced by the last value.
        attackDmg = node.dmg;
        Do(new PrisonThrows(this, () => Route(node), node.attackCount), node);
    }

    public void AnimatorEventJumpStart() => anim.CrossFade("jumpair", 0.05f);

    /// <summary>
    /// Nothing is left to do here, as BossRoute times the landing and begins its clip.
    /// </summary>
    public void AnimatorEventJumpEnd() { }

    /// <summary>He reaches for the wall on his back.</summary>
    public void AnimatorEventThrowStart()
    {
        if (boxPosition.GetAbove<ClipPlayer>() is not { } box) return;
        box.On = true;
        box["throw"].Speed = BoxPace;
        box.Play("throw");
    }

    public void AnimatorEventCreateThrowObject()
    {
        // The clip may still run when he is dead, and then no brick may appear.
        if (hp <= 0) return;
        breakScript = PrefabResources.Spawn(Brick, parent: boxPosition)?.Get<GameItemBossBreak>();
        breakScript?.dmgToHero = attackDmg;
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
        AudioManager.INSTANCE.PlayDelay($"Zombie/{VoiceFolder}/{ThrowCry}", ThrowCryDelay);
    }

    internal void BeginRoar()
    {
        // Stays set until Relax clears it.
        anim.SetBool("snarl", true);
        Bellow(Roar);
    }

    internal void Relax()
    {
        anim.SetBool("snarl", false);
        // A brick without a parent is already on its way and is left alone.
        if (breakScript.Alive() is not { } brick || brick.Owner.Parent == null) return;
        // Comes before the hit below, which is meant to count although no bullet caused it.
        brick.CanbeHit = true;
        brick.Owner.SetParent(null, keepWorldPose: true);
        brick.Hit(1, 1, Vector3.Zero, brick.Owner.Position, isHitByBullet: false);
    }

    internal void Wince()
    {
        // Ignores a hit if he is dead, within 1.5 seconds of the last flinch, or if chance decides
        // so: with attackedSeed at 0.8 a Value of 0.5 is ignored. Each ignored hit lowers the seed
        // by IgnoredHitStagger, and a flinch sets it back to its maximum.
        if (hp <= 0 || Time.Now - lastAttackedTime <= FlinchInterval || Rng.Gameplay.Value <= attackedSeed)
        {
            attackedSeed -= IgnoredHitStagger;
            return;
        }
        (lastAttackedTime, attackedSeed) = (Time.Now, attackedSeedMax);
        anim.CrossFade("hit", 0.1f);
        Cry("2007", ZombieAudioType.HIT);
    }

    /// <summary>
    /// BossRoute calls this on each edge that he runs, and silences him before a leap and on
    /// leaving.
    /// </summary>
    internal override void BeginRun() => Bellow(Gallop, loop: true);

    protected override void SetProp()
    {
        base.SetProp();
        // Falls back to the boss himself, so that a brick has a parent even without that object.
        boxPosition = Owner.Find("Box002") ?? Owner;
    }

    protected override void ProcessState()
    {
        base.ProcessState();
        anim.SetFloat("speed", currentSpeed);
    }

    protected override void PlayDieAnim()
    {
        base.PlayDieAnim();
        // He may die on a roof, on a wall or in the middle of a leap, so his body has to be
        // brought down to the ground.
        StartCoroutine(FallDown());
    }

    BossRoute Route(BossPathNode<ZombiePrisonBoss> node) => new(this, node.root, node.path, gait, node.startAtLastPosition);
}
