namespace Linxi.Game;

/// <summary>The items to show in lists, where a festival's token appears only while the festival runs.</summary>
public static class FestivalItems
{
    static readonly Dictionary<string, string> tokens = new()
    {
        ["zhongqiu"] = "yuebing", ["shengdan"] = "socks", ["chunjie"] = "hongbao", ["duanwu"] = "zongzi",
    };

    /// <summary>The tokens of the festivals that are running.</summary>
    public static List<string> GetFestivalBoxName() =>
        [.. NoticeDatas.GetFestivalPackageNames().Select(tokens.GetValueOrDefault).OfType<string>()];

    /// <summary>The items to show: those always listed, those owned, and the tokens of a running festival.</summary>
    public static List<ProfileItemData> RemoveUnPack()
    {
        var running = GetFestivalBoxName();
        return ProfileItemConfigs.itemDataList
            .FindAll(item => item.isDefault || item.countSafe > 0 || running.Contains(item.name));
    }
}
