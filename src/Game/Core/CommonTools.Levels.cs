namespace Linxi.Game;

// The player's level, and what it costs not to wait.
public static partial class CommonTools
{
    const int ExpOfHighLevels = 150;

    static readonly int[] expNeedArray = [30, 30, 60, 90, 100, 105, 110, 115, 120, 125, 130, 135, 140, 145, 150];

    public static int GetLevelNeedExp(int level) =>
        level >= 1 && level <= expNeedArray.Length ? expNeedArray[level - 1] : ExpOfHighLevels;

    public static int GetLevel(int exp) => Climb(exp).Level;

    /// <summary>The share of the present level that is already earned.</summary>
    public static float GetLevelPercent(int exp)
    {
        var (level, missing) = Climb(exp);
        return (float)(GetLevelNeedExp(level) - missing) / GetLevelNeedExp(level);
    }

    /// <summary>Gems to end a wait of so many seconds at once.</summary>
    public static int GetTimeCostGold(int seconds)
    {
        return seconds switch
        {
            <= 0 => 0,
            <= 600 => 2 * Begun(from: 0, every: 120),
            <= 1800 => 5 + Begun(from: 600, every: 240),
            <= 3600 => 10 + Begun(from: 1800, every: 360),
            <= 7200 => 15 + Begun(from: 3600, every: 720),
            _ => 20 + Begun(from: 7200, every: 1200),
        };

        int Begun(int from, int every) => (seconds - from - 1) / every + 1;
    }

    static (int Level, int Missing) Climb(int exp)
    {
        int level = 0;
        while (exp >= 0)
            exp -= GetLevelNeedExp(++level);
        return (level, -exp);
    }
}
