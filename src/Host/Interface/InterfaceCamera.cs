namespace Linxi.Host;

/// <summary>The root of a screen: shows the widgets below it over the whole window, origin in the centre, y up.</summary>
public sealed class InterfaceCamera : Canvas
{
    public const float Height = 640;

    const string Layer = "2DUI";
    const float Reach = 2000;

    /// <summary>A greater depth is drawn later, and asked first for input.</summary>
    public float Depth = 20;

    /// <summary>Fills the window with this colour first, unless it is transparent.</summary>
    public Color Background;

    /// <summary>The touch switch. While it is off the widgets get no new input; a press that has begun still ends.</summary>
    public bool TakesInput = true;

    Camera? camera;

    public static float Width => Height * Screen.Aspect;
    public static Vector2 Size => new(Width, Height);
    public static float PixelsPerUnit => Screen.Height / Height;

    /// <summary>From the lowest to the topmost.</summary>
    internal static List<InterfaceCamera> Showing { get; } = [];

    protected override bool FacesWindow => true;

    /// <summary>Where a point of the level lies on the interface.</summary>
    public static Vector2 Project(Camera levelCamera, Vector3 point) =>
        (levelCamera.WorldToViewport(point).AsVector2() - new Vector2(0.5f)) * Size;

    public static Vector2 FromPixels(Vector2 pixels) => (pixels - Screen.Size / 2) / PixelsPerUnit;

    public static Vector2 ToPixels(Vector2 units) => units * PixelsPerUnit + Screen.Size / 2;

    protected override bool ShowsIn(in View view) => view.Camera == camera;

    protected override void Created()
    {
        Owner.Layer = Layers.Named(Layer);
        camera = Owner.GetOrAdd<Camera>();
        camera.Orthographic = true;
        camera.OrthographicHeight = Height;
        (camera.Near, camera.Far) = (-Reach, Reach);
        camera.Layers = LayerMask.Of(Layer);
        camera.Clear = Background.A > 0 ? CameraClear.Color : CameraClear.Depth;
        camera.Background = Background;
        camera.Depth = Depth;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Showing.Insert(Showing.FindLastIndex(other => other.Depth <= Depth) + 1, this);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Showing.Remove(this);
    }
}
