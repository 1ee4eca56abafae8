namespace Linxi.Game;

/// <summary>The enemies' state machines, which come in one bundle. Whoever needs them waits for <see cref="isLoad"/>.</summary>
public static class LocomotionResources
{
    const string BundleName = "anicontrol";

    static Bundle? assetbundle;

    public static bool isLoad => assetbundle != null;

    public static bool isDoing { get; private set; }

    /// <summary>Starts the one load; after a failure the next call tries again.</summary>
    public static void LoadAll()
    {
        if (isLoad || isDoing) return;
        isDoing = true;
        var loader = AssetBundleLoader.GetLoader(BundleName);
        loader.loadEnd = loader.loadFailed = LoadEnd;
        loader.Load();
    }

    public static Machine? Get(string name)
    {
        var machine = assetbundle?.Get<Machine>(name);
        if (machine == null) Log.Warning(isLoad ? $"AnimatorController {name} not found" : "assetbundle not load");
        return machine;
    }

    /// <summary>Reads every machine and its clips now, which takes too long for the moment in which an enemy is born.</summary>
    public static void ReadAll()
    {
        foreach (var file in assetbundle?.Files ?? [])
            assetbundle!.Get<Machine>(file.Name);
    }

    public static void Clear()
    {
        assetbundle?.Unload();
        assetbundle = null;
    }

    static void LoadEnd(AssetBundleLoader loader)
    {
        isDoing = false;
        assetbundle = loader.bundle;
    }
}
