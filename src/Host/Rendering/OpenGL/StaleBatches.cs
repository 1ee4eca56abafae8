using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>
/// Mesa's software rasterizer keeps each flushed batch of draws, and the textures it uses, until it reuses the batch's slot.
/// A menu needs few slots, so an unloaded level would stay in memory beside the next one.
/// </summary>
static class StaleBatches
{
    // More than the heaviest frame uses, but well below 64: from then on Mesa would wait for every batch.
    const int SlotCount = 40;
    const int MinLayers = 16, MaxLayers = 128;

    /// <summary>Fills every slot behind one slow batch. This draws garbage to the window, so a frame has to follow.</summary>
    public static void Evict(GraphicsDevice device)
    {
        device.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        device.Use(new Material(Shader.Find("screen/plain")));
        for (int layers = MinLayers; layers <= MaxLayers; layers *= 2)
            if (FillSlots(device, layers)) return;
    }

    /// <summary>False when the slow batch finished too soon, so that a later one may have reused its slot.</summary>
    static bool FillSlots(GraphicsDevice device, int layersInFirst)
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
