namespace Linxi.Host;

/// <summary>A convex polygon of the nav mesh. Seen from above, its inside lies to the left of every edge.</summary>
sealed class NavPolygon
{
    readonly Vector3 normal;

    public NavPolygon(Vector3[] vertices)
    {
        normal = AreaNormal(vertices);
        if (normal.Y > 0) Array.Reverse(vertices);
        Vertices = vertices;
        Neighbours = new NavPolygon?[vertices.Length];
        Min = vertices.Aggregate(Vector3.Min);
        Max = vertices.Aggregate(Vector3.Max);
    }

    public Vector3[] Vertices { get; }

    /// <summary>The polygon across the edge that begins at the vertex of the same index; null at a border.</summary>
    public NavPolygon?[] Neighbours { get; }

    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public int Index { get; set; }

    /// <summary>The connected component of the nav mesh: polygons of one island can reach one another.</summary>
    public int Island { get; set; }

    public static bool HasArea(Vector3[] vertices) => Math.Abs(AreaNormal(vertices).Y) > 1e-7f;

    public (Vector3 From, Vector3 To) Edge(int index) =>
        (Vertices[index], Vertices[index + 1 == Vertices.Length ? 0 : index + 1]);

    public bool Contains(Vector3 point)
    {
        for (int i = 0; i < Vertices.Length; i++)
        {
            var (from, to) = Edge(i);
            if (PlanarMath.Cross(to - from, point - from) < 0) return false;
        }
        return true;
    }

    /// <summary>The nearest point of the polygon, as seen from above.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        if (Contains(point)) return point with { Y = HeightAt(point) };
        var nearest = Vertices[0];
        for (int i = 0; i < Vertices.Length; i++)
        {
            var (from, to) = Edge(i);
            var candidate = PlanarMath.NearestOnSegment(from, to, point);
            if (PlanarMath.DistanceSquared(candidate, point) < PlanarMath.DistanceSquared(nearest, point))
                nearest = candidate;
        }
        return nearest;
    }

    float HeightAt(Vector3 point)
    {
        var offset = point - Vertices[0];
        return Math.Clamp(Vertices[0].Y - (normal.X * offset.X + normal.Z * offset.Z) / normal.Y, Min.Y, Max.Y);
    }

    static Vector3 AreaNormal(Vector3[] vertices)
    {
        var sum = Vector3.Zero;
        for (int i = 2; i < vertices.Length; i++)
            sum += Vector3.Cross(vertices[i - 1] - vertices[0], vertices[i] - vertices[0]);
        return sum;
    }
}

/// <summary>A point on the nav mesh, with its polygon.</summary>
readonly record struct NavPoint(NavPolygon Polygon, Vector3 Position);
