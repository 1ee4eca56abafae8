namespace Linxi.Host;

/// <summary>The complete source of a program. The header selects the variant, and precedes both shaders.</summary>
readonly record struct ProgramSource(string Header, string Vertex, string Fragment);

/// <summary>The compiled programs. Shaders of the same source share them: often they differ in their blending alone.</summary>
sealed class ProgramCache(GraphicsDevice device)
{
    readonly Dictionary<ProgramSource, GpuProgram> programs = [];

    public GpuProgram Take(ProgramSource source)
    {
        if (!programs.TryGetValue(source, out var program)) programs[source] = program = new(device, source);
        program.Users++;
        return program;
    }

    public void Release(GpuProgram program)
    {
        if (--program.Users > 0) return;
        programs.Remove(program.Source);
        device.Gl.DeleteProgram(program.Handle);
    }
}
