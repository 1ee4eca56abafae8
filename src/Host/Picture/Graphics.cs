namespace Linxi.Host;

/// <summary>
/// Fine adds the sun's shadow, multisampling and sharper textures: cheap on a graphics card, too dear without one.
/// </summary>
public enum GraphicsQuality { Plain, Fine }

/// <summary>What the game may ask of the graphics card directly. Without a window every call does nothing.</summary>
public static class Graphics
{
    internal static FramePainter? Painter { get; set; }

    public static bool IsPresent => Painter != null;
    public static GraphicsQuality Quality => Painter?.Quality ?? GraphicsQuality.Plain;

    /// <summary>
    /// Whether something that was loaded is still on its way to the graphics card: a loading screen waits for that.
    /// </summary>
    public static bool IsPreparing => Painter is { WarmUp.IsBusy: true };

    /// <summary>
    /// Set while a loading screen hides what cameras draw into targets. They then rest until all is prepared, and the
    /// garbage of loading is collected, which would stall anything else. Assets that only earlier levels needed go with it.
    /// </summary>
    public static bool IsLevelCovered
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (!IsPresent) return;
            if (value) Assets.BeginRollCall();
            else Assets.FreeUnwanted();
            ProcessMemory.Expect(loading: value);
        }
    }

    public static long FramesDrawn { get; internal set; }

    /// <summary>Fills the target with the source as the material's pass shows it; the shader sees the pass as PASS.</summary>
    public static void Draw(Texture source, RenderTarget target, Material material, int pass = 0) =>
        Painter?.Fill(target, material, source, pass);

    /// <summary>A copy of what was drawn into the target, or into the window when there is none.</summary>
    public static Texture? ReadBack(RenderTarget? target = null) => Painter?.ReadBack(target);

    /// <summary>
    /// Compiles soon what will be needed to draw a mesh, or else quads, with the material, so that its first sight doesn't
    /// stall.
    /// </summary>
    public static void Prepare(Material material, Mesh? mesh = null, Texture? mainTexture = null, bool inWindow = false) =>
        Painter?.WarmUp.Add(material, mesh, mainTexture, inWindow);

    /// <summary>As <see cref="Prepare"/>, for a material through which a target will be shown in the window.</summary>
    public static void PrepareBackdrop(Material material) => Painter?.WarmUp.AddBackdrop(material);

    internal static void TidyUnseen()
    {
        if (IsPresent && IsLevelCovered && ProcessMemory.IsLittered) ProcessMemory.GiveBackUnused();
    }
}
