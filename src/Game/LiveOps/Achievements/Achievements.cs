namespace Linxi.Game;

/// <summary>The player's progress in the achievements, and their rewards.</summary>
public static class Achievements
{
    /// <summary>The number of achievements in a line. The last one asks for all the others.</summary>
    public const int Columns = 11;

    public const string WholeLine = "all";

    /// <summary>The counter of each kind of achievement in the table.</summary>
    static readonly Dictionary<string, Func<int>> counters = new()
    {
        ["kill"] = () => Profile.killCount,
        ["headshot"] = () => Profile.headshotCount,
        ["triple"] = () => Profile.trebleKillCount,
        ["fiple"] = () => Profile.quintupleKillCount,
        ["tenple"] = () => Profile.mercilessKillCount,
        ["sniper"] = () => Profile.sniperMissionCount,
        ["activity"] = () => Profile.actMissionCount,
        ["fullhp"] = () => Profile.noHurtMissionCount,
        ["headshot_pistol_shotgun"] = () => Profile.pistolHeadshotCount,
        ["item"] = () => Profile.itemUseCount,
        ["usegold"] = () => Profile.useGoldCount,
        ["usegem"] = () => Profile.useGemCount,
        ["maxgun"] = () => Profile.maxGunCount,
        ["gun"] = () => Profile.gunCount,
        ["headshot_sniper"] = () => Profile.headShotSniperCount,
        ["moneymission"] = () => Profile.moneyMissionCount,
    };

    static List<ProfileAchiveRewardData> All => ProfileAchiveRewardDatas.listData;

    /// <summary>Whether any reward is ready to be taken.</summary>
    public static bool canReward => All.Exists(static row => StateOf(row) == RewardState.Ready);

    /// <summary>Whether the kind is known, so that the achievement can be reached.</summary>
    public static bool IsCounted(string achiveType) => achiveType == WholeLine || counters.ContainsKey(achiveType);

    public static int TargetOf(ProfileAchiveRewardData row) => row.achiveType == WholeLine ? Columns - 1 : row.achiveCount;

    public static int CountOf(ProfileAchiveRewardData row)
    {
        if (counters.TryGetValue(row.achiveType, out var counter)) return counter();
        if (row.achiveType != WholeLine) return 0;
        int taken = 0;
        for (int i = Math.Max(row.index - Columns + 1, 0); i < row.index; i++)
            if (Profile.achivRewardState[i] > 0) taken++;
        return taken;
    }

    public static RewardState StateOf(ProfileAchiveRewardData row) =>
        Profile.achivRewardState[row.index] > 0 ? RewardState.Taken
        : CountOf(row) < TargetOf(row) ? RewardState.Far
        : RewardState.Ready;

    /// <returns>False when the achievement isn't reached, or was paid already.</returns>
    public static bool Reward(ProfileAchiveRewardData row)
    {
        if (StateOf(row) != RewardState.Ready) return false;
        Profile.TakeAchiveReward(row);
        GrantedRewards.Give(row.ToString());
        return true;
    }
}
