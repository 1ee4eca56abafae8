namespace Linxi.Game;

/// <summary>Downloads the missing bundles of a new weapon, one after the other.</summary>
public sealed class MessageBoxDownloadAssets : BoxPanel
{
    public SceneObject askObject, downloadObject, errorObject;
    public Bar loadingbar;
    public Image gunTexture;

    string[] needDownloadAsset = [];

    /// <param name="assets">Names of bundles, separated by commas.</param>
    public static bool IsNeedDownload(string assets) => Missing(assets).Length > 0;

    public override void Show(string detail)
    {
        gunTexture.Texture = MenuWeaponLoader.Picture(detail.Split(',')[0]);
        ShowState(askObject);
    }

    /// <summary>Starts the download, or retries it after a failure. The box closes when all is there.</summary>
    public override bool MayAccept()
    {
        needDownloadAsset = Missing(Box.PanelDetail);
        if (needDownloadAsset.Length == 0) return true;
        ShowState(downloadObject);
        Download(0);
        return false;
    }

    static string[] Missing(string assets) =>
        [.. assets.Split(',', StringSplitOptions.RemoveEmptyEntries).Where(name => !AssetBundleLoader.IsCached(name))];

    // The download continues after the player has closed the box.
    void Download(int index)
    {
        if (index == needDownloadAsset.Length)
        {
            Toast.Show(WordResources.GetWord("dialog_download_end"), 1);
            if (!IsDestroyed) Box.Accept();
            return;
        }
        ShowProgress(index);
        var loader = AssetBundleLoader.GetLoader(needDownloadAsset[index]);
        loader.loadRoutine = (_, progress) => ShowProgress(index + progress);
        loader.loadEnd = loaded =>
        {
            loaded.bundle!.Unload();
            Download(index + 1);
        };
        loader.loadFailed = _ => ShowState(errorObject);
        loader.Load();
    }

    void ShowProgress(float done)
    {
        if (!IsDestroyed) loadingbar.Value = done / needDownloadAsset.Length;
    }

    void ShowState(SceneObject shown)
    {
        if (IsDestroyed) return;
        foreach (var state in new[] { askObject, downloadObject, errorObject })
            state.Active = state == shown;
        View!.okButton.Usable = shown != downloadObject;
    }
}
