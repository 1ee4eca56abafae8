namespace Linxi.Game;

/// <summary>The list of bundles that come with the game and need no download.</summary>
public static class LocalBundleConfigs
{
    const string TablePath = "GameData/Configs/LocalBundleConfigs";

    static HashSet<string>? localBundles;

    /// <summary>A bundle whose folder ships is local whether or not the list names it.</summary>
    public static bool IsLocalBundle(string bundleName) =>
        (localBundles ??= Read()).Contains(bundleName) || Bundles.IsCached(bundleName);

    static HashSet<string> Read() => new(TextTable.Open(TablePath, ',')?.Row(0) ?? [], StringComparer.OrdinalIgnoreCase);
}
