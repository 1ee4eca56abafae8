/*
 * Lets the renderer draw into a texture, with multisampling if the quality is fine and the target
 * has depth. Drawing then goes to multisampled renderbuffers, and BeginDrawing marks the texture
 * as outdated. Bind and BeginReading call Resolve, which copies the samples into the texture at
 * most once per BeginDrawing. Without multisampling both framebuffer fields hold the same name and
 * nothing is copied.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A framebuffer and its colour texture. With multisampling (MSAA) it is resolved when it is first read.</summary>
sealed class GpuRenderTarget : GpuTexture
{
    const uint SampleCount = 4;

    readonly int width, height;
    readonly uint resolved, multisampled;
    readonly List<uint> renderbuffers = [];
    bool needsResolve;

    public GpuRenderTarget(GraphicsDevice device, RenderTarget target) : base(device, target)
    {
        width = target.Width;
        height = target.Height;
        uint samples = device.Quality == GraphicsQuality.Fine && target.HasDepth ? SampleCount : 0;
        // Restored at the end, so that creating a target does not redirect drawing that is under
        // way.
        uint previous = BoundFramebuffer;
        multisampled = resolved = CreateFramebuffer();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, Texture2D, Handle, 0);
        if (samples > 0)
        {
            multisampled = CreateFramebuffer();
            Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        }
        // Goes to the framebuffer created last, which is the one drawn into. With multisampling
        // the resolved one has no depth.
        if (target.HasDepth) Attach(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, previous);
    }

    uint BoundFramebuffer => (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);

    public void BeginDrawing()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, multisampled);
        needsResolve = multisampled != resolved;
    }

    /// <summary>Binds what was drawn into, samples and depth included, as the source of a copy.</summary>
    public void BeginCopyingDepth() => gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, multisampled);

    public void BeginReading()
    {
        Resolve();
        // Must follow Resolve, which rebinds the previous framebuffer for reading as well as
        // drawing.
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, resolved);
    }

    public override void Bind(Texture texture)
    {
        Resolve();
        base.Bind(texture);
    }

    protected override void Free()
    {
        // Without multisampling the two names are equal; OpenGL ignores a name that is already
        // deleted.
        gl.DeleteFramebuffers([resolved, multisampled]);
        renderbuffers.ForEach(gl.DeleteRenderbuffer);
        base.Free();
    }

    void Resolve()
    {
        if (!needsResolve) return;
        needsResolve = false;
        uint previous = BoundFramebuffer;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, multisampled);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved);
        // Resolving samples requires source and destination rectangles of the same size.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, previous);
    }

    uint CreateFramebuffer()
    {
        uint framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        return framebuffer;
    }

    void Attach(FramebufferAttachment attachment, InternalFormat format, uint samples)
    {
        uint renderbuffer = gl.GenRenderbuffer();
        renderbuffers.Add(renderbuffer);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffer);
        // With 0 samples this allocates ordinary storage without multisampling.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffer);
    }
}
