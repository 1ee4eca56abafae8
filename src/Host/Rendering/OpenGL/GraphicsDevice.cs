/*
 * Manages one OpenGL context: it makes the GPU counterparts of engine objects on first use,
 * applies materials and issues mesh draws. Each counterpart is kept in its owner's Gpu property
 * and tracked in one list, which holds the owner only weakly. A draw takes Use, which picks the
 * program variant and sets what has changed, and then Draw. FreeUnused has to be called regularly
 * to release what collected owners leave behind. Use relies on currentProgram and currentShader
 * matching the context, so code that changes blending, culling or depth state elsewhere must
 * restore it.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>An OpenGL context, its GPU resources and its current render state.</summary>
sealed class GraphicsDevice : IDisposable
{
    const int VerticesPerFlush = 30_000;

    static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    readonly List<(WeakReference<GraphicsResource> Owner, GpuResource Resource)> resources = [];
    readonly Texture white = new(1, 1);
    readonly StaleBatches staleBatches;
    GpuProgram? currentProgram;
    Shader? currentShader;
    int unflushedVertices;

    public GraphicsDevice(GL gl, GraphicsQuality? quality)
    {
        Gl = gl;
        // Both helpers merely store the device here, so they can be created before its other
        // properties are set.
        Programs = new(this);
        staleBatches = new(this);
        Name = gl.GetStringS(StringName.Renderer);
        IsSoftware = SoftwareDrivers.Any(Name.Contains);
        Quality = quality ?? (IsSoftware ? GraphicsQuality.Plain : GraphicsQuality.Fine);

        // Mesa's software rasterizer can hang on anisotropic filtering.
        FiltersAnisotropic = !IsSoftware && gl.IsExtensionPresent("EXT_texture_filter_anisotropic");
        CompressesTextures = Quality == GraphicsQuality.Plain && gl.IsExtensionPresent("EXT_texture_compression_s3tc");
        white.Write(0, 0, 1, 1, [255, 255, 255, 255]);
        // Rows are tightly packed. By default OpenGL would expect a row of 3 bytes to be padded to
        // 4.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        // Lets geometry that is drawn again at the same depth pass the test, which the default of
        // Less would reject.
        gl.DepthFunc(DepthFunction.Lequal);
    }

    public GL Gl { get; }
    public ProgramCache Programs { get; }
    public string Name { get; }
    public bool IsSoftware { get; }
    public GraphicsQuality Quality { get; private set; }
    public bool FiltersAnisotropic { get; }
    public bool CompressesTextures { get; }

    public GpuMesh Get(Mesh mesh) => mesh.Gpu as GpuMesh ?? Register(mesh, new GpuMesh(Gl, mesh));

    public GpuRenderTarget Get(RenderTarget target) =>
        target.Gpu as GpuRenderTarget ?? Register(target, new GpuRenderTarget(this, target));

    public GpuDepthTexture Get(DepthTexture texture) =>
        texture.Gpu as GpuDepthTexture ?? Register(texture, new GpuDepthTexture(this, texture));

    /// <summary>
    /// Chooses by runtime type, since overloads go by static type: a render target held as a
    /// Texture would otherwise get a plain GpuTexture.
    /// </summary>
    public GpuTexture Get(Texture texture) => texture switch
    {
        RenderTarget target => Get(target),
        DepthTexture depth => Get(depth),
        _ => texture.Gpu as GpuTexture ?? Register(texture, new GpuTexture(this, texture)),
    };

    public void Bind(int unit, Texture? texture)
    {
        texture ??= white;
        // Comes before the unit is selected, so that nothing a first creation does to the active
        // unit can misdirect the bind.
        var resource = Get(texture);
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        resource.Bind(texture);
    }

    /// <summary>Binds the textures that all meshes of a level share. It waits for those that aren't decoded yet.</summary>
    public void BindSceneTextures()
    {
        Bind((int)EngineTexture.LightMap, Atmosphere.Current.LightMap);
        Bind((int)EngineTexture.ReflectionMap, Atmosphere.Current.ReflectionMap);
    }

    /// <summary>Binds a material's program, render state and textures. A main texture given here overrides its own.</summary>
    public GpuProgram Use(
        Material material, bool skinned = false, bool isLowLod = false, Texture? mainTexture = null, int pass = 0)
    {
        var shader = material.Shader;
        var gpuShader = shader.Gpu as GpuShader ?? Register(shader, new GpuShader(this));
        // Only software drivers get a separate variant for low levels of detail; on others both
        // levels share one.
        var program = gpuShader.Get(shader, new(material.ActiveFeatures(), skinned, isLowLod && IsSoftware, pass));
        if (program != currentProgram) Gl.UseProgram((currentProgram = program).Handle);
        // Compared apart from the program, because two shaders can share a program and still
        // differ in blending.
        if (shader != currentShader) ApplyRenderState(currentShader = shader);
        program.Apply(material, mainTexture);
        return program;
    }

    public void Draw(Mesh mesh, MeshPart part, int instances = 1)
    {
        var gpuMesh = Get(mesh);
        gpuMesh.UpdateColors(mesh);
        gpuMesh.Draw(part.Start, part.Count, instances);

        // A software driver only rasterizes what has been flushed. Flushing early keeps its threads busy.
        unflushedVertices += part.Count * instances;
        if (!IsSoftware || unflushedVertices < VerticesPerFlush) return;
        unflushedVertices = 0;
        Gl.Flush();
    }

    public void Clear(ClearBufferMask buffers, Color color = default)
    {
        // The depth mask also governs clearing, so it is switched on below. Forgetting the shader
        // makes the next Use set its own mask again.
        currentShader = null;
        Gl.DepthMask(true);
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(buffers);
    }

    /// <summary>Turns off shadows and multisampling for good. Shaders are compiled anew; textures stay.</summary>
    public void LowerQuality()
    {
        Quality = GraphicsQuality.Plain;
        foreach (var (owner, _) in resources)
            if (owner.TryGetTarget(out var resource) && resource is Shader or RenderTarget) resource.Dispose();
        // The remembered program may just have been released, so the next Use must bind one
        // afresh.
        currentProgram = null;
    }

    /// <summary>Frees the GPU resources of collected objects. Finalizers can't, for they run on another thread.</summary>
    public void FreeUnused()
    {
        const int LevelUnloadThreshold = 10;
        int before = resources.Count;
        // Runs backwards, so that removing an entry shifts only those already visited. An entry
        // stays while its resource is unfreed and its owner alive.
        for (int i = resources.Count - 1; i >= 0; i--)
        {
            var (owner, resource) = resources[i];
            if (!resource.IsFreed && owner.TryGetTarget(out _)) continue;
            resource.Dispose();
            resources.RemoveAt(i);
        }
        if (IsSoftware && before - resources.Count >= LevelUnloadThreshold) staleBatches.EvictSoon();
        staleBatches.Advance();
    }

    public void Dispose()
    {
        foreach (var (owner, resource) in resources)
        {
            // The owner goes first, then the resource itself for owners already collected. A
            // resource's Dispose must therefore tolerate a second call.
            if (owner.TryGetTarget(out var alive)) alive.Dispose();
            resource.Dispose();
        }
        resources.Clear();
    }

    T Register<T>(GraphicsResource owner, T resource) where T : GpuResource
    {
        owner.Gpu = resource;
        resources.Add((new(owner), resource));
        return resource;
    }

    void ApplyRenderState(Shader shader)
    {
        SetCapability(EnableCap.CullFace, !shader.ShowsBackFaces);
        SetCapability(EnableCap.DepthTest, !shader.IgnoresDepth);
        SetCapability(EnableCap.Blend, shader.Blending != Blending.Opaque);
        Gl.DepthMask(shader.Blending == Blending.Opaque);
        // Adding leaves the target's alpha as it is. Otherwise coverage accumulates: 0.5 over 0.5
        // gives 0.5 + 0.5 * (1 - 0.5) = 0.75.
        var (sourceAlpha, destination) = shader.Blending == Blending.Add
            ? (BlendingFactor.Zero, BlendingFactor.One)
            : (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, destination, sourceAlpha, destination);
    }

    void SetCapability(EnableCap capability, bool enabled)
    {
        if (enabled) Gl.Enable(capability);
        else Gl.Disable(capability);
    }
}
