namespace Linxi.Host;

/// <summary>
/// The folder of files that a server can send again. It lies beside the save; without a save it lasts as long as the run.
/// </summary>
public static class DownloadCache
{
    static string? temporary;

    public static string Folder => Engine.Options.SaveFolder is { } save
        ? Path.Combine(save, "cache")
        : temporary ??= Directory.CreateTempSubdirectory("cache-").FullName;

    /// <summary>Whether a name from outside is a plain file name: letters, digits, "_", "-", and "." in between.</summary>
    public static bool IsFileName(string name) =>
        name != "" && name[0] != '.' && !name.Contains("..")
            && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or '.');

    /// <summary>Deletes everything that isn't in use. Unload the bundles from here first.</summary>
    public static void Clear()
    {
        Assets.Remove(Folder);
        Delete(Folder);
    }

    internal static void Close()
    {
        if (temporary != null) Delete(temporary);
        temporary = null;
    }

    // A download may be writing there, and some systems keep a file that is open, such as a sound that fades out.
    static void Delete(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Some downloads are still there: {error.Message}");
        }
    }
}
