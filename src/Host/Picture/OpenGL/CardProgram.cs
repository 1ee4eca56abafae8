/*
 * Compiles and links a vertex and a fragment shader, then feeds their uniforms. The constructor
 * ties the host's samplers to fixed texture units and lists the material properties, which Apply
 * later fills from a Material. The methods that set uniforms write to whichever program is in use,
 * so this one must be current when they are called.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>The texture units that belong to the host; a material's textures follow them.</summary>
enum HostTexture
{
    /// <summary>Where new textures are filled. No shader reads it.</summary>
    Workbench,
    Palette, LightMap, Fronts, ShadowMap, Count,
}

/// <summary>A linked pair of shaders, and where its uniforms are.</summary>
sealed unsafe class CardProgram
{
    readonly GraphicsCard card;
    readonly GL gl;
    readonly List<(string Name, int Location, UniformType Type)> numbers = [];
    readonly List<string> textures = [];
    /// <summary>
    /// A location is -1 when the linked program doesn't use that uniform, and OpenGL ignores writes
    /// to -1. So the setters need no checks.
    /// </summary>
    readonly int model, objectLight, lightPlaces, lightColors, boneCount;

    public CardProgram(GraphicsCard card, string vertexSource, string fragmentSource)
    {
        (this.card, gl) = (card, card.Gl);
        Handle = gl.CreateProgram();
        uint vertex = Attach(ShaderType.VertexShader, vertexSource), fragment = Attach(ShaderType.FragmentShader, fragmentSource);
        gl.LinkProgram(Handle);

        // Only then does the driver free what it made on the way.
        gl.DetachShader(Handle, vertex);
        gl.DetachShader(Handle, fragment);
        if (gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidDataException(gl.GetProgramInfoLog(Handle));

        // Uniform1 writes to the current program, so this has to come before the samplers are set.
        gl.UseProgram(Handle);
        (model, objectLight, boneCount) = (Locate("model"), Locate("objectLight"), Locate("boneCount"));
        (lightPlaces, lightColors) = (Locate("lightPlaces"), Locate("lightColors"));
        gl.Uniform1(Locate("palette"), (int)HostTexture.Palette);
        gl.Uniform1(Locate("lightMap"), (int)HostTexture.LightMap);
        gl.Uniform1(Locate("fronts"), (int)HostTexture.Fronts);
        gl.Uniform1(Locate("shadowMap"), (int)HostTexture.ShadowMap);
        FindProperties();
    }

    public uint Handle { get; }

    public void Apply(Material material, Texture? mainTexture)
    {
        // Every property is written each time, with the shader's default where the material has no
        // value, so nothing lingers from the material drawn before.
        foreach (var (name, location, type) in numbers)
            Set(location, type, material.GetVector(name));
        for (int i = 0; i < textures.Count; i++)
        {
            // A main texture passed in takes the place of the material's own; null falls back to
            // it.
            var given = textures[i] == Material.MainTexture ? mainTexture : null;
            card.Bind((int)HostTexture.Count + i, given ?? material.GetTexture(textures[i]));
        }
    }

    public void SetObject(Matrix4x4 pose, Surroundings around = default)
    {
        // The matrix goes over untransposed: System.Numerics stores rows for row vectors, which
        // GLSL reads as columns for column vectors.
        gl.UniformMatrix4(model, 1, false, (float*)&pose);
        // Two vec3 are read from the start of the struct, so its first six floats must be those.
        // The default sends zeros.
        gl.Uniform3(objectLight, 2, (float*)&around);
    }

    public void SetLights(NearLights lights)
    {
        var (places, colors) = lights;
        gl.UniformMatrix4(lightPlaces, 1, false, (float*)&places);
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
        // This only marks the shader for deletion. It lives on while attached, until the
        // constructor detaches it after linking.
        gl.DeleteShader(shader);
        return shader;
    }

    void FindProperties()
    {
        int count = gl.GetProgram(Handle, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string name = gl.GetActiveUniform(Handle, i, out _, out UniformType type);
            // An underscore is not lower case, so "_MainTex" counts as a property and "model"
            // doesn't.
            bool isTheHosts = char.IsLower(name[0]);
            if (isTheHosts) continue;
            if (type == UniformType.Sampler2D) textures.Add(name);
            else numbers.Add((name, Locate(name), type));
        }
        // A texture's place in the list fixes its unit, and Apply binds by the same sum.
        // HostTexture.Count is 5, so the first gets unit 5 and the second 6.
        foreach (var (i, name) in textures.Index())
            gl.Uniform1(Locate(name), (int)HostTexture.Count + i);
    }

    void Set(int location, UniformType type, Vector4 value)
    {
        // The call must match the uniform's declared type, or OpenGL reports an error and leaves
        // the value as it was.
        if (type == UniformType.Float) gl.Uniform1(location, value.X);
        else if (type == UniformType.FloatVec2) gl.Uniform2(location, value.X, value.Y);
        else if (type == UniformType.FloatVec3) gl.Uniform3(location, value.X, value.Y, value.Z);
        else gl.Uniform4(location, value);
    }
}
