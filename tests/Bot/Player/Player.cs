namespace Linxi.Bot;

/// <summary>Plays like a decent beginner, through mouse and keys only, with a reaction time and an aiming error.</summary>
public sealed class Player(int seed)
{
    const float ReactionSeconds = 0.75f, ExpectedSeconds = 0.2f, SecondsBetweenClicks = 0.5f, ThinksEvery = 0.25f;
    const float SightsBeyond = 13, FightRange = 8, CalmBeforeReload = 0.8f;

    readonly MouseAim aim = new(new Rng(seed));
    readonly HashSet<GameWeaponGun> subscribed = [];
    Target? target;
    double thinksAt, firesFrom, sawEnemyAt, keysRestUntil;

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

        bool onTarget = target != null && aim.Follow(target.Point);
        bool canHit = !TargetFinder.HasScope || gun.isAimed || target?.Distance < SightsBeyond;
        aim.SetTrigger(isDown: onTarget && canHit && Time.Real >= firesFrom && gun.canFire);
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
        if (gun.gunType != GunType.Rifle) firesFrom = Time.Real + SecondsBetweenClicks;
        aim.ResetError();
    }

    void Think(HeroController hero, GameWeaponGun gun)
    {
        thinksAt = Time.Real + ThinksEvery;
        var next = TargetFinder.BestTarget(hero, gun, target) ?? ScoreTargets.Best(target);
        if (next?.Entity != target?.Entity)
        {
            // It has seen the boss reach for it.
            firesFrom = Time.Real + (next?.Entity is GameItemBossProp ? ExpectedSeconds : ReactionSeconds);
            aim.ResetError();
        }
        target = next;
        if (target != null) sawEnemyAt = Time.Real;
        if (Time.Real >= keysRestUntil && KeyToPress(hero, gun) is { } key)
        {
            MouseAim.Tap(key);
            keysRestUntil = Time.Real + 2 * ThinksEvery;
        }
    }

    Key? KeyToPress(HeroController hero, GameWeaponGun gun)
    {
        var controls = GameMenu.INSTANCE!.gameController;
        if (IsWorthUsing(controls.item1View, hero)) return Key.Digit1;
        if (IsWorthUsing(controls.item2View, hero)) return Key.Digit2;
        if (target == null && LogicRoot.bossInstance != null && HasEnemyBehind) return Key.F;
        if (!gun.canReload) return null;
        if (gun.currentBullet <= 0 && hero.weaponController.weapons.Any(other => other.currentBullet > 0)) return Key.Q;

        bool hasRoom = gun.currentClipBullet < Math.Min(gun.clipCapacity, gun.currentBullet);
        if (hasRoom && (gun.currentClipBullet == 0 || Time.Real - sawEnemyAt > CalmBeforeReload)) return Key.R;
        bool wantsSights = target != null && target.Distance > (gun.isAimed ? FightRange : SightsBeyond);
        return wantsSights != gun.isAimed && gun.gunType != GunType.Shotgun ? Key.MouseRight : null;
    }

    static bool HasEnemyBehind => GameMenu.INSTANCE!.Owner.GetBelow<GameMenuEnemyDirection>() is { turnButtonObj.Active: true };

    static bool IsWorthUsing(GameMenuItemView item, HeroController hero) =>
        item is { IsRunning: true, isCooling: false } && ProfileItemConfigs.GetItemData(item.itemName) is { countSafe: > 0 }
        && (item.itemName == "bloodbox"
            ? hero.hp <= HeroController.lowHp
            : TargetFinder.CountEnemies(hero.Owner.Position, 2 * FightRange) >= 4);
}
