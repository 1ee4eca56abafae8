namespace Linxi.Game;

/// <summary>Runs the mission: plays the script's events, keeps the hero's health, and decides once how it ends.</summary>
public sealed class HeroController : Component
{
    public const float maxHp = 100, lowHp = 40;

    const float WinAfterLastEvent = 2, WinAfterGoal = 1, ResultAfterEnd = 1;
    const float DeathSpeed = 0.01f, DeathSpeedsUpAfter = 2, DeathEndsAfter = 3;
    const int TutorialRefill = 30;
    static readonly Color HitFlash = new(0.1f, 0.36f, 0, 0.15f);

    int openEvents;
    float? loadTimer;
    float timer, loadedTimer;
    bool isAttackedFromRight = true;
    TimeHold? deathHold;

    public static HeroController? INSTANCE { get => field.Alive(); private set; }

    public StgData stgData { get; private set; }

    /// <summary>The next event to start.</summary>
    public int eventIndex { get; private set; }

    public float hp { get; set => field = isDead ? 0 : Math.Clamp(value, 0, maxHp); } = maxHp;

    /// <summary>Divides the damage that he takes.</summary>
    public float heroHPScale { get; set => field = Math.Clamp(value, 0.1f, 10); } = 1;

    public bool isDead { get; private set; }

    /// <summary>The mission has ended, won or lost; nothing changes that any more.</summary>
    public bool isLoaded { get; private set; }

    /// <summary>Events start and act only as long as this holds.</summary>
    public bool IsPlaying => !isDead && !isLoaded;

    public GameWeaponController weaponController => field ??= Owner.Require<GameWeaponController>();
    public NavAgent agent => field ??= Owner.Require<NavAgent>();

    static GameMenu Hud => GameMenu.INSTANCE!;

    protected override void Created()
    {
        INSTANCE = this;
        stgData = GameStgLoader.stgData!;
        agent.On = false;
        Owner.Add<HeroSounds>();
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

    // All countdowns are fields of the step: they ignore slow motion, but wait in a pause and while the hero is switched off.
    protected override void Step()
    {
        float passed = Time.UnpausedDelta;
        if (isLoaded) CountDownToResult(passed);
        else if (isDead) Die(passed);
        else if ((loadTimer -= passed) <= 0) End(won: true);
        if (Constants.isTutorial) KeepTutorialArmed();
    }

    protected override void Destroyed() => deathHold?.Release();

    /// <summary>The next event to start; none past the end.</summary>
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
        else if (openEvents == 0) WinIn(WinAfterLastEvent);
    }

    /// <summary>A blocking event has begun. The list can be pushed past it, but the mission is not won over it.</summary>
    public void OpenEvent() => openEvents++;

    public void CloseEvent()
    {
        openEvents--;
        StartCurrentEvent();
    }

    public void MissionCompleted() => WinIn(WinAfterGoal);

    public void MissionFailed() => End(won: false);

    public void Hit(float dmg, bool isRight)
    {
        if (isLoaded) return;
        hp -= dmg / heroHPScale;
        isAttackedFromRight = isRight;
        if (hp <= 0 && !isDead && !Constants.isTutorial) PlayHeroDie();
        else Hud.colorFlash.FlashTo(HitFlash, 0.25f);
        HeroSounds.PlayHurt();
    }

    /// <summary>Quitting: the mission is lost and its result opens at once.</summary>
    public void PlayHeroDieNoSlomo()
    {
        if (isLoaded) return;
        MissionFailed();
        Disarm();
        CountDownToResult(ResultAfterEnd);
    }

    static void ClearZombieInfomation()
    {
        StgZombieBornDealer.Clear();
        ZombieAudioManager.INSTANCE.ClearAll();
        ZombieTarget.Clear();
        EndSlowMotion();
    }

    static void EndSlowMotion() => GameSlowMotion.INSTANCE.Clear();

    void WinIn(float seconds) => loadTimer = Math.Min(loadTimer ?? seconds, seconds);

    void PlayHeroDie()
    {
        isDead = true;
        StandStill();
        Disarm();
        var rig = GameCameraController.INSTANCE!;
        rig.TweenToGround(rig.mainCameraTrans.Right * (isAttackedFromRight ? 1 : -1));
        deathHold = Time.Hold(DeathSpeed);
    }

    void Die(float passed)
    {
        timer += passed;
        if (timer >= DeathSpeedsUpAfter) deathHold!.Value += 2 * passed;
        if (timer >= DeathEndsAfter) MissionFailed();
    }

    void End(bool won)
    {
        if (isLoaded) return;
        isLoaded = true;
        Constants.IsMissionComplete = won;
        deathHold?.Release();
        StandStill();
    }

    void CountDownToResult(float passed)
    {
        if (loadedTimer >= ResultAfterEnd) return;
        loadedTimer += passed;
        if (loadedTimer >= ResultAfterEnd) Hud.endMenu.Show(Constants.IsMissionComplete);
    }

    void StandStill()
    {
        agent.On = false;
        weaponController.StandDown();
        Hud.gameController.canControl = false;
        GameCameraController.INSTANCE!.cameraShake.StopShake();
        EndSlowMotion();
    }

    void Disarm()
    {
        weaponController.nowWeapon?.Owner.Active = false;
        Hud.SetControllerVisible(false);
    }

    // He cannot die in the tutorial, so an empty weapon would leave him standing there for ever.
    void KeepTutorialArmed()
    {
        if (weaponController.nowWeapon is { } weapon && weapon.currentBullet < weapon.clipCapacity)
            weaponController.AddBullet(TutorialRefill);
    }
}
