namespace Linxi.Game;

/// <summary>What the server knows of the player's month card; all 0 without one.</summary>
public sealed class MonthCardData
{
    public long boughtTime;

    /// <summary>The gifts that are left.</summary>
    public int leastDayCount;
    public int totalCount;

    public bool IsCard => boughtTime > 0 && leastDayCount >= 0 && leastDayCount <= totalCount;
}
