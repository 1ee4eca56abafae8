namespace Linxi.Game;

/// <summary>Roars a number of times. Each roar lasts until its time is over or enough damage interrupts it.</summary>
sealed class BossRoars(ZombieBoss boss, int count, string startState, string endState) : BossAct
{
    const float StunSeconds = 1;
    const int RoarsPerRemark = 3;
    static readonly string[] remarks = ["hero_frozen_boss", "hero_frozen_boss_2", "hero_frozen_boss_3"];

    enum Phase { Waiting, DrawingBreath, Roaring }

    /// <summary>Seconds before the first roar.</summary>
    public required float StartInterval { get; init; }

    /// <summary>Seconds before each further roar.</summary>
    public required float Interval { get; init; }

    /// <summary>Seconds of each roar.</summary>
    public required float Duration { get; init; }

    /// <summary>The sounds of a roar and of its interruption, in the boss's voice folder.</summary>
    public required string Sound { get; init; }
    public string HurtSound { get; init; } = "";

    /// <summary>The effect on the hero. Without one, the roar is only heard.</summary>
    public RoarImpact? Impact { get; init; }

    /// <summary>The dust that the roar blows up, instead of the boss's breath.</summary>
    public MeshFogControl? Dust { get; init; }

    /// <summary>The damage that interrupts a roar; null if none does.</summary>
    public HpBudget? Break { get; init; }

    Phase phase;
    float timer;

    public override void Begin() => timer = Interval - StartInterval;

    public override void Step()
    {
        if (count <= 0)
        {
            boss.Done();
            return;
        }
        boss.Brake();
        boss.FaceVictim();
        timer += Time.Delta;
        if (phase == Phase.Waiting && timer > Interval) DrawBreath();
        else if (phase == Phase.Roaring) Roar();
    }

    /// <summary>Called by the animation event at which the boss opens his mouth.</summary>
    public void Start()
    {
        if (phase != Phase.DrawingBreath) return;
        (phase, timer) = (Phase.Roaring, 0);
        Break?.Refill();
        if (Impact == null) return;
        ZombieAudioManager.Play("Zombie/reborn_roar", ZombieAudioType.ATTACK, boss.Owner, near: ZombieBoss.VoiceReach);
        if (boss.roarCount++ % RoarsPerRemark == 0) Remark();
        Dust?.SetRun(true);
        if (Dust != null) ScreenEffect.INSTANCE?.ChangeQuality(ScreenQuality.High);
        Impact.Start(breathSeconds: Dust == null ? Duration : 0);
    }

    public override void NoteLoss(float points, float fraction)
    {
        if (phase == Phase.Roaring) Break?.Take(points, fraction);
    }

    public override void Leave()
    {
        boss.FallSilent();
        if (phase == Phase.Roaring)
        {
            Dust?.SetRun(false);
            Impact?.Stop();
        }
        phase = Phase.Waiting;
    }

    void Remark() =>
        GameMenu.INSTANCE?.talkController.TalkAsHero(remarks[boss.roarCount / RoarsPerRemark % remarks.Length]);

    void DrawBreath()
    {
        phase = Phase.DrawingBreath;
        boss.Bellow(Sound, loop: Impact == null);
        boss.anim.CrossFade(startState, 0.2f);
        if (Impact == null) Start();
    }

    void Roar()
    {
        Impact?.Drain();
        if (Break is { IsSpent: true }) End(isBroken: true);
        else if (timer >= Duration) End(isBroken: false);
    }

    void End(bool isBroken)
    {
        Leave();
        boss.anim.CrossFade(isBroken ? "ATTACKED" : endState, 0.2f);
        timer = isBroken ? Interval - StartInterval : 0;
        count--;
        if (!isBroken) return;
        boss.Cry(HurtSound, ZombieAudioType.HIT);
        boss.Stun(StunSeconds);
    }
}
