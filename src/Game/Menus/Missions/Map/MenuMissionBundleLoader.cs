namespace Linxi.Game;

/// <summary>Downloads what a mission and the equipped weapons need and this device lacks, one bundle after the other.</summary>
public sealed class MenuMissionBundleLoader
{
    readonly string[] bundleNameList;
    int downloaded;

    MenuMissionBundleLoader(string[] missing) => bundleNameList = missing;

    public bool shouldDownload => downloaded < bundleNameList.Length;
    public bool isDownloading { get; private set; }

    /// <summary>The progress of all bundles together, from 0 to 1.</summary>
    public float progress { get; private set; }

    public Action? downloadEndDelegate { get; set; }
    public Action? downloadFailedDelegate { get; set; }

    /// <param name="bundles">Names of bundles, separated by commas.</param>
    public static MenuMissionBundleLoader GetLoader(string bundles) =>
        new([.. bundles.Split(',').Append(Profile.Gun1Name).Append(Profile.Gun2Name)
            .Select(name => name.Trim()).Where(name => name != "").Distinct(StringComparer.OrdinalIgnoreCase)
            .Where(name => !LocalBundleConfigs.IsLocalBundle(name) && !AssetBundleLoader.IsCached(name))]);

    /// <summary>Starts the download, or continues it with the bundle that has failed.</summary>
    public void Download()
    {
        if (isDownloading || !shouldDownload) return;
        isDownloading = true;
        LoadNext();
    }

    void LoadNext()
    {
        var loader = AssetBundleLoader.GetLoader(bundleNameList[downloaded]);
        loader.loadRoutine = (_, part) => progress = (downloaded + part) / bundleNameList.Length;
        loader.loadEnd = LoadEnd;
        loader.loadFailed = _ => LoadFailed();
        loader.Load();
    }

    void LoadEnd(AssetBundleLoader loader)
    {
        loader.bundle!.Unload();
        downloaded++;
        if (shouldDownload)
        {
            LoadNext();
            return;
        }
        isDownloading = false;
        downloadEndDelegate?.Invoke();
    }

    void LoadFailed()
    {
        isDownloading = false;
        downloadFailedDelegate?.Invoke();
    }
}
