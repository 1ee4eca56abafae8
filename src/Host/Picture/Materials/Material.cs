namespace Linxi.Host;

/// <summary>
/// A shader with named values. They are kept here, not on the graphics card, so the game can read them back anywhere.
/// </summary>
public sealed class Material(Shader shader) : IAsset<Material>
{
    public const string MainTexture = "_MainTex";

    readonly Dictionary<string, (Vector4 Numbers, Texture? Texture)> values = [];

    /// <summary>A copy with all values, also those that its shader has no use for.</summary>
    public Material(Material original) : this(original.Shader)
    {
        Name = original.Name;
        values = new(original.values);
    }

    public static string[] Extensions { get; } = [".material"];
    public static string Folder => "Materials";

    public string Name { get; init; } = "";
    public Shader Shader { get; set; } = shader;

    internal IEnumerable<Texture> Textures => values.Values.Select(value => value.Texture).OfType<Texture>();

    public static Material Read(ContentFile file) => MaterialFile.Read(file);

    public bool Has(string name) => values.ContainsKey(name) || Shader.Defaults.ContainsKey(name);

    public float GetFloat(string name) => GetVector(name).X;

    public Vector4 GetVector(string name) =>
        values.TryGetValue(name, out var value) ? value.Numbers : Shader.Defaults.GetValueOrDefault(name);

    public Color GetColor(string name) => Color.From(GetVector(name));

    public Texture? GetTexture(string name) => values.GetValueOrDefault(name).Texture;

    public void SetFloat(string name, float value) => SetVector(name, new(value));

    public void SetVector(string name, Vector4 value) => values[name] = (value, null);

    public void SetColor(string name, Color value) => SetVector(name, value.Vector);

    /// <summary>A shader reads a missing texture as white.</summary>
    public void SetTexture(string name, Texture? value)
    {
        if (value == null) values.Remove(name);
        else values[name] = (default, value);
    }

    /// <summary>One bit for each of the shader's options that this material gives a value.</summary>
    internal int ChosenOptions()
    {
        int chosen = 0;
        for (int i = 0; i < Shader.Options.Length; i++)
            chosen |= values.ContainsKey(Shader.Options[i]) ? 1 << i : 0;
        return chosen;
    }

    /// <summary>Whether the two differ in nothing but the named values.</summary>
    internal bool Matches(Material other, ReadOnlySpan<string> except)
    {
        if (other == this) return true;
        if (other.Shader != Shader) return false;
        foreach (string name in Shader.Defaults.Keys)
        {
            if (except.Contains(name)) continue;
            if (GetVector(name) != other.GetVector(name) || GetTexture(name) != other.GetTexture(name)) return false;
        }
        return true;
    }
}
