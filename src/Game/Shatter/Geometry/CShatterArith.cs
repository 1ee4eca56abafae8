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
            AddWall(mesh, faces.Outer, isOutSide: true, layerCount: 1, currentLayer: 0, pattern.ignoredSideoList);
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
