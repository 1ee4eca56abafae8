namespace Linxi.Host;

/// <summary>Files that a server can send again. They lie beside the save; without one they last as long as the run.</summary>
public static class DownloadCache
{
    static string? temporary;

    public static string Folder => Engine.Options.SaveFolder is { } save
        ? Path.Combine(save, "cache")
        : temporary ??= Directory.CreateTempSubdirectory("cache-").FullName;

    /// <summary>Whether a name from outside is no path: letters, digits, "_", "-" and "." in between.</summary>
    public static bool IsFileName(string name) =>
        name != "" && name[0] != '.' && !name.Contains("..") && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or '.');

    /// <summary>Deletes everything. Unload the bundles from here before.</summary>
    public static void Clear()
    {
        Assets.Remove(Folder);
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    internal static void Close()
    {
        if (Directory.Exists(temporary)) Directory.Delete(temporary, recursive: true);
        temporary = null;
    }
}
