using System.Xml;
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>A file under "content": reads it, caches the assets made from it and reports its mistakes.</summary>
public sealed class ContentFile
{
    readonly Dictionary<Type, object?> assets = [];
    readonly HashSet<Type> unreadable = [];
    int damageReports;

    internal ContentFile(string contentFolder, string location)
    {
        ContentFolder = contentFolder;
        Location = location;
        Extension = System.IO.Path.GetExtension(location).ToLowerInvariant();
        Path = System.IO.Path.GetRelativePath(contentFolder, location).Replace('\\', '/')[..^Extension.Length];
        Name = Path[(Path.LastIndexOf('/') + 1)..];
        Folder = Path[..^Name.Length].TrimEnd('/');
    }

    /// <summary>The path within "content", without extension and in the file's own spelling.</summary>
    public string Path { get; }

    public string Folder { get; }
    public string Name { get; }
    public string Extension { get; }

    /// <summary>The path of the file on the disk.</summary>
    public string Location { get; }

    internal string ContentFolder { get; }

    /// <summary>Whether any asset of the file has been requested since <see cref="Assets.BeginUsageTracking"/>.</summary>
    internal bool IsUsed { get; set; }

    public byte[] ReadBytes() => File.ReadAllBytes(Location);

    /// <summary>The first bytes of the file, or all if it has fewer.</summary>
    public byte[] ReadBytes(int most)
    {
        using var file = OpenRead();
        byte[] bytes = new byte[Math.Min(most, file.Length)];
        file.ReadExactly(bytes);
        return bytes;
    }

    public Stream OpenRead() => File.OpenRead(Location);

    public string ReadText() => File.ReadAllText(Location);

    public XElement ReadXml() => Xml.Parse(ReadText());

    /// <summary>Like <see cref="ReadXml()"/>, for a kind of file whose root element has one name.</summary>
    public XElement ReadXml(string root) =>
        ReadXml() is var element && element.Name == root ? element : throw new FormatException($"a {root} element");

    /// <summary>The file as an asset of that type, read once. A damaged one yields its stand-in, or else null.</summary>
    public T? As<T>() where T : class, IAsset<T>
    {
        IsUsed = true;
        if (assets.TryGetValue(typeof(T), out object? cached))
        {
            if (cached == null) Report("needs itself");
            return (T?)cached;
        }
        if (unreadable.Contains(typeof(T))) return null;
        assets[typeof(T)] = null;
        if (ReadOrReplace(() => T.Read(this)) is { } asset)
        {
            assets[typeof(T)] = asset;
            return asset;
        }
        assets.Remove(typeof(T));
        unreadable.Add(typeof(T));
        return null;
    }

    /// <summary>Like <see cref="As{T}"/>, for a file that refers to this one and is unreadable without it.</summary>
    public T Need<T>() where T : class, IAsset<T> => As<T>() ?? throw new UnreadableFile($"{this}");

    /// <summary>Reads the file or something inside it. If that fails, it is reported and replaced by a stand-in.</summary>
    internal T? ReadOrReplace<T>(Func<T> read) where T : class, IAsset<T>
    {
        try
        {
            return read();
        }
        catch (Exception error)
        {
            ReportDamage(error);
            return T.StandIn(this);
        }
    }

    /// <summary>Logs one line for a file, however much of it is damaged. Worker threads may call it.</summary>
    internal void ReportDamage(Exception error)
    {
        // A file that only needs a damaged one is itself sound.
        if (error is UnreadableFile || Interlocked.Increment(ref damageReports) > 1) return;
        if (error is XmlException xml) Report(xml.LineNumber, xml.Message);
        else Report(error is FormatException ? $"expected {error.Message}" : $"cannot be read: {error.Message.Split('\n')[0]}");
    }

    /// <summary>Sets the target's public fields from the attributes, but for those named; mistakes are reported.</summary>
    public T Fill<T>(T target, XElement element, params ReadOnlySpan<string> except) where T : class
    {
        foreach (var attribute in element.Attributes())
        {
            if (except.Contains(attribute.Name.LocalName) || SettingFor(target, attribute) is not { } setting) continue;
            Try(attribute, () => setting.Set(target, Values.Parse(setting.Type, attribute.Value, this)));
        }
        return target;
    }

    /// <summary>Runs code that parses an attribute. A <see cref="FormatException"/> from it says what was expected.</summary>
    public void Try(XAttribute attribute, Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (error.GetBaseException() is FormatException expected)
        {
            Report(attribute, $"{attribute}: expected {expected.Message}");
        }
    }

    public void Report(string mistake) => Log.Error($"{this}: {mistake}");

    public void Report(int line, string mistake) => Log.Error($"{this}:{line}: {mistake}");

    // An attribute that comes from a style has no line of its own.
    public void Report(XObject where, string mistake) =>
        Report(((IXmlLineInfo)(((IXmlLineInfo)where).HasLineInfo() ? where : where.Parent ?? where)).LineNumber, mistake);

    internal Setting? SettingFor(object target, XAttribute attribute)
    {
        var info = ClassInfo.Of(target.GetType());
        string name = attribute.Name.LocalName;
        if (info.Setting(name) is { } setting) return setting;
        string hint = Spelling.Hint(name, info.Settings.Select(known => known.Name));
        Report(attribute, $"{target.GetType().Name} has no \"{name}\"{hint}");
        return null;
    }

    internal bool Holds<T>() => assets.ContainsKey(typeof(T));

    internal bool IsBeingRead<T>() => assets.TryGetValue(typeof(T), out object? cached) && cached == null;

    /// <summary>Drops the cached assets, except shaders, which are small and slow to compile.</summary>
    internal List<WeakReference> ReleaseAssets()
    {
        List<WeakReference> released = [];
        unreadable.Clear();
        foreach (var (type, asset) in assets)
            if (asset is not Shader && assets.Remove(type)) released.Add(new(asset));
        return released;
    }

    internal void Restore(object asset) => assets[asset.GetType()] = asset;

    internal void Release()
    {
        foreach (var asset in assets.Values.OfType<IDisposable>())
            asset.Dispose();
        assets.Clear();
        unreadable.Clear();
    }

    public override string ToString() => $"content/{Path}{Extension}";
}
