/*
 * Gives a texture the framebuffers needed to draw into it. With multisampling there are two:
 * "drawn" holds renderbuffers with several samples, "resolved" holds the texture itself; without
 * it both are the same one. BeginDrawing marks the texture as out of date, and Bind and
 * BeginReading go through Resolve, which copies the picture across if need be. The constructor and
 * Resolve put back the draw framebuffer they found, so they can run in the middle of another
 * target's drawing.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A render target on the graphics card. With multisampling it is drawn aside, and resolved when it is read.</summary>
sealed class CardTarget : CardTexture
{
    const uint FineSamples = 4;

    readonly int width, height;
    readonly uint resolved, drawn;
    readonly List<uint> storages = [];
    bool unresolved;

    public CardTarget(GraphicsCard card, RenderTarget target) : base(card, target)
    {
        (width, height) = (target.Width, target.Height);
        uint samples = card.Quality == GraphicsQuality.Fine && target.HasDepth ? FineSamples : 0;
        uint before = Current;
        drawn = resolved = NewFramebuffer();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, Flat, Handle, 0);
        if (samples > 0)
        {
            drawn = NewFramebuffer();
            Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        }
        // NewFramebuffer leaves its result bound, so this depth goes to the last one made, which
        // is "drawn". Its sample count has to equal the colour's, or the framebuffer would be
        // incomplete.
        if (target.HasDepth) Attach(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, before);
    }

    uint Current => (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);

    public void BeginDrawing()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn);
        unresolved = drawn != resolved;
    }

    public void BeginReading()
    {
        // Must come first: Resolve ends by binding the read framebuffer too.
        Resolve();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, resolved);
    }

    public override void Bind(Texture texture)
    {
        Resolve();
        base.Bind(texture);
    }

    protected override void Free()
    {
        // Without multisampling the same name stands here twice, and OpenGL ignores the second.
        gl.DeleteFramebuffers([resolved, drawn]);
        storages.ForEach(gl.DeleteRenderbuffer);
        base.Free();
    }

    void Resolve()
    {
        if (!unresolved) return;
        unresolved = false;
        uint before = Current;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, drawn);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved);
        // A blit from a multisampled framebuffer needs rectangles of equal size, hence no scaling
        // here.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, before);
    }

    uint NewFramebuffer()
    {
        uint framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        return framebuffer;
    }

    void Attach(FramebufferAttachment place, InternalFormat format, uint samples)
    {
        uint storage = gl.GenRenderbuffer();
        storages.Add(storage);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, storage);
        // Zero samples gives ordinary storage, so plain depth buffers take this path too.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, storage);
    }
}
