using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>
/// Mesa's software renderer keeps each flushed batch of draws, and the textures in it, until it needs that batch's place
/// again. A menu needs few places, so a level that has been freed would stay in memory beside the next one.
/// </summary>
static class StaleBatches
{
    // Mesa has up to 64. Crowding out all of them would save 100 MB over a long evening, but slow every later frame by half.
    const int Places = 20;
    const int CoversToHoldUp = 6;

    /// <summary>Queues a batch for every place behind a slow one. It scribbles on the window, so a frame has to follow.</summary>
    public static void CrowdOut(GraphicsCard card)
    {
        card.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        card.Gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        card.Use(new Material(Shader.Find("screen/plain")));
        for (int batch = 0; batch < Places; batch++)
        {
            card.Draw(FramePainter.Cover, FramePainter.Cover.Parts[0], instances: batch == 0 ? CoversToHoldUp : 1);
            card.Gl.Flush();
            card.Gl.Viewport(0, 0, 8, 8);
        }
    }
}
