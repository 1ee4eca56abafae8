using System.Diagnostics;
using System.Globalization;

namespace Linxi.Host;

/// <summary>The machine's clocks, for saves and time-outs. Rules of play never read them.</summary>
public static class Clock
{
    const string StoredForm = "yyyy-MM-dd'T'HH:mm:ss'Z'";
    const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
    static readonly long StartedAt = Stopwatch.GetTimestamp();

    /// <summary>Seconds on a clock that nobody can set.</summary>
    public static double Uptime => Engine.Options.Headless ? Time.Real : Stopwatch.GetElapsedTime(StartedAt).TotalSeconds;

    public static DateTime Utc => Engine.Options.Headless ? Engine.Options.StartDate.AddSeconds(Time.Real) : DateTime.UtcNow;

    /// <summary>The one form in which dates are stored.</summary>
    public static string ToText(DateTime utc) => utc.ToString(StoredForm, CultureInfo.InvariantCulture);

    public static bool TryParse(string? text, out DateTime utc) => DateTime.TryParseExact(
        text, StoredForm, CultureInfo.InvariantCulture, AsUtc, out utc);
}
