namespace Linxi.Host;

/// <summary>Folders under "content/bundles", loaded by name and reference-counted.</summary>
public static class Bundles
{
    static readonly List<Bundle> loaded = [];

    public static IReadOnlyList<Bundle> Loaded => loaded;

    /// <summary>
    /// Whether a bundle can be loaded without a download. One that ships with the game serves for every version.
    /// </summary>
    public static bool IsCached(string name) => IsBundleName(name) && Bundle.FilesOf(name).Any();

    /// <summary>Loads a bundle. Each successful load needs one <see cref="Bundle.Unload"/>.</summary>
    public static Load<Bundle> Load(string name, int version = 0) => new(() =>
    {
        if (!IsCached(name)) throw new LoadFailure($"There is no bundle \"{name}\"");
        var bundle = loaded.Find(open => open.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (bundle == null) loaded.Add(bundle = new Bundle(name, version));
        bundle.ReferenceCount++;
        return bundle;
    });

    internal static void Close(Bundle bundle) => loaded.Remove(bundle);

    /// <summary>Whether a name has the form of a bundle's name: one folder, or two with a "/" between them.</summary>
    public static bool IsBundleName(string name) =>
        name.Split('/') is { Length: <= 2 } parts && parts.All(DownloadCache.IsFileName);
}
