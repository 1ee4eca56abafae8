using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Merges the primitives of a glTF mesh into one mesh with a part for each.</summary>
static class MeshImporter
{
    // Ten times the size of a level. Damaged floats are mostly far beyond it, and physics could not cope with them.
    const float MaxCoordinate = 10_000;

    public static Mesh Import(Source.Mesh source)
    {
        var positions = Array.ConvertAll(ReadAttribute(source, "POSITION", data => data.AsVector3Array()), Gltf.Position);
        var bones = ReadAttribute(source, "JOINTS_0", data => data.AsVector4Array());
        var weights = ReadAttribute(source, "WEIGHTS_0", data => data.AsVector4Array());
        var triangles = new List<int>();
        var parts = new List<MeshPart>();
        int firstVertex = 0;
        if (!positions.All(IsSane)) throw new FormatException("finite positions");
        foreach (var primitive in source.Primitives)
        {
            int start = triangles.Count, vertices = VertexCount(primitive);

            // Mirroring x has reversed the winding.
            foreach (var (a, b, c) in primitive.GetTriangleIndices())
            {
                if (Math.Max(a, Math.Max(b, c)) >= vertices) throw new FormatException("triangles within the mesh's vertices");
                triangles.AddRange(firstVertex + a, firstVertex + c, firstVertex + b);
            }
            parts.Add(new(start, triangles.Count - start, parts.Count, Bounds.Around(positions.AsSpan(firstVertex, vertices))));
            firstVertex += vertices;
        }
        return new Mesh(positions, [.. triangles])
        {
            Parts = [.. parts],
            Normals = Array.ConvertAll(ReadAttribute(source, "NORMAL", data => data.AsVector3Array()), Gltf.Direction),
            Uvs = ReadAttribute(source, "TEXCOORD_0", data => data.AsVector2Array()),
            LightMapUvs = ReadAttribute(source, "TEXCOORD_1", data => data.AsVector2Array()),
            Colors = ReadAttribute(source, "COLOR_0", data => data.AsColorArray(), Vector4.One),
            Weights = [.. bones.Zip(weights, (bone, weight) => new BoneWeights(bone, weight))],
        };
    }

    // False for NaN too.
    static bool IsSane(Vector3 position) => Vector3.Dot(Vector3.Abs(position), Vector3.One) < MaxCoordinate;

    static int VertexCount(Source.MeshPrimitive primitive) => primitive.GetVertexAccessor("POSITION").Count;

    /// <summary>One vertex attribute of all primitives; empty when none of them has it.</summary>
    static T[] ReadAttribute<T>(
        Source.Mesh source, string attribute, Func<Source.Accessor, IEnumerable<T>> read, T absent = default) where T : struct
    {
        if (source.Primitives.All(primitive => primitive.GetVertexAccessor(attribute) == null)) return [];
        var values = new List<T>();
        foreach (var primitive in source.Primitives)
            values.AddRange(primitive.GetVertexAccessor(attribute) is { } data
                ? read(data)
                : Enumerable.Repeat(absent, VertexCount(primitive)));
        return [.. values];
    }
}
