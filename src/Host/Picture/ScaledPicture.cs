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

    Camera? display;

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
        display ??= new SceneObject("RenderCamera", Owner).Add<Camera>();
        (display.Layers, display.Clear, display.Depth, display.On) = (default, CameraClear.Nothing, Depth, true);
        Follow();
    }

    protected override void LateStep() => Follow();

    protected override void Disabled()
    {
        display!.On = false;
        foreach (var camera in Cameras)
            camera.Target = null;
        Target.Dispose();
    }

    void Follow()
    {
        if (!IsRunning || display == null) return;
        float scale = PictureScale.Value * Share;
        Target.Resize((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        foreach (var camera in Cameras)
            camera.Target = Target;
        Material.SetTexture(Material.MainTexture, Target);
        display.Backdrop = Material;
    }
}
