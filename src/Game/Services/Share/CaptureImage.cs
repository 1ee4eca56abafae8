namespace Linxi.Game;

/// <summary>Saves screenshots as JPEG files for sharing.</summary>
public static class CaptureImage
{
    const int MaxSize = 1024;
    const string STATISTIC_SCREENSHOT = "screenshot.jpg";

    /// <summary>Reads back the last rendered frame; null without a window.</summary>
    public static Func<Texture?> GetTexture { get; set; } = () => Graphics.ReadBack();

    /// <returns>The path of the file, which replaces the previous one.</returns>
    public static Load<string> Save(Texture picture)
    {
        string fileName = Path.Combine(DownloadCache.Folder, STATISTIC_SCREENSHOT);
        return Background.Run(() =>
        {
            Directory.CreateDirectory(DownloadCache.Folder);
            File.WriteAllBytes(fileName, JpegFile.Encode(picture, MaxSize));
            return fileName;
        });
    }
}
