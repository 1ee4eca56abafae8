using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Uploads textures and compiles shaders ahead of their first use, within the budget of each frame.</summary>
sealed class WarmUp(GraphicsDevice device, QuadBatcher quadBatcher)
{
    readonly List<Texture> textures = [];
    readonly Queue<ShaderUse> shaderUses = [];
    readonly RenderTarget scratchTarget = new(3, 3), scratchTexture = new(3, 3);

    /// <summary>A shader variant to compile, for a mesh or, without one, for quads.</summary>
    readonly record struct ShaderUse(Material Material, Mesh? Mesh, Texture? MainTexture, bool InWindow);

    public bool IsDone => textures.Count == 0 && shaderUses.Count == 0;

    public void Add(Texture texture)
    {
        if (texture.Gpu is null && !textures.Contains(texture)) textures.Add(texture);
    }

    public void Add(Material material, Mesh? mesh, Texture? mainTexture, bool inWindow)
    {
        var use = new ShaderUse(material, mesh, mainTexture, inWindow);
        if (!shaderUses.Contains(use)) shaderUses.Enqueue(use);
    }

    public void AddBackdrop(Material material) => Add(material, FrameRenderer.FullScreenTriangle, scratchTexture, inWindow: true);

    public void Advance()
    {
        if (IsDone) return;
        device.Gl.Viewport(0, 0, 1, 1);
        ProcessMemory.TuneFor(loading: true);
        do
        {
            if (!UploadNext() && !DrawNext()) break;
        }
        while (!FrameBudget.IsSpent);
        ProcessMemory.TuneFor(loading: !IsDone && Graphics.Cover != null);
    }

    /// <summary>Frees the shader compiler. The next program that isn't ready would have to wait for a new one.</summary>
    public void End()
    {
        // Mesa's holds six megabytes of built-in functions.
        if (device.IsSoftware) device.Gl.ReleaseShaderCompiler();
    }

    bool UploadNext()
    {
        Texture? ready = null;
        foreach (var texture in textures)
        {
            // One without a file, such as the stand-in of a damaged image, has nothing to decode.
            bool isDecoding = texture.Gpu is null && texture.BeginUpload(device.CompressesTextures) is { IsCompleted: false };
            if (!isDecoding) ready ??= texture;
        }
        if (ready is null) return false;
        textures.Remove(ready);
        device.Get(ready);
        return true;
    }

    // Drivers compile a program fully only when it first draws, and again for each format of texture and target.
    bool DrawNext()
    {
        if (textures.Count > 0 || !shaderUses.TryDequeue(out var use)) return false;
        device.BindSceneTextures();
        if (use.InWindow) device.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else device.Get(scratchTarget).BeginDrawing();
        if (use.Mesh is { } mesh)
        {
            DrawTriangle(use, mesh, isLowLod: false);
            if (mesh.HasLods) DrawTriangle(use, mesh, isLowLod: true);
            return true;
        }
        quadBatcher.Batch.Use(use.Material, use.MainTexture);
        quadBatcher.Batch.Add(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Color.White);
        quadBatcher.Flush();
        return true;
    }

    void DrawTriangle(in ShaderUse use, Mesh mesh, bool isLowLod)
    {
        device.Use(use.Material, skinned: mesh.Weights.Length > 0, isLowLod, use.MainTexture);
        device.Draw(mesh, mesh.Parts[0] with { Count = Math.Min(3, mesh.Triangles.Length) });
    }
}
