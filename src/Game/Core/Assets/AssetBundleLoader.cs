namespace Linxi.Game;

/// <summary>
/// Loads one asset bundle asynchronously. It belongs to no scene, so every <see cref="Load"/> ends in exactly one of
/// <see cref="loadEnd"/> and <see cref="loadFailed"/>, in a later step, whatever happens meanwhile.
/// </summary>
public sealed class AssetBundleLoader
{
    /// <summary>The handler owns the bundle, and usually passes it to the <see cref="AssetBundleStorer"/>.</summary>
    public Action<AssetBundleLoader>? loadEnd;
    public Action<AssetBundleLoader>? loadFailed;

    /// <summary>Called with the progress, from 0 to 1.</summary>
    public Action<AssetBundleLoader, float>? loadRoutine;

    AssetBundleLoader(string name) => assetBundleName = name.ToLowerInvariant();

    public string assetBundleName { get; }
    public bool isDone { get; private set; }
    public float progress => isDone ? 1 : 0;
    public string loadError { get; private set; } = "";
    public Bundle? bundle { get; private set; }

    public static AssetBundleLoader GetLoader(string name) => new(name);

    /// <summary>Whether the bundle is there without a download.</summary>
    public static bool IsCached(string name) => Bundles.IsCached(name);

    public void Load()
    {
        isDone = false;
        var load = Bundles.Load(assetBundleName, ProfileBundleConfigs.GetVersion(assetBundleName));
        load.Then(caller: null, () => Finish(load));
    }

    void Finish(Load<Bundle> load)
    {
        isDone = true;
        bundle = load.Result;
        loadError = load.Failure ?? "";
        if (bundle == null)
        {
            Log.Warning($"Load Failed {assetBundleName}: {loadError}");
            loadFailed?.Invoke(this);
            return;
        }
        loadRoutine?.Invoke(this, progress);
        if (loadEnd == null) bundle.Unload();
        else loadEnd(this);
    }
}
