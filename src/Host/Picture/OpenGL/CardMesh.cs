using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A mesh on the graphics card. All have one layout, so that any shader can draw any mesh.</summary>
sealed class CardMesh : VertexArray
{
    static ReadOnlySpan<(VertexInput, int)> Layout => new[]
    {
        (VertexInput.Position, 3), (VertexInput.Normal, 3), (VertexInput.Uv, 2), (VertexInput.LightMapUv, 2),
        (VertexInput.Color, 4), (VertexInput.Bones, 4), (VertexInput.Weights, 4),
    };

    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Vector2 LightMapUv, Vector4 Color, BoneWeights Weights);

    public CardMesh(GL gl, Mesh mesh) : base(gl, Layout)
    {
        var (triangles, order) = TriangleOrder.Tidy(mesh);
        var vertices = new Vertex[order.Count];
        for (int i = 0; i < vertices.Length; i++)
        {
            int old = order[i];
            vertices[i] = new(mesh.Positions[old], At(mesh.Normals, old, Vector3.UnitY), At(mesh.Uvs, old), At(mesh.LightMapUvs, old),
                At(mesh.Colors, old, Vector4.One), At(mesh.Weights, old));
        }
        SetVertices<Vertex>(vertices, BufferUsageARB.StaticDraw);
        SetIndices(triangles);
    }

    static T At<T>(T[] values, int index, T absent = default) where T : struct => values.Length == 0 ? absent : values[index];
}
