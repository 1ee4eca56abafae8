namespace Linxi.Host;

/// <summary>Primitive meshes of size 1 around the origin.</summary>
public static class Shapes
{
    static readonly Vector2[] FaceUvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

    /// <summary>An upright quad that faces -z.</summary>
    public static Mesh Quad() => Faces([Quaternion.Identity], depth: 0);

    /// <summary>A quad for shaders that lay it along z and turn it to the camera.</summary>
    public static Mesh Streak()
    {
        var quad = Quad();
        return new(quad.Positions, quad.Triangles)
        {
            Normals = quad.Normals, Uvs = quad.Uvs, Bounds = Bounds.Around(default, Vector3.One),
        };
    }

    public static Mesh Cube()
    {
        Vector3[] rotations = [new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(90, 0, 0), new(-90, 0, 0)];
        return Faces([.. rotations.Select(euler => Quaternion.FromEuler(euler))], depth: -0.5f);
    }

    static Mesh Faces(Quaternion[] rotations, float depth)
    {
        int[] indices = [0, 1, 2, 0, 2, 3];
        return new Mesh(
            [.. rotations.SelectMany(rotation => FaceUvs.Select(uv => rotation.Rotate(new(uv.X - 0.5f, 0.5f - uv.Y, depth))))],
            [.. rotations.SelectMany((_, face) => indices.Select(index => face * FaceUvs.Length + index))])
        {
            Normals = [.. rotations.SelectMany(rotation => FaceUvs.Select(_ => rotation.Rotate(-Vector3.UnitZ)))],
            Uvs = [.. rotations.SelectMany(_ => FaceUvs)],
        };
    }
}
