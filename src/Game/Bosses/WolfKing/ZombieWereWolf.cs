/*
 * Turns the Wolf King's nodes into acts: walks, paths, howls, and hunts, which share one method
 * for the hero and for protected people. Hunt sets the target, the stopping distance and the
 * damage before it starts BossBlows, which gets Strike as a delegate. MaxLoss limits what hits can
 * take from him, by invulnerability first and then by a floor that RegistHpCut stores and
 * ClearHpCutEvent lets run out. ProcessState changes his materials to show when he can't be hurt,
 * from the second howl on.
 */
namespace Linxi.Game;

/// <summary>
/// The Wolf King. He runs on all fours, over roofs too, and claws the hero or bites a survivor. Under his moon he is
/// invulnerable, heals, grows, and enrages his pack.
/// </summary>
public sealed class ZombieWereWolf : ZombieBoss
{
    const string Howl = "snarl", Claw = "attack", Bite = "bite", BiteMarks = "Effect/ZombieTongueBite";
    const float RunSpeed = 14, StopDistance = 7, PersonReach = 0.6f, ClawCryDelay = 0.3f, BiteCryDelay = 0.4f;
    const int FirstShadowSnarl = 2;

    static readonly PathGait gait =
        new(TopSpeed: RunSpeed, Acceleration: 22, LeapSpeed: 60, MinLeapSeconds: 0.6f, MaxLeapSeconds: 1.5f,
        Gravity: -40, HeavyGravity: -40, LightPart: 1, LandingLead: 0.13f);

    GetMinHpDmg? getDmg;
    /// <summary>
    /// The moment at which getDmg stops limiting his losses: infinity while it is registered, a
    /// finite time once it has been cleared.
    /// </summary>
    double floorEndsAt = double.PositiveInfinity;
    List<Material> normalMat = [], shadowMat = [];
    bool isShadow;

    public override string? StateMachine => null;
    public override string VoiceFolder => "zwerewolf";
    public override IEnumerable<string> Templates =>
        [.. base.Templates, BossFaceAir.Template, WolfMoon.Template, BiteMarks + Profile.RiverCrabString];

    /// <summary>The number of his howls so far.</summary>
    public int snarlCount { get; set; }

    protected override bool StartsOnGround => false;
    protected override string StandState => "idle";
    protected override string DeathState => "die";
    protected override string IdleCry => Claw;
    protected override string DeathCry => Howl;
    protected override string TakeOffCry => "jumpstart";
    protected override string LandingCry => "jumpend";
    protected override float StrideSpeed => RunSpeed;
    protected override string StrideCurve => "SpeedCurve";

    /// <summary>
    /// Zero for the whole WolfSnarl, its rearing and ending included, and not just while he howls.
    /// Otherwise the stored delegate sets the limit until floorEndsAt, and after that there is
    /// none.
    /// </summary>
    protected override float MaxLoss =>
        noHurt || Act is WolfSnarl ? 0
        : getDmg is { } floor && Time.Now < floorEndsAt ? floor((int)totalHp, (int)hp, int.MaxValue)
        : float.PositiveInfinity;

    SceneObject jaws => field ??= Owner.Find("eat")!;

    public override void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null)
    {
        base.RegistHpCut(hpAmount, hpPercent, getMinHpDmg);
        // Registering without a floor leaves an earlier one in force, while a new floor also
        // cancels a countdown that has begun.
        if (getMinHpDmg != null) (getDmg, floorEndsAt) = (getMinHpDmg, double.PositiveInfinity);
    }

    /// <summary>Keeps the minimum of health for a while, so that a burst of hits can't prevent his howl.</summary>
    public override void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent)
    {
        base.ClearHpCutEvent(hpAmount, hpPercent);
        // The targets of the delegates are compared, so clearing on behalf of another object
        // doesn't start the countdown of this floor.
        if (getDmg?.Target == hpAmount.Target) floorEndsAt = Time.Now + BossHpCutNode.currentDelayRemove;
    }

    public void MoveToPoint(WereWolfMoveNode node)
    {
        slowdownDistance = StopDistance;
        Do(new BossWalk(this, node.bossPosition, RunSpeed), node);
    }

    public void MoveOnLineTo(WereWolfMoveOnPointNode node) =>
        Do(new BossPathWalk(this, () => new(this, node.root, node.path, gait, node.startAtLastPosition)), node);

    public void MoveToHero(WereWolfMoveToHeroNode node) => Hunt(node, null);

    /// <summary>Hunts the nearest protected person. Without one, the node finishes at once.</summary>
    public void MoveToNPC(WereWolfMoveToNpcNode node)
    {
        if (ZombieTarget.Get(Owner)?.Owner is { } person) Hunt(node, person);
        else node.DoFinish();
    }

    public void Snarl(WereWolfSnarlNode node)
    {
        // Null stands for the hero, as in Hunt, so a person hunted before isn't kept as the
        // target.
        target = null;
        Do(new WolfSnarl(this, node), node);
    }

    /// <summary>
    /// If another act has taken over by the time of the event, the cast gives null and nothing
    /// happens.
    /// </summary>
    public void AnimatorEventSnarlStart() => (Act as WolfSnarl)?.Start();

    public void AnimatorEventBitEnd() => LandBlow(BiteMarks, jaws, side: 1, pushedRight: false);

    internal override void Mutter() => UpdateGroans();

    protected override void SetProp()
    {
        base.SetProp();
        acc = Rng.Gameplay.Range(20f, 25f);
        normalMat = [.. zombieBodyRenderer!.SharedMaterials];
        // The skin is added to the normal materials and doesn't replace them.
        shadowMat = [.. normalMat, Assets.Get<Material>("Materials/ShadowSkin")!];
    }

    protected override void ProcessState()
    {
        base.ProcessState();
        bool isUnhurt = noHurt || Act is WolfSnarl { IsRunning: true };
        // Goes on only when the wanted state differs from the current one, so the materials aren't
        // assigned in every step. In the first howl snarlCount is 1 and he looks normal; Start
        // raises it to 2 in the second, and the shadow appears.
        if (isShadow == (isUnhurt && snarlCount >= FirstShadowSnarl)) return;
        isShadow = !isShadow;
        zombieBodyRenderer!.SharedMaterials = isShadow ? shadowMat : normalMat;
    }

    protected override void PlayDieAnim()
    {
        // He may die while the shadow skin is on, so the normal materials are put back before the
        // animation.
        zombieBodyRenderer!.SharedMaterials = normalMat;
        base.PlayDieAnim();
    }

    protected override void Hurt() => LoseStride(RunSpeed);

    /// <summary>
    /// A null prey means the hero. He stops at 7 from the hero but at 7 * 0.6 = 4.2 from a person.
    /// LostDistance grows with his scale: 14 and 7 at scale 1, 21 and 10.5 at scale 1.5.
    /// </summary>
    void Hunt(WereWolfHuntNode node, SceneObject? prey)
    {
        target = prey;
        slowdownDistance = prey == null ? StopDistance : StopDistance * PersonReach;
        attackDmg = node.Damage;
        Do(new BossBlows(this, node.Count, RunSpeed, node.StartInterval, node.Interval, () => Strike(node.isBite))
        {
            LostDistance = Scale * StopDistance * (prey == null ? 2 : 1),
        }, node);
    }

    void Strike(bool isBite)
    {
        anim.CrossFade(isBite ? "bite" : "attack", 0.2f);
        Cry(isBite ? Bite : Claw, ZombieAudioType.ATTACK, isBite ? BiteCryDelay : ClawCryDelay);
    }
}
