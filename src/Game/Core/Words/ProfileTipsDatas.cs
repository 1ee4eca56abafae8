namespace Linxi.Game;

/// <summary>The tips of the loading screens, as keys of the word table.</summary>
public static class ProfileTipsDatas
{
    const string TablePath = "GameData/Configs/TipsConfigs";

    public static IReadOnlyList<string> datas => field ??= Read();

    /// <summary>The word key of a random tip; empty when there are no tips.</summary>
    public static string GetRandomTip() => datas.Count == 0 ? "" : Rng.Cosmetic.Pick(datas);

    static List<string> Read() => JsonTable.Open(TablePath) is { } table
        ? [.. table.ReadRows<string>()]
        : [];
}
