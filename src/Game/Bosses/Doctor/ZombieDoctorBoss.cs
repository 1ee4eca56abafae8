namespace Linxi.Game;

/// <summary>
/// Stands back, and has others fight: he calls them, enrages them, and laughs. Each time he can lose only a part of his health, and
/// none while he walks off. At last he charges.
/// </summary>
public sealed class ZombieDoctorBoss : ZombieBoss
{
    const string Steps = "Zombie/zdoctorboss/b4001", CallCry = "b4002", Laughter = "b4003", CommandHum = "b4004";
    const string StrikeCry = "b4005", HurtCry = "b4006", ChargeCry = "b4007";
    const float maxDmg = 170, WalkSpeed = 4.4f, ChargeSpeed = 6, StopDistance = 6, HurtInterval = 2, FadeSeconds = 0.5f;

    BossBall ball;

    public override string StateMachine => "doctorBoss";
    public override string VoiceFolder => "zdoctorboss";
    public override bool ReportsHits => false;
    public override bool IsRaisingZombies => isCreateZombieActive;

    /// <summary>Those whom he has called are still coming.</summary>
    public bool isCreateZombieActive { get; private set; }

    protected override string DeathState => "dead";
    protected override string IdleCry => Laughter;
    protected override string DeathCry => "b4008";
    protected override float StrideSpeed => ChargeSpeed;

    protected override float MaxLoss => Act switch
    {
        DoctorStand stand => Math.Min(maxDmg, stand.Budget),
        DoctorCharge { IsCharging: true } => maxDmg,
        _ => 0,
    };

    public void Stand(DoctorStandNode node) => Do(new DoctorStand(this, node), node);

    public void MoveTo(DoctorMoveNode node) => Do(new BossWalk(this, node.bossPosition, WalkSpeed), node);

    public void MoveToHero(DoctorMoveToHeroNode node)
    {
        attackDmg = node.dmg;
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
        isCreateZombieActive = true;
        var dealer = StgZombieBornDealer.StartFromGame(waves);
        dealer.isInTurn = true;
        dealer.canSpawn = () => hp > 0;
        dealer.spawnEnd = () => isCreateZombieActive = false;
    }

    internal void BeginCommand()
    {
        anim.SetBool("TeleControl", true);
        Bellow(CommandHum, loop: true);
        ball.Show();
    }

    internal void EndCommand()
    {
        anim.CrossFade("telecontrolEnd", 0.3f);
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (zombie != this) zombie.CallToRage();
    }

    internal void BeginLaughter()
    {
        anim.CrossFade("laughStart", 0.3f);
        Bellow(Laughter, loop: true);
    }

    internal void EndLaughter() => anim.CrossFade("laughEnd", 0.3f);

    /// <summary>Lets go of whatever an act holds.</summary>
    internal void Relax()
    {
        anim.SetBool("Call", false);
        anim.SetBool("TeleControl", false);
        FallSilent(FadeSeconds);
        ball.Hide();
    }

    /// <summary>A hit makes him stop, unless he is striking.</summary>
    internal void Wince()
    {
        if (hp <= 0 || anim.State == "attack" || Time.Now - lastAttackedTime <= HurtInterval) return;
        lastAttackedTime = Time.Now;
        currentSpeed = 0;
        anim.CrossFade(Rng.Gameplay.Value < 0.5f ? "hit1" : "hit2", 0.2f);
        Cry(HurtCry, ZombieAudioType.HIT);
    }

    protected override void SetProp()
    {
        base.SetProp();
        acc = Rng.Gameplay.Range(2f, 3f);
        slowdownDistance = StopDistance;
        ball = Owner.GetAllBelow<BossBall>()[0];
    }

    bool Strike()
    {
        anim.CrossFade("attack", 0.2f);
        Cry(StrikeCry, ZombieAudioType.ATTACK);
        return true;
    }
}
