namespace Linxi.Host;

/// <summary>What a camera wipes before it draws.</summary>
public enum CameraClear { Sky, Color, Depth, Nothing }

/// <summary>Draws what its object looks at, into the window or a target. Cameras of lower depth draw first.</summary>
public sealed class Camera : Component
{
    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60;
    public bool Orthographic;
    public float OrthographicHeight = 10;
    public float Near = 0.3f;
    public float Far = 1000;
    public LayerMask Layers = LayerMask.All;
    public CameraClear Clear = CameraClear.Sky;
    public Color Background = Color.Black;
    public float Depth;

    /// <summary>A material that fills the whole picture before anything else is drawn.</summary>
    public Material? Backdrop;

    static int created;
    readonly PoseHistory history = new();
    int number;

    /// <summary>Raised when this camera has finished a picture.</summary>
    public event Action? Drawn;

    internal static List<Camera> Running { get; } = [];

    /// <summary>Null draws into the window.</summary>
    public RenderTarget? Target { get; set; }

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

    /// <summary>Starts on the near plane.</summary>
    public (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 viewportPoint)
    {
        var view = View;
        var origin = view.ViewportToWorld(new(viewportPoint, Near));
        return (origin, Vector3.Normalize(view.ViewportToWorld(new(viewportPoint, Far)) - origin));
    }

    public bool Sees(Box box) => View.Sees(box);

    internal static int DrawingOrder(Camera a, Camera b) => (a.Depth, a.number).CompareTo((b.Depth, b.number));

    internal void RememberPose() => history.Remember([Owner.WorldMatrix]);

    internal View ViewBetweenSteps(float blend)
    {
        Span<Matrix4x4> pose = [Owner.WorldMatrix];
        history.Blend(pose, blend);
        return new(Lens, pose[0]) { Camera = this };
    }

    internal void ReportDrawn() => Drawn?.Invoke();

    protected override void Created() => number = created++;

    protected override void Enabled()
    {
        history.Forget();
        Running.Add(this);
    }

    protected override void Disabled() => Running.Remove(this);
}
