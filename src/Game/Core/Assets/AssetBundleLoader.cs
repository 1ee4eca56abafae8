namespace Linxi.Game;

/// <summary>
/// Loads one asset bundle asynchronously, and downloads it first if it neither ships nor is in the cache. It belongs to no
/// scene, so every <see cref="Load"/> ends in exactly one of <see cref="loadEnd"/> and <see cref="loadFailed"/>, in a later
/// step, whatever happens meanwhile.
/// </summary>
public sealed class AssetBundleLoader
{
    /// <summary>
    /// Called with the loaded bundle. The handler owns it, and usually passes it to the <see cref="AssetBundleStorer"/>.
    /// </summary>
    public Action<AssetBundleLoader>? loadEnd;
    public Action<AssetBundleLoader>? loadFailed;

    /// <summary>Called every step of a download with the progress, from 0 to 1.</summary>
    public Action<AssetBundleLoader, float>? loadRoutine;

    AssetBundleLoader(string name) => assetBundleName = name.ToLowerInvariant();

    public string assetBundleName { get; }
    public bool isDone { get; private set; }

    public float progress { get; private set; }
    public string loadError { get; private set; } = "";
    public Bundle? bundle { get; private set; }

    public static AssetBundleLoader GetLoader(string name) => new(name);

    /// <summary>Whether the bundle can be loaded without a download.</summary>
    public static bool IsCached(string name)
    {
        string lowerCase = name.ToLowerInvariant();
        return Bundles.IsCached(name) || BundleCache.Has(lowerCase, ProfileBundleConfigs.GetVersion(lowerCase));
    }

    public void Load()
    {
        isDone = false;
        progress = 0;
        if (Bundles.IsCached(assetBundleName) || !Bundles.IsBundleName(assetBundleName)) Open();
        else BundleDownload.Begin(this);
    }

    internal void DownloadRoutine(float part)
    {
        progress = part;
        loadRoutine?.Invoke(this, part);
    }

    internal void DownloadEnd(string failure)
    {
        if (failure == "") Open();
        else Finish(null, failure);
    }

    void Open()
    {
        var load = Bundles.Load(assetBundleName, ProfileBundleConfigs.GetVersion(assetBundleName));
        load.Then(caller: null, () => Finish(load.Result, load.Failure ?? ""));
    }

    void Finish(Bundle? loaded, string error)
    {
        isDone = true;
        progress = 1;
        bundle = loaded;
        loadError = error;
        if (bundle == null)
        {
            Log.Warning($"Load Failed {assetBundleName}: {loadError}");
            loadFailed?.Invoke(this);
        }
        else if (loadEnd == null) bundle.Unload();
        else loadEnd(this);
    }
}
