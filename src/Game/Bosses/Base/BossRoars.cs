namespace Linxi.Game;

/// <summary>
/// Roars into the hero's face, a number of times. Each roar drains him and shakes all that he sees, until it ends or enough
/// damage has broken it. A harmless one is only heard.
/// </summary>
sealed class BossRoars(ZombieBoss boss, int count, string startState, string endState) : BossAct
{
    const float TickSeconds = 0.1f, HurtInterval = 1, StunSeconds = 1;
    const float AirAmount = 4, EffectFade = 0.1f;
    static readonly Vector3 ViewShake = new(0.2f, 0.2f, 0.5f);
    static readonly Vector2 DisplayShake = new(15, 8);

    enum Phase { Waiting, DrawingBreath, Roaring }

    /// <summary>Seconds before the first roar, before each further one, and of each.</summary>
    public required float StartInterval { get; init; }
    public required float Interval { get; init; }
    public required float Duration { get; init; }
    public required float DamagePerSecond { get; init; }

    /// <summary>Names below his voice.</summary>
    public required string Sound { get; init; }
    public string HurtSound { get; init; } = "";

    public bool IsHarmless { get; init; }

    /// <summary>It blows up this dust, and bends the view like a blast instead of a breath.</summary>
    public MeshFogControl? Dust { get; init; }

    /// <summary>What breaks a roar; null if nothing does.</summary>
    public HpBudget? Break { get; init; }

    Phase phase;
    float timer, tickTimer;
    double feltAt = double.NegativeInfinity;
    BossFaceAir? faceAir;

    CEffect Effect => Dust == null ? CEffect.ScreenNoise1 : CEffect.BossBomb;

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

    /// <summary>For the event of the clip in which he opens his mouth.</summary>
    public void Start()
    {
        if (phase != Phase.DrawingBreath) return;
        (phase, timer, tickTimer) = (Phase.Roaring, 0, 0);
        Break?.Refill();
        HeroShake.Start(ViewShake, DisplayShake);
        AudioManager.INSTANCE.Play("Zombie/reborn_roar");
        GameMenu.INSTANCE?.talkController.Talk(WordResources.GetWord("hero_frozen"));
        Dust?.SetRun(true);
        if (Dust == null) faceAir = ScreenEffect.INSTANCE?.PlayBossFaceAirEffect(Duration, AirAmount);
        else ScreenEffect.INSTANCE?.ChangeQuality(ScreenQuality.High);
        ScreenEffect.INSTANCE?.PushEffect(Effect, EffectFade);
    }

    public override void NoteLoss(float points, float fraction)
    {
        if (phase == Phase.Roaring) Break?.Take(points, fraction);
    }

    public override void Leave()
    {
        boss.FallSilent();
        if (phase != Phase.Roaring) return;
        phase = Phase.Waiting;
        if (IsHarmless) return;
        Dust?.SetRun(false);
        faceAir.Alive()?.Stop();
        HeroShake.Stop();
        ScreenEffect.INSTANCE?.PopEffect(Effect, EffectFade);
    }

    void DrawBreath()
    {
        phase = Phase.DrawingBreath;
        boss.Bellow(Sound, loop: IsHarmless);
        boss.anim.CrossFade(startState, 0.2f);
        if (IsHarmless) (phase, timer) = (Phase.Roaring, 0);
    }

    void Roar()
    {
        if (!IsHarmless) Drain();
        if (Break is { IsSpent: true }) End(isBroken: true);
        else if (timer >= Duration) End(isBroken: false);
    }

    // He feels it once a second, or its sounds and flashes would run into each other.
    void Drain()
    {
        tickTimer += Time.Delta;
        if (tickTimer < TickSeconds) return;
        bool isFelt = Time.Now - feltAt >= HurtInterval;
        if (isFelt) feltAt = Time.Now;
        HeroController.INSTANCE?.Hit(DamagePerSecond * tickTimer, isRight: false, isFelt);
        tickTimer = 0;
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
