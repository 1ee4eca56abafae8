namespace Linxi.Game;

/// <summary>The symbols on each reel of the slot machine, with their weights.</summary>
public static class SlotDatas
{
    public const int Reels = 3;

    /// <summary>The sum of the weights on a reel. The first row gets what is missing.</summary>
    public const int Total = 100_000;

    const string GameDir = "GameData/Configs/";

    static List<SlotDataItem>[]? tables;

    /// <summary>Whether the tables of all reels are valid.</summary>
    public static bool IsComplete => Enumerable.Range(0, Reels).All(reel => Of(reel).Count > 0);

    public static IReadOnlyList<SlotDataItem> Of(int reel) =>
        (tables ??= [.. Enumerable.Range(1, Reels).Select(number => Read($"{GameDir}Slot{number}"))])[reel];

    public static SlotDataItem Draw(int reel, Rng chance)
    {
        int drawn = chance.Range(0, Total);
        foreach (var row in Of(reel))
        {
            if (drawn < row.weight) return row;
            drawn -= row.weight;
        }
        return Of(reel)[0];
    }

    static List<SlotDataItem> Read(string path)
    {
        if (JsonTable.Open(path) is not { } table) return [];
        List<SlotDataItem> rows = [.. table.ReadRows<SlotDataItem>()];
        int sum = rows.Sum(row => row.weight);
        if (sum != Total) table.Report(table.Root, $"the weights sum to {sum}, not to {Total}");
        return rows;
    }
}
