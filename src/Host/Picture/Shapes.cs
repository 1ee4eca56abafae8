/*
 * Builds meshes by turning one square about the origin, once per face, each with its own four
 * vertices so that normals stay flat.
 */
namespace Linxi.Host;

/// <summary>Plain meshes of size 1 around the origin.</summary>
public static class Shapes
{
    /// <summary>
    /// Also the texture coordinates: Faces flips y, so (0, 0) becomes the corner (-0.5, 0.5).
    /// </summary>
    static readonly Vector2[] Corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

    /// <summary>Upright, for somebody who looks along z.</summary>
    public static Mesh Quad() => Faces([Quaternion.Identity], depth: 0);

    public static Mesh Cube()
    {
        Vector3[] turns = [new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(90, 0, 0), new(-90, 0, 0)];
        // The depth applies before the turn, so each square moves out to its own side.
        return Faces([.. turns.Select(turn => Quaternion.FromEuler(turn))], depth: -0.5f);
    }

    static Mesh Faces(Quaternion[] turns, float depth)
    {
        // Offset by four per face: face 2 gets 8, 9, 10, 8, 10, 11.
        int[] corners = [0, 1, 2, 0, 2, 3];
        return new Mesh(
            [.. turns.SelectMany(turn => Corners.Select(uv => turn.Turn(new(uv.X - 0.5f, 0.5f - uv.Y, depth))))],
            [.. turns.SelectMany((_, face) => corners.Select(corner => face * Corners.Length + corner))])
        {
            Normals = [.. turns.SelectMany(turn => Corners.Select(_ => turn.Turn(-Vector3.UnitZ)))],
            Uvs = [.. turns.SelectMany(_ => Corners)],
        };
    }
}
