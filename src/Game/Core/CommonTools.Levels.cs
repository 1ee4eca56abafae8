namespace Linxi.Game;

// The player's experience levels, and the price of skipping a wait.
public static partial class CommonTools
{
    const int ExpOfHighLevels = 150;

    static readonly int[] expNeedArray = [30, 30, 60, 90, 100, 105, 110, 115, 120, 125, 130, 135, 140, 145, 150];

    public static int GetLevelNeedExp(int level) =>
        level >= 1 && level <= expNeedArray.Length ? expNeedArray[level - 1] : ExpOfHighLevels;

    public static int GetLevel(int exp) => LevelProgress(exp).Level;

    /// <summary>Progress towards the next level, from 0 to 1.</summary>
    public static float GetLevelPercent(int exp)
    {
        var (level, missingExp) = LevelProgress(exp);
        return (float)(GetLevelNeedExp(level) - missingExp) / GetLevelNeedExp(level);
    }

    /// <summary>The price in gems for skipping a wait of this length.</summary>
    public static int GetTimeCostGold(int seconds)
    {
        return seconds switch
        {
            <= 0 => 0,
            <= 600 => 2 * StartedIntervals(from: 0, every: 120),
            <= 1800 => 5 + StartedIntervals(from: 600, every: 240),
            <= 3600 => 10 + StartedIntervals(from: 1800, every: 360),
            <= 7200 => 15 + StartedIntervals(from: 3600, every: 720),
            _ => 20 + StartedIntervals(from: 7200, every: 1200),
        };

        int StartedIntervals(int from, int every) => (seconds - from - 1) / every + 1;
    }

    static (int Level, int MissingExp) LevelProgress(int exp)
    {
        int level = 0;
        while (exp >= 0)
            exp -= GetLevelNeedExp(++level);
        return (level, -exp);
    }
}
