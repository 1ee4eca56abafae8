namespace Linxi.Game;

/// <summary>The clock of live operations. Its dates carry no zone: they are the wall-clock time at UTC+8.</summary>
public static class NoticeDatas
{
    const int ZoneHours = 8;
    const long LastMilliSecond = 253_402_214_400_000;

    static readonly DateTime Epoch = new(1970, 1, 1, ZoneHours, 0, 0);

    static DateTime? launchTime;

    /// <summary>When the game started: by this machine's calendar, until a server's answer is written here.</summary>
    public static DateTime ApplicationLaunchTime
    {
        get => launchTime ??= Epoch + (Clock.Utc - DateTime.UnixEpoch) - TimeSpan.FromSeconds(Clock.Uptime);
        set => launchTime = value;
    }

    public static DateTime ApplicationNowTime => ApplicationLaunchTime.AddSeconds(Math.Floor(Clock.Uptime));

    public static DateTime GetApplicationDate(long milliSeconds) => Epoch.AddTicks(milliSeconds * TimeSpan.TicksPerMillisecond);

    public static long GetApplicationMilliSecond(DateTime d) => (d - Epoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>A time stamp from a save or a server; 0 when the text is none that a date can hold.</summary>
    public static long ParseMilliSecond(string text) =>
        long.TryParse(text, out long time) && time is >= 0 and <= LastMilliSecond ? time : 0;

    public static string StripBom(string jsonText)
    {
        string trimmed = jsonText.Trim();
        return trimmed.StartsWith('\uFEFF') ? trimmed[1..] : trimmed;
    }

    /// <summary>Festivals are announced by a server; without one, none is running.</summary>
    public static List<string> GetFestivalPackageNames() => [];
}
