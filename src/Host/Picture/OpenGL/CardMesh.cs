/*
 * Packs a mesh's separate arrays into one interleaved vertex buffer and uploads it with its
 * indices. Meshes with bone weights get the longer Skinned layout, others the Rigid one. The
 * fields of Vertex must keep the order of those layouts, as its bytes are copied straight into the
 * buffer.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A mesh on the graphics card. What it lacks is filled in, so that any shader can draw any mesh.</summary>
sealed class CardMesh : VertexArray
{
    static readonly (VertexInput, int)[] Rigid =
    [
        (VertexInput.Position, 3), (VertexInput.Normal, 3), (VertexInput.Uv, 2), (VertexInput.LightMapUv, 2),
        (VertexInput.Color, 4),
    ];

    /// <summary>
    /// Static fields are initialised from top to bottom, so this must stay below Rigid.
    /// </summary>
    static readonly (VertexInput, int)[] Skinned = [.. Rigid, (VertexInput.Bones, 4), (VertexInput.Weights, 4)];

    public CardMesh(GL gl, Mesh mesh) : base(gl, LayoutOf(mesh))
    {
        var (triangles, order) = TriangleOrder.Tidy(mesh);
        // Rigid has 14 floats, 56 bytes; Skinned has 22, 88 bytes. Weights come last in Vertex, so
        // cutting it at the stride drops just them.
        int stride = LayoutOf(mesh).Sum(input => input.Floats) * sizeof(float);
        using var vertices = new NativeBytes(order.Count * stride);
        foreach (var (i, old) in order.Index())
        {
            var vertex = new Vertex(mesh.Positions[old], At(mesh.Normals, old, Vector3.UnitY), At(mesh.Uvs, old),
                At(mesh.LightMapUvs, old), At(mesh.Colors, old, Vector4.One), At(mesh.Weights, old));
            MemoryMarshal.AsBytes([vertex])[..stride].CopyTo(vertices.Span[(i * stride)..]);
        }
        SetVertices<byte>(vertices.Span, BufferUsageARB.StaticDraw);
        SetIndices(triangles);
    }

    static (VertexInput Input, int Floats)[] LayoutOf(Mesh mesh) => mesh.Weights.Length > 0 ? Skinned : Rigid;

    static T At<T>(T[] values, int index, T absent = default) where T : struct => values.Length == 0 ? absent : values[index];

    readonly record struct Vertex(
        Vector3 Position, Vector3 Normal, Vector2 Uv, Vector2 LightMapUv, Vector4 Color, BoneWeights Weights);
}
