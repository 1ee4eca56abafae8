namespace Linxi.Host;

/// <summary>A run of a mesh's corner indices that is drawn with one of its renderer's materials.</summary>
public readonly record struct MeshPart(int Start, int Count, int Material, Box Bounds);

/// <summary>The bones that move a vertex, and how much each does.</summary>
public readonly record struct BoneWeights(Vector4 Bones, Vector4 Weights);

/// <summary>Triangles, their corners clockwise seen from outside. A mesh never changes: make a new one.</summary>
public sealed class Mesh(Vector3[] positions, int[] triangles) : GraphicsResource
{
    public Vector3[] Positions => positions;

    /// <summary>Three indices into the vertex arrays for each triangle.</summary>
    public int[] Triangles => triangles;

    public Box Bounds { get; } = Box.Around(positions);

    // Each of these is empty or as long as Positions.
    public Vector3[] Normals { get; init; } = [];
    public Vector2[] Uvs { get; init; } = [];
    public Vector2[] LightMapUvs { get; init; } = [];
    public Vector4[] Colors { get; init; } = [];
    public BoneWeights[] Weights { get; init; } = [];

    public MeshPart[] Parts
    {
        get => field ??= [new(0, triangles.Length, 0, Bounds)];
        init;
    }

    /// <summary>The meshes that content can name without a file.</summary>
    public static Mesh Parse(string name) => name switch
    {
        "quad" => Shapes.Quad(),
        "cube" => Shapes.Cube(),
        _ => throw new FormatException("quad or cube"),
    };
}
