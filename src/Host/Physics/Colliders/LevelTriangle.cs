using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>A triangle of a mesh collider. Its edges count as inside, so no ray slips through the seam between two.</summary>
sealed class LevelTriangle(MeshCollider collider, TriangleMesh mesh, int index) : TriangleShape(mesh, index)
{
    const float Seam = 1e-4f;

    public MeshCollider Collider => collider;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        ref readonly var corners = ref Mesh.Indices[Index];
        Vector3 corner = Mesh.Vertices[corners.IndexA];
        Vector3 side1 = Mesh.Vertices[corners.IndexB] - (JVector)corner, side2 = Mesh.Vertices[corners.IndexC] - (JVector)corner;
        Vector3 offset = (Vector3)origin - corner;
        Vector3 across = Vector3.Cross(direction, side2), along = Vector3.Cross(offset, side1);
        float facing = Vector3.Dot(side1, across);
        float u = Vector3.Dot(offset, across) / facing, v = Vector3.Dot(direction, along) / facing;

        normal = corners.Normal;
        lambda = Vector3.Dot(side2, along) / facing;
        return facing > 0 && lambda > 0 && u >= -Seam && v >= -Seam && u + v <= 1 + Seam;
    }
}
