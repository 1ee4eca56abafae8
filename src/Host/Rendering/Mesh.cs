namespace Linxi.Host;

/// <summary>A submesh: the range of indices that is drawn with one of the renderer's materials.</summary>
public readonly record struct MeshPart(int Start, int Count, int Material, Bounds Bounds);

/// <summary>Indices and weights of the up to four bones that deform a vertex.</summary>
public readonly record struct BoneWeights(Vector4 Bones, Vector4 Weights);

/// <summary>A triangle mesh with clockwise winding. Only its colours can change.</summary>
public sealed class Mesh(Vector3[] positions, int[] triangles) : GraphicsResource
{
    public Vector3[] Positions => positions;

    /// <summary>Three vertex indices for each triangle.</summary>
    public int[] Triangles => triangles;

    /// <summary>The bounds of all positions, unless the mesh's shader moves them.</summary>
    public Bounds Bounds { get; init; } = Bounds.Around(positions);

    // Each vertex attribute is empty or as long as Positions.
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

    /// <summary>Whether the mesh gets its light from the light map.</summary>
    internal bool IsBaked => LightMapUvs.Length > 0;

    /// <summary>Whether simpler meshes stand in for it at a distance, with a simpler shader.</summary>
    internal bool HasLods { get; set; }

    internal int ColorVersion { get; private set; }

    /// <summary>Call this after writing to <see cref="Colors"/>, which are then uploaded again before the next draw.</summary>
    public void ColorsChanged() => ColorVersion++;

    /// <summary>A normal for each vertex, smooth over the triangles that share it.</summary>
    public static Vector3[] NormalsOf(Vector3[] positions, int[] triangles)
    {
        var normals = new Vector3[positions.Length];
        for (int i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }
        return Array.ConvertAll(normals, normal => normal.Normalized);
    }

    /// <summary>Built-in meshes that content can name.</summary>
    public static Mesh Parse(string name) => name switch
    {
        "quad" => Shapes.Quad(),
        "cube" => Shapes.Cube(),
        "streak" => Shapes.Streak(),
        _ => throw new FormatException("quad, cube or streak"),
    };
}
