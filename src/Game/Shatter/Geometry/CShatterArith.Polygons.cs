namespace Linxi.Game;

// The search for the polygons of a drawn pattern. It walks every path, so it is for the tool only.
public sealed partial class CShatterArith
{
    const int MostEdges = 9;

    /// <summary>Finds the polygons between the border and the ring, and from there inwards the others.</summary>
    public static List<PolyStruct> AdvanceFloodGood(ShatterPattern pattern)
    {
        if (pattern.preSetPoly is not { } ring) throw new InvalidDataException("Set Poly please!!!");
        int border = pattern.editorBorderPoint.Count;
        List<CShatterPoint> points = [.. pattern.editorBorderPoint, .. pattern.editorInnerPoint];

        // How many polygons may still take each edge.
        int[,] uses = new int[points.Count, points.Count], ringUses = new int[points.Count, points.Count];
        foreach (var (p0, p1) in pattern.editorAllEdgesStruct)
        {
            bool isBorder = p0 < border && p1 < border;
            Set(uses, p0, p1, isBorder ? 1 : 2);
            if (IsNearBorder(p0) && IsNearBorder(p1)) Set(ringUses, p0, p1, isBorder || p0 >= border && p1 >= border ? 1 : 2);
        }
        foreach (var (from, to) in ring.Sides)
            if (uses[from, to] == 0) throw new InvalidDataException($"{from} not connect {to}");

        var search = new LoopSearch(points);
        var polygons = SearchBorderPolys(search, ringUses, depth: border + ring.edgeIndex.Count);
        List<int> frontier = [];
        foreach (var polygon in polygons)
        {
            foreach (var (from, to) in polygon.Sides)
                Set(uses, from, to, uses[from, to] - 1);
            frontier.AddRange(polygon.edgeIndex.Where(point => point >= border && !frontier.Contains(point)));
        }
        SearchInnerPolys(search, frontier, uses, polygons);
        return polygons;

        bool IsNearBorder(int point) => point < border || ring.edgeIndex.Contains(point);
    }

    static List<PolyStruct> SearchBorderPolys(LoopSearch search, int[,] uses, int depth)
    {
        List<PolyStruct> found = [];
        for (int from = 1; from < uses.GetLength(0); from++)
        {
            for (int to = 0; to < from; to++)
            {
                if (uses[from, to] <= 0 || search.Smallest(uses, from, to, depth) is not { } loop) continue;
                found.Add(loop);
                foreach (var (a, b) in loop.Sides)
                    Set(uses, a, b, Math.Max(0, uses[a, b] - 1));
            }
        }
        return found;
    }

    /// <param name="frontier">The points that have edges with a side not yet taken.</param>
    static void SearchInnerPolys(LoopSearch search, List<int> frontier, int[,] uses, List<PolyStruct> found)
    {
        while (frontier.Count > 0)
        {
            int from = frontier[0];
            frontier.RemoveAt(0);
            for (int to = 0; to < uses.GetLength(0); to++)
            {
                if (uses[from, to] <= 0 || !frontier.Contains(to)) continue;
                PolyStruct? loop = null;
                for (int depth = 2; loop == null && depth <= MostEdges; depth++)
                    loop = search.Smallest(uses, from, to, depth);
                if (loop == null) continue;
                found.Add(loop);
                foreach (var (a, b) in loop.Sides)
                    TakeSide(frontier, uses, a, b);
            }
        }
    }

    static void TakeSide(List<int> frontier, int[,] uses, int a, int b)
    {
        if (uses[a, b] == 2)
        {
            foreach (int point in (ReadOnlySpan<int>)[a, b])
            {
                if (!frontier.Contains(point)) frontier.Add(point);
                else if (!CheckPointConnection(point, uses)) frontier.Remove(point);
            }
        }
        Set(uses, a, b, Math.Clamp(uses[a, b] - 1, 0, 1));
    }

    static bool CheckPointConnection(int point, int[,] uses)
    {
        for (int i = 0; i < uses.GetLength(0); i++)
            if (uses[point, i] > 0) return true;
        return false;
    }

    static void Set(int[,] table, int from, int to, int value) => table[from, to] = table[to, from] = value;

    /// <summary>Finds the loop of the smallest area through an edge.</summary>
    sealed class LoopSearch(List<CShatterPoint> points)
    {
        readonly List<int> path = [];
        List<int>? pointIndex;
        float pointIndexSize;

        public PolyStruct? Smallest(int[,] uses, int from, int to, int depth)
        {
            pointIndex = null;
            pointIndexSize = float.MaxValue;
            path.Clear();
            path.Add(from);
            int kept = uses[from, to];
            Set(uses, from, to, 0);
            SearchBorderMinArea(uses, from, to, depth);
            Set(uses, from, to, kept);
            return pointIndex == null ? null : new PolyStruct(pointIndex);
        }

        void SearchBorderMinArea(int[,] uses, int from, int dest, int depth)
        {
            if (depth <= 0) return;
            for (int i = 0; i < points.Count; i++)
            {
                int kept = uses[from, i];
                if (kept <= 0) continue;
                if (i == dest) Compare(dest);
                else if (!path.Contains(i))
                {
                    Set(uses, from, i, 0);
                    path.Add(i);
                    SearchBorderMinArea(uses, i, dest, depth - 1);
                    path.RemoveAt(path.Count - 1);
                    Set(uses, from, i, kept);
                }
            }
        }

        void Compare(int dest)
        {
            float area = 0;
            int previous = path[0];
            for (int i = -1; i < path.Count; i++)
            {
                int next = i < 0 ? dest : path[path.Count - 1 - i];
                area += CShatterEdge.Cross(points[previous].position, points[next].position);
                previous = next;
            }
            if (Math.Abs(area) >= pointIndexSize) return;
            pointIndexSize = Math.Abs(area);
            pointIndex = [dest, .. Enumerable.Reverse(path)];
        }
    }
}
