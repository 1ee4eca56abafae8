namespace Linxi.Host;

/// <summary>The shape of a view. HalfSize is half its width and height: at a distance of 1, unless it is orthographic.</summary>
public readonly record struct Lens(bool Orthographic, Vector2 HalfSize, float Near, float Far)
{
    public Vector2 HalfSizeAt(float distance) => Orthographic ? HalfSize : HalfSize * distance;

    public Matrix4x4 Projection()
    {
        var projection = Matrix4x4.CreateScale(1 / HalfSize.X, 1 / HalfSize.Y, (Orthographic ? 2 : Far + Near) / (Far - Near));
        projection.M43 = -(Orthographic ? Far + Near : 2 * Far * Near) / (Far - Near);
        (projection.M34, projection.M44) = Orthographic ? (0, 1) : (1, 0);
        return projection;
    }
}

/// <summary>What a camera sees at one moment. The only place that knows how OpenGL's space differs from ours.</summary>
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

    /// <summary>Null for the view of a light.</summary>
    public Camera? Camera { get; init; }

    /// <summary>x and y from 0 to 1, counted from the lower left; z is the distance ahead, negative behind the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var offset = point - Position;
        float distance = Vector3.Dot(offset, Forward);
        var across = new Vector2(Vector3.Dot(offset, Right), Vector3.Dot(offset, Up));
        return new(across / (2 * lens.HalfSizeAt(distance == 0 ? 1e-6f : distance)) + new Vector2(0.5f), distance);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var across = (new Vector2(point.X, point.Y) * 2 - Vector2.One) * lens.HalfSizeAt(point.Z);
        return Position + Right * across.X + Up * across.Y + Forward * point.Z;
    }

    /// <summary>The share of the picture's height that a thing of this size fills at that place.</summary>
    public float ShareOfHeight(Vector3 place, float size) =>
        size / (2 * lens.HalfSizeAt(Vector3.Distance(place, Position) + 1e-6f).Y);

    public bool Sees(in Box box)
    {
        var columns = Matrix4x4.Transpose(WorldToClip);
        return Reaches(box, columns.W + columns.X) && Reaches(box, columns.W - columns.X)
            && Reaches(box, columns.W + columns.Y) && Reaches(box, columns.W - columns.Y)
            && Reaches(box, columns.W + columns.Z) && Reaches(box, columns.W - columns.Z);
    }

    static bool Reaches(in Box box, Vector4 plane)
    {
        var normal = plane.AsVector3();
        return Vector3.Dot(normal, box.Center) + Vector3.Dot(Vector3.Abs(normal), box.Size / 2) + plane.W >= 0;
    }
}
