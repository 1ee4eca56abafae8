namespace Linxi.Game;

/// <summary>Makes a JPEG of what the window shows, for the platform to share.</summary>
public static class CaptureImage
{
    const int maxSize = 1024;
    const string STATISTIC_SCREENSHOT = "screenshot.jpg";

    /// <summary>Reads the frame that has just been drawn. Null without a window.</summary>
    public static Func<Texture?> GetTexture { get; set; } = () => Graphics.ReadBack();

    /// <returns>The path of the file, which replaces the last one.</returns>
    public static Load<string> Save(Texture picture)
    {
        string fileName = Path.Combine(DownloadCache.Folder, STATISTIC_SCREENSHOT);
        return Background.Run(() =>
        {
            Directory.CreateDirectory(DownloadCache.Folder);
            File.WriteAllBytes(fileName, JpegFile.Encode(picture, maxSize));
            return fileName;
        });
    }
}
