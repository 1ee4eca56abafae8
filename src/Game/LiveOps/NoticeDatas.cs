namespace Linxi.Game;

/// <summary>The clock of live operations. Its dates have no time zone: they are local time at UTC+8.</summary>
public static class NoticeDatas
{
    const int UtcOffsetHours = 8;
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
    public static long ParseMilliSecond(string text) =>
        long.TryParse(text, out long time) && time is >= 0 and <= MaxMilliSeconds ? time : 0;

    public static string StripBom(string jsonText)
    {
        string trimmed = jsonText.Trim();
        return trimmed.StartsWith('\uFEFF') ? trimmed[1..] : trimmed;
    }

    /// <summary>A server announces festivals; without one there are none.</summary>
    public static List<string> GetFestivalPackageNames() => [];
}
