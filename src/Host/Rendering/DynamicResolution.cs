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

        // Anti-aliasing runs before the upscale, at the lower resolution.
        if (Graphics.IsPresent && Graphics.Quality == GraphicsQuality.Plain)
        {
            Enable(ref antialiasing, "AntialiasingCamera", float.BitDecrement(Depth));
            antialiasing.Target = antialiased;
            antialiasing.Backdrop = new(Shader.Find("screen/antialias"));
            antialiasing.Backdrop.SetTexture(Material.MainTexture, Target);
        }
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

    void UpdateTargets()
    {
        if (!IsRunning || display == null) return;
        float scale = RenderScale.Value * Scale;
        Target.Resize((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        antialiased.Resize(Target.Width, Target.Height);
        foreach (var camera in Cameras)
            camera.Target = Target;
        Material.SetTexture(Material.MainTexture, antialiasing is null ? Target : antialiased);
        display.Backdrop = Material;
    }
}
