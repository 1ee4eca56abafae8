namespace Linxi.Desktop;

/// <summary>The folder of shared pictures, named by date.</summary>
sealed class PictureFolder(string saveFolder)
{
    /// <returns>The path of the copy; null when it can't be written, as on a full disk.</returns>
    public string? Keep(string file)
    {
        string folder = Path.Combine(saveFolder, "Pictures");
        string copy = Path.Combine(folder, $"{DesktopGame.Title}-{Clock.Utc.ToLocalTime():yyyy-MM-dd-HHmmss}.jpg");
        try
        {
            Directory.CreateDirectory(folder);
            File.Copy(file, copy, overwrite: true);
            return copy;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture cannot be kept: {error.Message}");
            return null;
        }
    }
}
