/*
 * Turns the orders of the graph's nodes into acts. Each order reads its node's settings and hands
 * a new act to Do together with that node; the act calls back into Strike, BeginThrow or DropRock,
 * while animation events reach it through Act. The boulder passes through the rock field:
 * AnimatorEventThrowNew fills it, and AnimatorEventThrowOut or DropRock empties it. SetProp comes
 * before the orders, since it finds the dust and the parent of the boulder.
 */
namespace Linxi.Game;

/// <summary>The Dumpling. He throws boulders that can be shot in the air, and drains the hero while he roars or stamps.</summary>
public sealed class ZombieDuanWuBoss : ZombieEventBoss
{
    const string Rock = "Add/BossRock", Roar = "b1004";
    const float HitsToKill = 30, StopDistance = 8, MaxSpeed = 13, ThrowSpeed = 20;
    const float MinAcceleration = 6, MaxAcceleration = 9;

    SceneObject? rockTransform;
    MeshFogControl? bossDust;
    GameItemBossRock? rock;
    /// <summary>
    /// Kept from Throw until AnimatorEventThrowOut, because the boulder is hurled some time after
    /// the order.
    /// </summary>
    float throwDmg;

    public override string StateMachine => "duanwuboss";
    public override string VoiceFolder => "zbutcher";
    public override IEnumerable<string> Templates => [.. base.Templates, BossFaceAir.Template, Rock];

    protected override string StandState => "idle";
    protected override string DeathState => "die";
    protected override string OwnVoiceFolder => "zduanwuboss";
    protected override float VoicePitch => 0.75f;
    protected override string IdleCry => "b1001";
    protected override string DeathCry => "b1006";
    /// <summary>
    /// A thirtieth of his full health, so 100 for a totalHp of 3000.
    /// </summary>
    protected override float MaxLoss => totalHp / HitsToKill;
    protected override float StrideSpeed => MaxSpeed;
    protected override string StrideCurve => "walkspeed";

    public void MoveTo(DuanWuMoveNode node) => Do(new BossWalk(this, node.bossPosition, SpeedOf(node.desiredSpeed)), node);

    public void MoveToAttack(DuanWuAttackNode node)
    {
        // A damage of 0 leaves attackDmg as it was.
        if (node.damage > 0) attackDmg = node.damage;
        float speed = SpeedOf(node.moveSpeed);
        Do(new BossBlows(this, node.attackCount, speed, node.startAttackInterval, node.attackInterval, Strike)
        {
            RestsAfterBlow = true,
        }, node);
    }

    public void Snarl(DuanWuSnarlNode node) => Do(new BossRoars(this, node.snarlCount, "snarlStart", "snarlEnd")
    {
        StartInterval = node.startSnarlInterval,
        Interval = node.snarlInterval,
        Duration = node.duration,
        Sound = Roar,
        Impact = new(CEffect.ScreenNoise1, node.dmgPerSecond),
    }, node);

    public void Stamp(DuanWuStampNode node) => Do(new BossRoars(this, node.stampCount, "stampStart", "stampEnd")
    {
        StartInterval = node.startStampInterval,
        Interval = node.stampInterval,
        Duration = node.duration,
        Sound = Roar,
        Impact = new(CEffect.BossBomb, node.dmgPerSecond),
        Dust = bossDust,
    }, node);

    public void Throw(DuanWuThrowNode node)
    {
        throwDmg = node.throwDamage;
        Do(new BossThrows(this, node.attackCount, node.startThrowTime, node.throwInterval, BeginThrow, DropRock), node);
    }

    /// <summary>
    /// Roars and stamps are both BossRoars, so their two events do the same. In any other act the
    /// cast gives null and nothing happens.
    /// </summary>
    public void AnimatorEventSnarlStart() => (Act as BossRoars)?.Start();

    public void AnimatorEventStampStart() => (Act as BossRoars)?.Start();

    public void AnimatorEventThrowNew()
    {
        // The event may come when another act has taken over, and that act would neither hurl nor
        // drop a boulder.
        if (Act is not BossThrows) return;
        rock = PrefabResources.Spawn(Rock, parent: rockTransform)?.Get<GameItemBossRock>();
        rock?.Owner.Active = true;
    }

    public void AnimatorEventThrowOut()
    {
        if (Act is not BossThrows throws) return;
        // A boulder that was destroyed in his hand is not hurled, but Released still runs, so that
        // the act hears of the throw.
        if (rock.Alive() is { } thrown) Hurl(thrown, throwDmg, ThrowSpeed);
        // Lets go of the boulder in flight, or a later DropRock would destroy it.
        rock = null;
        throws.Released();
    }

    protected override void SetProp()
    {
        base.SetProp();
        acc = Rng.Gameplay.Range(MinAcceleration, MaxAcceleration);
        slowdownDistance = StopDistance;
        bossDust = Owner.GetBelow<MeshFogControl>();
        rockTransform = Owner.Find("RockPiece");
    }

    /// <summary>
    /// Limits the speed to the range from 0 to MaxSpeed, then divides by his scale: 20 at a Scale
    /// of 2 becomes 13 and then 6.5. A speed of 0 is taken as it is, unlike a damage of 0.
    /// </summary>
    float SpeedOf(float desired) => Math.Clamp(desired, 0, MaxSpeed) / Scale;

    void Strike()
    {
        anim.CrossFade("attack", 0.3f);
        Shout("strike");
    }

    void BeginThrow()
    {
        anim.CrossFade("throw", 0.1f);
        Shout("throw");
    }

    /// <summary>
    /// Handed to BossThrows to clear away a boulder that he still holds. With none in hand it does
    /// nothing.
    /// </summary>
    void DropRock()
    {
        rock.Alive()?.Owner.Destroy();
        rock = null;
    }
}
