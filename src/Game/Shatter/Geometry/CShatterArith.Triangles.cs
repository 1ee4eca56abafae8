namespace Linxi.Game;

public sealed partial class CShatterArith
{
    /// <summary>Whether two points of an outline are joined by an edge, and whether the triangle walk has used it.</summary>
    enum Join : byte { Undecided, NoConnect, Connect, ConnectUse }

    /// <summary>A face that looks upwards, with its outline and holes.</summary>
    sealed record Faces(
        CShatterPoly Outer, List<CShatterPoly> Holes, List<Vector3> Points, List<Vector2> Uvs, List<int> Triangles);

    Faces GeneratePolys(List<List<CShatterEdge>> loops)
    {
        // The largest loop is the outline.
        var polys = loops.ConvertAll(loop => new CShatterPoly(loop)).OrderBy(poly => poly.DotProduct).ToList();
        var outer = polys[^1];
        outer.ReduceEdge();

        List<CShatterPoint> points = [];
        foreach (var poly in polys)
        {
            for (int i = 0; i < poly.edges.Count; i++)
            {
                if (!points.Contains(poly.GetPoint0(i))) points.Add(poly.GetPoint0(i));
                if (!points.Contains(poly.GetPoint1(i))) points.Add(poly.GetPoint1(i));
            }
        }

        var table = new Join[points.Count, points.Count];
        List<CShatterEdge> edges = [.. polys.SelectMany(poly => poly.edges)];
        foreach (var edge in edges)
            Connect(table, points.IndexOf(edge.point0), points.IndexOf(edge.point1), Join.Connect);
        polys.Remove(outer);
        AddInnerEdges(table, points, edges, outer, polys);

        return new Faces(outer, polys, points.ConvertAll(point => point.position),
            points.ConvertAll(point => frame.GetUv(point.position)), BuildTriangle(table, points, edges[0], polys));
    }

    /// <summary>Joins all points that see each other within the face, as long as no two edges cross.</summary>
    static void AddInnerEdges(
        Join[,] table, List<CShatterPoint> points, List<CShatterEdge> edges, CShatterPoly outer, List<CShatterPoly> holes)
    {
        for (int j = 0; j < points.Count; j++)
        {
            for (int k = j + 1; k < points.Count; k++)
            {
                if (table[j, k] != Join.Undecided) continue;
                var candidate = new CShatterEdge(points[k], points[j]);
                bool connects = CheckEdgeConnect(candidate, edges, outer, holes);
                Connect(table, j, k, connects ? Join.Connect : Join.NoConnect);
                if (connects) edges.Add(candidate);
            }
        }
    }

    static bool CheckEdgeConnect(
        CShatterEdge candidate, List<CShatterEdge> edges, CShatterPoly outer, List<CShatterPoly> holes)
    {
        foreach (var edge in edges)
        {
            if (candidate.Cross(edge) is EdgeCrossType.Intersect or EdgeCrossType.SuperPosition or EdgeCrossType.PointOnEdge)
                return false;
        }
        var middle = (candidate.point0.position + candidate.point1.position) / 2;
        return outer.ContainPoint(middle) && !holes.Exists(hole => hole.ContainPoint(middle));
    }

    /// <summary>Triangulates the face, by a walk from edge to edge.</summary>
    static List<int> BuildTriangle(Join[,] table, List<CShatterPoint> points, CShatterEdge seed, List<CShatterPoly> holes)
    {
        List<int> triangles = [];
        var queue = new Queue<(int From, int To)>([(points.IndexOf(seed.point0), points.IndexOf(seed.point1))]);
        Connect(table, queue.Peek().From, queue.Peek().To, Join.ConnectUse);
        while (queue.TryDequeue(out var edge))
        {
            for (int i = 0; i < points.Count; i++)
            {
                if (table[edge.From, i] != Join.Connect || table[edge.To, i] != Join.Connect) continue;
                Vector3 a = points[edge.From].position, b = points[edge.To].position, c = points[i].position;
                if (points.Exists(point => !IsCorner(point.position) && TriangleContain(point.position, a, b, c))) continue;
                queue.Enqueue((edge.From, i));
                queue.Enqueue((edge.To, i));

                // Three edges of a small hole make a triangle, too.
                if (holes.Exists(hole => hole.ContainPoint((a + b + c) / 3))) continue;
                if (CShatterEdge.Cross(b - a, c - a) >= 0) triangles.AddRange(edge.From, i, edge.To);
                else triangles.AddRange(edge.From, edge.To, i);

                bool IsCorner(Vector3 point) => point == a || point == b || point == c;
            }
            Connect(table, edge.From, edge.To, Join.ConnectUse);
        }
        return triangles;
    }

    /// <summary>Whether a point lies in a triangle or on its sides.</summary>
    static bool TriangleContain(Vector3 point, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        var (low, high) = (Vector3.Min(p0, Vector3.Min(p1, p2)), Vector3.Max(p0, Vector3.Max(p1, p2)));
        if (point.X < low.X || point.X > high.X || point.Z < low.Z || point.Z > high.Z) return false;

        Vector3 a = p2 - p0, b = p1 - p0, c = point - p0;
        float aa = CShatterEdge.Dot(a, a), bb = CShatterEdge.Dot(b, b), ab = CShatterEdge.Dot(a, b);
        float ac = CShatterEdge.Dot(a, c), bc = CShatterEdge.Dot(b, c), scale = 1 / (aa * bb - ab * ab);
        float u = scale * (bb * ac - ab * bc), w = scale * (aa * bc - ab * ac);
        return u >= 0 && w >= 0 && u + w <= 1;
    }

    static void Connect(Join[,] table, int from, int to, Join join) => table[from, to] = table[to, from] = join;
}
