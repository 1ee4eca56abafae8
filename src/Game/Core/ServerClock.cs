namespace Linxi.Game;

/// <summary>
/// The server's clock, by which days, notices and events run. Its dates have no time zone: they are local time at UTC+8. Until
/// a server has told the time it follows the local clock, and doesn't count as set.
/// </summary>
public static class ServerClock
{
    public const int UtcOffsetHours = 8;

    const long MaxMilliseconds = 253_402_214_400_000;
    const float FreshSeconds = 600, MaxDrift = 60;

    static readonly DateTime Epoch = new(1970, 1, 1, UtcOffsetHours, 0, 0);

    static DateTime? launchTime;
    static double lastSetTime = double.NegativeInfinity;
    static DateTime lastCalendarStart;

    /// <summary>The time at which the game started.</summary>
    public static DateTime LaunchTime
    {
        get => launchTime ??= Epoch + (Clock.Utc - DateTime.UnixEpoch) - TimeSpan.FromSeconds(Clock.Uptime);
        set => launchTime = value;
    }

    public static DateTime Now => LaunchTime.AddSeconds(Math.Floor(Clock.Uptime));

    public static DateOnly Today => DayOf(Now);

    /// <summary>The same clock in UTC, for dates that are saved.</summary>
    public static DateTime Utc => DateTime.SpecifyKind(Now.AddHours(-UtcOffsetHours), DateTimeKind.Utc);

    /// <summary>
    /// Whether a server has told the time in the last ten minutes. Once the computer has slept, it has to be asked again, as this
    /// clock stood still.
    /// </summary>
    public static bool IsSet => Clock.Uptime - lastSetTime <= FreshSeconds
        && Math.Abs((CalendarStart - lastCalendarStart).TotalSeconds) < MaxDrift;

    /// <summary>The start of the game by the computer's calendar. Sleep moves it, and so does whoever sets the clock.</summary>
    static DateTime CalendarStart => Clock.Utc.AddSeconds(-Clock.Uptime);

    /// <summary>Sets the clock to what a server says.</summary>
    public static void Set(long milliseconds)
    {
        LaunchTime = FromMilliseconds(milliseconds - (long)(Clock.Uptime * 1000));
        lastSetTime = Clock.Uptime;
        lastCalendarStart = CalendarStart;
    }

    /// <param name="milliseconds">Milliseconds since 1970 in UTC.</param>
    public static DateTime FromMilliseconds(long milliseconds) => Epoch.AddTicks(milliseconds * TimeSpan.TicksPerMillisecond);

    public static long ToMilliseconds(DateTime time) => (time - Epoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Reads a timestamp of a save or a server. False if it is invalid or out of range.</summary>
    public static bool TryParse(string text, out long milliseconds) =>
        long.TryParse(text, out milliseconds) && milliseconds is >= 0 and <= MaxMilliseconds;

    /// <summary>Reads a timestamp of a save or a server; 0 if it is invalid or out of range.</summary>
    public static long ParseMilliseconds(string text) => TryParse(text, out long milliseconds) ? milliseconds : 0;

    /// <summary>
    /// The day of a time: midnight is at UTC+8, for every player and every feature. Saved dates are in UTC; those of this clock
    /// have no zone and are at UTC+8 already.
    /// </summary>
    public static DateOnly DayOf(DateTime time) =>
        DateOnly.FromDateTime(time.Kind == DateTimeKind.Utc ? time.AddHours(UtcOffsetHours) : time);

    /// <summary>Corrects a time in the future, from a clock that was ahead, to now. True if it did.</summary>
    public static bool Correct(ref DateTime last, DateTime now)
    {
        bool isAhead = last > now;
        if (isAhead) last = now;
        return isAhead;
    }

    /// <summary>
    /// Whether a day has begun since <paramref name="last"/>, which then becomes now. So does a time in the future, from a
    /// clock that was ahead; that is no new day.
    /// </summary>
    public static bool IsNewDay(ref DateTime last, DateTime now)
    {
        bool isNew = DayOf(last) < DayOf(now);
        if (isNew) last = now;
        else Correct(ref last, now);
        return isNew;
    }
}
