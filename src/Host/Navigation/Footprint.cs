namespace Linxi.Host;

/// <summary>The upright box that an obstacle carves out of the nav mesh.</summary>
readonly record struct Footprint(Vector3 Center, Vector3 Forward, Vector3 HalfSize)
{
    const float Tolerance = 0.004f;

    Vector3 Right => new(Forward.Z, 0, -Forward.X);

    /// <summary>
    /// Subtracts the box from convex polygons. The four cuts run through the whole mesh,
    /// so that the pieces on both sides of an edge still share their vertices.
    /// </summary>
    public IEnumerable<Vector3[]> CarveFrom(IEnumerable<Vector3[]> polygons)
    {
        var footprint = this;
        var (across, along) = (Right * HalfSize.X, Forward * HalfSize.Z);
        foreach (var toSide in new[] { across, -across, along, -along })
            polygons = polygons.SelectMany(polygon => Split(polygon, footprint.Center + toSide, toSide.Normalized));
        return polygons.Where(polygon => !footprint.Contains(polygon.Aggregate(Vector3.Add) / polygon.Length));
    }

    bool Contains(Vector3 point)
    {
        var offset = point - Center;
        return Math.Abs(PlanarMath.Dot(offset, Right)) < HalfSize.X && Math.Abs(PlanarMath.Dot(offset, Forward)) < HalfSize.Z
            && Math.Abs(offset.Y) < HalfSize.Y;
    }

    static Vector3[][] Split(Vector3[] polygon, Vector3 pointOnLine, Vector3 normal)
    {
        float[] sides = [.. polygon.Select(Side)];
        if (sides.Min() >= 0 || sides.Max() <= 0) return [polygon];
        List<Vector3> front = [], back = [];
        for (int i = 0; i < polygon.Length; i++)
        {
            int next = (i + 1) % polygon.Length;
            if (sides[i] >= 0) front.Add(polygon[i]);
            if (sides[i] <= 0) back.Add(polygon[i]);
            if (sides[i] * sides[next] >= 0) continue;
            // Always interpolated from the same end: both polygons of an edge must get exactly the same vertex.
            var (a, b) = sides[i] > 0 ? (i, next) : (next, i);
            var cut = Vector3.Lerp(polygon[a], polygon[b], sides[a] / (sides[a] - sides[b]));
            front.Add(cut);
            back.Add(cut);
        }
        return [[.. front], [.. back]];

        float Side(Vector3 vertex)
        {
            float side = PlanarMath.Dot(vertex - pointOnLine, normal);
            return Math.Abs(side) >= Tolerance ? side : 0;
        }
    }
}
