using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>
/// Mesa's software rasterizer keeps each flushed batch of draws, and the textures it uses, until it reuses the batch's slot.
/// A menu needs few slots, so an unloaded level would stay in memory beside the next one.
/// </summary>
sealed class StaleBatches(GraphicsDevice device)
{
    // More than the heaviest frame uses, but well below 64: from then on Mesa would wait for every batch.
    const int SlotCount = 40;
    const int MinLayers = 8, MaxLayers = 128;

    // How many layers the slow batch of the next attempt has; above the maximum there is none.
    int layers = int.MaxValue;

    public void EvictSoon() => layers = MinLayers;

    /// <summary>
    /// Fills every slot behind one slow batch, once a frame until it was slow enough. This draws garbage to the window, so the
    /// frame has to follow.
    /// </summary>
    public void Advance()
    {
        if (layers > MaxLayers) return;
        device.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        device.Use(new Material(Shader.Find("screen/plain")));
        layers = FillSlots(layers) ? int.MaxValue : layers * 2;
    }

    /// <summary>False when the slow batch finished too soon, so that a later one may have reused its slot.</summary>
    bool FillSlots(int layersInFirst)
    {
        var gl = device.Gl;
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        device.Draw(FrameRenderer.FullScreenTriangle, FrameRenderer.FullScreenTriangle.Parts[0], instances: layersInFirst);
        nint slowBatch = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        gl.Flush();
        gl.Viewport(0, 0, 8, 8);
        for (int slot = 1; slot < SlotCount; slot++)
        {
            device.Draw(FrameRenderer.FullScreenTriangle, FrameRenderer.FullScreenTriangle.Parts[0]);
            gl.Flush();
        }
        bool wasSlow = gl.ClientWaitSync(slowBatch, 0u, timeout: 0) == GLEnum.TimeoutExpired;
        gl.DeleteSync(slowBatch);

        // Otherwise the next frame would queue behind all this, in new slots that are never reused.
        gl.Finish();
        return wasSlow;
    }
}
