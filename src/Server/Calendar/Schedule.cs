using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>
/// The periods in which an entry runs: some days from a date, perhaps repeated after a number of days, or from the same date of
/// every solar or lunar year. The runs are numbered.
/// </summary>
sealed record Schedule : IJsonOnDeserialized
{
    static readonly ChineseLunisolarCalendar Lunisolar = new();

    public DateOnly? From { get; init; }
    public int Every { get; init; }

    public MonthDay? Yearly { get; init; }
    public MonthDay? Lunar { get; init; }

    public int Days { get; init; }

    public Run? At(long now) => Latest(now) is { } run && now < run.End ? run : null;

    public Run? LastEnded(long now) => Latest(now) is { } run && now < run.End ? Numbered(run.Number - 1) : Latest(now);

    /// <summary>The run with this number; null if it hasn't begun.</summary>
    public Run? Begun(int number, long now) => number <= Latest(now)?.Number ? Numbered(number) : null;

    public void OnDeserialized()
    {
        if (new object?[] { From, Yearly, Lunar }.Count(date => date != null) != 1)
            throw new JsonException("expected one of \"from\", \"yearly\" and \"lunar\"");
        if (Days < 1) throw new JsonException("expected \"days\", at least 1");
        if (Every != 0 && (Every < Days || From == null))
            throw new JsonException("\"every\" goes with \"from\" and is no shorter than \"days\"");
    }

    Run? Latest(long now)
    {
        var today = Day.Of(now);
        int number = From is { } from ? Every == 0 ? 0 : (today.DayNumber - from.DayNumber) / Every : today.Year;
        return Numbered(number) is { } run && run.Start <= now ? run : Numbered(number - 1);
    }

    Run? Numbered(int number) => First(number) is { } first ? new Run(number, first, Days) : null;

    DateOnly? First(int number)
    {
        if (From is { } from) return number < 0 || (number > 0 && Every == 0) ? null : from.AddDays(number * Every);
        if (Yearly is { } date) return number > 0 ? new DateOnly(number, date.Month, date.Day) : null;
        return Lunar is { } lunar ? LunarDate(number, lunar) : null;
    }

    // A leap month counts as a month of its own, so it shifts those after it.
    static DateOnly? LunarDate(int year, MonthDay date)
    {
        if (year <= Lunisolar.MinSupportedDateTime.Year || year >= Lunisolar.MaxSupportedDateTime.Year) return null;
        int leap = Lunisolar.GetLeapMonth(year);
        int month = leap > 0 && date.Month >= leap ? date.Month + 1 : date.Month;
        return DateOnly.FromDateTime(Lunisolar.ToDateTime(year, month, date.Day, 0, 0, 0, 0));
    }
}
