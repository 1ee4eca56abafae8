namespace Linxi.Game;

// Rewarded videos watched today. Their times come from the server's clock.
public static partial class Profile
{
    public static int dailyVideoCount, dailyOppoVivoVideoCount, multiVideoCount;

    /// <summary>The time of the last reset of the two daily counts, in milliseconds since 1970.</summary>
    public static string lastVideoRewardTime = "0";
    public static DateTime lastWatchTime = new(1990, 1, 1);
    public static DateTime lastOppoVivoWatchTime = new(1990, 1, 1);

    public static void UpdateRewardCount() => RewardCount(Writer);

    public static void LoadRewardCount()
    {
        RewardCount(Reader);
        if (lastVideoRewardTime.Length == 0) lastVideoRewardTime = "0";
    }

    public static void UpdateVideoMulti() => VideoMulti(Writer);

    public static void LoadVideoMulti() => VideoMulti(Reader);

    public static void UpdateLastWatchTime() => LastWatchTime(Writer);

    public static void LoadLastWatchTime() => LastWatchTime(Reader);

    public static void ResetVideoMulti()
    {
        multiVideoCount = 0;
        UpdateVideoMulti();
        DebugUI.Log($"multiVideoCount {multiVideoCount}");
    }

    public static void ResetDailyVideoRewardCount()
    {
        dailyVideoCount = dailyOppoVivoVideoCount = 0;
        SetDailyVideoRewardTime();
    }

    /// <summary>Marks the daily counts as those of today.</summary>
    public static void SetDailyVideoRewardTime()
    {
        lastVideoRewardTime = ServerClock.ToMilliseconds(ServerClock.Now).ToString();
        UpdateRewardCount();
    }

    static void RewardCount(SaveEntries save)
    {
        save.Int("a68c1f2b354bbf1f", ref dailyVideoCount);
        save.Int("a68c1f2b357bbf1f", ref dailyOppoVivoVideoCount);
        save.Text("a68c1f2b554bbf1f", ref lastVideoRewardTime);
    }

    static void VideoMulti(SaveEntries save) => save.PlainInt("df8c71e2e1cc1a41", ref multiVideoCount);

    static void LastWatchTime(SaveEntries save)
    {
        save.ServerDate("LastVideoTime", ref lastWatchTime);
        save.ServerDate("LastOppoVivoVideoTime", ref lastOppoVivoWatchTime);
    }
}
