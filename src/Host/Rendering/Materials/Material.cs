namespace Linxi.Host;

/// <summary>
/// A shader and values for its properties. They are kept on the CPU, so the game can read them back even without a window.
/// </summary>
public sealed class Material(Shader shader) : IAsset<Material>
{
    public const string MainTexture = "_MainTex";

    readonly Dictionary<string, (Vector4 Vector, Texture? Texture)> values = [];

    /// <summary>Copies all values, including those that the shader doesn't use.</summary>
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
        values.TryGetValue(name, out var value) ? value.Vector : Shader.Defaults.GetValueOrDefault(name);

    public Color GetColor(string name) => Color.From(GetVector(name));

    public Texture? GetTexture(string name) => values.GetValueOrDefault(name).Texture;

    public void SetFloat(string name, float value) => SetVector(name, new(value));

    public void SetVector(string name, Vector4 value) => values[name] = (value, null);

    public void SetColor(string name, Color value) => SetVector(name, value.Vector);

    /// <summary>Sets a texture; null removes it. Shaders sample a missing texture as white.</summary>
    public void SetTexture(string name, Texture? value)
    {
        if (value == null) values.Remove(name);
        else values[name] = (default, value);
    }

    /// <summary>A bit mask of the shader's features for which this material has a value. It selects the shader variant.</summary>
    internal int ActiveFeatures()
    {
        int active = 0;
        for (int i = 0; i < Shader.Features.Length; i++)
            active |= values.ContainsKey(Shader.Features[i]) ? 1 << i : 0;
        return active;
    }

    /// <summary>Whether both can be drawn in one batch, which sets the excepted properties per instance.</summary>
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
