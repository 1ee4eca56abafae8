namespace Linxi.Game;

/// <summary>The catalogue of items.</summary>
public static class ProfileItemConfigs
{
    const string TablePath = "GameData/Configs/ItemConfigs";

    static List<ProfileItemData>? items;

    public static List<ProfileItemData> itemDataList => (items ??= Read()) ?? [];

    public static ProfileItemData? GetItemData(string name)
    {
        foreach (var item in itemDataList)
            if (item.name == name) return item;
        return null;
    }

    public static string[] GetItemNameArray() => [.. itemDataList.Select(item => item.name)];

    public static bool IsOwned(string name) => GetItemData(name) is { countSafe: > 0 };

    /// <summary>The most valuable kind of box that the player owns; null without any.</summary>
    public static string? BestBox => Array.Find(["boxgold", "boxsilver", "boxcopper"], IsOwned);

    /// <summary>Whether the player owns something to take into a mission.</summary>
    public static bool IsExistItems() => itemDataList.Exists(item => item is { countSafe: > 0, use: ItemUse.Carry });

    static List<ProfileItemData>? Read()
    {
        if (JsonTable.Open(TablePath) is not { } table) return null;
        List<ProfileItemData> read = [.. table.ReadRows<ProfileItemData>()];
        foreach (var (index, item) in read.Index())
        {
            item.index = index;
            item.countSafe = 0;
        }
        return read;
    }
}
