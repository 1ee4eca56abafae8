namespace Linxi.Game;

/// <summary>The tasks of each day. The profile keeps how far they are, and begins anew with the day.</summary>
public static class DailyTasks
{
    const string TablePath = "GameData/Configs/DailyTaskConfigs";

    static List<DailyTask>? all;

    public static List<DailyTask> All => all ??= Read();

    /// <summary>How many are done, whether their reward was taken or not.</summary>
    public static int RewardUnlockNumber()
    {
        int done = 0;
        foreach (var task in All)
            if (task.Current >= task.target) done++;
        return done;
    }

    public static bool canReward() => All.Exists(static task => task.Status == RewardState.Ready);

    /// <returns>False when the task isn't done, or paid already.</returns>
    public static bool Reward(DailyTask task)
    {
        if (task.Status != RewardState.Ready) return false;
        Profile.dailyRewardState[task.index] = 1;
        Profile.UpdateDailyTask();
        GrantedRewards.Give(task.reward);
        RecordUtil.recordEvent("DAILY_REWARD", $"{task.index}");
        return true;
    }

    static List<DailyTask> Read() => JsonTable.Open(TablePath) is { } table
        ? [.. table.ReadRows<DailyTask>()]
        : [];
}

/// <summary>Something to reach on one day.</summary>
public sealed class DailyTask
{
    /// <summary>Its place among the profile's marks of taken rewards.</summary>
    public int index;

    /// <summary>What is counted: "energy" spent, or every "kill" or "headshot".</summary>
    public string kind = "";
    public int target;
    public string reward = "";

    public int Current => kind switch
    {
        "energy" => Profile.dailyEnergyCount,
        "kill" => Profile.dailyCount,
        "headshot" => Profile.dailyHeadshot,
        _ => 0,
    };

    public RewardState Status =>
        Profile.dailyRewardState[index] != 0 ? RewardState.Taken : Current < target ? RewardState.Far : RewardState.Ready;
}
