using System.IO.Compression;

namespace Linxi.Server;

/// <summary>Packs asset bundles as zip files, each at the first request for it, and one at a time.</summary>
/// <param name="folder">The folder of the zip files, which begins and ends empty; null for a temporary one.</param>
sealed class PackedBundles(string? folder) : IDisposable
{
    readonly SemaphoreSlim turn = new(1);
    readonly Dictionary<string, Task<string>> files = [];
    readonly Lazy<string> folder = new(() => Begin(folder));
    int attempts;

    /// <returns>The path of the zip file, once it is packed.</returns>
    public Task<string> Pack(string bundle)
    {
        lock (files)
        {
            // After a failure, as on a full disk, the next request tries again.
            if (!files.TryGetValue(bundle, out var file) || file.IsFaulted)
                files[bundle] = file = Write(bundle, Path.Combine(folder.Value, $"{attempts++}.zip"));
            return file;
        }
    }

    public void Dispose()
    {
        if (folder.IsValueCreated) Directory.Delete(folder.Value, recursive: true);
    }

    // A killed server leaves its files behind, and the bundles may have changed since.
    static string Begin(string? folder)
    {
        if (folder == null) return Directory.CreateTempSubdirectory("linxi-bundles-").FullName;
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        return Directory.CreateDirectory(folder).FullName;
    }

    // Bundles hold mostly pictures and sounds, which hardly compress.
    async Task<string> Write(string bundle, string file)
    {
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            await Task.Run(() => ZipFile.CreateFromDirectory(bundle, file, CompressionLevel.Fastest, includeBaseDirectory: false))
                .ConfigureAwait(false);
            return file;
        }
        catch
        {
            // On a full disk, half a file would take the room that the database needs.
            File.Delete(file);
            throw;
        }
        finally
        {
            turn.Release();
        }
    }
}
