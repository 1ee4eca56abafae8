/*
 * Fetches one picture and hands it over as a texture. Load first tries the cached file under
 * imgName and turns to Download only when that file can't be read or verified. Both ways pass the
 * bytes through DownloadedImage.Verify in the background before they become a texture. One
 * callback ends the request, and whether texture is set decides which.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>Loads a picture from the cache, or else from a server.</summary>
public sealed class WebImgRequest : OneShotRequest
{
    /// <summary>
    /// The size limit is 4 × 1,048,576 = 4,194,304 bytes. A picture of 300 × 80 is delivered but
    /// not cached, because its shorter side is below 100.
    /// </summary>
    const int LargestFile = 4 << 20, MinSideToKeep = 100;
    const float Timeout = 10;

    string address = "", cacheFolder = "";
    Action<WebImgRequest>? endAction, failedAction;

    public string imgName { get; private set; } = "";
    public Texture? texture { get; private set; }

    /// <summary>Loads a picture from the game server.</summary>
    public static WebImgRequest Request(string imgName, Action<WebImgRequest>? endAction, Action<WebImgRequest>? failedAction) =>
        Request(WebURLUtil.ImageServer + imgName, WebURLUtil.CACHE_ROOT, imgName, endAction, failedAction);

    /// <param name="imgName">The name of the file in the cache folder.</param>
    public static WebImgRequest Request(string address, string cacheFolder, string imgName, Action<WebImgRequest>? endAction,
        Action<WebImgRequest>? failedAction) => new SceneObject($"{nameof(WebImgRequest)}:{imgName}").Add(new WebImgRequest
        {
            address = address,
            cacheFolder = cacheFolder,
            imgName = imgName,
            endAction = endAction,
            failedAction = failedAction,
        });

    protected override void Started() => StartCoroutine(Load());

    IEnumerator Load()
    {
        // The name becomes part of a path below, so it has to pass as a bare file name before any
        // disk access.
        if (DownloadCache.IsFileName(imgName))
        {
            string cacheFile = Path.Combine(cacheFolder, imgName);
            // A missing file makes the read throw, which leaves no result and so leads to the
            // download.
            var cached = Background.Run(() => DownloadedImage.Verify(File.ReadAllBytes(cacheFile)));
            yield return cached;
            if (cached.Result != null) texture = DownloadedImage.ToTexture(imgName, cached.Result);
            else yield return Download(cacheFile);
        }
        else error = $"\"{imgName}\" is no name of a picture";
        End(() => (texture != null ? endAction : failedAction)?.Invoke(this));
    }

    IEnumerator Download(string cacheFile)
    {
        var reply = Requests.Send(new WebRequest(address) { Timeout = Timeout, MaxBytes = LargestFile });
        yield return reply;
        error = reply.Failure ?? "";
        if (reply.Result == null) yield break;

        var picture = Background.Run(() => DownloadedImage.Verify(reply.Result.Bytes));
        yield return picture;
        error = picture.Failure ?? "";
        if (picture.Result == null) yield break;

        texture = DownloadedImage.ToTexture(imgName, picture.Result);
        // Nothing waits for this write, so the callback doesn't depend on whether caching works.
        if (Math.Min(texture.Width, texture.Height) >= MinSideToKeep) Background.Run(() => Save(picture.Result, cacheFile));
    }

    static string Save(byte[] file, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The bytes go to a side file first, so that an interrupted write leaves no partial
        // picture under the final name.
        File.WriteAllBytes(path + ".new", file);
        File.Move(path + ".new", path, overwrite: true);
        return path;
    }
}
