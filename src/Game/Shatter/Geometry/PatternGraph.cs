namespace Linxi.Game;

/// <summary>The points, edges and polygons of a pattern, linked to each other.</summary>
public sealed class PatternGraph
{
    readonly ShatterPattern pattern;
    readonly CShatterEdge?[,] runTimeConnection;

    public PatternGraph(ShatterPattern pattern)
    {
        this.pattern = pattern;
        runTimePointData = [.. pattern.editorBorderPoint, .. pattern.editorInnerPoint];
        runTimeConnection = new CShatterEdge?[runTimePointData.Count, runTimePointData.Count];
        foreach (var (p0, p1) in pattern.editorAllEdgesStruct)
        {
            var edge = new CShatterEdge(runTimePointData[p0], runTimePointData[p1]);
            runTimeEdge.Add(edge);
            runTimeConnection[p0, p1] = runTimeConnection[p1, p0] = edge;
        }
        foreach (var (id, loop) in pattern.polyData.Index())
            runTimePoly.Add(new CShatterPoly(loop.Sides.Select(side => runTimeConnection[side.From, side.To]!)) { id = id });
    }

    public List<CShatterPoint> runTimePointData { get; }
    public List<CShatterEdge> runTimeEdge { get; } = [];

    /// <summary>The polygons that still stand.</summary>
    public List<CShatterPoly> runTimePoly { get; } = [];

    /// <summary>The outline of each group of polygons that falls as one.</summary>
    public List<CShatterPoly> InitBigGroup() => [.. pattern.polyBreakGroup.Select((group, id) => OutlineOf(group, id))];

    /// <summary>
    /// The polygons that have lost their hold: those with no way to the border, and those that are disconnected from the rest.
    /// </summary>
    public List<CShatterPoly> SearchEdgeNoConnect(Rng rng)
    {
        List<CShatterPoly> falling = [.. runTimePoly];
        runTimePoly.ForEach(poly => poly.MarkEdges(0));
        Flood(falling, poly => poly.edges.Exists(edge => edge.PolyEdgeCount != 0 || IsAtBorder(edge)));

        var reached = runTimePoly.Except(falling).ToList();
        if (reached.Count < 2) return falling;
        reached.ForEach(poly => poly.MarkEdges(0));
        int seed = rng.Range(0, 2);
        reached[seed].MarkEdges(1);
        reached.RemoveAt(seed);
        Flood(reached, poly => poly.edges.Exists(edge => edge.PolyEdgeCount > 0));
        return [.. falling, .. reached];
    }

    CShatterPoly OutlineOf(PolyStruct group, int id)
    {
        var polygons = group.edgeIndex.ConvertAll(polygon => runTimePoly[polygon]);
        var loops = CShatterArith.FindLoops(polygons, runTimeEdge, runTimePointData);
        var outline = loops.Select(loop => new CShatterPoly(loop)).MaxBy(loop => loop.DotProduct)!;
        outline.id = id;
        return outline;
    }

    bool IsAtBorder(CShatterEdge edge) => Math.Min(edge.point0.index, edge.point1.index) < pattern.editorBorderPoint.Count;

    /// <summary>Removes all polygons that the flood fill reaches from the list, and marks their edges.</summary>
    static void Flood(List<CShatterPoly> dry, Predicate<CShatterPoly> isReached)
    {
        int before;
        do
        {
            before = dry.Count;
            for (int i = dry.Count - 1; i >= 0; i--)
            {
                if (!isReached(dry[i])) continue;
                dry[i].MarkEdges(1);
                dry.RemoveAt(i);
            }
        }
        while (dry.Count < before);
    }
}
