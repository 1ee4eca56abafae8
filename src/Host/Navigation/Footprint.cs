namespace Linxi.Host;

/// <summary>The upright box that an obstacle takes out of the walkable surface.</summary>
readonly record struct Footprint(Vector3 Center, Vector3 Forward, Vector3 HalfSize)
{
    const float OnTheLine = 0.004f;

    Vector3 Right => new(Forward.Z, 0, -Forward.X);

    /// <summary>
    /// What is left of convex polygons. The four cuts run through the whole surface,
    /// so that the pieces on both sides of an edge still end in the same corners.
    /// </summary>
    public IEnumerable<Vector3[]> CutFrom(IEnumerable<Vector3[]> polygons)
    {
        var box = this;
        var (across, along) = (Right * HalfSize.X, Forward * HalfSize.Z);
        foreach (var toSide in new[] { across, -across, along, -along })
            polygons = polygons.SelectMany(polygon => Split(polygon, box.Center + toSide, toSide.Normalized));
        return polygons.Where(polygon => !box.Contains(polygon.Aggregate(Vector3.Add) / polygon.Length));
    }

    bool Contains(Vector3 point)
    {
        var offset = point - Center;
        return Math.Abs(Plan.Dot(offset, Right)) < HalfSize.X && Math.Abs(Plan.Dot(offset, Forward)) < HalfSize.Z
            && Math.Abs(offset.Y) < HalfSize.Y;
    }

    static Vector3[][] Split(Vector3[] polygon, Vector3 onLine, Vector3 normal)
    {
        float[] sides = [.. polygon.Select(Side)];
        if (sides.Min() >= 0 || sides.Max() <= 0) return [polygon];
        List<Vector3> before = [], behind = [];
        for (int i = 0; i < polygon.Length; i++)
        {
            int next = (i + 1) % polygon.Length;
            if (sides[i] >= 0) before.Add(polygon[i]);
            if (sides[i] <= 0) behind.Add(polygon[i]);
            if (sides[i] * sides[next] >= 0) continue;
            // Always measured from the same end: both cells of an edge must get the very same point.
            var (a, b) = sides[i] > 0 ? (i, next) : (next, i);
            var cut = Vector3.Lerp(polygon[a], polygon[b], sides[a] / (sides[a] - sides[b]));
            before.Add(cut);
            behind.Add(cut);
        }
        return [[.. before], [.. behind]];

        float Side(Vector3 corner) => Plan.Dot(corner - onLine, normal) is var side && Math.Abs(side) >= OnTheLine ? side : 0;
    }
}
