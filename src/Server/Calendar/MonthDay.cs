/*
 * Reads a yearly date from JSON through ParsingConverter, which turns a failed Parse into a
 * JsonException.
 */
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>A yearly date, written "08-15".</summary>
[JsonConverter(typeof(ParsingConverter<MonthDay>))]
readonly record struct MonthDay(int Month, int Day) : IParsedFromText<MonthDay>
{
    /// <summary>
    /// Stopping at 28 keeps the date valid in every year, February included.
    /// </summary>
    public static MonthDay Parse(string text) =>
        text.Split('-') is [var month, var day] && int.TryParse(month, out int m) && int.TryParse(day, out int d)
        && m is >= 1 and <= 12 && d is >= 1 and <= 28
            ? new(m, d)
            : throw new FormatException("expected month and day such as \"08-15\", up to the 28th");
}
