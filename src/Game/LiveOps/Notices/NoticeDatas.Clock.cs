namespace Linxi.Game;

// The clock by which notices and events run. Its dates have no time zone: they are local time at UTC+8.
public static partial class NoticeDatas
{
    public const int UtcOffsetHours = 8;
    const long MaxMilliSeconds = 253_402_214_400_000;

    static readonly DateTime Epoch = new(1970, 1, 1, UtcOffsetHours, 0, 0);

    static DateTime? launchTime;

    /// <summary>The time at which the game started, from the local clock unless a server sets it.</summary>
    public static DateTime ApplicationLaunchTime
    {
        get => launchTime ??= Epoch + (Clock.Utc - DateTime.UnixEpoch) - TimeSpan.FromSeconds(Clock.Uptime);
        set => launchTime = value;
    }

    public static DateTime ApplicationNowTime => ApplicationLaunchTime.AddSeconds(Math.Floor(Clock.Uptime));

    public static DateTime GetApplicationDate(long milliSeconds) => Epoch.AddTicks(milliSeconds * TimeSpan.TicksPerMillisecond);

    public static long GetApplicationMilliSecond(DateTime d) => (d - Epoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Parses a timestamp from a save or a server; 0 if it is invalid or out of range.</summary>
    public static long ParseMilliSecond(string text) => IsTime(text, out long time) ? time : 0;

    /// <summary>A text that is no window counts as started.</summary>
    public static bool IsTimeStarted(string timeString) =>
        Window(timeString) is not { } window || ApplicationNowTime >= GetApplicationDate(window.Start);

    public static bool IsTimeValide(string timeString) =>
        Window(timeString) is { } window
        && GetApplicationMilliSecond(ApplicationNowTime) is var now && now >= window.Start && now <= window.End;

    static (long Start, long End)? Window(string timeString) =>
        timeString.Split('_') is [var first, var second] && IsTime(first, out long start) && IsTime(second, out long end)
            ? (start, end)
            : null;

    static bool IsTime(string text, out long time) => long.TryParse(text, out time) && time is >= 0 and <= MaxMilliSeconds;
}
