using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A mesh's vertex and index buffers. Missing attributes get defaults, so that any shader can draw any mesh.</summary>
sealed class GpuMesh : VertexArray
{
    static readonly (VertexInput, int)[] Rigid =
    [
        (VertexInput.Position, 3), (VertexInput.Normal, 3), (VertexInput.Uv, 2), (VertexInput.LightMapUv, 2),
        (VertexInput.Color, 4),
    ];

    static readonly (VertexInput, int)[] Skinned = [.. Rigid, (VertexInput.Bones, 4), (VertexInput.Weights, 4)];

    int colorVersion;
    int[]? sources;
    Vector4[] colors = [];

    public GpuMesh(GL gl, Mesh mesh) : base(gl, LayoutOf(mesh))
    {
        var (indices, vertexOrder) = VertexCacheOptimizer.Optimize(mesh);
        int stride = LayoutOf(mesh).Sum(input => input.Floats) * sizeof(float);
        using var vertices = new NativeBytes(vertexOrder.Count * stride);
        foreach (var (i, source) in vertexOrder.Index())
        {
            var vertex = new Vertex(mesh.Positions[source], At(mesh.Normals, source, Vector3.UnitY), At(mesh.Uvs, source),
                At(mesh.LightMapUvs, source), At(mesh.Colors, source, Vector4.One), At(mesh.Weights, source));
            MemoryMarshal.AsBytes([vertex])[..stride].CopyTo(vertices.Span[(i * stride)..]);
        }
        SetVertices<byte>(vertices.Span, BufferUsageARB.StaticDraw);
        SetIndices(indices);
        colorVersion = mesh.ColorVersion;
    }

    public void UpdateColors(Mesh mesh)
    {
        if (mesh.ColorVersion == colorVersion) return;
        colorVersion = mesh.ColorVersion;
        if (sources == null)
        {
            sources = [.. VertexCacheOptimizer.Optimize(mesh).Vertices];
            colors = new Vector4[sources.Length];
        }
        for (int i = 0; i < colors.Length; i++)
            colors[i] = mesh.Colors[sources[i]];
        SetSeparately(VertexInput.Color, colors);
    }

    static (VertexInput Input, int Floats)[] LayoutOf(Mesh mesh) => mesh.Weights.Length > 0 ? Skinned : Rigid;

    static T At<T>(T[] values, int index, T fallback = default) where T : struct => values.Length == 0 ? fallback : values[index];

    readonly record struct Vertex(
        Vector3 Position, Vector3 Normal, Vector2 Uv, Vector2 LightMapUv, Vector4 Color, BoneWeights Weights);
}
