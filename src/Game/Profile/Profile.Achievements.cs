namespace Linxi.Game;

// Lifetime counters, and which of their rewards were taken.
public static partial class Profile
{
    public static int killCount, headshotCount, trebleKillCount, quintupleKillCount, mercilessKillCount;
    public static int sniperMissionCount, actMissionCount, noHurtMissionCount, moneyMissionCount;
    public static int pistolHeadshotCount, headShotSniperCount;
    public static int itemUseCount, specialKillCount, bossKillCount;

    /// <summary>Coins spent.</summary>
    public static int useGoldCount;
    public static int useGemCount;

    /// <summary>The number of weapons owned, and of those with every part at its highest level. Counted, not saved.</summary>
    public static int gunCount, maxGunCount;

    /// <summary>The taken rewards: 1 at the index of each row of the achievement table whose reward was taken.</summary>
    public static readonly int[] achivRewardState = new int[ProfileAchiveRewardDatas.MaxRows];

    /// <summary>Recounts the weapons. Call it after one was won, bought or upgraded.</summary>
    public static void GetGunNumber()
    {
        var owned = ProfileGunData.gunDatas.Values.Where(gun => gun.isOwned).ToList();
        gunCount = owned.Count;
        maxGunCount = owned.Count(gun => gun.IsAllMax());
    }

    public static void UpdateAchievement() => AchievementCounters(Writer);

    public static void LoadAchievement() => AchievementCounters(Reader);

    public static void UpdateAchiveReward(ProfileAchiveRewardData row) => AchievementReward(Writer, row);

    public static void LoadAchiveReward(ProfileAchiveRewardData row) => AchievementReward(Reader, row);

    /// <summary>Marks the reward of an achievement as taken, for good.</summary>
    public static void TakeAchiveReward(ProfileAchiveRewardData row)
    {
        achivRewardState[row.index] = 1;
        UpdateAchiveReward(row);
    }

    public static void UpdateAchiveRewardAll() => ProfileAchiveRewardDatas.listData.ForEach(UpdateAchiveReward);

    public static void LoadAchiveRewardAll() => ProfileAchiveRewardDatas.listData.ForEach(LoadAchiveReward);

    static void ConvertAchievements()
    {
        if (Preferences.Get(AchievementsConvertedKey, "") == "c") return;
        Preferences.Set(AchievementsConvertedKey, "c");
        Log.Info("Convert Achivement");
        OldAchievements.CovertAchieveMent();
    }

    static void AchievementCounters(SaveEntries save)
    {
        save.PlainInt("c775f3a4325266cb", ref killCount);
        save.PlainInt("276fc3aa99600068", ref headshotCount);
        save.PlainInt("bfcb32143d858702", ref trebleKillCount);
        save.PlainInt("a6af7c484094eb47", ref quintupleKillCount);
        save.PlainInt("3d3c5d122f5dc8a7", ref mercilessKillCount);
        save.PlainInt("9a80df6d370d94ee", ref sniperMissionCount);
        save.PlainInt("a42c3efc3d92b7de", ref actMissionCount);
        save.PlainInt("82a44d4340ef0760", ref noHurtMissionCount);
        save.PlainInt("db6ebed6a8545e74", ref pistolHeadshotCount);
        save.PlainInt("9241e11b798c559d", ref itemUseCount);
        save.PlainInt("09101e77c028ac1a", ref specialKillCount);
        save.PlainInt("23ab7049e22e4d21", ref bossKillCount);
        save.MaskedInt("23ab7049e22e4d20", ref useGoldCount);
        save.MaskedInt("23ab7049e22e4d22", ref useGemCount);
        save.MaskedInt("23ab7049e22e4d25", ref headShotSniperCount);
        save.MaskedInt("23ab7049e22e4d26", ref moneyMissionCount);
    }

    static void AchievementReward(SaveEntries save, ProfileAchiveRewardData row) =>
        save.MaskedInt($"4470f42d3457801{row.achiveType}r{row.achiveCount}c", ref achivRewardState[row.index]);
}
