using System.Diagnostics.CodeAnalysis;

namespace Linxi.Host;

/// <summary>
/// Lets cameras render into one target whose size follows <see cref="RenderScale"/>, and upscales it to the window through a
/// material. Cameras of a greater depth draw over it at full resolution.
/// </summary>
public sealed class DynamicResolution : Component
{
    const string PlainShader = "screen/plain";

    public List<Camera> Cameras = [];
    public float Depth = 10;

    /// <summary>Multiplies <see cref="RenderScale.Value"/>.</summary>
    public float Scale = 1;

    readonly RenderTarget antialiased = new(1, 1, hasDepth: false);
    Material? antialias, antialiasAndGrade;
    Camera? antialiasing, display;

    public RenderTarget Target { get; } = new(1, 1);

    /// <summary>The material that upscales the image, which is its main texture.</summary>
    public Material Material
    {
        get => field ??= new(Shader.Find(PlainShader));
        set;
    }

    // Fine quality has multisampling instead.
    static bool NeedsAntialiasing => Graphics.IsPresent && Graphics.Quality == GraphicsQuality.Plain;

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

    void UpdateTargets()
    {
        if (!IsRunning || display == null) return;
        float scale = RenderScale.Value * Scale;
        Target.Resize((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        antialiased.Resize(Target.Width, Target.Height);
        foreach (var camera in Cameras)
            camera.Target = Target;

        // At full size one pass does it all, unless the material distorts the image.
        bool inOnePass = scale == 1 && Material.Shader.Name == PlainShader && Material.ActiveFeatures() == 0;
        antialiasing?.On = NeedsAntialiasing && !inOnePass;
        if (NeedsAntialiasing) Antialias(inOnePass);
        else Show(Target, Material);
    }

    void Antialias(bool inOnePass)
    {
        if (antialias == null) PrepareAntialiasing();
        if (inOnePass)
        {
            Show(Target, antialiasAndGrade!);
            return;
        }
        Enable(ref antialiasing, "AntialiasingCamera", float.BitDecrement(Depth));
        antialiasing.Target = antialiased;
        antialiasing.Backdrop = antialias;
        Show(antialiased, Material);
    }

    void PrepareAntialiasing()
    {
        antialias = new(Shader.Find("screen/antialias"));
        antialias.SetTexture(Material.MainTexture, Target);
        antialiasAndGrade = new(antialias);
        antialiasAndGrade.SetFloat("_Graded", 1);
        Graphics.WarmUpBackdrop(antialias);
        Graphics.WarmUpBackdrop(antialiasAndGrade);
    }

    void Show(RenderTarget image, Material material)
    {
        material.SetTexture(Material.MainTexture, image);
        display!.Backdrop = material;
    }
}
