namespace Linxi.Host;

/// <summary>A projection. HalfSize is half the frustum's width and height, at a depth of 1 if it is a perspective.</summary>
public readonly record struct Lens(bool Orthographic, Vector2 HalfSize, float Near, float Far)
{
    public Vector2 HalfSizeAt(float distance) => Orthographic ? HalfSize : HalfSize * distance;

    public Matrix4x4 Projection()
    {
        var projection = Matrix4x4.CreateScale(1 / HalfSize.X, 1 / HalfSize.Y, (Orthographic ? 2 : Far + Near) / (Far - Near));
        projection.M43 = -(Orthographic ? Far + Near : 2 * Far * Near) / (Far - Near);
        projection.M34 = Orthographic ? 0 : 1;
        projection.M44 = Orthographic ? 1 : 0;
        return projection;
    }
}

/// <summary>A camera's view and projection for one frame. Only this type knows OpenGL's clip space conventions.</summary>
public readonly struct View
{
    public readonly Vector3 Position, Right, Up, Forward;
    public readonly Matrix4x4 WorldToClip;
    readonly Lens lens;

    public View(Lens lens, in Matrix4x4 pose)
    {
        this.lens = lens;
        Position = pose.Translation;
        Right = Vector3.Normalize(pose.X.AsVector3());
        Up = Vector3.Normalize(pose.Y.AsVector3());
        Forward = Vector3.Normalize(pose.Z.AsVector3());

        var worldToView = new Matrix4x4(
            Right.X, Up.X, Forward.X, 0,
            Right.Y, Up.Y, Forward.Y, 0,
            Right.Z, Up.Z, Forward.Z, 0,
            -Vector3.Dot(Right, Position), -Vector3.Dot(Up, Position), -Vector3.Dot(Forward, Position), 1);
        WorldToClip = worldToView * lens.Projection();
    }

    /// <summary>The camera; null for the view of a light.</summary>
    public Camera? Camera { get; init; }

    /// <summary>
    /// Converts a point to viewport space: x and y run from 0 to 1 from the lower left; z is the
    /// view depth, negative behind the camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var offset = point - Position;
        float depth = Vector3.Dot(offset, Forward);
        var across = new Vector2(Vector3.Dot(offset, Right), Vector3.Dot(offset, Up));
        return new(across / (2 * lens.HalfSizeAt(depth == 0 ? 1e-6f : depth)) + new Vector2(0.5f), depth);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var across = (new Vector2(point.X, point.Y) * 2 - Vector2.One) * lens.HalfSizeAt(point.Z);
        return Position + Right * across.X + Up * across.Y + Forward * point.Z;
    }

    /// <summary>The fraction of the view's height that something of this size covers at that position.</summary>
    public float ScreenFraction(Vector3 position, float size) =>
        size / (2 * lens.HalfSizeAt(Vector3.Distance(position, Position) + 1e-6f).Y);

    /// <summary>Frustum culling: false if the bounds lie wholly outside one of the six planes.</summary>
    public bool Sees(in Bounds bounds)
    {
        var columns = Matrix4x4.Transpose(WorldToClip);
        return IsInFront(bounds, columns.W + columns.X) && IsInFront(bounds, columns.W - columns.X)
            && IsInFront(bounds, columns.W + columns.Y) && IsInFront(bounds, columns.W - columns.Y)
            && IsInFront(bounds, columns.W + columns.Z) && IsInFront(bounds, columns.W - columns.Z);
    }

    static bool IsInFront(in Bounds bounds, Vector4 plane)
    {
        var normal = plane.AsVector3();
        return Vector3.Dot(normal, bounds.Center) + Vector3.Dot(Vector3.Abs(normal), bounds.Size / 2) + plane.W >= 0;
    }
}
