/*
 * Runs the fight through acts: each public method that takes a node wraps it in an act and passes
 * both to Do, and the animation events then act on whatever act is current. Events that belong to
 * an act check its type first, so one that arrives after the act has changed does nothing. The
 * cleavers' state is the Active flag of the two blades in his hands. LetGo hides a blade and sends
 * off a copy, and PickupBlades shows both again.
 */
namespace Linxi.Game;

/// <summary>
/// The Butcher. He strikes with two cleavers, and throws them at a hero who is far off. Hit while he aims, he drops them; enough
/// damage interrupts his roar. He can grow.
/// </summary>
public sealed class ZombieBossButcher : ZombieBoss
{
    const string Roar = "b1004", ThrowCry = "b1002", GrowthCry = "b1003", HurtCry = "b1005";
    const float HitsToKill = 30, StopDistance = 8, Acceleration = 2;
    const float WalkStride = 2.5f, FleeStride = 2.2f, MaxWalkSpeed = 10, MaxFleeSpeed = 8.8f;
    const float DrawSeconds = 1.35f, RoarLead = 2;

    /// <summary>The camera kick of a blow that comes from above.</summary>
    static readonly Vector3 BlowForce = new(-500, 0, 0);

    /// <summary>
    /// Game time until which DrawBlades will not start the pickup animation again.
    /// </summary>
    double drawsUntil;

    public override string StateMachine => "bossbutcher";
    public override string VoiceFolder => "zbutcher";
    public override IEnumerable<string> Templates => [.. base.Templates, BossFaceAir.Template];

    /// <summary>The dust of his growth.</summary>
    public MeshFogControl? bossDust { get; private set; }

    protected override string IdleCry => "b1001";
    protected override string DeathCry => "b1006";
    protected override float MaxLoss => totalHp / HitsToKill;
    protected override float StrideSpeed => IsRunAway ? FleeStride : WalkStride;

    /// <summary>
    /// Looked up once and kept: LetGo puts a copy under the same hand, and a later search could
    /// find that one instead.
    /// </summary>
    SceneObject leftBlade => field ??= BladeIn("L Hand");
    SceneObject rightBlade => field ??= BladeIn("R Hand");
    protected override string StrideCurve => IsRunAway ? "runawayspeed" : "movespeed";

    /// <summary>
    /// Kept in the animator, so that the animation, StrideSpeed and StrideCurve follow one flag.
    /// </summary>
    bool IsRunAway
    {
        get => anim.GetBool("IsRunAway");
        set => anim.SetBool("IsRunAway", value);
    }

    public void MoveTo(ButcherMoveNode node) =>
        Do(new BossWalk(this, node.bossPosition, SpeedOf(node.isRunAway, node.desiredSpeed)), node);

    public void MoveToAttack(ButcherAttackNode node)
    {
        // Stored because the blow lands later, in AnimationNearAttackEnd, when the node is no
        // longer at hand.
        attackDmg = node.damage;
        float speed = SpeedOf(node.isRunAway, node.desiredSpeed);
        Do(new BossBlows(this, node.attackCount, speed, node.startAttackInterval, node.attackInterval, Strike)
        {
            RestsAfterBlow = true,
            IsArmed = DrawBlades,
        }, node);
    }

    public void FollowToThrow(ButcherFollowThrowNode node) =>
        Do(new ButcherThrow(this, node, SpeedOf(node.isRunAway, node.desiredSpeed)), node);

    /// <summary>
    /// RoarLead is taken off the node's duration, so 5 seconds there become 3 in the act.
    /// </summary>
    public void Snarl(ButcherSnarlNode node) => Do(new BossRoars(this, node.snarlCount, "snarlAttackStart", "snarlAttackEnd")
    {
        StartInterval = node.startSnarlInterval,
        Interval = node.snarlInterval,
        Duration = node.duration - RoarLead,
        Sound = Roar,
        HurtSound = HurtCry,
        Impact = new(CEffect.ScreenNoise1, node.dmgPerSecond),
        Break = new(node.isSnarlBreakHpPercent, node.snarlBreakHpPercent, node.snarlBreakHpAmount),
    }, node);

