namespace Linxi.Bot;

/// <summary>Plays like a fair beginner: needs a moment to react, aims a little off, and has only mouse and keys.</summary>
public sealed class Player(int seed)
{
    const float ReactionSeconds = 0.75f, SecondsBetweenClicks = 0.5f, ThinksEvery = 0.25f;
    const float SightsBeyond = 13, FightRange = 8, CalmBeforeReload = 0.8f;

    readonly Hand hand = new(new Rng(seed));
    readonly HashSet<GameWeaponGun> counted = [];
    Mark? mark;
    double thinksAt, firesFrom, sawEnemyAt, keysRestUntil;

    public int Shots { get; private set; }

    /// <summary>Posts the input for the next step.</summary>
    public void Act()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true, weaponController.nowWeapon: GameWeaponGun gun } hero) return;
        if (counted.Add(gun)) gun.Fired += () => NoteShot(gun);
        if (Time.Real >= thinksAt || mark is { IsGone: true }) Think(hero, gun);

        bool onTarget = mark != null && hand.Follow(mark.Point);
        hand.Trigger(pulled: onTarget && Time.Real >= firesFrom && gun.canFire);
    }

    void NoteShot(GameWeapon gun)
    {
        Shots++;
        if (gun.gunType != GunType.Rifle) firesFrom = Time.Real + SecondsBetweenClicks;
        hand.Flinch();
    }

    void Think(HeroController hero, GameWeaponGun gun)
    {
        thinksAt = Time.Real + ThinksEvery;
        var seen = Eyes.BestMark(hero, gun, mark);
        if (seen?.Target != mark?.Target)
        {
            firesFrom = Time.Real + ReactionSeconds;
            hand.Flinch();
        }
        mark = seen;
        if (mark != null) sawEnemyAt = Time.Real;
        if (Time.Real >= keysRestUntil && KeyToPress(hero, gun) is { } key)
        {
            Hand.Tap(key);
            keysRestUntil = Time.Real + 2 * ThinksEvery;
        }
    }

    Key? KeyToPress(HeroController hero, GameWeaponGun gun)
    {
        var controls = GameMenu.INSTANCE!.gameController;
        if (IsWorthUsing(controls.item1View, hero)) return Key.Digit1;
        if (IsWorthUsing(controls.item2View, hero)) return Key.Digit2;
        if (!gun.canReload) return null;
        if (gun.currentBullet <= 0 && hero.weaponController.weapons.Any(other => other.currentBullet > 0)) return Key.Q;

        bool hasRoom = gun.currentClipBullet < Math.Min(gun.clipCapacity, gun.currentBullet);
        if (hasRoom && (gun.currentClipBullet == 0 || Time.Real - sawEnemyAt > CalmBeforeReload)) return Key.R;
        bool wantsSights = mark != null && mark.Distance > (gun.isAimed ? FightRange : SightsBeyond);
        return wantsSights != gun.isAimed && gun.gunType != GunType.Shotgun ? Key.MouseRight : null;
    }

    static bool IsWorthUsing(GameMenuItemView item, HeroController hero) =>
        item is { IsRunning: true, isCooling: false } && ProfileItemConfigs.GetItemData(item.itemName) is { countSafe: > 0 }
        && (item.itemName == "bloodbox"
            ? hero.hp <= HeroController.lowHp
            : Eyes.EnemiesAround(hero.Owner.Position, 2 * FightRange) >= 4);
}
