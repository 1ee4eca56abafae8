/*
 * Compiles and links a shader program, then sorts its uniforms into those the engine sets and
 * those a material supplies. The constructor assigns texture units once, as the program remembers
 * them. For each draw, Apply sends the material's values and textures, and the other setters send
 * the transform, lights and bone count. They write to whichever program is current in OpenGL, so
 * this one must be in use before they are called.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Texture units reserved for the engine. A material's textures use the units after them.</summary>
enum EngineTexture
{
    /// <summary>The unit for uploads. No shader samples it.</summary>
    Upload,
    /// <summary>
    /// Count is 5 here, so a material's first texture gets unit 5.
    /// </summary>
    BonePalette, LightMap, ReflectionMap, ShadowMap, Count,
}

/// <summary>A linked shader program and the locations of its uniforms.</summary>
sealed unsafe class GpuProgram
{
    readonly GraphicsDevice device;
    readonly GL gl;
    readonly List<(string Name, int Location, UniformType Type)> valueUniforms = [];
    /// <summary>
    /// A name's index gives its unit, EngineTexture.Count + index, both in FindMaterialUniforms and
    /// in Apply.
    /// </summary>
    readonly List<string> textureUniforms = [];
    /// <summary>
    /// A location is -1 if the program does not use the uniform. OpenGL ignores writes to -1, so
    /// the setters need no check.
    /// </summary>
    readonly int modelToWorld, ambientLight, lightPositions, lightColors, boneCount;

    public GpuProgram(GraphicsDevice device, ProgramSource source)
    {
        this.device = device;
        gl = device.Gl;
        Source = source;
        Handle = gl.CreateProgram();
        // The header goes first because it starts with the #version directive, which GLSL requires
        // before other code. A failure to compile or link throws InvalidDataException, on which
        // GpuShader falls back to the error shader.
        uint vertex = Attach(ShaderType.VertexShader, source.Header + source.Vertex);
        uint fragment = Attach(ShaderType.FragmentShader, source.Header + source.Fragment);
        gl.LinkProgram(Handle);

        // Otherwise the driver would keep the shader objects.
        gl.DetachShader(Handle, vertex);
        gl.DetachShader(Handle, fragment);
        if (gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidDataException(gl.GetProgramInfoLog(Handle));

        gl.UseProgram(Handle);
        modelToWorld = Locate("modelToWorld");
        ambientLight = Locate("ambientLight");
        boneCount = Locate("boneCount");
        lightPositions = Locate("lightPositions");
        lightColors = Locate("lightColors");
        gl.Uniform1(Locate("bonePalette"), (int)EngineTexture.BonePalette);
        gl.Uniform1(Locate("lightMap"), (int)EngineTexture.LightMap);
        gl.Uniform1(Locate("reflectionMap"), (int)EngineTexture.ReflectionMap);
        gl.Uniform1(Locate("shadowMap"), (int)EngineTexture.ShadowMap);
        FindMaterialUniforms();
    }

    public ProgramSource Source { get; }
    public uint Handle { get; }

    /// <summary>The number of shaders that use the program; see <see cref="ProgramCache"/>.</summary>
    public int Users { get; set; }

    public void Apply(Material material, Texture? mainTexture)
    {
        foreach (var (name, location, type) in valueUniforms)
            Set(location, type, material.GetVector(name));
        for (int i = 0; i < textureUniforms.Count; i++)
        {
            // The given texture replaces only the material's main texture; null keeps the
            // material's own.
            var replacement = textureUniforms[i] == Material.MainTexture ? mainTexture : null;
            device.Bind((int)EngineTexture.Count + i, replacement ?? material.GetTexture(textureUniforms[i]));
        }
    }

    public void SetTransform(Matrix4x4 matrix, AmbientLight ambient = default)
    {
        // No transpose is needed: the rows of a Matrix4x4 for row vectors lie in memory as GLSL's
        // columns for column vectors.
        gl.UniformMatrix4(modelToWorld, 1, false, (float*)&matrix);
        // Reads two vec3 values, so AmbientLight has to be laid out as six consecutive floats.
        gl.Uniform3(ambientLight, 2, (float*)&ambient);
    }

    public void SetLights(PointLights lights)
    {
        var (positions, colors) = lights;
        // Positions and colours each travel as one 4x4 matrix, that is, sixteen consecutive
        // floats.
        gl.UniformMatrix4(lightPositions, 1, false, (float*)&positions);
        gl.UniformMatrix4(lightColors, 1, false, (float*)&colors);
    }

    public void SetBoneCount(int count) => gl.Uniform1(boneCount, count);

    int Locate(string name) => gl.GetUniformLocation(Handle, name);

    uint Attach(ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidDataException(gl.GetShaderInfoLog(shader));
        gl.AttachShader(Handle, shader);
        // While attached, the shader is only marked for deletion. It goes when the constructor
        // detaches it.
        gl.DeleteShader(shader);
        return shader;
    }

    void FindMaterialUniforms()
    {
        int count = gl.GetProgram(Handle, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string name = gl.GetActiveUniform(Handle, i, out _, out UniformType type);
            int location = Locate(name);

            // Members of the uniform block have no location.
            bool isEngineUniform = char.IsLower(name[0]) || location < 0;
            // A leading underscore is not a lower-case letter, so the sky's _Bottom is left to the
            // material while modelToWorld is skipped.
            if (isEngineUniform) continue;
            if (type == UniformType.Sampler2D) textureUniforms.Add(name);
            else valueUniforms.Add((name, location, type));
        }
        foreach (var (i, name) in textureUniforms.Index())
            gl.Uniform1(Locate(name), (int)EngineTexture.Count + i);
    }

    void Set(int location, UniformType type, Vector4 value)
    {
        if (type == UniformType.Float) gl.Uniform1(location, value.X);
        else if (type == UniformType.FloatVec2) gl.Uniform2(location, value.X, value.Y);
        else if (type == UniformType.FloatVec3) gl.Uniform3(location, value.X, value.Y, value.Z);
        else gl.Uniform4(location, value);
    }
}
