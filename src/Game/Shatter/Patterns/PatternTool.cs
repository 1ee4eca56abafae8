/*
 * Turns each pattern drawing among the assets into a binary file of pieces beside it. Run passes a
 * drawing to Precalculate, which checks it, searches for polygons if it lists none, checks those,
 * and only then builds the meshes. The order matters, because PatternGraph uses point and edge
 * numbers as direct indices and relies on the checks before it. A mistake travels as an
 * InvalidDataException, which Run reports against its file before going on to the next.
 */
namespace Linxi.Game;

/// <summary>Precalculates the polygons, groups and meshes of patterns, and rejects those that could not break properly.</summary>
public static class PatternTool
{
    const float AreaTolerance = 1e-3f;

    /// <summary>Writes the pieces of every pattern of the content beside it.</summary>
    /// <returns>Whether all patterns were sound.</returns>
    public static bool Run()
    {
        bool areAllSound = true;
        foreach (var file in Assets.Files.Where(file => ShatterPattern.Extensions.Contains(file.Extension)).ToList())
        {
            try
            {
                byte[] pieces = Precalculate(ShatterPattern.ReadDrawing(file)).ToBytes();
                File.WriteAllBytes(Path.ChangeExtension(file.Location, ShatterMeshes.Extensions[0]), pieces);
            }
            catch (InvalidDataException mistake)
            {
                file.Report(mistake.Message);
                areAllSound = false;
            }
        }
        return areAllSound;
    }

    public static ShatterMeshes Precalculate(ShatterPattern pattern)
    {
        CheckDrawing(pattern);
        // Fills in the caller's pattern itself. Polygons that the drawing lists are kept, and both
        // kinds go through the same check.
        if (pattern.polyData.Count == 0) pattern.polyData = CShatterArith.AdvanceFloodGood(pattern);
        CheckPolygons(pattern);
        if (pattern.isBreakGroup) pattern.polyBreakGroup = CShatterArith.SearchGroupBorder(pattern);

        // Built only now, because the constructor copies the polygons out of the pattern. Nothing
        // is removed from runTimePoly here, so a polygon's place in it stays equal to its id, and
        // the lists of meshes below follow that numbering.
        var graph = new PatternGraph(pattern);
        var arith = new CShatterArith(pattern);
        return new ShatterMeshes
        {
            Fingerprint = pattern.Fingerprint,
            Polygons = pattern.polyData,
            Groups = pattern.polyBreakGroup,
            Intact = arith.CreateRemainMesh(graph.runTimePoly, graph),
            precalculateBorderMesh = pattern.canBorderBreak
                ? null
                : arith.CreateRemainMesh(graph.runTimePoly.FindAll(poly => pattern.IsFrame(poly.id)), graph),
            precalculateBreaksMesh = graph.runTimePoly.ConvertAll(poly =>
                pattern.CanBreak(poly.id) ? arith.CreateMesh(poly, pattern.Layers) : []),
            precalculateBigBreaksMesh = graph.InitBigGroup().ConvertAll(outline => arith.CreateMesh(outline, layers: 1)[0]),
        };
    }

    static void CheckDrawing(ShatterPattern pattern)
    {
        // Border points come first: with 4 of them, the first inner point has number 4.
        List<CShatterPoint> points = [.. pattern.editorBorderPoint, .. pattern.editorInnerPoint];
        List<CShatterEdge> edges = [];
        foreach (var (p0, p1) in pattern.editorAllEdgesStruct)
        {
            if (Math.Min(p0, p1) < 0 || Math.Max(p0, p1) >= points.Count)
                throw new InvalidDataException($"the edge {p0}-{p1} needs points from 0 to {points.Count - 1}");
            var edge = new CShatterEdge(points[p0], points[p1]);
            // Each edge meets only the earlier ones, so a pair is tested once. A shared end
            // passes, while a repeated edge, even reversed, counts as SuperPosition and is
            // rejected.
            if (EditorEdgeValide(edge, edges) is { } obstacle) throw new InvalidDataException($"the edge {p0}-{p1} {obstacle}");
            edges.Add(edge);
        }
        for (int i = 0; i < pattern.editorBorderPoint.Count; i++)
        {
            // The last point wraps to the first: 4 points need the edges 0-1, 1-2, 2-3 and 3-0,
            // each in either direction.
            int next = (i + 1) % pattern.editorBorderPoint.Count;
            if (!edges.Exists(edge => edge.Has(i) && edge.Has(next)))
                throw new InvalidDataException($"the border is open: {i} not connect {next}");
        }
        // Two points joined by one edge get through the loop above, since 0-1 also serves as 1-0,
        // and so does an empty border.
        if (pattern.editorBorderPoint.Count < 3) throw new InvalidDataException("the border needs three points");
    }

