using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>A static triangle mesh of the level. It stays where it was when it was enabled.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>By default the mesh that the object renders.</summary>
    public Mesh? Mesh;

    SolverBody? body;
    Bounds bounds;

    public override Bounds Bounds => bounds;

    protected override void Enabled()
    {
        if ((Mesh ?? Owner.Get<MeshRenderer>()?.Mesh) is not { Triangles.Length: > 0 } mesh)
        {
            Log.Error($"{Owner.Path}: a mesh collider needs a mesh");
            return;
        }
        var world = Owner.WorldMatrix;
        var points = Array.ConvertAll(mesh.Positions, point => Vector3.Transform(point, world));
        bounds = Bounds.Around(points);

        var triangles = mesh.Triangles.Chunk(3).Select(i => new JTriangle(points[i[0]], points[i[1]], points[i[2]]));
        var welded = new TriangleMesh(triangles, ignoreDegenerated: true);
        var shapes = Enumerable.Range(0, welded.Indices.Length).Select(i => new LevelTriangle(this, welded, i));
        body = Simulation.AddStatic(this, shapes);
    }

    protected override void Disabled()
    {
        if (body != null) Simulation.Remove(body);
        body = null;
    }
}
