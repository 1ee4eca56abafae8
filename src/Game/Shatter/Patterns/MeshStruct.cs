namespace Linxi.Game;

/// <summary>A mesh worked out beforehand, around the point of the pane where it belongs.</summary>
public sealed class MeshStruct(Vector3 centerPoint, Vector3[] vertex, Vector2[] uv, int[] triangle, float weight)
{
    public Vector3 centerPoint { get; } = centerPoint;
    public Vector3[] vertex { get; } = vertex;
    public Vector2[] uv { get; } = uv;
    public int[] triangle { get; } = triangle;

    /// <summary>Its mass, unless all pieces weigh the same.</summary>
    public float weight { get; } = weight;

    Vector3[] Normals => field ??= Mesh.NormalsOf(vertex, triangle);

    /// <summary>All meshes made from this share everything but the colour.</summary>
    public Mesh ToMesh(Color color)
    {
        var colors = new Vector4[vertex.Length];
        Array.Fill(colors, color.Vector);
        return new Mesh(vertex, triangle) { Normals = Normals, Uvs = uv, Colors = colors };
    }
}
