/*
 * Compiles a shader's programs on demand and keeps them by variant. Get looks the variant up; on a
 * miss Compile puts a header of defines before both sources. Source that fails is replaced by the
 * loud shader, stored under the same variant, so one failure is logged once and not again each
 * frame.
 */
using System.Text;

namespace Linxi.Host;

/// <summary>One way to compile a shader. Options has a bit for each of the shader's options.</summary>
readonly record struct ShaderVariant(int Options, bool Skinned, int Pass);

/// <summary>The programs made from one shader, each compiled when it is first asked for.</summary>
sealed class CardShader(GraphicsCard card) : Twin
{
    readonly Dictionary<ShaderVariant, CardProgram> programs = [];

    public CardProgram Get(Shader shader, ShaderVariant variant)
    {
        if (!programs.TryGetValue(variant, out var program)) programs[variant] = program = Compile(shader, variant);
        return program;
    }

    protected override void Free()
    {
        foreach (var program in programs.Values)
            card.Gl.DeleteProgram(program.Handle);
    }

    CardProgram Compile(Shader shader, ShaderVariant variant, bool isStandIn = false)
    {
        var header = new StringBuilder($"#version 330 core\n#define PASS {variant.Pass}\n");
        header.Append(variant.Skinned ? "#define SKINNED\n" : "");
        header.Append(card.Quality == GraphicsQuality.Fine ? "#define FINE\n" : "");
        // Bit i switches option i: Options = 5, binary 101, defines the names at 0 and 2 and
        // leaves out the one at 1.
        for (int i = 0; i < shader.Options.Length; i++)
            header.Append((variant.Options >> i & 1) == 1 ? $"#define HAS{shader.Options[i]}\n" : "");
        // A failure of the loud shader itself passes the filter by and reaches the caller, or this
        // would recurse without end.
        try
        {
            return new(card, header + shader.VertexSource, header + shader.FragmentSource);
        }
        catch (InvalidDataException failure) when (!isStandIn)
        {
            Log.Error($"The shader \"{shader.Name}\" does not compile: {failure.Message}");
            return Compile(Shader.Loud(shader.Name), variant, isStandIn: true);
        }
    }
}
