using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>One symbol on a reel and its weight: goods, a weapon, or a factor for the goods of the other reels.</summary>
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
