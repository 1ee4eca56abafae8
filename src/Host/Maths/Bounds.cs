/*
 * Holds a box as its two extreme corners and derives centre, size and distance from them. Boxes
 * are built by starting from Empty and widening with With, for which Empty is neutral: its
 * reversed corners lose every comparison.
 */
namespace Linxi.Host;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>A box that contains no point: the start for <see cref="With(Vector3)"/>.</summary>
    public static Bounds Empty => new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        var bounds = Empty;
        foreach (var point in points)
            bounds = bounds.With(point);
        // Without points the result is a box of no size at the origin, not the reversed Empty.
        return points.IsEmpty ? default : bounds;
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    /// <summary>
    /// Clamping gives the nearest point of the box, so the distance is 0 inside.
    /// </summary>
    public float DistanceTo(Vector3 point) => Vector3.Distance(point, Vector3.Clamp(point, Min, Max));

    /// <summary>The bounds of this box after a transformation.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        // Each row of the matrix is where one axis goes; the absolute values add up its reach. A
        // quarter turn about y makes a size of (4, 2, 1) into (1, 2, 4). Other angles give a box
        // larger than the turned one.
        var size = Vector4.Abs(matrix.X) * Size.X + Vector4.Abs(matrix.Y) * Size.Y + Vector4.Abs(matrix.Z) * Size.Z;
        return Around(Vector3.Transform(Center, matrix), size.AsVector3());
    }
}
