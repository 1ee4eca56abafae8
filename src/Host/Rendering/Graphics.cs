namespace Linxi.Host;

/// <summary>
/// The graphics quality. Fine adds the sun's shadow map, multisampling and anisotropic filtering:
/// cheap on a GPU, too slow in software.
/// </summary>
public enum GraphicsQuality { Plain, Fine }

/// <summary>The game's direct access to the renderer. Without a window every call does nothing.</summary>
public static class Graphics
{
    internal static FrameRenderer? Renderer { get; set; }

    public static bool IsPresent => Renderer != null;
    public static GraphicsQuality Quality => Renderer?.Quality ?? GraphicsQuality.Plain;

    /// <summary>
    /// Whether loaded assets are still being uploaded or their shaders compiled, or a level is prepared. Loading screens wait for
    /// this.
    /// </summary>
    public static bool IsWarmingUp => Renderer is { IsWarmingUp: true };

    /// <summary>
    /// The camera of the loading screen that covers the level. Cameras below it pause, garbage is collected while nobody can
    /// notice the stall, and assets that only earlier levels needed are freed.
    /// </summary>
    public static Camera? Cover
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (Renderer is not { } renderer) return;
            if (value == null) renderer.Rehearsal.End();
            else
            {
                Assets.BeginUsageTracking();
                renderer.Rehearsal.BeginLoading();
            }
        }
    }

    public static long FramesDrawn { get; internal set; }

    /// <summary>Blits the source to the target through a material. The shader reads the pass as PASS.</summary>
    public static void Draw(Texture source, RenderTarget target, Material material, int pass = 0) =>
        Renderer?.Blit(target, material, source, pass);

    /// <summary>Copies the pixels of a render target, or of the window, back to the CPU.</summary>
    public static Texture? ReadBack(RenderTarget? target = null) => Renderer?.ReadBack(target);

    /// <summary>Whether the texture can be drawn without waiting for its file.</summary>
    public static bool IsReady(Texture texture) => texture.Gpu != null || !IsWarmingUp;

    /// <summary>Uploads a disposed texture ahead of its next use.</summary>
    public static void Upload(Texture texture) => Renderer?.WarmUp.Add(texture);

    /// <summary>
    /// Queues the shader variant that this material needs for a mesh, or else for quads, so that its first draw doesn't stall.
    /// </summary>
    public static void WarmUp(Material material, Mesh? mesh = null, Texture? mainTexture = null, bool inWindow = false) =>
        Renderer?.WarmUp.Add(material, mesh, mainTexture, inWindow);

    /// <summary>Like <see cref="WarmUp"/>, for a material through which a target will be shown in the window.</summary>
    public static void WarmUpBackdrop(Material material) => Renderer?.WarmUp.AddBackdrop(material);

    /// <summary>
    /// Prepares the covered level for its first frame. Call it once all is loaded, then wait for <see cref="IsWarmingUp"/>.
    /// </summary>
    public static void PrepareLevel() => Renderer?.Rehearsal.EndLoading();
}
