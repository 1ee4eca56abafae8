namespace Linxi.Host;

/// <summary>Folders under "content/bundles", loaded by name and reference-counted.</summary>
public static class Bundles
{
    static readonly List<Bundle> loaded = [];

    public static IReadOnlyList<Bundle> Loaded => loaded;

    /// <summary>True for whatever ships with the game, in every version.</summary>
    public static bool IsCached(string name) => IsBundleName(name) && Bundle.FilesOf(name).Any();

    /// <summary>Each load that succeeds wants one <see cref="Bundle.Unload"/>.</summary>
    public static Load<Bundle> Load(string name, int version = 0) => new(() =>
    {
        if (!IsCached(name)) throw new LoadFailure($"There is no bundle \"{name}\"");
        var bundle = loaded.Find(open => open.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (bundle == null) loaded.Add(bundle = new Bundle(name, version));
        bundle.ReferenceCount++;
        return bundle;
    });

    internal static void Close(Bundle bundle) => loaded.Remove(bundle);

    /// <summary>Whether it can be a bundle at all: a folder's name, or two with a "/" between them.</summary>
    public static bool IsBundleName(string name) =>
        name.Split('/') is { Length: <= 2 } parts && parts.All(DownloadCache.IsFileName);
}
