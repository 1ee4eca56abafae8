namespace Linxi.Game;

/// <summary>A precalculated mesh, relative to the point of the pane where it belongs.</summary>
public sealed class MeshStruct(Vector3 centerPoint, Vector3[] vertex, Vector2[] uv, int[] triangle, float weight)
{
    public Vector3 centerPoint { get; } = centerPoint;
    public Vector3[] vertex { get; } = vertex;
    public Vector2[] uv { get; } = uv;
    public int[] triangle { get; } = triangle;

    /// <summary>The mass of the piece, unless all pieces weigh the same.</summary>
    public float weight { get; } = weight;

    Vector3[] Normals => field ??= Mesh.NormalsOf(vertex, triangle);

    /// <summary>Creates a mesh of one colour. All meshes made from this share everything else.</summary>
    public Mesh ToMesh(Color color)
    {
        var colors = new Vector4[vertex.Length];
        Array.Fill(colors, color.Vector);
        return new Mesh(vertex, triangle) { Normals = Normals, Uvs = uv, Colors = colors };
    }
}
