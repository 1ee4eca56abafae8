namespace Linxi.Host;

/// <summary>The buffers that a camera clears, and with what, before it draws.</summary>
public enum CameraClear { Sky, Color, Depth, Nothing }

/// <summary>Renders the scene into the window or a render target. Cameras of lower depth render first.</summary>
public sealed class Camera : Component
{
    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView = 60;
    public bool Orthographic;
    public float OrthographicHeight = 10;
    public float Near = 0.3f;
    public float Far = 1000;
    public LayerMask Layers = LayerMask.All;
    public CameraClear Clear = CameraClear.Sky;
    public Color Background = Color.Black;
    public float Depth;

    /// <summary>A material that is drawn as a full-screen pass before anything else.</summary>
    public Material? Backdrop;

    static int created;
    readonly PoseInterpolator interpolator = new();
    int creationIndex;

    /// <summary>Raised when this camera has finished a frame.</summary>
    public event Action? Drawn;

    internal static List<Camera> Running { get; } = [];

    /// <summary>The render target; null renders into the window.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>
    /// Receives a copy of this camera's depth buffer, before a later camera clears it. Only with a render target.
    /// </summary>
    public DepthTexture? DepthCopy { get; set; }

    public float Aspect => Target == null ? Screen.Aspect : (float)Target.Width / Target.Height;

    public View View => new(Lens, Owner.WorldMatrix) { Camera = this };

    Lens Lens
    {
        get
        {
            float halfHeight = Orthographic ? OrthographicHeight / 2 : MathF.Tan(FieldOfView * Geometry.ToRadians / 2);
            return new(Orthographic, new(halfHeight * Aspect, halfHeight), Near, Far);
        }
    }

    public Vector3 WorldToViewport(Vector3 point) => View.WorldToViewport(point);

    public Vector3 ViewportToWorld(Vector3 point) => View.ViewportToWorld(point);

    /// <summary>The picking ray through a viewport point. It starts on the near plane.</summary>
    public (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 viewportPoint)
    {
        var view = View;
        var origin = view.ViewportToWorld(new(viewportPoint, Near));
        return (origin, Vector3.Normalize(view.ViewportToWorld(new(viewportPoint, Far)) - origin));
    }

    public bool Sees(Bounds bounds) => View.Sees(bounds);

    internal static int DrawingOrder(Camera a, Camera b) => (a.Depth, a.creationIndex).CompareTo((b.Depth, b.creationIndex));

    internal void RecordPose() => interpolator.Record([Owner.WorldMatrix]);

    internal View InterpolatedView(float interpolation)
    {
        Span<Matrix4x4> pose = [Owner.WorldMatrix];
        interpolator.Interpolate(pose, interpolation);
        return new(Lens, pose[0]) { Camera = this };
    }

    internal void ReportDrawn() => Drawn?.Invoke();

    protected override void Created() => creationIndex = created++;

    protected override void Enabled()
    {
        interpolator.Reset();
        Running.Add(this);
    }

    protected override void Disabled() => Running.Remove(this);
}
