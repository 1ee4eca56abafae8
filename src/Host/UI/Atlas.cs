namespace Linxi.Host;

/// <summary>A sprite of an atlas, in UI units. With a border it is drawn nine-sliced.</summary>
public sealed record AtlasSprite(Texture Texture, Rect Uv, Vector2 Size, float Border);

/// <summary>Named sprites, most of them in one texture.</summary>
public sealed class Atlas : IAsset<Atlas>
{
    readonly Dictionary<string, AtlasSprite> sprites = [];
    readonly HashSet<string> reported = [];

    public static string[] Extensions { get; } = [".atlas"];
    public static string Folder => "Atlas";

    /// <summary>The default atlas of sprites.</summary>
    public static Atlas? Interface => field ??= Assets.Get<Atlas>("Interface");

    public IReadOnlyCollection<string> Names => sprites.Keys;

    public static Atlas Read(ContentFile file)
    {
        var root = file.ReadXml(nameof(Atlas));
        var sheet = file.Fill(new Sheet(), root);
        var main = sheet.Texture ?? throw new FormatException("a texture");
        if (file.Name == nameof(Interface)) main.Role = TextureRole.Uncompressed;

        var atlas = new Atlas();
        foreach (var element in root.Elements("Sprite"))
        {
            var entry = file.Fill(new Entry(), element);
            var texture = entry.Texture ?? main;
            texture.Repeats = false;
            var size = new Vector2(entry.Rect.Z, entry.Rect.W);
            var uv = Rect.OfPixels(entry.Rect.AsVector2(), size, new Vector2(texture.Width, texture.Height));
            var sprite = new AtlasSprite(texture, uv, size / sheet.Density, entry.Border / sheet.Density);
            if (!atlas.sprites.TryAdd(entry.Name, sprite))
                file.Report(element, $"there are two sprites called \"{entry.Name}\"");
        }
        return atlas;
    }

    /// <summary>The error for a missing sprite; null if it exists.</summary>
    public string? MissingSpriteError(string name) =>
        sprites.ContainsKey(name) ? null : $"there is no sprite \"{name}\"{Spelling.Hint(name, Names)}";

    /// <summary>Finds a sprite by name. A missing one is logged once.</summary>
    public AtlasSprite? Find(string name)
    {
        if (sprites.TryGetValue(name, out var sprite)) return sprite;
        if (reported.Add(name)) Log.Warning(MissingSpriteError(name)!);
        return null;
    }

    sealed class Sheet
    {
        public Texture? Texture = null;

        /// <summary>The number of pixels per UI unit.</summary>
        public float Density = 1;
    }

    sealed class Entry
    {
        public string Name = "";

        /// <summary>The sprite's texture, if it isn't the atlas's own.</summary>
        public Texture? Texture = null;

        public Vector4 Rect = default;
        public float Border = 0;
    }
}
