namespace Linxi.Game;

/// <summary>A loop of edges: a shard of a pattern, the outline of several, or a hole.</summary>
public sealed class CShatterPoly
{
    /// <summary>Corners whose sine is below this count as straight.</summary>
    public const float StraightSine = 0.1f;

    const int MaxPasses = 401;
    const float FarAway = -10000;

    static readonly CShatterEdge ray = new(new(Vector3.Zero), new(Vector3.Zero));

    /// <summary>The index of the polygon in the pattern's list of polygons or of groups.</summary>
    public int id;

    /// <summary>The edges, in the order of the walk round the loop.</summary>
    public readonly List<CShatterEdge> edges = [];

    /// <summary>For each edge, whether it is walked from its first point to its second.</summary>
    public readonly List<bool> edgesDir = [];

    public CShatterPoly() { }

    public CShatterPoly(IEnumerable<CShatterEdge> loop) => AddRange(loop);

    /// <summary>Twice the signed area: positive counter-clockwise, with x to the right and z upwards.</summary>
    public float DotProduct
    {
        get
        {
            if (edges.Count < 2) return 0;
            float sum = 0;
            for (int i = 0; i < edges.Count; i++)
                sum += CShatterEdge.Cross(GetPoint0(i).position, GetPoint0((i + 1) % edges.Count).position);
            return sum;
        }
    }

    /// <summary>The mean of the corners.</summary>
    public Vector3 centerPoint
    {
        get
        {
            var sum = Vector3.Zero;
            for (int i = 0; i < edges.Count; i++)
                sum += GetPoint0(i).position;
            return edges.Count == 0 ? sum : sum / edges.Count;
        }
    }

    public CShatterPoint GetPoint0(int i) => edgesDir[i] ? edges[i].point0 : edges[i].point1;

    public CShatterPoint GetPoint1(int i) => edgesDir[i] ? edges[i].point1 : edges[i].point0;

    public void AddEdge(CShatterEdge edge)
    {
        edges.Add(edge);
        edgesDir.Add(true);
    }

    /// <summary>Adds the edges in any order and direction, and turns them into one counter-clockwise walk.</summary>
    public void AddRange(IEnumerable<CShatterEdge> list)
    {
        edges.AddRange(list);
        OrderEdge(true);
    }

    /// <summary>
    /// Orders the edges into a walk, which grows backwards from the first one. Edges that don't join it are dropped.
    /// </summary>
    public void OrderEdge(bool edgeDir)
    {
        List<CShatterEdge> rest = [.. edges];
        edges.Clear();
        edgesDir.Clear();
        if (rest.Count == 0) return;
        AddEdge(rest[0]);
        rest.RemoveAt(0);
        for (int pass = 0; pass < MaxPasses && rest.Count > 0; pass++)
        {
            int start = GetPoint0(0).index;
            if (rest.Find(edge => edge.Has(start)) is not { } previous) break;
            edges.Insert(0, previous);
            edgesDir.Insert(0, previous.point0.index != start);
            rest.Remove(previous);
        }
        Normalize(edgeDir);
    }

    /// <summary>Makes the walk counter-clockwise, or clockwise.</summary>
    public void Normalize(bool tag)
    {
        if (DotProduct > 0 != tag) Reverse();
    }

    public void Reverse()
    {
        edges.Reverse();
        edgesDir.Reverse();
        for (int i = 0; i < edgesDir.Count; i++)
            edgesDir[i] = !edgesDir[i];
    }

    /// <summary>Drops the corners that are nearly straight, and makes new edges between the others.</summary>
    public void ReduceEdge()
    {
        List<CShatterPoint> corners = [.. edges.Select((_, i) => GetPoint0(i))];
        for (int i = corners.Count - 1; i >= 0; i--)
        {
            Vector3 previous = corners[(i + corners.Count - 1) % corners.Count].position, corner = corners[i].position;
            var next = corners[(i + 1) % corners.Count].position;
            if (Math.Abs(CShatterEdge.NormalizCross(previous - corner, next - corner)) < StraightSine) corners.RemoveAt(i);
        }
        edges.Clear();
        edgesDir.Clear();
        for (int i = 0; i < corners.Count; i++)
            AddEdge(new CShatterEdge(corners[i], corners[(i + 1) % corners.Count]));
    }

    /// <summary>Whether a point lies inside, by the number of times that a ray to the left crosses the outline.</summary>
    public bool ContainPoint(Vector3 point)
    {
        ray.point1.position = point;
        ray.point0.position = point with { X = FarAway };
        int count = 0;
        foreach (var edge in edges)
        {
            var crossing = ray.Cross(edge);
            bool rises = edge.point1.position.Z > edge.point0.position.Z;
            if (crossing == EdgeCrossType.Intersect
                || crossing == EdgeCrossType.PointOnEdge && rises != (ray.pointOnEdgeIndex == 0))
                count++;
        }
        return count % 2 == 1;
    }

    public void MarkEdges(int mark)
    {
        foreach (var edge in edges)
            edge.PolyEdgeCount = mark;
    }

    public void RecordEdge()
    {
        foreach (var edge in edges)
            edge.PolyEdgeCount++;
    }

    public override string ToString() => string.Join(' ', edges.Select((_, i) => GetPoint0(i).index));
}
