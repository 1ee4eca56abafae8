namespace Linxi.Host;

/// <summary>The root of a screen: a canvas over the whole window, with the origin in the centre and y up.</summary>
public sealed class UICamera : Canvas
{
    public const float Height = 640;

    const string Layer = "2DUI";
    const float HalfDepthRange = 2000;

    /// <summary>Screens of greater depth are drawn on top and get input first.</summary>
    public float Depth = 20;

    /// <summary>The clear colour; transparent keeps what is below.</summary>
    public Color Background;

    /// <summary>Whether the widgets get new input. Presses that have begun always get their release.</summary>
    public bool TakesInput = true;

    Camera? camera;

    public static float Width => Height * Screen.Aspect;
    public static Vector2 Size => new(Width, Height);
    public static float PixelsPerUnit => Screen.Height / Height;

    /// <summary>The running UI cameras, in drawing order.</summary>
    internal static List<UICamera> Showing { get; } = [];

    protected override bool IsScreenSpace => true;

    /// <summary>Converts a world position to UI units.</summary>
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
        camera.Near = -HalfDepthRange;
        camera.Far = HalfDepthRange;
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
