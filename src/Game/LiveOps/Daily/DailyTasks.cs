namespace Linxi.Game;

/// <summary>The daily tasks. The profile keeps their progress and resets it each day.</summary>
public static class DailyTasks
{
    const string TablePath = "GameData/Configs/DailyTaskConfigs";

    static List<DailyTask>? all;

    public static List<DailyTask> All => all ??= Read();

    /// <summary>The number of completed tasks, whether or not their reward was taken.</summary>
    public static int RewardUnlockNumber()
    {
        int done = 0;
        foreach (var task in All)
            if (task.Current >= task.target) done++;
        return done;
    }

    public static bool canReward() => All.Exists(static task => task.Status == RewardState.Ready);

    /// <returns>False when the task isn't done, or was paid already.</returns>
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

/// <summary>One task: a target to reach within the day.</summary>
public sealed class DailyTask
{
    /// <summary>The index of the task in <see cref="Profile.dailyRewardState"/>.</summary>
    public int index;

    /// <summary>The counter: "energy" spent, or every "kill" or "headshot".</summary>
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
