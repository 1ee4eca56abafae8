using System.Diagnostics;
using System.Globalization;

namespace Linxi.Host;

/// <summary>The system's clocks, for saves and time-outs. Gameplay never reads them.</summary>
public static class Clock
{
    const string StorageFormat = "yyyy-MM-dd'T'HH:mm:ss'Z'";
    const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
    static readonly long StartedAt = Stopwatch.GetTimestamp();

    /// <summary>Seconds on a monotonic clock.</summary>
    public static double Uptime => Engine.Options.Deterministic ? Time.Real : Stopwatch.GetElapsedTime(StartedAt).TotalSeconds;

    public static DateTime Utc => Engine.Options.Deterministic ? Engine.Options.StartDate.AddSeconds(Time.Real) : DateTime.UtcNow;

    /// <summary>The format in which all dates are stored.</summary>
    public static string ToText(DateTime utc) => utc.ToString(StorageFormat, CultureInfo.InvariantCulture);

    public static bool TryParse(string? text, out DateTime utc) => DateTime.TryParseExact(
        text, StorageFormat, CultureInfo.InvariantCulture, AsUtc, out utc);
}
