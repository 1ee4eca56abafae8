/*
 * Lays the vertices of a glTF mesh's primitives end to end in shared arrays and shifts their
 * indices to match. Gather builds each vertex attribute in primitive order, so that index i means
 * the same vertex in every array that isn't empty. Import then walks the primitives in that same
 * order to make triangles and parts.
 */
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Joins the primitives of a glTF mesh into one mesh with a part for each.</summary>
static class MeshImporter
{
    public static Mesh Import(Source.Mesh source)
    {
        var positions = Array.ConvertAll(Gather(source, "POSITION", data => data.AsVector3Array()), Gltf.Position);
        var bones = Gather(source, "JOINTS_0", data => data.AsVector4Array());
        var weights = Gather(source, "WEIGHTS_0", data => data.AsVector4Array());
        var triangles = new List<int>();
        var parts = new List<MeshPart>();
        int first = 0;
        foreach (var primitive in source.Primitives)
        {
            // After a first primitive of 4 vertices and 2 triangles, the second has first = 4 and
            // start = 6, and its corner 0 becomes index 4.
            int start = triangles.Count, vertices = VertexCount(primitive);

            // Mirroring x has turned every triangle inside out.
            foreach (var (a, b, c) in primitive.GetTriangleIndices())
                triangles.AddRange(first + a, first + c, first + b);
            // The part's number doubles as its material index, so a renderer's materials must be
            // listed in primitive order, as ModelImporter does.
            parts.Add(new(start, triangles.Count - start, parts.Count, Box.Around(positions.AsSpan(first, vertices))));
            first += vertices;
        }
        return new Mesh(positions, [.. triangles])
        {
            Parts = [.. parts],
            Normals = Array.ConvertAll(Gather(source, "NORMAL", data => data.AsVector3Array()), Gltf.Direction),
            Uvs = Gather(source, "TEXCOORD_0", data => data.AsVector2Array()),
            LightMapUvs = Gather(source, "TEXCOORD_1", data => data.AsVector2Array()),
            Colors = Gather(source, "COLOR_0", data => data.AsColorArray(), Vector4.One),
            Weights = [.. bones.Zip(weights, (bone, weight) => new BoneWeights(bone, weight))],
        };
    }

    static int VertexCount(Source.MeshPrimitive primitive) => primitive.GetVertexAccessor("POSITION").Count;

    /// <summary>One attribute of all primitives in a row; empty when none of them has it.</summary>
    static T[] Gather<T>(Source.Mesh source, string attribute, Func<Source.Accessor, IEnumerable<T>> read, T absent = default)
        where T : struct
    {
        // If just some primitives have the attribute, the others are padded with the absent value;
        // without that, later vertices would slide out of step with their positions.
        if (source.Primitives.All(primitive => primitive.GetVertexAccessor(attribute) == null)) return [];
        var values = new List<T>();
        foreach (var primitive in source.Primitives)
            values.AddRange(primitive.GetVertexAccessor(attribute) is { } data
                ? read(data)
                : Enumerable.Repeat(absent, VertexCount(primitive)));
        return [.. values];
    }
}
