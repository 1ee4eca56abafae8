using System.Text.RegularExpressions;

namespace Linxi.Host;

/// <summary>A vertex shader, or code that shaders share through <c>#include "name"</c>.</summary>
sealed partial class ShaderSource(string text) : IAsset<ShaderSource>
{
    public static string[] Extensions { get; } = [".vert", ".glsl"];
    public static string Folder => "Shaders";

    string Text => text;

    public static ShaderSource Read(ContentFile file) => new(file.ReadText());

    /// <summary>Resolves the includes of a shader, each only once.</summary>
    public static string Expand(string source) => Expand(source, []);

    static string Expand(string source, HashSet<string> included) => Include().Replace(source, line =>
    {
        string name = line.Groups[1].Value;
        var include = Assets.Get<ShaderSource>(name) ?? throw new FormatException($"a shader source called \"{name}\"");
        return included.Add(name) ? Expand(include.Text, included) : "";
    });

    [GeneratedRegex("""^#include "(.+)"\r?$""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