    /// <returns>What is wrong with a new edge, or null.</returns>
    static string? EditorEdgeValide(CShatterEdge edge, List<CShatterEdge> edges)
    {
        // Tested first, because Cross compares directions and an edge without length has none.
        if (Vector3.Distance(edge.point0.position, edge.point1.position) <= 0.001f) return "has no length";
        var crossed = edges.Find(other => other.Cross(edge)
            is EdgeCrossType.Intersect or EdgeCrossType.SuperPosition or EdgeCrossType.PointOnEdge);
        return crossed == null ? null : $"crosses or touches {crossed}";
    }

    static void CheckPolygons(ShatterPattern pattern)
    {
        // Equality of EdgeStruct depends on the order of its points, so each side is looked up
        // both ways round. PatternGraph later takes an edge for every side without a null check.
        var edges = pattern.editorAllEdgesStruct.ToHashSet();
        foreach (var loop in pattern.polyData.Concat(pattern.openings))
        {
            foreach (var (from, to) in loop.Sides)
            {
                if (!edges.Contains(new(from, to)) && !edges.Contains(new(to, from)))
                    throw new InvalidDataException($"the polygon {loop}: {from} not connect {to}");
            }
        }

        // Polygons and openings together must fill the border. The tolerance is relative: a border
        // of area 200 may be off by 0.2.
        float whole = Area(pattern, Enumerable.Range(0, pattern.editorBorderPoint.Count));
        float covered = pattern.polyData.Concat(pattern.openings).Sum(loop => Area(pattern, loop.edgeIndex));
        if (Math.Abs(covered - whole) > AreaTolerance * whole)
            throw new InvalidDataException($"its polygons cover {covered:0.###} of {whole:0.###}: a face was missed");

        var graph = new PatternGraph(pattern);
        if (SearchPolyNotConnect(graph) is [var loose, ..])
            throw new InvalidDataException($"the polygon {loose} has no way to the border");
    }

    static float Area(ShatterPattern pattern, IEnumerable<int> loop)
    {
        Vector3[] corners = [.. loop.Select(i => i < pattern.editorBorderPoint.Count
            ? pattern.editorBorderPoint[i].position
            : pattern.editorInnerPoint[i - pattern.editorBorderPoint.Count].position)];
        // Half the sum of the cross products of neighbouring corners. A square of side 2 with a
        // corner at the origin gives 0 + 4 + 4 + 0 = 8, so 4. The absolute value makes the
        // direction of the loop irrelevant.
        return Math.Abs(corners.Select((corner, i) => CShatterEdge.Cross(corner, corners[(i + 1) % corners.Length])).Sum()) / 2;
    }

    /// <summary>The polygons that no path along edges connects to the first point of the border.</summary>
    static List<CShatterPoly> SearchPolyNotConnect(PatternGraph graph)
    {
        // Polygons that share a side hold the same edge object, so Distinct leaves it once. Drawn
        // edges that belong to no polygon don't count as a path.
        var edgesAt = graph.runTimePoly.SelectMany(poly => poly.edges).Distinct()
            .SelectMany(edge => new[] { (edge.point0, edge), (edge.point1, edge) })
            .ToLookup(end => end.Item1, end => end.edge);
        HashSet<CShatterPoint> reached = [graph.runTimePointData[0]];
        var open = new Queue<CShatterPoint>(reached);
        while (open.TryDequeue(out var point))
        {
            // Add returns false for a point already reached, so each point is queued once at most
            // and the search ends.
            foreach (var edge in edgesAt[point])
                if (reached.Add(edge.Other(point))) open.Enqueue(edge.Other(point));
        }
        // One corner is enough, as a polygon's own edges link its corners to each other.
        return graph.runTimePoly.FindAll(poly => !reached.Contains(poly.GetPoint0(0)));
    }
}
