namespace Linxi.Bot;

/// <summary>Plays as a person does, through mouse and keys only.</summary>
public sealed class Player
{
    const float ThinksEvery = 0.25f;

    // He holds the trigger of weapons that fire faster than this.
    const float HeldInterval = 0.25f;

    // With this many bullets he doesn't reload before it has to be.
    const int Plenty = 50;

    const float SightsBeyond = 13, FightRange = 8;

    readonly Skill skill;
    readonly Attention attention;
    readonly MouseAim aim;
    readonly HashSet<GameWeaponGun> subscribed = [];
    Target? target;
    double thinksAt, firesFrom, sawEnemyAt, keysRestUntil;

    public Player(int seed, Skill skill)
    {
        var rng = new Rng(seed);
        this.skill = skill;
        attention = new(skill, rng);
        aim = new(skill, attention, rng);
    }

    /// <summary>The number of shots that he may fire.</summary>
    public int Bullets { get; init; } = int.MaxValue;

    /// <summary>Whether he only shoots at a boss, whatever it throws and whomever it calls.</summary>
    public bool IsCareless { get; init; }

    public int Shots { get; private set; }

    /// <summary>Posts the input for the next step.</summary>
    public void Act()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true, weaponController.nowWeapon: GameWeaponGun gun } hero) return;
        if (CameraTakeover.IsRunning)
        {
            WatchView();
            return;
        }
        if (subscribed.Add(gun)) gun.Fired += () => NoteShot(gun);
        if (Time.Real >= thinksAt || target is { IsGone: true }) Think(hero, gun);

        bool onTarget = target != null && aim.Follow(target);
        bool canHit = !TargetFinder.HasScope || gun.isAimed || target?.Distance < SightsBeyond;
        aim.SetTrigger(isDown: onTarget && canHit && Time.Real >= firesFrom && gun.canFire && Shots < Bullets);
    }

    void WatchView()
    {
        aim.SetTrigger(isDown: false);
        if (CameraFocusUI.INSTANCE is not { clickToContinue.ActiveInScene: true } || Time.Real < keysRestUntil) return;
        MouseAim.Tap(Key.Space);
        keysRestUntil = Time.Real + 2 * ThinksEvery;
    }

    void NoteShot(GameWeapon gun)
    {
        Shots++;
        if (!IsHeld(gun)) firesFrom = Time.Real + skill.BetweenClicks;
    }

    void Think(HeroController hero, GameWeaponGun gun)
    {
        thinksAt = Time.Real + ThinksEvery;
        attention.LookAt(hero);
        bool isThrowOver = target is { Entity: GameItemBossProp, IsGone: true };
        target = (IsCareless ? TargetFinder.Boss(attention) : null)
            ?? TargetFinder.BestTarget(hero, gun, target, attention, seesThrown: !IsCareless) ?? ScoreTargets.Best(target);
        if (target != null) sawEnemyAt = Time.Real;
        if (Time.Real >= keysRestUntil && KeyToPress(hero, gun, isThrowOver) is { } key)
        {
            MouseAim.Tap(key);
            keysRestUntil = Time.Real + 2 * ThinksEvery;
        }
    }

    Key? KeyToPress(HeroController hero, GameWeaponGun gun, bool isThrowOver)
    {
        var controls = GameMenu.INSTANCE!.gameController;
        if (IsWorthUsing(controls.item1View, hero)) return Key.Digit1;
        if (IsWorthUsing(controls.item2View, hero)) return Key.Digit2;
        if (!IsCareless && target == null && LogicRoot.bossInstance != null && HasEnemyBehind) return Key.F;
        if (!gun.canReload) return null;
        if (gun.currentBullet <= 0 && hero.weaponController.weapons.Any(other => other.currentBullet > 0)) return Key.Q;

        bool hasRoom = gun.currentClipBullet < Math.Min(gun.clipCapacity, gun.currentBullet);
        bool isHalfEmpty = gun.currentClipBullet <= gun.clipCapacity / 2;
        bool hasRespite = !IsCareless && (isThrowOver && isHalfEmpty || IsBossHarmless);
        bool isCalm = Time.Real - sawEnemyAt > skill.ReloadsAfter && gun.currentClipBullet < Plenty;
        if (hasRoom && (gun.currentClipBullet == 0 || hasRespite || isCalm)) return Key.R;
        bool wantsSights = target != null && target.Distance > (gun.isAimed ? FightRange : SightsBeyond);
        return wantsSights != gun.isAimed && gun.gunType != GunType.Shotgun ? Key.MouseRight : null;
    }

    static bool IsHeld(GameWeapon gun) => gun.Stats.baseFrate < HeldInterval;

    /// <summary>Whether the boss is only growing or making noise.</summary>
    static bool IsBossHarmless => LogicRoot.bossInstance switch
    {
        ZombieBossButcher butcher => butcher.anim.State is "snarlStart" or "GROWN",
        ZombieFirehoseBoss cousin => cousin.anim.State is "snarl_start" or "ROAR",
        _ => false,
    };

    static bool HasEnemyBehind => GameMenu.INSTANCE!.Owner.GetBelow<GameMenuEnemyDirection>() is { turnButtonObj.Active: true };

    bool IsWorthUsing(GameMenuItemView item, HeroController hero) =>
        item is { IsRunning: true, isCooling: false } && ProfileItemConfigs.GetItemData(item.itemName) is { countSafe: > 0 }
        && (item.itemName == "bloodbox"
            ? hero.hp <= skill.HealsBelow
            : TargetFinder.CountEnemies(hero.Owner.Position, 2 * FightRange) >= 4);
}
