using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>The triangles of a mesh as a part of the level. They stay where they were when it was enabled.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Left out, it is the mesh that the object shows.</summary>
    public Mesh? Mesh;

    SolverBody? body;
    Box bounds;

    public override Box Bounds => bounds;

    protected override void Enabled()
    {
        if ((Mesh ?? Owner.Get<MeshRenderer>()?.Mesh) is not { Triangles.Length: > 0 } mesh)
        {
            Log.Error($"{Owner.Path}: a mesh collider needs a mesh");
            return;
        }
        var world = Owner.WorldMatrix;
        var points = Array.ConvertAll(mesh.Positions, point => Vector3.Transform(point, world));
        bounds = Box.Around(points);

        var triangles = mesh.Triangles.Chunk(3).Select(at => new JTriangle(points[at[0]], points[at[1]], points[at[2]]));
        var welded = new TriangleMesh(triangles, ignoreDegenerated: true);
        var shapes = Enumerable.Range(0, welded.Indices.Length).Select(i => new LevelTriangle(this, welded, i));
        body = Simulation.AddFixed(this, shapes);
    }

    protected override void Disabled()
    {
        if (body != null) Simulation.Remove(body);
        body = null;
    }
}
