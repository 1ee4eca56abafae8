namespace Linxi.Game;

public sealed partial class CShatterArith
{
    /// <summary>The outlines of the polygons' union, holes included, each as an unordered list of edges.</summary>
    public static List<List<CShatterEdge>> FindLoops(
        List<CShatterPoly> polys, List<CShatterEdge> allEdges, List<CShatterPoint> allPoints)
    {
        foreach (var edge in allEdges)
            edge.PolyEdgeCount = 0;
        foreach (var poly in polys)
            poly.RecordEdge();
        var boundary = allEdges.FindAll(edge => edge.PolyEdgeCount == 1);

        List<List<CShatterEdge>> components = [], loops = [];
        while (boundary.Count > 0)
            components.Add(TakeComponent(boundary));
        for (int i = components.Count - 1; i >= 0; i--)
            FindMinLoops(components[i], allPoints, loops);
        return loops;
    }

    /// <summary>Removes the first edge from the boundary, with all that are connected to it.</summary>
    static List<CShatterEdge> TakeComponent(List<CShatterEdge> boundary)
    {
        List<CShatterEdge> component = [boundary[0]];
        List<int> frontier = [boundary[0].point0.index, boundary[0].point1.index], visited = [];
        boundary.RemoveAt(0);
        bool IsNew(CShatterPoint point) => !frontier.Contains(point.index) && !visited.Contains(point.index);

        while (frontier.Count > 0)
        {
            int at = frontier[0];
            for (int i = boundary.Count - 1; i >= 0; i--)
            {
                var edge = boundary[i];
                if (!edge.Has(at)) continue;
                boundary.RemoveAt(i);
                component.Add(edge);
                if (IsNew(edge.point0)) frontier.Add(edge.point0.index);
                else if (IsNew(edge.point1)) frontier.Add(edge.point1.index);
            }
            frontier.Remove(at);
            visited.Add(at);
        }
        return component;
    }

    /// <summary>Splits a component, whose loops may touch at points, into the shortest loops.</summary>
    static void FindMinLoops(List<CShatterEdge> component, List<CShatterPoint> allPoints, List<List<CShatterEdge>> loops)
    {
        while (component.Count > 0)
        {
            var table = new CShatterEdge?[allPoints.Count, allPoints.Count];
            foreach (var edge in component)
            {
                Connect(table, edge, edge);
                edge.point0.ForgetPath();
                edge.point1.ForgetPath();
            }
            var seed = component[0];
            ConstructMinDistance(seed, allPoints, table);

            component.Remove(seed);
            List<CShatterEdge> loop = [seed];
            for (var point = seed.point1; point.lastPoint is { } last; point = last)
            {
                var edge = table[point.index, last.index]!;
                loop.Add(edge);
                component.Remove(edge);
            }
            loops.Add(loop);
        }
    }

    /// <summary>A breadth-first search from one end of an edge that may not use the edge itself.</summary>
    static void ConstructMinDistance(CShatterEdge edge, List<CShatterPoint> allPoints, CShatterEdge?[,] table)
    {
        edge.point0.minDist = 0;
        List<int> open = [edge.point0.index], closed = [];
        Connect(table, edge, null);
        while (open.Count > 0)
        {
            int current = open[0];
            open.RemoveAt(0);
            closed.Add(current);
            for (int i = 0; i < allPoints.Count; i++)
            {
                if (table[current, i] == null || closed.Contains(i)) continue;
                var (from, to) = (allPoints[current], allPoints[i]);
                if (to.minDist > from.minDist + 1)
                {
                    to.minDist = from.minDist + 1;
                    to.lastPoint = from;
                }
                if (!open.Contains(i)) open.Add(i);
            }
        }
        Connect(table, edge, edge);
    }

    static void Connect(CShatterEdge?[,] table, CShatterEdge between, CShatterEdge? edge) =>
        table[between.point0.index, between.point1.index] = table[between.point1.index, between.point0.index] = edge;
}
