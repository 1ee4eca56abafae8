namespace Linxi.Host;

/// <summary>A loaded folder of assets that are unloaded together.</summary>
public sealed class Bundle
{
    internal Bundle(string name, int version)
    {
        Name = name;
        Version = version;
        Folder = FolderOf(name);
    }

    public string Name { get; }
    public int Version { get; }
    public IEnumerable<ContentFile> Files => FilesOf(Name);

    internal string Folder { get; }
    internal int ReferenceCount { get; set; }

    public T? Get<T>(string name) where T : class, IAsset<T> => Assets.Locate(Folder, name, T.Extensions)?.As<T>();

    /// <summary>Like <see cref="Get{T}"/>, but in a later step.</summary>
    public Load<T> Load<T>(string name) where T : class, IAsset<T> =>
        new(() => Get<T>(name) ?? throw new LoadFailure($"The bundle \"{Name}\" has no {typeof(T).Name} \"{name}\""));

    /// <summary>Releases one reference; the last one frees the bundle's assets.</summary>
    public void Unload()
    {
        if (ReferenceCount == 0 || --ReferenceCount > 0) return;
        Bundles.Close(this);
        foreach (var file in Files)
            file.Release();
    }

    internal static IEnumerable<ContentFile> FilesOf(string name)
    {
        string prefix = FolderOf(name) + "/";
        return Assets.Files.Where(file => file.Path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase));
    }

    static string FolderOf(string name) => $"bundles/{name}";
}