    public void Big(ButcherBigNode node)
    {
        Cry(GrowthCry, ZombieAudioType.ATTACK);
        Do(new ButcherGrowth(this, node.targetScale), node);
    }

    /// <summary>
    /// Strike only starts the animation; the damage is dealt here. If he has died or changed his
    /// act in between, the blow is lost and not counted.
    /// </summary>
    public void AnimationNearAttackEnd()
    {
        if (hp <= 0 || Act is not BossBlows blows) return;
        lastAttackTime = Time.Now;
        HeroController.INSTANCE!.Hit(attackDmg, isRight: Rng.Gameplay.Value < 0.5f);
        GameCameraController.INSTANCE?.ApplyForce(BlowForce);
        ShowWound(ClawMarks, leftBlade);
        ShowWound(ClawMarks, rightBlade);
        blows.Landed();
    }

    public void AnimatorEventSnarlStart() => (Act as BossRoars)?.Start();

    public void ThrowOutLeftBlade() => ThrowOut(leftBlade);

    public void ThrowOutRightBlade() => ThrowOut(rightBlade);

    /// <summary>
    /// Both blades get the same value, so a dead Butcher's hands stay empty.
    /// </summary>
    public void PickupBlades() => leftBlade.Active = rightBlade.Active = hp > 0;

    /// <summary>Draws new cleavers if one is missing. Returns whether he holds both.</summary>
    internal bool DrawBlades()
    {
        if (leftBlade.Active && rightBlade.Active) return true;
        // Keeps repeated calls from restarting the animation. A first call at time 10 plays PICKUP
        // and sets 11.35; a call at 10.5 only returns false; one at 11.35 with a blade still
        // missing plays it again.
        if (Time.Now < drawsUntil) return false;
        drawsUntil = Time.Now + DrawSeconds;
        anim.CrossFade("PICKUP", 0.2f);
        return false;
    }

    internal void BeginThrow()
    {
        anim.CrossFade("THROW", 0.2f);
        Cry(ThrowCry, ZombieAudioType.ATTACK);
    }

    /// <summary>Makes him drop his cleavers in pain.</summary>
    internal void BreakThrow(float seconds)
    {
        DropBlades();
        anim.CrossFade("ATTACKED", 0.2f);
        Cry(HurtCry, ZombieAudioType.HIT);
        Stun(seconds);
    }

    protected override void SetProp()
    {
        base.SetProp();
        acc = Acceleration;
        slowdownDistance = StopDistance;
        bossDust = Owner.GetBelow<MeshFogControl>();
    }

    protected override void PlayDieAnim()
    {
        DropBlades();
        base.PlayDieAnim();
    }

    SceneObject BladeIn(string hand) => Owner.Find(hand)!.GetBelow<MeshRenderer>()!.Owner;

    /// <summary>
    /// Also switches the gait, so call it even if the speed is known. A desired 12 becomes 8.8 in
    /// flight and 10 otherwise; a negative speed becomes 0.
    /// </summary>
    float SpeedOf(bool isRunAway, float desired)
    {
        IsRunAway = isRunAway;
        return Math.Clamp(desired, 0, isRunAway ? MaxFleeSpeed : MaxWalkSpeed);
    }

    void Strike()
    {
        anim.CrossFade("nearattack", 0.3f);
        Cry(ThrowCry, ZombieAudioType.ATTACK);
    }

    void ThrowOut(SceneObject blade)
    {
        // An empty hand gives null from LetGo, and nothing is thrown.
        if (hp > 0 && Act is ButcherThrow) LetGo(blade)?.Throw(Hero);
    }

    void DropBlades()
    {
        LetGo(leftBlade)?.Drop();
        LetGo(rightBlade)?.Drop();
    }

    /// <summary>Releases a cleaver from his hand. Returns null if the hand was empty.</summary>
    static ZombieBossButcherBlade? LetGo(SceneObject blade)
    {
        // Makes a second release harmless, so one blade cannot yield two loose copies before it is
        // picked up again.
        if (!blade.Active) return null;
        var loose = blade.Copy(blade.Parent).Add<ZombieBossButcherBlade>();
        blade.Active = false;
        return loose;
    }
}
