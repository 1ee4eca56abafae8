using System.Diagnostics.CodeAnalysis;

namespace Linxi.Host;

/// <summary>
/// Lets cameras render into one target whose size follows <see cref="RenderScale"/>, and upscales it to the window through a
/// material. Cameras of a greater depth draw over it at full resolution.
/// </summary>
public sealed class DynamicResolution : Component
{
    public List<Camera> Cameras = [];
    public float Depth = 10;

    /// <summary>Multiplies <see cref="RenderScale.Value"/>.</summary>
    public float Scale = 1;

    readonly RenderTarget antialiased = new(1, 1, hasDepth: false);
    Camera? antialiasing, display;

    public RenderTarget Target { get; } = new(1, 1);

    /// <summary>Gets the rendered image as its main texture.</summary>
    public Material Material
    {
        get => field ??= new(Shader.Find("screen/plain"));
        set;
    }

    bool IsAntialiasing => antialiasing is { On: true };

    public void Include(Camera camera)
    {
        if (!Cameras.Contains(camera)) Cameras.Add(camera);
        UpdateTargets();
    }

    public void Exclude(Camera camera)
    {
        if (Cameras.Remove(camera)) camera.Target = null;
    }

    protected override void Enabled()
    {
        Enable(ref display, "RenderCamera", Depth);
        UpdateTargets();
    }

    protected override void LateStep() => UpdateTargets();

    protected override void Disabled()
    {
        display!.On = false;
        antialiasing?.On = false;
        foreach (var camera in Cameras)
            camera.Target = null;
        Target.Dispose();
        antialiased.Dispose();
    }

    void Enable([NotNull] ref Camera? camera, string name, float depth)
    {
        camera ??= new SceneObject(name, Owner).Add<Camera>();
        camera.Layers = default;
        camera.Clear = CameraClear.Nothing;
        camera.Depth = depth;
        camera.On = true;
    }

    // Runs before the upscale, at the lower resolution. Fine quality has multisampling instead.
    void EnableAntialiasing()
    {
        Enable(ref antialiasing, "AntialiasingCamera", float.BitDecrement(Depth));
        antialiasing.Target = antialiased;
        antialiasing.Backdrop = new(Shader.Find("screen/antialias"));
        antialiasing.Backdrop.SetTexture(Material.MainTexture, Target);
    }

    void UpdateTargets()
    {
        if (!IsRunning || display == null) return;
        if (!IsAntialiasing && Graphics.IsPresent && Graphics.Quality == GraphicsQuality.Plain) EnableAntialiasing();
        float scale = RenderScale.Value * Scale;
        Target.Resize((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        antialiased.Resize(Target.Width, Target.Height);
        foreach (var camera in Cameras)
            camera.Target = Target;
        Material.SetTexture(Material.MainTexture, IsAntialiasing ? antialiased : Target);
        display.Backdrop = Material;
    }
}
