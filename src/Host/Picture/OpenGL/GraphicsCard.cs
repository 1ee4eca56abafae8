/*
 * Holds what belongs to one OpenGL context and spares it needless state changes. Get and Use look
 * for a resource's twin and otherwise make one, which Adopt ties to its owner and lists with a
 * weak reference, so the list keeps no resource alive. To draw, call Use for the material and then
 * Draw for the mesh. The fields "program" and "state" mirror what the context has set, so code
 * that changes program, culling, depth or blending behind them must restore it or reset them.
 * Sweep frees twins whose owners are gone and belongs on the context's thread.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>One OpenGL context: the twins of textures, meshes and shaders in it, and the state that drawing has left.</summary>
sealed class GraphicsCard : IDisposable
{
    const int CornersPerFlush = 30_000;

    static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    readonly List<(WeakReference<GraphicsResource> Owner, Twin Twin)> twins = [];
    readonly Texture white = new(1, 1);
    CardProgram? program;
    /// <summary>
    /// The shader whose culling, depth and blending are in force; null makes the next Use set them
    /// anew.
    /// </summary>
    Shader? state;
    int unflushedCorners;

    public GraphicsCard(GL gl, GraphicsQuality? quality)
    {
        Gl = gl;
        Name = gl.GetStringS(StringName.Renderer);
        // Looks for the names as case-sensitive parts of the renderer's name, which usually
        // carries versions and other details as well.
        IsSoftware = SoftwareDrivers.Any(Name.Contains);
        Quality = quality ?? (IsSoftware ? GraphicsQuality.Plain : GraphicsQuality.Fine);

        // Mesa's software renderer can hang on anisotropic filtering.
        FiltersAnisotropic = !IsSoftware && gl.IsExtensionPresent("EXT_texture_filter_anisotropic");
        PacksTextures = Quality == GraphicsQuality.Plain && gl.IsExtensionPresent("EXT_texture_compression_s3tc");
        white.Write(0, 0, 1, 1, [255, 255, 255, 255]);
        // Rows are handed over without padding. With OpenGL's default of 4, a one-byte texture 5
        // wide would be read as if its rows were 8 bytes long.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        // Equal depth passes, so a surface can be drawn again over itself, and a thing at the far
        // plane still beats the cleared depth of 1.
        gl.DepthFunc(DepthFunction.Lequal);
    }

    public GL Gl { get; }
    public string Name { get; }
    public bool IsSoftware { get; }
    public GraphicsQuality Quality { get; }
    public bool FiltersAnisotropic { get; }
    public bool PacksTextures { get; }

    public CardMesh Get(Mesh mesh) => mesh.Twin as CardMesh ?? Adopt(mesh, new CardMesh(Gl, mesh));

    public CardTarget Get(RenderTarget target) => target.Twin as CardTarget ?? Adopt(target, new CardTarget(this, target));

    /// <summary>
    /// A target must take its own overload, or it would get a twin without framebuffers.
    /// </summary>
    public CardTexture Get(Texture texture) => texture is RenderTarget target
        ? Get(target)
        : texture.Twin as CardTexture ?? Adopt(texture, new CardTexture(this, texture));

    public void Bind(int unit, Texture? texture)
    {
        texture ??= white;
        // Comes before the unit is chosen, because making a twin switches the active unit. A
        // missing texture reads as white, which leaves a colour multiplied by it unchanged.
        var twin = Get(texture);
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        twin.Bind(texture);
    }

    /// <summary>Makes the material current. A main texture given here takes the place of its own.</summary>
    public CardProgram Use(Material material, bool skinned = false, Texture? mainTexture = null, int pass = 0)
    {
        var shader = material.Shader;
        var variants = shader.Twin as CardShader ?? Adopt(shader, new CardShader(this));
        var chosen = variants.Get(shader, new(material.ChosenOptions(), skinned, pass));
        if (chosen != program) Gl.UseProgram((program = chosen).Handle);
        if (shader != state) SetState(state = shader);
        // Applied even when the program stays the same, since two materials can share it with
        // different values.
        chosen.Apply(material, mainTexture);
        return chosen;
    }

    public void Draw(Mesh mesh, MeshPart part, int instances = 1)
    {
        Get(mesh).Draw(part.Start, part.Count, instances);

        // A software driver shades on the other cores only what has been flushed: keep them busy while this one goes on.
        unflushedCorners += part.Count * instances;
        // Corners count once per instance: 100 bodies of 300 corners reach the limit of 30,000 in
        // one call.
        if (!IsSoftware || unflushedCorners < CornersPerFlush) return;
        unflushedCorners = 0;
        Gl.Flush();
    }

    public void Clear(ClearBufferMask buffers, Color color = default)
    {
        // The depth mask changes below without SetState. If the last shader stayed on record, a
        // see-through one used again would go on writing depth.
        state = null;
        // Clearing obeys the depth mask, which a see-through shader leaves off, and the old depth
        // would survive.
        Gl.DepthMask(true);
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(buffers);
    }

    /// <summary>Frees the twins of what the garbage collector has taken: a finalizer can't, it runs on another thread.</summary>
    public void Sweep()
    {
        const int TwinsOfALevel = 10;
        int before = twins.Count;
        // Goes backwards so that removing an entry doesn't shift those still to be visited.
        for (int i = twins.Count - 1; i >= 0; i--)
        {
            var (owner, twin) = twins[i];
            // A twin stays only while its owner lives and it hasn't been freed. One freed earlier
            // is disposed again here, so Dispose must bear a second call.
            if (!twin.IsFreed && owner.TryGetTarget(out _)) continue;
            twin.Dispose();
            twins.RemoveAt(i);
        }
        // Stands after the loop, since its drawing can adopt new twins. Going from 25 twins to 14
        // sets it off, 25 to 16 doesn't.
        if (IsSoftware && before - twins.Count >= TwinsOfALevel) StaleBatches.CrowdOut(this);
    }

    public void Dispose()
    {
        // Disposing must not add or remove twins, because the list is being enumerated.
        foreach (var (owner, twin) in twins)
        {
            if (owner.TryGetTarget(out var resource)) resource.Dispose();
            twin.Dispose();
        }
        twins.Clear();
    }

    T Adopt<T>(GraphicsResource owner, T twin) where T : Twin
    {
        owner.Twin = twin;
        twins.Add((new(owner), twin));
        return twin;
    }

    void SetState(Shader shader)
    {
        Switch(EnableCap.CullFace, !shader.ShowsBackFaces);
        Switch(EnableCap.DepthTest, !shader.IgnoresDepth);
        Switch(EnableCap.Blend, shader.Blending != Blending.Opaque);
        Gl.DepthMask(shader.Blending == Blending.Opaque);
        var (ofNewAlpha, ofOld) = shader.Blending == Blending.Add
            ? (BlendingFactor.Zero, BlendingFactor.One)
            : (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // Colour becomes new × alpha + old × (1 − alpha), or + old when adding. Alpha is kept
        // apart: 0.5 over 0.5 gives 0.5 + 0.5 × 0.5 = 0.75, while adding leaves the old alpha
        // untouched.
        Gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, ofOld, ofNewAlpha, ofOld);
    }

    void Switch(EnableCap ability, bool on)
    {
        if (on) Gl.Enable(ability);
        else Gl.Disable(ability);
    }
}
