namespace Linxi.Bot;

/// <summary>Plays like a decent beginner, through mouse and keys only, with a reaction time and an aiming error.</summary>
public sealed class Player(int seed)
{
    const float ReactionSeconds = 0.75f, ExpectedSeconds = 0.2f, SecondsBetweenClicks = 0.5f, ThinksEvery = 0.25f;

    // It holds the trigger of weapons that fire faster than this, and its aim strays at most once in that time.
    const float HeldInterval = 0.25f;

    // With fewer bullets than a short burst it reloads before the next enemy; with plenty it doesn't reload at all.
    const int ShortBurst = 4, Plenty = 50;

    const float SightsBeyond = 13, FightRange = 8, CalmBeforeReload = 0.8f;

    readonly MouseAim aim = new(new Rng(seed));
    readonly HashSet<GameWeaponGun> subscribed = [];
    Target? target;
    double thinksAt, firesFrom, straysFrom, sawEnemyAt, keysRestUntil;

    /// <summary>The shots that it may fire.</summary>
    public int Bullets { get; init; } = int.MaxValue;

    /// <summary>Whether every third shot misses.</summary>
    public bool Misses { get; init; }

    /// <summary>It shoots at a boss alone, whatever he throws and whomever he calls.</summary>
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

        bool onTarget = target != null && aim.Follow(target.Point, target.Radius);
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
        if (!IsHeld(gun)) firesFrom = Time.Real + SecondsBetweenClicks;
        if (Misses || Time.Real >= straysFrom)
        {
            aim.ResetError();
            straysFrom = Time.Real + HeldInterval;
        }
        if (Misses && Shots % 3 == 2) aim.LookAway();
    }

    void Think(HeroController hero, GameWeaponGun gun)
    {
        thinksAt = Time.Real + ThinksEvery;
        bool isThrowOver = target is { Entity: GameItemBossProp, IsGone: true };
        var next = (IsCareless ? TargetFinder.Boss() : null)
            ?? TargetFinder.BestTarget(hero, gun, target, seesThrown: !IsCareless) ?? ScoreTargets.Best(target);
        if (next?.Entity != target?.Entity)
        {
            // It has seen the boss reach for it.
            firesFrom = Time.Real + (next?.Entity is GameItemBossProp ? ExpectedSeconds : ReactionSeconds);
            aim.ResetError();
        }
        target = next;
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
        bool isCalm = Time.Real - sawEnemyAt > CalmBeforeReload && gun.currentClipBullet < Plenty;
        bool isBetweenTwo = IsHeld(gun) && gun.currentClipBullet < ShortBurst && Time.Real < firesFrom;
        if (hasRoom && (gun.currentClipBullet == 0 || hasRespite || isCalm || isBetweenTwo)) return Key.R;
        bool wantsSights = target != null && target.Distance > (gun.isAimed ? FightRange : SightsBeyond);
        return wantsSights != gun.isAimed && gun.gunType != GunType.Shotgun ? Key.MouseRight : null;
    }

    static bool IsHeld(GameWeapon gun) => gun.Stats.baseFrate < HeldInterval;

    /// <summary>He grows, or only makes noise.</summary>
    static bool IsBossHarmless => LogicRoot.bossInstance switch
    {
        ZombieBossButcher butcher => butcher.anim.State is "snarlStart" or "GROWN",
        ZombieFirehoseBoss cousin => cousin.anim.State is "snarl_start" or "ROAR",
        _ => false,
    };

    static bool HasEnemyBehind => GameMenu.INSTANCE!.Owner.GetBelow<GameMenuEnemyDirection>() is { turnButtonObj.Active: true };

    static bool IsWorthUsing(GameMenuItemView item, HeroController hero) =>
        item is { IsRunning: true, isCooling: false } && ProfileItemConfigs.GetItemData(item.itemName) is { countSafe: > 0 }
        && (item.itemName == "bloodbox"
            ? hero.hp <= HeroController.lowHp
            : TargetFinder.CountEnemies(hero.Owner.Position, 2 * FightRange) >= 4);
}
