/*
 * Supplies the animations, sounds and effects for acts that decide the timing. DoctorStand calls
 * the Begin and End methods of each deed, with Relax in between; DoctorCharge starts with
 * BeginPain and waits for AnimatorEventPainEnd before it moves. The current act also decides how
 * much health he can lose and whether a hit makes him reel.
 */
namespace Linxi.Game;

/// <summary>
/// The Doctor. He stands back and lets others fight: he calls them, enrages them, and laughs. Each time he can lose only a part
/// of his health, and none while he walks off. At last he charges.
/// </summary>
public sealed class ZombieDoctorBoss : ZombieBoss
{
    const string Steps = "Zombie/zdoctorboss/b4001", CallCry = "b4002", Laughter = "b4003", CommandHum = "b4004";
    const string StrikeCry = "b4005", HurtCry = "b4006", ChargeCry = "b4007";
    const float MaxDmg = 170, WalkSpeed = 4.4f, ChargeSpeed = 6, StopDistance = 6, HurtInterval = 2, FadeSeconds = 0.5f;

    BossBall? ball;

    public override string StateMachine => "doctorBoss";
    public override string VoiceFolder => "zdoctorboss";
    public override bool ReportsHits => false;

    protected override string DeathState => "dead";
    protected override string IdleCry => Laughter;
    protected override string DeathCry => "b4008";
    protected override float StrideSpeed => ChargeSpeed;

    /// <summary>
    /// Tied to the act: 170 in a stand or once a charge has set off, and 0 in the pain before it,
    /// on a walk or with no act.
    /// </summary>
    protected override float MaxLoss => Act is DoctorStand or DoctorCharge { IsCharging: true } ? MaxDmg : 0;

    public void Stand(DoctorStandNode node) => Do(new DoctorStand(this, node), node);

    public void MoveTo(DoctorMoveNode node) => Do(new BossWalk(this, node.bossPosition, WalkSpeed), node);

    public void MoveToHero(DoctorMoveToHeroNode node)
    {
        attackDmg = node.dmg;
        // Not passed to Do itself: DoctorCharge holds the blows and steps them only after SetOff.
        var blows = new BossBlows(this, node.attackCount, ChargeSpeed, node.startAttackInterval, node.attackInterval, Strike);
        Do(new DoctorCharge(this, blows), node);
    }

    public void AnimatorEventPainEnd() => (Act as DoctorCharge)?.SetOff();

    public void AnimatorEventBossWalkSound() => AudioManager.INSTANCE.PlayAt(Steps, Owner.Position);

    internal void BeginPain()
    {
        anim.CrossFade("pain", 0.3f);
        Bellow(ChargeCry);
    }

    internal void BeginCall()
    {
        anim.SetBool("Call", true);
        Bellow(CallCry);
    }

    internal void EndCall(List<StgZombieWave> waves)
    {
        anim.CrossFade("callEnd", 0.3f);
        Call(waves);
    }

    internal void BeginCommand()
    {
        anim.SetBool("TeleControl", true);
        Bellow(CommandHum, loop: true);
        ball?.Show();
    }

    internal void EndCommand()
    {
        anim.CrossFade("telecontrolEnd", 0.3f);
        // He is a zombie himself, so the check keeps him from enraging himself.
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (zombie != this) zombie.CallToRage();
    }

    internal void BeginLaughter()
    {
        anim.CrossFade("laughStart", 0.3f);
        Bellow(Laughter, loop: true);
    }

    internal void EndLaughter() => anim.CrossFade("laughEnd", 0.3f);

    /// <summary>Ends the animations, sounds and effects of the current deed.</summary>
    internal void Relax()
    {
        // DoctorStand calls this before the deed's End method, so the closing animation is
        // requested after the standing one. Keep that order, or he would go straight back to
        // standing.
        anim.CrossFade(StandState, 0.2f);
        anim.SetBool("Call", false);
        anim.SetBool("TeleControl", false);
        FallSilent(FadeSeconds);
        ball?.Hide();
    }

    internal override void Mutter() => UpdateGroans();

    protected override void Hurt()
    {
        LoseStride(WalkSpeed);
        // Every hit slows him, but he does not reel during a deed or his own strike.
        if (Act is not DoctorStand { IsBusy: true } && anim.State != "attack")
            Reel(HurtCry, HurtInterval, Rng.Gameplay.Value < 0.5f ? "hit1" : "hit2");
    }

    protected override void SetProp()
    {
        base.SetProp();
        // Drawn anew at each setup, so his acceleration varies between 2 and 3.
        acc = Rng.Gameplay.Range(2f, 3f);
        slowdownDistance = StopDistance;
        // May be null; the calls on it then do nothing, and he commands without a ball.
        ball = Owner.GetBelow<BossBall>();
    }

    void Strike()
    {
        anim.CrossFade("attack", 0.2f);
        Cry(StrikeCry, ZombieAudioType.ATTACK);
    }
}
