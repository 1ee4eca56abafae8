namespace Linxi.Game;

/// <summary>The server's record of the player's month card; all 0 without one.</summary>
public sealed class MonthCardData
{
    public long boughtTime;

    /// <summary>The number of gifts left.</summary>
    public int leastDayCount;
    public int totalCount;

    public bool IsCard => boughtTime > 0 && leastDayCount >= 0 && leastDayCount <= totalCount;
}
