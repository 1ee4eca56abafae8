/*
 * Keeps a depth texture with a framebuffer of its own, so that Fill can copy a render target's
 * depth into it for shaders to sample.
 */
using Silk.NET.OpenGL;

namespace Linxi.Host;

sealed unsafe class GpuDepthTexture : GpuTexture
{
    readonly int width, height;
    readonly uint framebuffer;

    public GpuDepthTexture(GraphicsDevice device, DepthTexture texture) : base(device, texture)
    {
        (width, height) = (texture.Width, texture.Height);
        // Replaces the colour storage that the base constructor has allocated; the texture is
        // still bound from there.
        gl.TexImage2D(Texture2D, 0, InternalFormat.DepthComponent24, (uint)width, (uint)height, 0,
            PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Texture2D, Handle, 0);
        // The framebuffer has no colour attachment, so it must not name one to draw or read.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Fill(GpuRenderTarget source)
    {
        source.BeginCopyingDepth();
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, framebuffer);
        // A multisampled source requires equal rectangles and matching depth formats, hence the
        // resize in FrameRenderer.CopyDepth.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height,
            ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
    }

    protected override void Free()
    {
        gl.DeleteFramebuffer(framebuffer);
        base.Free();
    }
}
