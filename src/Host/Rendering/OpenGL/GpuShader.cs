using System.Text;

namespace Linxi.Host;

/// <summary>A variant of a shader, which is compiled separately.</summary>
/// <param name="Features">A bit mask of the shader's features.</param>
/// <param name="LowDetail">
/// For the lower LODs in software rendering, where each texture sample costs as much as all lighting.
/// </param>
readonly record struct ShaderVariant(int Features, bool Skinned, bool LowDetail, int Pass);

/// <summary>The variants of one shader, each compiled when it is first used.</summary>
sealed class GpuShader(GraphicsDevice device) : GpuResource
{
    readonly Dictionary<ShaderVariant, GpuProgram> programs = [];
    bool hasFailed;

    public GpuProgram Get(Shader shader, ShaderVariant variant)
    {
        if (!programs.TryGetValue(variant, out var program)) programs[variant] = program = Compile(shader, variant);
        return program;
    }

    protected override void Free()
    {
        foreach (var program in programs.Values)
            device.Programs.Release(program);
    }

    GpuProgram Compile(Shader shader, ShaderVariant variant, bool isFallback = false)
    {
        var header = new StringBuilder($"#version 330 core\n#define PASS {variant.Pass}\n");
        header.Append(variant.Skinned ? "#define SKINNED\n" : "");
        header.Append(variant.LowDetail ? "#define LOW_DETAIL\n" : "");
        header.Append(device.Quality == GraphicsQuality.Fine ? "#define FINE\n" : "");
        for (int i = 0; i < shader.Features.Length; i++)
            header.Append((variant.Features >> i & 1) == 1 ? $"#define HAS{shader.Features[i]}\n" : "");
        try
        {
            return device.Programs.Take(new(header.ToString(), shader.VertexSource, shader.FragmentSource));
        }
        catch (InvalidDataException failure) when (!isFallback)
        {
            if (!hasFailed) Log.Error($"The shader \"{shader.Name}\" does not compile: {failure.Message.Trim()}");
            hasFailed = true;
            return Compile(Shader.ErrorShader(shader.Name), variant, isFallback: true);
        }
    }
}
