using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Brings what was loaded to the graphics card a little in each frame, before its first sight stalls a fight.</summary>
sealed class WarmUp(GraphicsCard card, QuadPainter quads)
{
    static readonly TimeSpan TimeEachFrame = TimeSpan.FromMilliseconds(12);

    readonly List<Texture> textures = [];
    readonly Queue<Look> looks = [];
    readonly RenderTarget scrap = new(3, 3), scrapPicture = new(3, 3);
    long advancedInStep;

    /// <summary>Without a mesh it is for quads.</summary>
    readonly record struct Look(Material Material, Mesh? Mesh, Texture? MainTexture, bool InWindow);

    /// <summary>While nobody draws, as in a minimised window, there is nothing to wait for.</summary>
    public bool IsBusy => !IsDone && Time.Steps - advancedInStep <= FrameClock.MostSteps;

    bool IsDone => textures.Count == 0 && looks.Count == 0;

    public void Add(Texture texture) => textures.Add(texture);

    public void Add(Material material, Mesh? mesh, Texture? mainTexture, bool inWindow)
    {
        var look = new Look(material, mesh, mainTexture, inWindow);
        if (!looks.Contains(look)) looks.Enqueue(look);
    }

    public void AddBackdrop(Material material) => Add(material, FramePainter.Cover, scrapPicture, inWindow: true);

    public void Advance()
    {
        advancedInStep = Time.Steps;
        Graphics.TidyUnseen();
        if (IsDone) return;
        long start = Stopwatch.GetTimestamp();
        card.Gl.Viewport(0, 0, 1, 1);
        while (Stopwatch.GetElapsedTime(start) < TimeEachFrame)
        {
            if (!UploadNext() && !RehearseNext()) break;
        }
    }

    bool UploadNext()
    {
        Texture? ready = null;
        foreach (var texture in textures)
        {
            if (texture.Twin is not null || texture.BeginUpload(card.PacksTextures)!.IsCompleted) ready ??= texture;
        }
        if (ready is null) return false;
        textures.Remove(ready);
        card.Get(ready);
        return true;
    }

    // Drivers finish a program only when something is drawn with it, and anew for each kind of texture and target.
    bool RehearseNext()
    {
        if (textures.Count > 0 || !looks.TryDequeue(out var look)) return false;
        if (look.InWindow) card.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else card.Get(scrap).BeginDrawing();
        if (look.Mesh is { } mesh)
        {
            card.Use(look.Material, skinned: mesh.Weights.Length > 0, look.MainTexture);
            card.Draw(mesh, mesh.Parts[0] with { Count = Math.Min(3, mesh.Triangles.Length) });
            return true;
        }
        quads.Batch.Use(look.Material, look.MainTexture);
        quads.Batch.Add(Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Color.White);
        quads.Flush();
        return true;
    }
}
