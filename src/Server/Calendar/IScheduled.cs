namespace Linxi.Server;

/// <summary>An entry of the calendar. Without "when" it always runs.</summary>
interface IScheduled
{
    Schedule? When { get; }
}

static class Scheduling
{
    public static IEnumerable<(T Entry, Run Run)> Running<T>(this IEnumerable<T> entries, long now) where T : IScheduled =>
        from entry in entries
        let run = entry.When == null ? default(Run) : entry.When.At(now)
        where run != null
        select (entry, run.Value);
}
