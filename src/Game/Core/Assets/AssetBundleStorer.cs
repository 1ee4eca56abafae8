namespace Linxi.Game;

/// <summary>Keeps loaded bundles under the names that their users give, until the last user has let go.</summary>
public static class AssetBundleStorer
{
    static readonly Dictionary<string, Stored> dict = [];

    sealed class Stored
    {
        public readonly List<Bundle> Loads = [];
        public int Users;
    }

    public static void Add(string name, Bundle bundle)
    {
        if (!dict.TryGetValue(name, out var stored)) dict[name] = stored = new Stored();
        stored.Loads.Add(bundle);
        stored.Users++;
    }

    public static Bundle? Get(string name) => dict.GetValueOrDefault(name)?.Loads[0];

    public static void Release(string name)
    {
        if (dict.TryGetValue(name, out var stored) && --stored.Users == 0) ReleaseForced(name);
    }

    public static void ReleaseForced(string name)
    {
        if (!dict.Remove(name, out var stored)) return;
        // The host counts every load, and wants each one given back.
        foreach (var bundle in stored.Loads)
            bundle.Unload();
    }

    public static void ReleaseAll()
    {
        foreach (string name in dict.Keys.ToList())
            ReleaseForced(name);
    }
}
