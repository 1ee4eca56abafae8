namespace Linxi.Game;

/// <summary>One weapon's stat sheet: its base values and the bonus of each part at each level.</summary>
public sealed class GunLevels(string gunName, GunAccessory origianlData)
{
    /// <summary>The length of an array of levels: one for each part.</summary>
    public const int LEVEL_NUM = 6;
    public const int MaxLevel = 5;

    /// <summary>The part levels of a weapon without upgrades, and of a fully upgraded one.</summary>
    public static readonly int[] Bare = new int[LEVEL_NUM], Full = [.. Enumerable.Repeat(MaxLevel, LEVEL_NUM)];

    public readonly string gunName = gunName;
    public readonly GunAccessory origianlData = origianlData;

    readonly GunAccessory?[,] parts = new GunAccessory?[MaxLevel, LEVEL_NUM];

    /// <summary>The bonus of a part at a level. Level 0 gives the weapon's base values, whatever the part.</summary>
    public GunAccessory? Get(int level, GunAccessType type) => level switch
    {
        0 => origianlData,
        > 0 and <= MaxLevel => parts[level - 1, (int)type] ??= new GunAccessory(),
        _ => null,
    };

    /// <summary>The weapon's values with its six parts at these levels.</summary>
    public GunAccessory? GetTotalAccessory(int[] levels)
    {
        if (levels.Length != LEVEL_NUM) return null;
        var total = origianlData.Clone();
        for (int part = 0; part < LEVEL_NUM; part++)
            if (levels[part] > 0 && Get(levels[part], (GunAccessType)part) is { } gain) total.Add(gain);
        return total;
    }

    internal void Set(int level, GunAccessType type, GunAccessory gain) => parts[level - 1, (int)type] = gain;
}
