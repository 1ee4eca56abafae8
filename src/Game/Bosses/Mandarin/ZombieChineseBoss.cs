/*
 * Turns the orders of the Mandarin's nodes into acts for Do: a walk, a series of blows, or a
 * gesture that an animation event ends. The top speed in targetSpeed outlasts its node, and
 * SpeedOf derives the stopping distance from it, so an attack calls SpeedOf first and shortens the
 * distance afterwards. The frenzy is kept in the animator's isRun flag, from which his stride, its
 * curve and the clip of his blows follow.
 */
namespace Linxi.Game;

/// <summary>
/// The Mandarin. He hops along with stiff arms, strikes with his sleeves, and calls zombies who come enraged. Once the talisman
/// has fallen from his face, he runs.
/// </summary>
public sealed class ZombieChineseBoss : ZombieEventBoss
{
    const string Steps = "Zombie/zdoctorboss/b4001", StrikeCry = "b4005", HurtCry = "b4006", ChargeCry = "b4007";
    const float MoveSpeed = 7.16f, RunSpeed = 10, ReachShare = 0.9f, SleeveReach = 5.6f, HurtInterval = 6;
    const float MinAcceleration = 6, MaxAcceleration = 9;

    SceneObject? fuzhou;
    float targetSpeed = MoveSpeed;

    public override string StateMachine => "chineseboss";
    public override string VoiceFolder => "zdoctorboss";

    public bool isFrenzy
    {
        get => anim.GetBool("isRun");
        private set => anim.SetBool("isRun", value);
    }

    protected override string DeathState => "die";
    protected override string OwnVoiceFolder => "zchineseboss";
    protected override float VoicePitch => 1.25f;
    protected override string IdleCry => "b4003";
    protected override string DeathCry => "b4008";
    protected override bool DropsCoins => false;
    protected override float StrideSpeed => isFrenzy ? RunSpeed : MoveSpeed;
    protected override string StrideCurve => isFrenzy ? "frenzyspeed" : "movespeed";

    public void MoveTo(ChineseBossMoveNode node) => Do(new BossWalk(this, node.bossPosition, SpeedOf(node.moveSpeed)), node);

    public void MoveAttack(ChineseBossAttackNode node)
    {
        if (node.dmg > 0) attackDmg = node.dmg;
        float speed = SpeedOf(node.moveSpeed);
        // Must follow SpeedOf, which sets this distance anew. At Scale 1 a speed of 6 gives 5.4,
        // which stays, while 12 gives 10.8, which is cut to 5.6.
        slowdownDistance = Math.Min(slowdownDistance, SleeveReach);
        Cry(ChargeCry, ZombieAudioType.ATTACK);
        Do(new BossBlows(this, node.attackCount, speed, node.startAttackInterval, node.attackInterval, Strike)
        {
            LostDistance = slowdownDistance * Scale,
        }, node);
    }

    public void Call(ChineseBossCallNode node)
    {
        DropCall();
        Shout("call");
        // The waves are looked up when the gesture runs this callback, not when the node gives the
        // order.
        Do(new BossGesture(this, "call", () => Call(node.Waves, zombie => zombie.CallToRage())), node);
    }

    public void Frenzy(ChineseBossFrenzyNode node)
    {
        isFrenzy = true;
        Shout("frenzy");
        // Called for what it sets, not for its result. The node's default of 12 becomes the top
        // speed, which a later node with a moveSpeed of 0 keeps.
        SpeedOf(node.moveSpeed);
        Do(new BossGesture(this, "frenzy"), node);
    }

    public void AnimatorEventCallEnd() => EndGesture();

    public void AnimatorEventFrenzyEnd() => EndGesture();

    /// <summary>Called by the animation event at which the talisman falls. His skin turns red.</summary>
    public void AnimatorEventFenzyDissmissObject()
    {
        // The same call that enrages the zombies he beckons, here made on himself.
        CallToRage();
        fuzhou?.Active = false;
    }

    public void AnimatorEventBossWalkSound() => AudioManager.INSTANCE.PlayAt(Steps, Owner.Position);

    protected override void SetProp()
    {
        base.SetProp();
        acc = Rng.Gameplay.Range(MinAcceleration, MaxAcceleration);
        fuzhou = Owner.Find("fuzhou");
        // Gives the stopping distance its first value, 0.9 * 7.16 = 6.444 at Scale 1, before a
        // node sets a speed.
        SpeedOf(MoveSpeed);
    }

    internal override void Mutter() => UpdateGroans();

    protected override void Hurt()
    {
        // Divides here instead of calling SpeedOf, which would undo the stopping distance that
        // MoveAttack has shortened.
        LoseStride(targetSpeed / Scale);
        // He doesn't reel during a gesture, nor during blows once he is close. On his way to the
        // hero he still can.
        if (Act is not (BossGesture or BossBlows { IsClose: true })) Reel(HurtCry, HurtInterval);
    }

    protected override void EndFight()
    {
        StgZombieBornDealer.specialKillCount++;
        base.EndFight();
    }

    void EndGesture()
    {
        // A dead boss ends no gesture, and an event that arrives during another act is ignored.
        if (hp > 0) (Act as BossGesture)?.End();
    }

    /// <summary>
    /// Sets the top speed, unless it is 0, and the stopping distance that goes with it. Returns the speed for his scale.
    /// </summary>
    float SpeedOf(float desired)
    {
        if (desired > 0) targetSpeed = desired;
        slowdownDistance = ReachShare * targetSpeed / Scale;
        return targetSpeed / Scale;
    }

    void Strike()
    {
        anim.CrossFade(isFrenzy ? "frenzyAttack" : "attack", 0.2f);
        Cry(StrikeCry, ZombieAudioType.ATTACK);
    }
}
