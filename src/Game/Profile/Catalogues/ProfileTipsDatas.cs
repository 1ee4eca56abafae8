namespace Linxi.Game;

/// <summary>
/// The tips of the loading screens, as keys of the word table. That has more, on events, shop, settings and bosses: each
/// joins the list when the game has what it speaks of.
/// </summary>
public static class ProfileTipsDatas
{
    const string TablePath = "GameData/Configs/TipsConfigs";

    public static IReadOnlyList<string> datas => field ??= Read();

    /// <summary>Empty when there are no tips.</summary>
    public static string GetRandomTip() => datas.Count == 0 ? "" : Rng.Cosmetic.Pick(datas);

    static List<string> Read() => JsonTable.Open(TablePath) is { } table
        ? [.. table.ReadRows<string>()]
        : [];
}
