using System.Diagnostics.CodeAnalysis;

namespace Linxi.Host;

/// <summary>
/// Lets cameras draw into one texture that follows the picture scale, and shows that texture in the window through a
/// material. Cameras of a greater depth than this one's draw over it at full size.
/// </summary>
public sealed class ScaledPicture : Component
{
    public List<Camera> Cameras = [];
    public float Depth = 10;

    /// <summary>Multiplies the picture scale.</summary>
    public float Share = 1;

    readonly RenderTarget smoothed = new(1, 1, hasDepth: false);
    Camera? smoother, display;

    public RenderTarget Target { get; } = new(1, 1);

    /// <summary>It gets the picture as its main texture.</summary>
    public Material Material
    {
        get => field ??= new(Shader.Find("screen/plain"));
        set;
    }

    public void Include(Camera camera)
    {
        if (!Cameras.Contains(camera)) Cameras.Add(camera);
        Follow();
    }

    public void Exclude(Camera camera)
    {
        if (Cameras.Remove(camera)) camera.Target = null;
    }

    protected override void Enabled()
    {
        SwitchOn(ref display, "RenderCamera", Depth);

        // Edges are smoothed before the picture is enlarged: the smaller it has to be, the less that costs.
        if (Graphics.IsPresent && Graphics.Quality == GraphicsQuality.Plain)
        {
            SwitchOn(ref smoother, "SmoothingCamera", float.BitDecrement(Depth));
            (smoother.Target, smoother.Backdrop) = (smoothed, new(Shader.Find("screen/smooth")));
            smoother.Backdrop.SetTexture(Material.MainTexture, Target);
        }
        Follow();
    }

    protected override void LateStep() => Follow();

    protected override void Disabled()
    {
        display!.On = false;
        smoother?.On = false;
        foreach (var camera in Cameras)
            camera.Target = null;
        Target.Dispose();
        smoothed.Dispose();
    }

    void SwitchOn([NotNull] ref Camera? camera, string name, float depth)
    {
        camera ??= new SceneObject(name, Owner).Add<Camera>();
        (camera.Layers, camera.Clear, camera.Depth, camera.On) = (default, CameraClear.Nothing, depth, true);
    }

    void Follow()
    {
        if (!IsRunning || display == null) return;
        float scale = PictureScale.Value * Share;
        Target.Resize((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        smoothed.Resize(Target.Width, Target.Height);
        foreach (var camera in Cameras)
            camera.Target = Target;
        Material.SetTexture(Material.MainTexture, smoother is null ? Target : smoothed);
        display.Backdrop = Material;
    }
}
