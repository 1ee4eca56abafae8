using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>
/// Mesa's software renderer keeps each flushed batch of draws, and the textures in it, until it needs that batch's place
/// again. A menu needs few places, so a level that has been freed would stay in memory beside the next one.
/// </summary>
static class StaleBatches
{
    // More than the fullest frame needs, and well short of 64: once Mesa has had that many, it waits for every batch for good.
    const int Places = 40;
    const int FewestCovers = 16, MostCovers = 128;

    /// <summary>Queues a batch for every place behind a slow one. It scribbles on the window, so a frame has to follow.</summary>
    public static void CrowdOut(GraphicsCard card)
    {
        card.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        card.Use(new Material(Shader.Find("screen/plain")));
        for (int covers = FewestCovers; covers <= MostCovers; covers *= 2)
            if (FillPlaces(card, covers)) return;
    }

    /// <summary>False when the slow batch was done too soon, so that a later one may have taken its place.</summary>
    static bool FillPlaces(GraphicsCard card, int coversToHoldUp)
    {
        var gl = card.Gl;
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        card.Draw(FramePainter.Cover, FramePainter.Cover.Parts[0], instances: coversToHoldUp);
        nint slowBatch = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        gl.Flush();
        gl.Viewport(0, 0, 8, 8);
        for (int place = 1; place < Places; place++)
        {
            card.Draw(FramePainter.Cover, FramePainter.Cover.Parts[0]);
            gl.Flush();
        }
        bool heldUp = gl.ClientWaitSync(slowBatch, 0u, timeout: 0) == GLEnum.TimeoutExpired;
        gl.DeleteSync(slowBatch);

        // Or the next frame would queue behind all this, in new places that nothing ever reaches again.
        gl.Finish();
        return heldUp;
    }
}
