/*
 * Begin keeps one download per bundle name in running, and later loaders of the same name join it.
 * Run tries the cached copy first and, if the bundle still isn't loaded, fetches a zip from the
 * server and unpacks it. Step passes on the progress of the transfer meanwhile, and Run finally
 * tells the loaders the outcome, where an empty string means success.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>Brings a bundle that doesn't ship into the content: from the cache, or else from the server.</summary>
sealed class BundleDownload : Component
{
    const float SilentSeconds = 15;
    const long LargestFile = 256 << 20;

    static readonly Dictionary<string, BundleDownload> running = [];

    readonly string name;
    readonly int version;
    readonly List<AssetBundleLoader> loaders = [];
    Load<WebReply>? transfer;

    BundleDownload(string name, int version)
    {
        this.name = name;
        this.version = version;
    }

    /// <summary>
    /// Starts a download, or joins the one that already runs for the same bundle. Each loader is told its progress and its end.
    /// </summary>
    public static void Begin(AssetBundleLoader loader)
    {
        string name = loader.assetBundleName;
        if (running.GetValueOrDefault(name) is not { } download)
        {
            running[name] = download = new BundleDownload(name, ProfileBundleConfigs.GetVersion(name));
            new SceneObject(name + "Loader").Add(download).Owner.Survive();
        }
        download.loaders.Add(loader);
    }

    protected override void Started() => StartCoroutine(Run());

    protected override void Step()
    {
        // Nothing is reported while the cached copy opens or the zip is unpacked, since transfer
        // is then null or done.
        if (transfer is { IsDone: false }) loaders.ForEach(loader => loader.DownloadRoutine(transfer.Progress));
    }

    IEnumerator Run()
    {
        string failure = "";
        if (BundleCache.Has(name, version))
        {
            var cached = BundleCache.Open(name, version);
            yield return cached;
            failure = cached.Failure ?? "";
        }
        // Also reached when the cached copy failed to open; the outcome of the transfer then
        // replaces that failure.
        if (!Bundles.IsCached(name))
        {
            // A slash in the name would point into a subfolder, so "a/b" becomes "a+b.zip".
            string file = Path.Combine(DownloadCache.Folder, name.Replace('/', '+') + ".zip");
            transfer = Requests.Send(new WebRequest(WebURLUtil.BundleServer + name)
            {
                DownloadTo = file, Timeout = SilentSeconds, MaxBytes = LargestFile,
            });
            yield return transfer;
            failure = transfer.Failure ?? "";
            if (failure == "")
            {
                var unpacked = BundleCache.Unpack(file, name, version);
                yield return unpacked;
                failure = unpacked.Failure ?? "";
            }
        }
        // Done before the loaders are told, so that a handler asking for the same bundle again
        // starts a new download and doesn't join this finished one.
        running.Remove(name);
        Owner.Destroy();
        if (failure != "") failure = $"The bundle \"{name}\" is neither here nor on the server: {failure}";
        loaders.ForEach(loader => loader.DownloadEnd(failure));
    }
}
