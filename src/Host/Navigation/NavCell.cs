namespace Linxi.Host;

/// <summary>A convex piece of the walkable surface. Seen from above, its inside lies to the left of every edge.</summary>
sealed class NavCell
{
    readonly Vector3 normal;

    public NavCell(Vector3[] corners)
    {
        normal = AreaNormal(corners);
        if (normal.Y > 0) Array.Reverse(corners);
        Corners = corners;
        Neighbours = new NavCell?[corners.Length];
        Min = corners.Aggregate(Vector3.Min);
        Max = corners.Aggregate(Vector3.Max);
    }

    public Vector3[] Corners { get; }

    /// <summary>The cell behind the edge that begins at the corner of the same index; none at a border.</summary>
    public NavCell?[] Neighbours { get; }

    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public int Index { get; set; }

    /// <summary>Cells of one island can be reached from one another.</summary>
    public int Island { get; set; }

    public static bool HasArea(Vector3[] corners) => Math.Abs(AreaNormal(corners).Y) > 1e-7f;

    public (Vector3 From, Vector3 To) Edge(int index) => (Corners[index], Corners[index + 1 == Corners.Length ? 0 : index + 1]);

    public bool Covers(Vector3 point)
    {
        for (int i = 0; i < Corners.Length; i++)
        {
            var (from, to) = Edge(i);
            if (Plan.Cross(to - from, point - from) < 0) return false;
        }
        return true;
    }

    /// <summary>The point of the cell that is nearest as seen from above.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        if (Covers(point)) return point with { Y = HeightAt(point) };
        var nearest = Corners[0];
        for (int i = 0; i < Corners.Length; i++)
        {
            var (from, to) = Edge(i);
            var candidate = Plan.NearestOnSegment(from, to, point);
            if (Plan.DistanceSquared(candidate, point) < Plan.DistanceSquared(nearest, point))
                nearest = candidate;
        }
        return nearest;
    }

    float HeightAt(Vector3 point)
    {
        var offset = point - Corners[0];
        return Math.Clamp(Corners[0].Y - (normal.X * offset.X + normal.Z * offset.Z) / normal.Y, Min.Y, Max.Y);
    }

    static Vector3 AreaNormal(Vector3[] corners)
    {
        var sum = Vector3.Zero;
        for (int i = 2; i < corners.Length; i++)
            sum += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
        return sum;
    }
}

/// <summary>A point of the walkable surface, with the cell that it lies in.</summary>
readonly record struct NavPoint(NavCell Cell, Vector3 Position);
