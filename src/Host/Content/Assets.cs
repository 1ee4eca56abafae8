namespace Linxi.Host;

/// <summary>Finds what lies under "content" by its path, without extension and without regard to case.</summary>
public static class Assets
{
    static readonly Dictionary<string, List<ContentFile>> byPath = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<ContentFile> Files => byPath.Values.SelectMany(files => files);

    /// <summary>The same object on each call, or null when there is no such file; the caller logs that.</summary>
    public static T? Get<T>(string path) where T : class, IAsset<T> =>
        (Locate("", path, T.Extensions) ?? Locate(T.Folder, path, T.Extensions))?.As<T>();

    /// <summary>As <see cref="Get{T}"/>, but looks beside the file that asks first.</summary>
    public static T? Near<T>(ContentFile asker, string path) where T : class, IAsset<T> =>
        Locate(asker.Folder, path, T.Extensions) is { } beside && !beside.IsBeingRead<T>() ? beside.As<T>() : Get<T>(path);

    public static ContentFile? Locate(string path, params ReadOnlySpan<string> extensions) => Locate("", path, extensions);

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
        // These options pass over hidden files, which file managers and editors leave everywhere.
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (string folder in folders)
        {
            foreach (string location in Directory.EnumerateFiles(folder, "*", everywhere).Order(StringComparer.Ordinal))
                Add(new ContentFile(folder, location));
        }
    }

    /// <summary>From now on only what is asked for again counts as wanted.</summary>
    internal static void BeginRollCall()
    {
        foreach (var file in Files)
            file.IsWanted = false;
    }

    /// <summary>Frees what has not been asked for since the roll call began, unless something still refers to it.</summary>
    internal static void FreeUnwanted()
    {
        var unwanted = Files.Where(file => !file.IsWanted).Select(file => (file, file.LetGo())).ToList();
        ProcessMemory.GiveBackUnused();
        foreach (var (file, letGo) in unwanted)
        {
            foreach (object stillUsed in letGo.Select(asset => asset.Target).OfType<object>())
                file.TakeBack(stillUsed);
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
        if (files.Find(other => other.Extension == file.Extension) is { } hidden)
        {
            if (hidden.ContentFolder == file.ContentFolder) file.Report($"differs only in case from {hidden}");
            files.Remove(hidden);
        }
        files.Add(file);
    }
}
