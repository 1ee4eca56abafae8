/*
 * Splits the fight in two by the animator flag IsThrown, which AnimatorEventThrowStart sets when
 * the hose leaves his hand. The flag selects his stride speed, stride curve and strike animation,
 * and decides whether hits can make him reel. Each node method starts an act, and the acts for
 * blows and throws are given Strike and BeginThrow to start the animations.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>
/// The Cousin of the Butcher. He charges, strikes with a fire hose, and throws it once. From then on he runs, and hits stop him.
/// </summary>
public sealed class ZombieFirehoseBoss : ZombieBoss
{
    const string Hose = "Add/BossFireHose", StrikeSound = "Zombie/zdoctorboss/b4005";
    const string ThrowCry = "b1002", Roar = "b1004", HurtCry = "b1005";
    const float NormalSpeed = 6.96f, RunSpeed = 16, Acceleration = 7, HurtInterval = 2;
    const float ChargeDistance = 10, StopDistance = 7.5f, ThrowSpeed = 40;
    const float SolidAfter = 1, HoseSeconds = 9;

    /// <summary>
    /// Kept from the node until the animation event that releases the hose.
    /// </summary>
    float throwDamage;

    public override string? StateMachine => null;
    public override string VoiceFolder => "zbutcher";
    public override IEnumerable<string> Templates => [.. base.Templates, Hose];
    public override IEnumerable<string> Voices => [.. base.Voices, "zdoctorboss"];
    public override bool ReportsHits => false;

    public bool isFireHoseThrowed
    {
        get => anim.GetBool("IsThrown");
        private set => anim.SetBool("IsThrown", value);
    }

    protected override string DeathState => "die";
    protected override float VoicePitch => 0.85f;
    protected override string IdleCry => "b1001";
    protected override string DeathCry => "b1006";
    protected override float StrideSpeed => isFireHoseThrowed ? RunSpeed : NormalSpeed;
    protected override string StrideCurve => isFireHoseThrowed ? "RunSpeedCurve" : "WalkSpeedCurve";

    SceneObject firehose => field ??= Owner.Find("firehose_break")!;

    public void MoveTo(FirehoseBossMoveNode node)
    {
        slowdownDistance = StopDistance;
        // The speed is divided by his scale: 11 at scale 2 becomes 5.5.
        Do(new BossWalk(this, node.bossPosition, node.moveSpeed / Scale), node);
    }

    public void MoveToHero(FirehoseBossAttackNode node)
    {
        attackDmg = node.dmg;
        // Speed is divided by his scale but distance multiplied by it: at scale 2 the node's
        // default 11 becomes 5.5, and the lost distance 20.
        Do(new BossBlows(this, node.attackCount, node.MoveSpeed / Scale, 0, node.attackInterval, Strike)
        {
            LostDistance = ChargeDistance * Scale,
            CountsApproach = true,
        }, node);
    }

    public void Snarl(FirehoseBossSnarlNode node) => Do(new BossRoars(this, node.snarlCount, "snarl_start", "snarl_end")
    {
        StartInterval = node.startSnarlInterval,
        Interval = node.snarlInterval,
        Duration = node.duration,
        Sound = Roar,
    }, node);

    public void Throw(FirehoseBossThrowNode node)
    {
        throwDamage = node.throwDamage;
        Do(new BossThrows(this, 1, node.startThrowTime, node.startThrowTime, BeginThrow) { CountsSteps = true }, node);
    }

    public void AnimatorEventThrowSound() => Cry(ThrowCry, ZombieAudioType.ATTACK);

    public void AnimatorEventThrowStart()
    {
        // An event that comes after the throw was broken off leaves the hose in his hand and the
        // flag unset.
        if (Act is not BossThrows throws) return;
        var thrown = PrefabResources.Spawn(Hose, firehose.Position, firehose.Rotation)?.Get<GameItemBossFireHose>();
        // The hose is spawned without a parent, so his own scale has to be multiplied in here.
        thrown?.Owner.LocalScale = firehose.LocalScale * Scale;
        if (thrown != null) Hurl(thrown, throwDamage, ThrowSpeed);
        // Done even if the spawn failed, so that he still goes over to running and the act learns
        // of the release.
        firehose.Active = false;
        isFireHoseThrowed = true;
        throws.Released();
    }

    protected override void SetProp()
    {
        base.SetProp();
        acc = Acceleration;
        slowdownDistance = ChargeDistance;
    }

    internal override void Mutter() => Growl();

    /// <summary>Hits cannot interrupt a throw.</summary>
    protected override void Hurt()
    {
        LoseStride(StrideSpeed);
        // Before the throw, hits only slow him. The flag is already set while the throw animation
        // runs out, so the act has to be checked as well.
        if (isFireHoseThrowed && Act is not BossThrows) Reel(HurtCry, HurtInterval);
    }

    protected override void PlayDieAnim()
    {
        // A hose that was thrown is inactive, and then there is nothing to drop.
        if (firehose.Active) StartCoroutine(DropHose());
        base.PlayDieAnim();
    }

    void Strike()
    {
        // Once the hose is gone there is one strike; before that, two are equally likely.
        string state = isFireHoseThrowed ? "attack2" : Rng.Gameplay.Value < 0.5f ? "attack" : "attack1";
        anim.CrossFade(state, 0.2f);
        AudioManager.INSTANCE.PlayAt(StrikeSound, Owner.Position);
    }

    void BeginThrow() => anim.CrossFade("throw", 0.2f);

    /// <summary>Throws the hose up at his death. It becomes solid once it is clear of his body.</summary>
    IEnumerator DropHose()
    {
        var random = Rng.Cosmetic;
        // Copied under the same parent to take its place in his hand, and only then detached with
        // its world pose.
        var hose = firehose.Copy(firehose.Parent);
        firehose.Active = false;
        hose.SetParent(null, keepWorldPose: true);
        var body = hose.Require<RigidBody>();
        // A kinematic body ignores velocities, so this comes before they are set.
        body.Kinematic = false;
        body.Velocity = new(random.Range(-5, 5), random.Range(8, 12), random.Range(-5, 5));
        body.AngularVelocity = new(random.Range(-4f, 4f), random.Range(-4f, 4f), random.Range(-4f, 4f));
        // Set before the wait, so that the removal does not depend on the coroutine going on.
        hose.Destroy(HoseSeconds);
        yield return Wait.Seconds(SolidAfter);
        hose.Alive()?.Get<Collider>()?.On = true;
    }
}
