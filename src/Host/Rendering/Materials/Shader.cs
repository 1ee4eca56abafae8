using System.Text.RegularExpressions;

namespace Linxi.Host;

/// <summary>The blend mode of a shader.</summary>
public enum Blending { Opaque, Alpha, Add }

/// <summary>
/// A fragment shader under "Shaders/". Its pragmas select the vertex shader and the render state. Its uniforms are the
/// properties of materials, their initialisers the defaults; uniforms in lower case are set by the engine.
/// </summary>
public sealed partial class Shader : GraphicsResource, IAsset<Shader>
{
    const string ErrorVertex = """
        layout(std140) uniform Scene { mat4 worldToClip; };
        layout(location = 0) in vec4 vertexPosition;
        uniform mat4 modelToWorld;
        void main() { gl_Position = worldToClip * modelToWorld * vertexPosition; }
        """;
    const string ErrorFragment = "out vec4 result; void main() { result = vec4(1, 0, 1, 1); }";

    static readonly Dictionary<string, Shader> fallbacks = [];
    readonly Dictionary<string, Vector4> defaults = [];

    Shader(string name, string source, string? vertexSource = null)
    {
        Name = name;
        string fragment = ShaderSource.Expand(source);
        var pragmas = new Dictionary<string, string>();
        foreach (Match pragma in Pragma().Matches(fragment))
            pragmas.TryAdd(pragma.Groups[1].Value, pragma.Groups[2].Value);

        FragmentSource = Pragma().Replace(fragment, "");
        string vertexName = pragmas.GetValueOrDefault("vertex", "surface");
        VertexSource = vertexSource ?? ShaderSource.Expand($"#include \"vertex/{vertexName}\"");
        Blending = Enum.Parse<Blending>(pragmas.GetValueOrDefault("blend", "opaque"), ignoreCase: true);
        ShowsBackFaces = pragmas.GetValueOrDefault("cull") == "off";
        IgnoresDepth = pragmas.GetValueOrDefault("depth") == "off";

        string both = VertexSource + FragmentSource;
        foreach (Match uniform in Uniform().Matches(both))
            defaults[uniform.Groups["name"].Value] = Splat(Values.Numbers(uniform.Groups["numbers"].Value.Replace(',', ' ')));
        Features = [.. FeatureMacro().Matches(both).Select(feature => feature.Groups[1].Value).Distinct()];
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

    /// <summary>Properties that the source tests with HAS_Name. Each combination in use is compiled as a variant.</summary>
    internal string[] Features { get; }

    internal Dictionary<string, Vector4> Defaults => defaults;

    public static Shader Read(ContentFile file) =>
        new(file.Path.StartsWith(Folder + "/") ? file.Path[(Folder.Length + 1)..] : file.Name, file.ReadText());

    public static Shader StandIn(ContentFile file) => ErrorShader(file.Name);

    /// <summary>Finds a shader by name. A missing one is logged once and replaced by the magenta error shader.</summary>
    public static Shader Find(string name)
    {
        if ((Assets.Get<Shader>(name) ?? fallbacks.GetValueOrDefault(name)) is { } shader) return shader;
        Log.Warning($"There is no shader \"{name}\"");
        return fallbacks[name] = ErrorShader(name);
    }

    internal static Shader ErrorShader(string name) => new(name, ErrorFragment, ErrorVertex);

    /// <summary>
    /// Converts numbers to a vector. A single number fills all four components, as in GLSL; otherwise the missing ones are 0.
    /// </summary>
    internal static Vector4 Splat(float[] numbers) => numbers.Length == 1 ? new(numbers[0]) : new([.. numbers, 0, 0, 0, 0]);

    [GeneratedRegex(@"^#pragma (\w+) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Pragma();

    [GeneratedRegex(@"^uniform (?:float|vec\d|sampler2D) (?<name>[_A-Z]\w*)(?: = (?:vec\d\()?(?<numbers>[^);]+))?",
        RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"\bHAS(_\w+)")]
    private static partial Regex FeatureMacro();
}
