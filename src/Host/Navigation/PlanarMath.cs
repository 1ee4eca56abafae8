namespace Linxi.Host;

/// <summary>2D geometry on the ground plane: the height of a point is ignored.</summary>
static class PlanarMath
{
    public static float Dot(Vector3 a, Vector3 b) => a.X * b.X + a.Z * b.Z;

    /// <summary>Positive when <paramref name="b"/> points to the left of <paramref name="a"/>.</summary>
    public static float Cross(Vector3 a, Vector3 b) => a.X * b.Z - a.Z * b.X;

    public static float DistanceSquared(Vector3 a, Vector3 b) => Dot(a - b, a - b);

    public static float Distance(Vector3 a, Vector3 b) => MathF.Sqrt(DistanceSquared(a, b));

    /// <summary>The horizontal direction from one point to another; zero where they coincide.</summary>
    public static Vector3 Direction(Vector3 from, Vector3 to) => (to - from).Flat.Normalized;

    /// <summary>A horizontal direction, rotated to the right by an angle in radians.</summary>
    public static Vector3 Rotated(Vector3 direction, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(direction.X * cos + direction.Z * sin, 0, direction.Z * cos - direction.X * sin);
    }

    public static Vector3 NearestOnSegment(Vector3 from, Vector3 to, Vector3 point)
    {
        float squared = DistanceSquared(from, to);
        return squared > 0 ? Vector3.Lerp(from, to, Math.Clamp(Dot(point - from, to - from) / squared, 0, 1)) : from;
    }
}
