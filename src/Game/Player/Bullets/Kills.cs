namespace Linxi.Game;

/// <summary>Counts the hero's kills, each once, just before the lethal damage is dealt, and shows their pop-ups.</summary>
static class Kills
{
    const int CommonDanger = 5;
    const int LongestStreak = 10;
    static readonly Vector3 OverHead = new(0, 4, 0);

    static bool IsActivity => GameStgLoader.missionName == CMissionName.ACTIVITY;

    /// <summary>Whether this damage would count as a kill. Bosses never count, since they may survive it.</summary>
    public static bool Counts(ZombieAbs enemy, float dmg) => IsLethal(enemy, dmg) && enemy.dangerLevel < ZombieBoss.Danger;

    /// <returns>Whether this damage is a kill.</returns>
    public static bool Count(ZombieAbs enemy, float dmg, bool isHead = false)
    {
        if (!Counts(enemy, dmg)) return false;
        enemy.isLogicKilled = true;
        ExtendStreak(enemy);
        GameMenuModeKillEffect.Show(enemy.typeName);
        if (enemy.dangerLevel <= CommonDanger) StgZombieBornDealer.normalKillCount++;
        else StgZombieBornDealer.specialKillCount++;
        if (isHead) CountHeadshot(enemy, GameWeapon.Current?.gunType);
        return true;
    }

    /// <summary>Counts a kill for an ally, bosses included. In an activity it scores as it would for the hero.</summary>
    public static void CountForAlly(ZombieAbs enemy, float dmg, bool isHead)
    {
        if (!IsLethal(enemy, dmg)) return;
        enemy.isLogicKilled = true;
        StgZombieBornDealer.actScoreOther += IsActivity ? ScoreFor(enemy, isHead) : enemy.dangerLevel;
    }

    public static void CountShot(ZombieAbs enemy, float dmg, bool isHead)
    {
        if (Count(enemy, dmg, isHead) && IsActivity) AddScore(ScoreFor(enemy, isHead));
    }

    /// <summary>Lets the kills of an explosion score in an activity.</summary>
    public static void ScoreBlast(GunGrenadeBoom explosion)
    {
        if (IsActivity) explosion.killZombieAct += AddScore;
    }

    public static void AddScore(int score)
    {
        StgZombieBornDealer.actScore += score;
        GameMenuGetScoreEffect.Show(score);
    }

    static bool IsLethal(ZombieAbs enemy, float dmg) =>
        !enemy.isLogicKilled && enemy.hp > 0 && enemy.LossFrom(dmg) >= enemy.hp;

    static int ScoreFor(ZombieAbs enemy, bool isHead)
    {
        int kill = GameWeapon.Current is not { gunType: GunType.Sniper } ? enemy.dangerLevel
            : isHead ? Constants.SNIPER_ACTIVITY_HEAD_SHOT
            : Constants.SNIPER_ACTIVITY_KILL;
        return isHead ? kill + StgZombieBornDealer.headshotBonus : kill;
    }

    static void ExtendStreak(ZombieAbs enemy)
    {
        bool continues = Time.Real - StgZombieBornDealer.lastDieTime <= StgZombieBornDealer.continuousKillInterval;
        int streak = continues ? StgZombieBornDealer.continuousKillCount + 1 : 1;
        StgZombieBornDealer.continuousKillCount = streak % LongestStreak;
        // Not only at the death, since all kills of a blast are counted before the first zombie falls.
        StgZombieBornDealer.lastDieTime = (float)Time.Real;
        if (streak is not (3 or 5 or LongestStreak)) return;
        GameMenuContinuousKillEffect.Show(streak);
        int bonus = streak * StgZombieBornDealer.streakBonus;
        if (bonus > 0) RangeScore.Add(bonus, enemy.Owner.Position + OverHead);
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
