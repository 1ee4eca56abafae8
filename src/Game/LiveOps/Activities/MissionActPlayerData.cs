namespace Linxi.Game;

/// <summary>The player's tries and scores in one run of an activity, as the server counts them.</summary>
public sealed class MissionActPlayerData
{
    const char Claimed = 'c';
    const int MaxCoolDown = 60;

    /// <summary>The minutes to wait after each try.</summary>
    static readonly int[] cooldownArray = [2, 5, 6, 7, 8, 10, 12, 14, 16, 18, 20, 30, 40, 50];

    public required string activityId;
    public required int countTimes, highestScore, totalScore;

    /// <summary>The claimed milestones: 'c' at each second place stands for a claimed one, as in "c_g_c".</summary>
    public required string milestoneRewardState;

    /// <summary>The start of the last try, in milliseconds since 1970.</summary>
    public required long lastTime;

    /// <summary>The server's time when it wrote this record, in milliseconds since 1970.</summary>
    public required string currTime;
    public required string selfRank;

    readonly double loadTime = Clock.Uptime;

    /// <summary>The player's place; 0 without a score.</summary>
    public int rank { get; set; }

    /// <summary>The server's time now, whatever this computer's clock says.</summary>
    public long Now => ServerClock.ParseMilliseconds(currTime) + (long)((Clock.Uptime - loadTime) * 1000);

    /// <summary>The seconds to wait after the last try.</summary>
    public int CoolDownTime =>
        60 * (countTimes == 0 ? 0 : countTimes <= cooldownArray.Length ? cooldownArray[countTimes - 1] : MaxCoolDown);

    /// <returns>Null when anything is missing or invalid.</returns>
    public static MissionActPlayerData? MapJson(string jsonText)
    {
        if (Json.ReadOrNull<MissionActPlayerData>(jsonText) is not { } record) return null;
        bool isSound = ServerClock.ParseMilliseconds(record.currTime) > 0
            && int.TryParse(record.selfRank, out int place) && place >= 0
            && record is { countTimes: >= 0, highestScore: >= 0, totalScore: >= 0, lastTime: >= 0 };
        if (!isSound) return null;
        record.rank = int.Parse(record.selfRank);
        // The time may come from a clock that was ahead.
        record.lastTime = Math.Min(record.lastTime, record.Now);
        return record;
    }

    public bool IsMilestoneRewarded(int index) => milestoneRewardState.ElementAtOrDefault(2 * index) == Claimed;

    public void SetRewarded(int index)
    {
        while (milestoneRewardState.Length <= 2 * index) milestoneRewardState += "_g";
        milestoneRewardState = $"{milestoneRewardState[..(2 * index)]}{Claimed}{milestoneRewardState[(2 * index + 1)..]}";
    }

    public void CountTry()
    {
        countTimes++;
        lastTime = Now;
    }
}
