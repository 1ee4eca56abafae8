namespace Linxi.Server;

/// <summary>One time that something in the calendar runs.</summary>
readonly record struct Run(int Number, DateOnly First, int Days)
{
    public long Start => Day.Start(First);

    /// <summary>The first moment at which it is over.</summary>
    public long End => Day.Start(First.AddDays(Days));

    /// <summary>The game's own form, in which the last moment belongs to the run.</summary>
    public override string ToString() => $"{Start}_{End - 1}";
}
