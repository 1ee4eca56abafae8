/*
 * Keeps loaded bundles by name, and unloads them once Release has been called as often as Add. An
 * Add hands over one load and one reference, so an entry may hold several loads of the same
 * bundle. ReleaseForced and ReleaseAll unload whatever the count is.
 */
namespace Linxi.Game;

/// <summary>Reference-counted cache of the loaded asset bundles.</summary>
public static class AssetBundleStorer
{
    static readonly Dictionary<string, Entry> dict = [];

    sealed class Entry
    {
        public readonly List<Bundle> Loads = [];
        public int References;
    }

    public static void Add(string name, Bundle bundle)
    {
        if (!dict.TryGetValue(name, out var entry)) dict[name] = entry = new Entry();
        entry.Loads.Add(bundle);
        entry.References++;
    }

    public static Bundle? Get(string name) => dict.GetValueOrDefault(name)?.Loads[0];

    public static void Release(string name)
    {
        if (dict.TryGetValue(name, out var entry) && --entry.References == 0) ReleaseForced(name);
    }

    public static void ReleaseForced(string name)
    {
        if (!dict.Remove(name, out var entry)) return;
        // The host counts references too: one Unload for each load.
        foreach (var bundle in entry.Loads)
            bundle.Unload();
    }

    public static void ReleaseAll()
    {
        // ReleaseForced removes entries from dict, so the loop runs over a copy of the keys.
        foreach (string name in dict.Keys.ToList())
            ReleaseForced(name);
    }
}
