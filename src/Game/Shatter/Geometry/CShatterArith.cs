namespace Linxi.Game;

/// <summary>
/// Turns polygons of a pattern into meshes. The same pattern always gives the same vertices in the same order.
/// </summary>
public sealed partial class CShatterArith(ShatterPattern pattern)
{
    readonly TextureFrame frame = new(pattern);

    float thick => pattern.thick;

    /// <summary>The mesh of the standing polygons: back, front, the walls of their holes, and the outer wall.</summary>
    public MeshStruct CreateRemainMesh(List<CShatterPoly> polys, PatternGraph graph)
    {
        var faces = GeneratePolys(FindLoops(polys, graph.runTimeEdge, graph.runTimePointData));
        var mesh = new MeshBuilder();
        if (!pattern.isRemainDoubleFace)
        {
            mesh.Append(faces.Points, faces.Uvs, faces.Triangles);
            return mesh.Build();
        }
        AddFaces(mesh, faces, -thick / 2, thick / 2);
        if (pattern.isRemainInnerSideExist)
        {
            foreach (var hole in faces.Holes)
                AddWall(mesh, hole, isOutSide: false, layerCount: 1, currentLayer: 0, open: []);
        }
        if (pattern.isRemainOuterSideExist)
            AddWall(mesh, faces.Outer, isOutSide: true, layerCount: 1, currentLayer: 0, OpenSections(faces.Outer));
        return mesh.Build();
    }

    /// <summary>The meshes of one piece, one for each layer, each around its own centre.</summary>
    public List<MeshStruct> CreateMesh(CShatterPoly poly, int layers)
    {
        var faces = GeneratePolys([poly.edges]);
        var center = poly.centerPoint;
        float height = thick / layers;
        List<MeshStruct> meshes = [];
        for (int layer = 0; layer < layers; layer++)
        {
            float bottom = height * layer - thick / 2;
            var mesh = new MeshBuilder();
            if (pattern.isBreaksDoubleFace) AddFaces(mesh, faces, bottom, bottom + height);
            else mesh.Append(faces.Points, faces.Uvs, faces.Triangles);
            if (pattern.isBreaksOuterSideExist) AddWall(mesh, faces.Outer, isOutSide: true, layers, layer, open: []);
            meshes.Add(mesh.Build(center with { Y = bottom + height / 2 }, weight: Math.Abs(poly.DotProduct)));
        }
        return meshes;
    }

    static void AddFaces(MeshBuilder mesh, Faces faces, float bottom, float top)
    {
        int[] downwards = [.. faces.Triangles.Chunk(3).SelectMany(corners => new[] { corners[1], corners[0], corners[2] })];
        mesh.Append(faces.Points.ConvertAll(point => point with { Y = bottom }), faces.Uvs, downwards);
        mesh.Append(faces.Points.ConvertAll(point => point with { Y = top }), faces.Uvs, faces.Triangles);
    }

    /// <summary>The sections of the outline that lie on a side of the border which stays open.</summary>
    List<int> OpenSections(CShatterPoly outline)
    {
        int border = pattern.editorBorderPoint.Count, count = outline.edges.Count;
        int Corner(int i) => outline.GetPoint0(i % count).index;
        int Sides(int from, int to) => (to - from + border) % border;

        // Counted upwards, the corners start again once on the way round; counted downwards, more often.
        bool isUpwards = Enumerable.Range(0, count).Count(i => Corner(i + 1) < Corner(i)) == 1;
        return [.. Enumerable.Range(0, count).Where(i =>
        {
            var (first, last) = isUpwards ? (Corner(i), Corner(i + 1)) : (Corner(i + 1), Corner(i));
            return pattern.ignoredSideoList.Exists(side => Sides(first, side) < Sides(first, last));
        })];
    }

    // Each section has four vertices of its own, so that its edges stay sharp.
    void AddWall(MeshBuilder mesh, CShatterPoly poly, bool isOutSide, int layerCount, int currentLayer, List<int> open)
    {
        int count = poly.edges.Count;
        float height = thick / layerCount, bottom = height * currentLayer - thick / 2;
        List<Vector3> points = [];
        List<Vector2> uvs = [];
        for (int ring = 0; ring < 2; ring++)
        {
            float through = (ring + currentLayer) / (float)layerCount;
            for (int i = 0; i < count; i++)
            {
                points.Add(poly.GetPoint0(i).position with { Y = bottom + ring * height });
                points.Add(poly.GetPoint0((i + 1) % count).position with { Y = bottom + ring * height });
                uvs.AddRange(frame.GetSideUV(new(0, through)), frame.GetSideUV(new(1, through)));
            }
        }

        List<int> triangles = [];
        for (int i = 0; i < count; i++)
        {
            int low = 2 * i, high = 2 * (count + i);
            if (open.Contains(i)) continue;
            if (isOutSide) triangles.AddRange(high, high + 1, low + 1, high, low + 1, low);
            else triangles.AddRange(high + 1, high, low + 1, low + 1, high, low);
        }
        mesh.Append(points, uvs, triangles);
    }
}
