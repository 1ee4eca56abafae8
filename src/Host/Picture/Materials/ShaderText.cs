using System.Text.RegularExpressions;

namespace Linxi.Host;

/// <summary>A vertex shader, or a piece that shaders share with <c>#include "name"</c>.</summary>
sealed partial class ShaderText(string text) : IAsset<ShaderText>
{
    public static string[] Extensions { get; } = [".vert", ".glsl"];
    public static string Folder => "Shaders";

    string Text => text;

    public static ShaderText Read(ContentFile file) => new(file.ReadText());

    /// <summary>The source with every included piece in its place, each only once.</summary>
    public static string Expand(string source) => Expand(source, []);

    static string Expand(string source, HashSet<string> included) => Include().Replace(source, line =>
    {
        string name = line.Groups[1].Value;
        var piece = Assets.Get<ShaderText>(name) ?? throw new FormatException($"a shader text called \"{name}\"");
        return included.Add(name) ? Expand(piece.Text, included) : "";
    });

    [GeneratedRegex("""^#include "(.+)"\r?$""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
