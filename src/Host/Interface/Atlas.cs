namespace Linxi.Host;

/// <summary>A picture of an atlas. Size and border are in units; the border keeps its size when the rest stretches.</summary>
public sealed record AtlasPicture(Texture Texture, Area Uv, Vector2 Size, float Border);

/// <summary>Named pictures in one texture.</summary>
public sealed class Atlas(Texture texture) : IAsset<Atlas>
{
    readonly Dictionary<string, AtlasPicture> pictures = [];
    readonly HashSet<string> missed = [];

    public static string[] Extensions { get; } = [".atlas"];
    public static string Folder => "Atlas";

    /// <summary>The one that sprites use unless they name another.</summary>
    public static Atlas? Interface => field ??= Assets.Get<Atlas>("Interface");

    public Texture Texture => texture;
    public IReadOnlyCollection<string> Names => pictures.Keys;

    public static Atlas Read(ContentFile file)
    {
        var root = file.ReadXml();
        var sheet = file.Fill(new Sheet(), root);
        var texture = sheet.Texture ?? throw new FormatException("a texture");
        texture.Repeats = false;
        if (file.Name == nameof(Interface)) texture.Role = TextureRole.Exact;

        var atlas = new Atlas(texture);
        foreach (var element in root.Elements("Sprite"))
        {
            var entry = file.Fill(new Entry(), element);
            var size = new Vector2(entry.Rect.Z, entry.Rect.W);
            var uv = Area.OfPixels(entry.Rect.AsVector2(), size, new Vector2(texture.Width, texture.Height));
            var picture = new AtlasPicture(texture, uv, size / sheet.Density, entry.Border / sheet.Density);
            if (!atlas.pictures.TryAdd(entry.Name, picture))
                file.Report(element, $"there are two sprites called \"{entry.Name}\"");
        }
        return atlas;
    }

    /// <summary>What to say about a name that it doesn't have; null if it has it.</summary>
    public string? Lack(string name) =>
        pictures.ContainsKey(name) ? null : $"there is no sprite \"{name}\"{Spelling.Hint(name, Names)}";

    /// <summary>An unknown name is logged once.</summary>
    public AtlasPicture? Find(string name)
    {
        if (pictures.TryGetValue(name, out var picture)) return picture;
        if (missed.Add(name)) Log.Warning(Lack(name)!);
        return null;
    }

    sealed class Sheet
    {
        public Texture? Texture = null;

        /// <summary>Pixels for one unit.</summary>
        public float Density = 1;
    }

    sealed class Entry
    {
        public string Name = "";
        public Vector4 Rect = default;
        public float Border = 0;
    }
}
