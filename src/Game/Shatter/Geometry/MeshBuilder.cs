/*
 * Concatenates pieces of geometry into one MeshStruct, moving the triangle indices of each piece
 * past the points already held.
 */
namespace Linxi.Game;

/// <summary>Collects faces and walls into one mesh.</summary>
sealed class MeshBuilder
{
    readonly List<Vector3> points = [];
    readonly List<Vector2> uvs = [];
    readonly List<int> triangles = [];

    public void Append(List<Vector3> addPoints, List<Vector2> addUvs, IEnumerable<int> addTriangles)
    {
        // Read before the points grow: with 4 points held, an added index 2 becomes 6.
        int first = points.Count;
        triangles.AddRange(addTriangles.Select(index => first + index));
        points.AddRange(addPoints);
        uvs.AddRange(addUvs);
    }

    public MeshStruct Build(Vector3 center = default, float weight = 1) =>
        new(center, [.. points.Select(point => point - center)], [.. uvs], [.. triangles], weight);
}
