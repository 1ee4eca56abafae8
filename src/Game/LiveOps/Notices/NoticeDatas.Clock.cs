namespace Linxi.Game;

// The periods of notices and events, by the server's clock.
public static partial class NoticeDatas
{
    public static DateTime ApplicationLaunchTime
    {
        get => ServerClock.LaunchTime;
        set => ServerClock.LaunchTime = value;
    }

    public static DateTime ApplicationNowTime => ServerClock.Now;

    public static DateTime GetApplicationDate(long milliSeconds) => ServerClock.FromMilliseconds(milliSeconds);

    public static long GetApplicationMilliSecond(DateTime d) => ServerClock.ToMilliseconds(d);

    /// <summary>Whether a period has started. A text that is none counts as started.</summary>
    public static bool IsTimeStarted(string timeString) =>
        Window(timeString) is not { } window || ApplicationNowTime >= GetApplicationDate(window.Start);

    public static bool IsTimeValide(string timeString) =>
        Window(timeString) is { } window
        && GetApplicationMilliSecond(ApplicationNowTime) is var now && now >= window.Start && now <= window.End;

    static (long Start, long End)? Window(string timeString) =>
        timeString.Split('_') is [var first, var second]
        && ServerClock.TryParse(first, out long start) && ServerClock.TryParse(second, out long end)
            ? (start, end)
            : null;
}
