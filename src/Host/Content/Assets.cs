namespace Linxi.Host;

/// <summary>The index of the files under "content", by case-insensitive path without extension.</summary>
public static class Assets
{
    static readonly Dictionary<string, List<ContentFile>> byPath = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<ContentFile> Files => byPath.Values.SelectMany(files => files);

    /// <summary>
    /// Loads an asset, or returns the one already loaded. Null when there is no such file; the caller logs that.
    /// </summary>
    public static T? Get<T>(string path) where T : class, IAsset<T> =>
        Locate<T>(path)?.As<T>();

    /// <summary>Like <see cref="Get{T}"/>, but looks first in the folder of the requesting file.</summary>
    public static T? Near<T>(ContentFile requester, string path) where T : class, IAsset<T> =>
        Locate<T>(path, requester)?.As<T>();

    /// <summary>
    /// Loads an asset without which the game cannot start. Throws a <see cref="StartFailure"/> if it is missing.
    /// </summary>
    public static T Require<T>(string path) where T : class, IAsset<T> =>
        Get<T>(path) ?? throw StartFailure.Damaged(path + T.Extensions[0]);

    public static ContentFile? Locate(string path, params ReadOnlySpan<string> extensions) => Locate("", path, extensions);

    internal static ContentFile? Locate<T>(string path, ContentFile? requester = null) where T : class, IAsset<T>
    {
        var sibling = requester == null ? null : Locate(requester.Folder, path, T.Extensions);
        if (sibling?.IsBeingRead<T>() == false) return sibling;
        return Locate("", path, T.Extensions) ?? Locate(T.Folder, path, T.Extensions);
    }

    // Only indexed files can be found, so no name from a save or a server ever reaches the file system.
    internal static ContentFile? Locate(string folder, string path, ReadOnlySpan<string> extensions)
    {
        const int LongestPath = 260;
        Span<char> joined = stackalloc char[LongestPath];
        if (!joined.TryWrite($"{folder}{(folder == "" ? "" : "/")}{path}", out int length)) return null;
        if (!byPath.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(joined[..length], out var files)) return null;
        foreach (var file in files)
            if (extensions.Contains(file.Extension)) return file;
        return null;
    }

    internal static void Index(string[] folders)
    {
        foreach (string folder in folders.Distinct())
            Index(folder, folder);
    }

    /// <summary>Indexes the files in one part of a content folder.</summary>
    internal static void Index(string contentFolder, string part)
    {
        // These options pass over hidden files, which file managers and editors leave everywhere.
        var options = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (string location in Directory.EnumerateFiles(part, "*", options).Order(StringComparer.Ordinal))
            Add(new ContentFile(contentFolder, location));
    }

    internal static void Remove(string folder)
    {
        foreach (var file in Files.Where(file => file.Location.StartsWith(folder)).ToList())
        {
            file.Release();
            byPath[file.Path].Remove(file);
        }
    }

    /// <summary>Marks every file as unused until one of its assets is requested again.</summary>
    internal static void BeginUsageTracking()
    {
        DecodeCache.DropDecoded();
        foreach (var file in Files)
            file.IsUsed = false;
    }

    /// <summary>Frees assets not requested since <see cref="BeginUsageTracking"/>, unless they are still referenced.</summary>
    internal static void UnloadUnused()
    {
        Lifetime.ForgetDestroyed();
        AudioMixer.Output?.ReleaseSilent();
        DecodeCache.DropDecoded();
        var unused = Files.Where(file => !file.IsUsed).Select(file => (file, file.ReleaseAssets())).ToList();
        ProcessMemory.CollectAndTrim();
        foreach (var (file, released) in unused)
        {
            foreach (object reachable in released.Select(asset => asset.Target).OfType<object>())
                file.Restore(reachable);
        }
    }

    internal static void ReleaseAll()
    {
        foreach (var file in Files)
            file.Release();
    }

    static void Add(ContentFile file)
    {
        if (!byPath.TryGetValue(file.Path, out var files)) byPath[file.Path] = files = [];
        if (files.Find(other => other.Extension == file.Extension) is { } overridden)
        {
            if (overridden.ContentFolder == file.ContentFolder) file.Report($"differs only in case from {overridden}");
            files.Remove(overridden);
        }
        files.Add(file);
    }
}
