/*
 * Fits the points of a mesh, read once in Created, to the size that ConvexCollider asks for and
 * hands them to the solver as a point cloud.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>The convex hull of a mesh, by default of the one that its object renders.</summary>
public sealed class HullCollider : ConvexCollider
{
    public Mesh? Mesh;

    Vector3[] points = [Vector3.Zero];
    Vector3 meshCenter, extent;

    protected override void Created()
    {
        if ((Mesh ?? Owner.Get<MeshRenderer>()?.Mesh) is not { Positions.Length: > 0 } mesh)
        {
            Log.Error($"{Owner.Path}: a hull collider needs a mesh");
            return;
        }
        points = mesh.Positions;
        meshCenter = mesh.Bounds.Center;
        // The lower limit keeps a flat mesh from causing a division by zero in MakeShape.
        extent = Vector3.Max(mesh.Bounds.Size, new Vector3(0.001f));
    }

    private protected override Vector3 LocalCenter => Center + meshCenter;

    private protected override Vector3 SizeAt(Vector3 scale) => extent * scale;

    /// <summary>
    /// Dividing by the extent brings each axis to -0.5..0.5, so at size 4 an outermost point lies 2
    /// from the centre.
    /// </summary>
    private protected override RigidBodyShape MakeShape(Vector3 size) =>
        new PointCloudShape(points.Distinct().Select(point => (JVector)((point - meshCenter) / extent * size)));
}
