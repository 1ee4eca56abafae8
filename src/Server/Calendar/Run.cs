namespace Linxi.Server;

/// <summary>One run of an entry in the calendar.</summary>
readonly record struct Run(int Number, DateOnly First, int Days)
{
    public long Start => Day.Start(First);

    /// <summary>The end, which no longer belongs to the run.</summary>
    public long End => Day.Start(First.AddDays(Days));

    /// <summary>Formats the period as the game expects it: the last millisecond belongs to the run.</summary>
    public override string ToString() => $"{Start}_{End - 1}";
}
