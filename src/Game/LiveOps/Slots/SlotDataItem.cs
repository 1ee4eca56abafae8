using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>A row of a reel's table, and what a reel shows: goods, a weapon, or a factor for the other reels' goods.</summary>
public sealed class SlotDataItem
{
    const string Factor = "mul";

    public string name = "cash";

    [JsonNumberHandling(JsonNumberHandling.AllowReadingFromString)]
    public int count = 1, weight = 1;

    public bool IsFactor => name == Factor;

    public bool IsItem => ProfileItemConfigs.GetItemData(name) != null;

    public bool IsWeapon => ProfileGunConfigs.IsExist(name);

    public static SlotDataItem Times(int factor) => new() { name = Factor, count = factor };

    public static SlotDataItem Gems(int count) => new() { name = "gold", count = count };
}
