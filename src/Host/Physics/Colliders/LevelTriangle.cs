/*
 * Ties a solver triangle to its MeshCollider, so that a query can tell which collider it hit, and
 * replaces the ray test with one that is tolerant at the edges.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>A triangle of a mesh collider. Its edges count as inside, so no ray slips through between two triangles.</summary>
sealed class LevelTriangle(MeshCollider collider, TriangleMesh mesh, int index) : TriangleShape(mesh, index)
{
    const float EdgeTolerance = 1e-4f;

    public MeshCollider Collider => collider;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        ref readonly var indices = ref Mesh.Indices[Index];
        Vector3 a = Mesh.Vertices[indices.IndexA];
        Vector3 edge1 = Mesh.Vertices[indices.IndexB] - (JVector)a, edge2 = Mesh.Vertices[indices.IndexC] - (JVector)a;
        Vector3 offset = (Vector3)origin - a;
        Vector3 p = Vector3.Cross(direction, edge2), q = Vector3.Cross(offset, edge1);
        // Positive only if the ray runs against the front face. Zero, for a parallel ray, spoils
        // the divisions below, but the final check rejects it.
        float determinant = Vector3.Dot(edge1, p);
        float u = Vector3.Dot(offset, p) / determinant, v = Vector3.Dot(direction, q) / determinant;

        normal = indices.Normal;
        lambda = Vector3.Dot(edge2, q) / determinant;
        // A hit at u = -0.00005 still counts, one at -0.001 doesn't.
        return determinant > 0 && lambda > 0 && u >= -EdgeTolerance && v >= -EdgeTolerance && u + v <= 1 + EdgeTolerance;
    }
}
