namespace Linxi.Server;

/// <summary>
/// Serves pictures, and asset bundles as zip files. They are indexed at startup, so no path is ever built from a request.
/// </summary>
sealed class StaticFiles
{
    public const string Pictures = "/qhvcdn/img/", Bundles = "/qhvcdn/AndroidNew/";

    readonly PackedBundles packed;
    readonly Dictionary<string, Func<Reply>> files = new(StringComparer.OrdinalIgnoreCase);

    public StaticFiles(IEnumerable<string> pictures, string? bundles, PackedBundles packed)
    {
        this.packed = packed;
        foreach (var picture in pictures.SelectMany(Inside).OfType<FileInfo>())
        {
            string type = picture.Extension == ".png" ? "image/png" : "image/jpeg";
            byte[]? content = null;
            files[Pictures + picture.Name] = () =>
            {
                lock (picture) content ??= File.ReadAllBytes(picture.FullName);
                return new(200, type, content);
            };
        }
        foreach (var folder in Inside(bundles).OfType<DirectoryInfo>())
        {
            AddBundle(folder.Name, folder);
            foreach (var inner in folder.EnumerateDirectories()) AddBundle($"{folder.Name}/{inner.Name}", inner);
        }
    }

    public Reply? Find(string path) => files.GetValueOrDefault(path)?.Invoke();

    void AddBundle(string name, DirectoryInfo folder) =>
        files[Bundles + name] = () => new(200, "application/zip", []) { File = packed.Pack(folder.FullName) };

    static IEnumerable<FileSystemInfo> Inside(string? folder) =>
        Directory.Exists(folder) ? new DirectoryInfo(folder).EnumerateFileSystemInfos() : [];
}
