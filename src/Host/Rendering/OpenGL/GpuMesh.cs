/*
 * Turns a mesh into vertex and index buffers, with vertices in the order that VertexCacheOptimizer
 * returns. The constructor picks the skinned layout if the mesh has weights and the rigid one
 * otherwise, then packs and uploads each vertex. Colours may change later: UpdateColors puts them
 * into a separate buffer in the same order and leaves the other attributes alone.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Linxi.Host;

/// <summary>A mesh's vertex and index buffers. Missing attributes get defaults, so that any shader can draw any mesh.</summary>
sealed class GpuMesh : VertexArray
{
    /// <summary>
    /// The order and types must match the fields of Vertex: 12 bytes of position, 4 of normal, 8 of
    /// UV and 8 of colour.
    /// </summary>
    static readonly VertexAttribute[] Common =
    [
        new(VertexInput.Position, 3), new(VertexInput.Normal, 4, VertexAttribPointerType.Int2101010Rev), new(VertexInput.Uv, 2),
        new(VertexInput.Color, 4, VertexAttribPointerType.HalfFloat),
    ];

    static readonly VertexAttribute[] Rigid = [.. Common, new(VertexInput.LightMapUv, 2)];

    static readonly VertexAttribute[] Skinned =
    [
        .. Common, new(VertexInput.Bones, 4, VertexAttribPointerType.UnsignedShort),
        new(VertexInput.Weights, 4, VertexAttribPointerType.UnsignedShort),
    ];

    int colorVersion;
    /// <summary>
    /// For each place in the vertex buffer, the index of the mesh's vertex there. Null until the
    /// colours first change.
    /// </summary>
    int[]? sources;
    Vector4[] colors = [];

    public GpuMesh(GL gl, Mesh mesh) : base(gl, mesh.Weights.Length > 0 ? Skinned : Rigid)
    {
        var (indices, vertexOrder) = VertexCacheOptimizer.Optimize(mesh);
        if (mesh.Weights.Length > 0) Upload(vertexOrder, source => SkinnedVertexOf(mesh, source));
        else Upload(vertexOrder, source => new RigidVertex(VertexOf(mesh, source), At(mesh.LightMapUvs, source)));
        SetIndices(indices);
        colorVersion = mesh.ColorVersion;
    }

    public void UpdateColors(Mesh mesh)
    {
        if (mesh.ColorVersion == colorVersion) return;
        colorVersion = mesh.ColorVersion;
        if (sources == null)
        {
            // Optimize must return the same order as it did for the constructor, or colours would
            // land on the wrong vertices.
            sources = [.. VertexCacheOptimizer.Optimize(mesh).Vertices];
            colors = new Vector4[sources.Length];
        }
        for (int i = 0; i < colors.Length; i++)
            colors[i] = mesh.Colors[sources[i]];
        SetSeparately(VertexInput.Color, colors);
    }

    /// <summary>
    /// An empty array means that the mesh lacks the attribute. VertexOf then uses an upward normal,
    /// zero UVs and white.
    /// </summary>
    static T At<T>(T[] values, int index, T fallback = default) where T : struct => values.Length == 0 ? fallback : values[index];

    unsafe void Upload<T>(List<int> order, Func<int, T> read) where T : unmanaged
    {
        using var memory = new NativeBytes(order.Count * sizeof(T));
        var vertices = MemoryMarshal.Cast<byte, T>(memory.Span);
        for (int i = 0; i < vertices.Length; i++)
            vertices[i] = read(order[i]);
        SetVertices<T>(vertices, BufferUsageARB.StaticDraw);
    }

    static Vertex VertexOf(Mesh mesh, int source) => new(mesh.Positions[source], Packed(At(mesh.Normals, source, Vector3.UnitY)),
        At(mesh.Uvs, source), Shorts.Halves(At(mesh.Colors, source, Vector4.One)));

    static SkinnedVertex SkinnedVertexOf(Mesh mesh, int source)
    {
        var (bones, weights) = mesh.Weights[source];
        return new(VertexOf(mesh, source), Shorts.Rounded(bones), Shorts.Rounded(weights * ushort.MaxValue));
    }

    /// <summary>
    /// Stores each component as a signed 10-bit integer, with the mask keeping its two's
    /// complement. An upward normal gives 511 &lt;&lt; 10, and a component of -1 becomes -511 &amp;
    /// 1023 = 513. The top two bits stay 0.
    /// </summary>
    static uint Packed(Vector3 normal)
    {
        const int Max = 511, Mask = 1023;
        var rounded = Vector3.Round(Vector3.Clamp(normal, -Vector3.One, Vector3.One) * Max);
        return (uint)((int)rounded.X & Mask | ((int)rounded.Y & Mask) << 10 | ((int)rounded.Z & Mask) << 20);
    }

    // Packed, vertices take half of what they do as floats: in software that is main memory.
    readonly record struct Vertex(Vector3 Position, uint Normal, Vector2 Uv, Shorts Color);

    readonly record struct RigidVertex(Vertex Common, Vector2 LightMapUv);

    readonly record struct SkinnedVertex(Vertex Common, Shorts Bones, Shorts Weights);

    readonly record struct Shorts(ushort X, ushort Y, ushort Z, ushort W)
    {
        /// <summary>
        /// Adding a half before the cast rounds values from 0 to 65535. A weight of 0.5 arrives as
        /// 32767.5 and becomes 32768.
        /// </summary>
        public static Shorts Rounded(Vector4 values) =>
            new((ushort)(values.X + 0.5f), (ushort)(values.Y + 0.5f), (ushort)(values.Z + 0.5f), (ushort)(values.W + 0.5f));

        /// <summary>
        /// Half floats keep colours above 1, which normalized integers would clip.
        /// </summary>
        public static Shorts Halves(Vector4 values) => new(Half(values.X), Half(values.Y), Half(values.Z), Half(values.W));

        static ushort Half(float value) => BitConverter.HalfToUInt16Bits((Half)value);
    }
}
