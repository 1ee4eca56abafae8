using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>Brings what has been loaded to the graphics card a little in each frame, before its first sight would stall a fight.</summary>
sealed class WarmUp(GraphicsCard card)
{
    // Enough to keep the other cores busy; more would only pile decoded pixels up.
    const int DecodedAhead = 20;
    const long PixelsWorthCollecting = 8_000_000;
    static readonly TimeSpan TimeEachFrame = TimeSpan.FromMilliseconds(12);

    readonly List<Texture> textures = [];
    readonly Queue<Look> looks = [];
    readonly RenderTarget scrap = new(3, 3), scrapPicture = new(3, 3);
    readonly Mesh quad = Shapes.Quad();
    long pixelsUploaded, advancedInStep;

    /// <summary>A backdrop shows a target in the window; everything else is drawn into a target.</summary>
    public readonly record struct Look(Material Material, Mesh? Mesh = null, Texture? MainTexture = null, bool IsBackdrop = false);

    /// <summary>While nobody draws, as in a minimised window, there is nothing to wait for.</summary>
    public bool IsBusy => !IsDone && Time.Steps - advancedInStep <= FrameClock.MostSteps;

    bool IsDone => textures.Count == 0 && looks.Count == 0;

    public void Add(Texture texture)
    {
        textures.Add(texture);
        if (textures.Count <= DecodedAhead) texture.DecodeAhead();
    }

    public void Add(Look look) => looks.Enqueue(look);

    public void Advance()
    {
        advancedInStep = Time.Steps;
        if (IsDone) return;
        long start = Stopwatch.GetTimestamp();
        card.Gl.Viewport(0, 0, 1, 1);
        while (Stopwatch.GetElapsedTime(start) < TimeEachFrame)
        {
            card.Gl.ActiveTexture(TextureUnit.Texture0);
            if (!UploadNext() && !RehearseNext()) break;
        }
        if (!IsDone || pixelsUploaded < PixelsWorthCollecting) return;

        // Decoding a level leaves hundreds of megabytes behind, which nothing would collect until the fight is on.
        pixelsUploaded = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    bool UploadNext()
    {
        for (int i = 0; i < Math.Min(textures.Count, DecodedAhead); i++)
        {
            var texture = textures[i];
            if (texture.Twin is null) texture.DecodeAhead();
            if (texture.IsDecoding) continue;
            textures.RemoveAt(i);
            card.Get(texture);
            pixelsUploaded += texture.Width * texture.Height;
            return true;
        }
        return false;
    }

    // Drivers finish a program only when something is drawn with it, and anew for each kind of texture and target.
    bool RehearseNext()
    {
        if (textures.Count > 0 || !looks.TryDequeue(out var look)) return false;
        var mesh = look.Mesh ?? quad;
        if (look.IsBackdrop) card.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else card.Get(scrap).BeginDrawing();
        card.Use(look.Material, skinned: mesh.Weights.Length > 0, look.IsBackdrop ? scrapPicture : look.MainTexture);
        card.Draw(mesh, mesh.Parts[0] with { Count = Math.Min(3, mesh.Triangles.Length) });
        return true;
    }
}
