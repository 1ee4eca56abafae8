namespace Linxi.Game;

/// <summary>The hero's one or two weapons: loads them, forwards the controls to them, and runs the boost items.</summary>
public sealed class GameWeaponController : Component
{
    /// <summary>Used when none of the hero's weapons can be loaded.</summary>
    const string FallbackWeapon = Profile.FirstGun;

    // Set by the MissionRequest. Damage is divided by both the mission's and the weapon's divisor.
    public static string gun1Name = "", gun2Name = "";
    public static float dmgReduce = 1, gun1Reduce = 1, gun2Reduce = 1;
    public static bool isGun1Right = true, isGun2Right = true;
    public static string lastPlayedWeaponName = "";

    static readonly WeaponBoost doubleDmg = new(seconds: 15, CEffect.ScreenNoise1);
    static readonly WeaponBoost ammoBox = new(seconds: 20, CEffect.ShieldAdvance);

    public GameInjection? injection;

    readonly List<GameWeapon> loaded = [];
    int nowIndex, loading;
    bool enableWeapon, isComplete, triedFallback, isInjectionAsked;

    /// <summary>Whether bullets deal three times their damage.</summary>
    public static bool isDoubleDmgOn => doubleDmg.IsOn;

    public static float DamageFactor => isDoubleDmgOn ? 3 : 1;

    /// <summary>Whether shots use no ammunition.</summary>
    public static bool isAmmoBoxOn => ammoBox.IsOn;

    public IReadOnlyList<GameWeapon> weapons => loaded;

    /// <summary>The weapons that are loaded or loading.</summary>
    public int totalCount => loaded.Count + loading;

    public GameWeapon? nowWeapon => nowIndex < loaded.Count ? loaded[nowIndex] : null;
    public bool isWeaponAvailable => injection is not { isPlaying: true };
    public bool CanInject => isComplete && nowWeapon != null && injection != null && !isInjectionAsked;

    GameWeapon? InHand => nowWeapon is { IsShown: true } shown ? shown : null;

    public void Init()
    {
        doubleDmg.Cancel();
        ammoBox.Cancel();
        if (isGun2Right && gun2Name != "" && lastPlayedWeaponName == gun2Name)
        {
            (gun1Name, gun2Name) = (gun2Name, gun1Name);
            (gun1Reduce, gun2Reduce) = (gun2Reduce, gun1Reduce);
            (isGun1Right, isGun2Right) = (isGun2Right, isGun1Right);
        }
        bool hasFirst = isGun1Right && gun1Name != "", hasSecond = isGun2Right && gun2Name != "";

        // One extra pending load, so that a weapon that is ready at once doesn't complete the set.
        loading++;
        if (hasFirst) Load(gun1Name, gun1Reduce, isCurrent: true);
        if (hasSecond) Load(gun2Name, gun2Reduce, isCurrent: !hasFirst);
        LoadEnded();
    }

    /// <summary>Called after the loading screen: shows the weapon as soon as all are loaded.</summary>
    public void EnableWeapon()
    {
        if (enableWeapon) return;
        enableWeapon = true;
        if (isComplete) ShowCurrentWeapon();
    }

    /// <summary>Loads a further weapon and takes it in hand.</summary>
    public void Take(string name)
    {
        if (isComplete && loading == 0) Load(name, reduce: 1, isCurrent: false);
    }

    public void FireDown() => InHand?.FireDown();

    public void FireUp() => InHand?.FireUp();

    public void ReloadClick() => InHand?.ReloadClick();

    public void AimClick() => InHand?.AimClick();

    public void ChangeClick()
    {
        if (loaded.Count > 1) InHand?.ChangeClick();
    }

    public void InjectClick()
    {
        if (!CanInject) return;
        isInjectionAsked = true;
        nowWeapon!.PutDown(isInjection: true);
    }

    public void DoubleDmgClick() => doubleDmg.Start();

    public void AddAmmoBox() => ammoBox.Start();

    public void AddBullet(int count)
    {
        foreach (var weapon in loaded)
            weapon.currentBullet += count;
    }

    /// <summary>Called when the mission ends or the hero dies: stops aiming and cancels an injection.</summary>
    public void StandDown()
    {
        injection?.Stop();
        nowWeapon?.StandDown();
    }

    /// <summary>Ends aiming, an injection and its slow motion, before something else takes the view.</summary>
    public void LeaveSightsAndInjection()
    {
        GameSlowMotion.INSTANCE.Clear();
        StandDown();
        if (isInjectionAsked) InjectEnd();
    }

    protected override void Step()
    {
        doubleDmg.CountDown();
        ammoBox.CountDown();
    }

    static GameWeapon NewWeapon(WeaponParts parts) => (parts.weaponLogicType, parts.gunType) switch
    {
        (GunLogic.Shotgun2, _) => new GameWeaponShotGun2(),
        (GunLogic.Gun2, _) => new GameWeaponGunTwo(),
        (GunLogic.Bow, _) => new GameWeaponBow(),
        (GunLogic.Baton, _) => new GameWeaponBaton(),
        (GunLogic.Usual, GunType.Shotgun) => new GameWeaponShotgun(),
        (GunLogic.Usual, GunType.Sniper) => new GameWeaponSniper(),
        _ => new GameWeaponGun(),
    };

    void Load(string name, float reduce, bool isCurrent)
    {
        loading++;
        var loader = GameWeaponLoader.GetLoader(name, isCurrent);
        loader.dmgReduce = reduce;
        loader.instantiateEnd += InstantiateEnd;
        loader.Load();
    }

    void InstantiateEnd(GameWeaponLoader loader)
    {
        if (loader.Parts is { } parts)
        {
            var weapon = parts.weaponInstance.Add(NewWeapon(parts));
            weapon.Assemble(parts, loader.dmgReduce);
            weapon.unequipEndDelegate += WeaponUnequipEnd;
            if (loader.isLoadAsCurrent) nowIndex = loaded.Count;
            loaded.Insert(isComplete ? nowIndex + 1 : loaded.Count, weapon);
        }
        LoadEnded();
    }

    void LoadEnded()
    {
        if (--loading > 0) return;
        if (isComplete)
        {
            ChangeClick();
            return;
        }
        if (loaded.Count > 0 || triedFallback)
        {
            InstantiateAllEnd();
            return;
        }
        triedFallback = true;
        Load(FallbackWeapon, reduce: 1, isCurrent: true);
    }

    void InstantiateAllEnd()
    {
        isComplete = true;
        if (GameMenu.INSTANCE?.gameController is { } controls)
        {
            controls.fireDown += FireDown;
            controls.fireRelease += FireUp;
            controls.reloadClick += ReloadClick;
            controls.changeWeaponClick += ChangeClick;
            controls.aimClick += AimClick;
        }
        injection?.injectEndDelegate += InjectEnd;
        if (enableWeapon) ShowCurrentWeapon();
    }

    void ShowCurrentWeapon()
    {
        if (nowWeapon is not { } weapon) return;
        weapon.Owner.Active = true;
        weapon.Reset();
        lastPlayedWeaponName = weapon.weaponName;
    }

    void WeaponUnequipEnd()
    {
        bool wasPulledMeanwhile = nowWeapon!.isFiring;
        nowIndex = (nowIndex + 1) % loaded.Count;
        ShowCurrentWeapon();
        nowWeapon!.isFiring = wasPulledMeanwhile;
    }

    void InjectEnd()
    {
        isInjectionAsked = false;
        nowWeapon?.GetUp(isInjection: true);
    }
}
