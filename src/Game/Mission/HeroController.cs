namespace Linxi.Game;

/// <summary>Runs the mission: starts the script's events, keeps the hero's health, and decides the result once.</summary>
public sealed class HeroController : Component
{
    public const float maxHp = 100, lowHp = 40;

    const float LastEventWinDelay = 2, GoalWinDelay = 1, ResultDelay = 1;
    const float DeathTimeScale = 0.01f, DeathSlowMotionSeconds = 2, DeathSeconds = 3;
    const int TutorialAmmoRefill = 30;
    static readonly Color HitFlash = new(0.1f, 0.36f, 0, 0.15f);

    readonly List<StgEventDealer> blocking = [];
    float? loadTimer;
    float timer, loadedTimer;
    bool isAttackedFromRight = true;
    TimeHold? deathHold;

    public static HeroController? INSTANCE { get => field.Alive(); private set; }

    public StgData stgData { get; private set; } = new(new(), []);

    /// <summary>The index of the next event to start.</summary>
    public int eventIndex { get; private set; }

    /// <summary>
    /// The dealers that block the script. The mission cannot be won by its last event before they have finished.
    /// </summary>
    public IReadOnlyList<StgEventDealer> Blocking => blocking;

    public float hp { get; set => field = isDead ? 0 : Math.Clamp(value, 0, maxHp); } = maxHp;

    /// <summary>Divides the damage that the hero takes.</summary>
    public float heroHPScale { get; set => field = Math.Clamp(value, 0.1f, 10); } = 1;

    public bool isDead { get; private set; }

    /// <summary>Whether the mission has ended, won or lost. Its result is then final.</summary>
    public bool isLoaded { get; private set; }

    /// <summary>Whether the fight goes on. Events start and act only that long.</summary>
    public bool IsPlaying => !isDead && !isLoaded;

    /// <summary>Whether the win is on its way: only the hero's death can still prevent it.</summary>
    public bool IsWinning => loadTimer != null;

    public GameWeaponController weaponController => field ??= Owner.Require<GameWeaponController>();
    public NavAgent agent => field ??= Owner.Require<NavAgent>();

    static GameMenu Hud => GameMenu.INSTANCE!;

    protected override void Created()
    {
        INSTANCE = this;
        stgData = GameStgLoader.stgData!;
        agent.On = false;
        Owner.Add<HeroSounds>();
        Owner.Add<Standstill>();
        GameMenu.CreateGameMenu();
        Hud.SetVisible(false);
        ClearZombieInfomation();
    }

    protected override void Started()
    {
        Hud.gameInfomation.SetStageHead(stgData.dataHead);
        Hud.SetVisible(true);
        weaponController.Init();
        StartCurrentEvent();
    }

    // The countdowns run here and not in coroutines: they ignore slow motion, but stop in a pause.
    protected override void Step()
    {
        float deltaTime = Time.UnpausedDelta;
        if (isLoaded) CountDownToResult(deltaTime);
        else if (isDead) UpdateDeath(deltaTime);
        else if ((loadTimer -= deltaTime) <= 0) End(won: true);
        if (Constants.isTutorial) RefillTutorialAmmo();
    }

    protected override void Destroyed() => deathHold?.Release();

    /// <summary>The next event to start; null past the end.</summary>
    public StgEventAbs? GetCurrentEvent() => stgData.evtList.ElementAtOrDefault(eventIndex);

    /// <summary>The event before the one that was started last.</summary>
    public StgEventAbs? GetPreviousEvent() => stgData.evtList.ElementAtOrDefault(eventIndex - 2);

    public void StartCurrentEvent()
    {
        if (!IsPlaying) return;
        if (GetCurrentEvent() is { } next)
        {
            eventIndex++;
            StgEventDealer.Start(next);
        }
        else if (blocking.Count == 0) WinAfter(LastEventWinDelay);
    }

    /// <summary>Makes the end of the script wait for a dealer. Later events may still be started early.</summary>
    public void BeginBlockingEvent(StgEventDealer dealer) => blocking.Add(dealer);

    public void EndBlockingEvent(StgEventDealer dealer)
    {
        blocking.Remove(dealer);
        StartCurrentEvent();
    }

    public void MissionCompleted() => WinAfter(GoalWinDelay);

    public void MissionFailed() => End(won: false);

    /// <param name="isFelt">False for the repeated hits of continuous damage, which neither flash nor sound.</param>
    public void Hit(float dmg, bool isRight, bool isFelt = true)
    {
        if (isLoaded) return;
        hp -= dmg / heroHPScale;
        isAttackedFromRight = isRight;
        if (hp <= 0 && !isDead && !Constants.isTutorial) PlayHeroDie();
        else if (isFelt) Hud.colorFlash.FlashTo(HitFlash, 0.25f);
        if (isFelt) HeroSounds.PlayHurt();
    }

    /// <summary>Loses the mission and shows its result at once, for a player who quits.</summary>
    public void PlayHeroDieNoSlomo()
    {
        if (isLoaded) return;
        MissionFailed();
        HideWeapon();
        CountDownToResult(ResultDelay);
    }

    static void ClearZombieInfomation()
    {
        StgZombieBornDealer.Clear();
        ZombieBoss.Clear();
        ZombieAudioManager.INSTANCE.ClearAll();
        ZombieTarget.Clear();
        EndSlowMotion();
    }

    static void EndSlowMotion()
    {
        GameSlowMotion.INSTANCE.Clear();
        RealTimeScale.timeScale = 1;
    }

    void WinAfter(float seconds) => loadTimer = Math.Min(loadTimer ?? seconds, seconds);

    void PlayHeroDie()
    {
        isDead = true;
        StopHero();
        HideWeapon();
        var rig = GameCameraController.INSTANCE!;
        rig.TweenToGround(rig.mainCameraTrans.Right * (isAttackedFromRight ? 1 : -1));
        deathHold = Time.Hold(DeathTimeScale);
    }

    void UpdateDeath(float deltaTime)
    {
        timer += deltaTime;
        if (timer >= DeathSlowMotionSeconds) deathHold!.Value += 2 * deltaTime;
        if (timer >= DeathSeconds) MissionFailed();
    }

    void End(bool won)
    {
        if (isLoaded) return;
        isLoaded = true;
        Constants.IsMissionComplete = won;
        deathHold?.Release();
        StopHero();
    }

    void CountDownToResult(float deltaTime)
    {
        if (loadedTimer >= ResultDelay) return;
        loadedTimer += deltaTime;
        if (loadedTimer >= ResultDelay) Hud.endMenu.Show(Constants.IsMissionComplete);
    }

    void StopHero()
    {
        agent.On = false;
        weaponController.StandDown();
        Hud.gameController.canControl.Hold(this);
        GameCameraController.INSTANCE!.cameraShake.StopShake();
        EndSlowMotion();
    }

    void HideWeapon()
    {
        weaponController.nowWeapon?.Owner.Active = false;
        Hud.SetControllerVisible(false);
    }

    // The hero cannot die in the tutorial, so without ammunition it would never end.
    void RefillTutorialAmmo()
    {
        if (weaponController.nowWeapon is { } weapon && weapon.currentBullet < weapon.clipCapacity)
            weaponController.AddBullet(TutorialAmmoRefill);
    }
}
