using System.Text.RegularExpressions;

namespace Linxi.Host;

/// <summary>How a shader's colour meets what is already there.</summary>
public enum Blending { Opaque, Alpha, Add }

/// <summary>
/// A fragment shader under "Shaders/". Its pragmas name the vertex shader and the drawing state; its uniforms are the
/// properties of a material, and what they are initialised with are their defaults. Names in lower case are the host's own.
/// </summary>
public sealed partial class Shader : GraphicsResource, IAsset<Shader>
{
    const string MissingVertex = """
        layout(std140) uniform Scene { mat4 worldToClip; };
        layout(location = 0) in vec4 vertexPosition;
        uniform mat4 model;
        void main() { gl_Position = worldToClip * model * vertexPosition; }
        """;
    const string MissingFragment = "out vec4 result; void main() { result = vec4(1, 0, 1, 1); }";

    static readonly Dictionary<string, Shader> standIns = [];
    readonly Dictionary<string, Vector4> defaults = [];

    Shader(string name, string source, string? vertexSource = null)
    {
        Name = name;
        string fragment = ShaderText.Expand(source);
        var pragmas = new Dictionary<string, string>();
        foreach (Match pragma in Pragma().Matches(fragment))
            pragmas.TryAdd(pragma.Groups[1].Value, pragma.Groups[2].Value);

        FragmentSource = Pragma().Replace(fragment, "");
        VertexSource = vertexSource ?? ShaderText.Expand($"#include \"vertex/{pragmas.GetValueOrDefault("vertex", "surface")}\"");
        Blending = Enum.Parse<Blending>(pragmas.GetValueOrDefault("blend", "opaque"), ignoreCase: true);
        ShowsBackFaces = pragmas.GetValueOrDefault("cull") == "off";
        IgnoresDepth = pragmas.GetValueOrDefault("depth") == "off";

        string both = VertexSource + FragmentSource;
        foreach (Match uniform in Uniform().Matches(both))
            defaults[uniform.Groups["name"].Value] = Spread(Values.Numbers(uniform.Groups["numbers"].Value.Replace(',', ' ')));
        Options = [.. Option().Matches(both).Select(option => option.Groups[1].Value).Distinct()];
    }

    public static string[] Extensions { get; } = [".frag"];
    public static string Folder => "Shaders";

    /// <summary>The path below "Shaders/", such as "lit/xray".</summary>
    public string Name { get; }
    public Blending Blending { get; }

    internal bool ShowsBackFaces { get; }
    internal bool IgnoresDepth { get; }
    internal string VertexSource { get; }
    internal string FragmentSource { get; }

    /// <summary>The properties that the source asks about as HAS_Name: it is compiled with and without each, as needed.</summary>
    internal string[] Options { get; }

    internal Dictionary<string, Vector4> Defaults => defaults;

    public static Shader Read(ContentFile file) =>
        new(file.Path.StartsWith(Folder + "/") ? file.Path[(Folder.Length + 1)..] : file.Name, file.ReadText());

    /// <summary>A name without a shader is logged once and gives one that paints everything a loud colour.</summary>
    public static Shader Find(string name)
    {
        if ((Assets.Get<Shader>(name) ?? standIns.GetValueOrDefault(name)) is { } shader) return shader;
        Log.Warning($"There is no shader \"{name}\"");
        return standIns[name] = Loud(name);
    }

    internal static Shader Loud(string name) => new(name, MissingFragment, MissingVertex);

    /// <summary>One number stands for all four, as in a shader; otherwise the missing ones are 0.</summary>
    internal static Vector4 Spread(float[] numbers) => numbers.Length == 1 ? new(numbers[0]) : new([.. numbers, 0, 0, 0, 0]);

    [GeneratedRegex(@"^#pragma (\w+) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Pragma();

    [GeneratedRegex(@"^uniform (?:float|vec\d|sampler2D) (?<name>[_A-Z]\w*)(?: = (?:vec\d\()?(?<numbers>[^);]+))?",
        RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"\bHAS(_\w+)")]
    private static partial Regex Option();
}
