namespace Linxi.Server;

/// <summary>Calendar days at UTC+8, which apply to every player and feature.</summary>
static class Day
{
    const long Length = 24 * 3600_000, Zone = 8 * 3600_000;

    static readonly int First = DateOnly.FromDateTime(DateTime.UnixEpoch).DayNumber;

    public static DateOnly Of(long time) => DateOnly.FromDayNumber(First + (int)((time + Zone) / Length));

    public static long Start(DateOnly day) => (day.DayNumber - First) * Length - Zone;

    public static int Count(long from, long to) => Of(to).DayNumber - Of(from).DayNumber;
}
