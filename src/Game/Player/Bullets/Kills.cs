namespace Linxi.Game;

/// <summary>Counts the hero's kills, each once, just before the lethal damage is dealt, and shows their pop-ups.</summary>
static class Kills
{
    const int CommonDanger = 5;
    const int LongestStreak = 10;

    /// <summary>Whether this damage would count. A boss may survive it.</summary>
    public static bool Counts(ZombieAbs enemy, float dmg) => IsLethal(enemy, dmg) && enemy.dangerLevel < ZombieBoss.Danger;

    /// <returns>Whether this damage is a kill.</returns>
    public static bool Count(ZombieAbs enemy, float dmg)
    {
        if (!Counts(enemy, dmg)) return false;
        enemy.isLogicKilled = true;
        ExtendStreak();
        GameMenuModeKillEffect.Show(enemy.typeName);
        if (enemy.dangerLevel <= CommonDanger) StgZombieBornDealer.normalKillCount++;
        else StgZombieBornDealer.specialKillCount++;
        return true;
    }

    /// <summary>A kill that an ally takes from the hero, bosses included.</summary>
    public static void CountForAlly(ZombieAbs enemy, float dmg)
    {
        if (!IsLethal(enemy, dmg)) return;
        enemy.isLogicKilled = true;
        StgZombieBornDealer.actScoreOther += enemy.dangerLevel;
    }

    public static void CountShot(ZombieAbs enemy, float dmg, bool isHead)
    {
        if (!Count(enemy, dmg)) return;
        var gunType = GameWeapon.Current?.gunType;
        if (isHead) CountHeadshot(enemy, gunType);
        if (GameStgLoader.missionName != CMissionName.ACTIVITY) return;

        int score = gunType != GunType.Sniper ? enemy.dangerLevel
            : isHead ? Constants.SNIPER_ACTIVITY_HEAD_SHOT
            : Constants.SNIPER_ACTIVITY_KILL;
        AddScore(score);
    }

    public static void AddScore(int score)
    {
        StgZombieBornDealer.actScore += score;
        GameMenuGetScoreEffect.Show(score);
    }

    static bool IsLethal(ZombieAbs enemy, float dmg) =>
        !enemy.noHurt && !enemy.isLogicKilled && enemy.hp > 0 && dmg * enemy.DamageFactor >= enemy.hp;

    static void ExtendStreak()
    {
        bool continues = Time.Real - StgZombieBornDealer.lastDieTime <= StgZombieBornDealer.continuousKillInterval;
        int streak = continues ? StgZombieBornDealer.continuousKillCount + 1 : 1;
        if (streak is 3 or 5 or LongestStreak) GameMenuContinuousKillEffect.Show(streak);
        StgZombieBornDealer.continuousKillCount = streak % LongestStreak;
    }

    static void CountHeadshot(ZombieAbs enemy, GunType? gunType)
    {
        if (enemy.dangerLevel <= CommonDanger) StgZombieBornDealer.normalHeadshotCount++;
        else StgZombieBornDealer.specialHeadshotCount++;
        if (gunType is GunType.Pistol or GunType.Shotgun) Profile.pistolHeadshotCount++;
        if (gunType is GunType.Sniper) Profile.headShotSniperCount++;
        StgZombieBornDealer.ShootHead();
        GameMenuModeHeadshotEffect.Show();
        GameMenuHeadshotEffect.Show();
    }
}
