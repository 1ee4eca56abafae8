using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>A static triangle mesh of the level. It stays where it was when it was enabled.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>The triangles; by default the mesh that the object renders.</summary>
    public Mesh? Mesh;

    [ProcessWide] static readonly ConditionalWeakTable<Mesh, Preparation> prepared = [];

    TriangleMesh? triangles;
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
        bool isPrepared = prepared.Remove(mesh, out var preparation) && preparation.World == world;
        (triangles, bounds) = isPrepared ? preparation!.Work.Result : Weld(mesh, world);
        LevelTriangles.Add(this);
    }

    /// <summary>Puts the triangles into the solver, unless the collider has been disabled since.</summary>
    internal void EnterSolver()
    {
        if (triangles is not { } mesh) return;
        body = Simulation.AddStatic(this, Enumerable.Range(0, mesh.Indices.Length).Select(i => new LevelTriangle(this, mesh, i)));
        // Otherwise the solver's first tick would look for overlaps of each triangle with all others.
        foreach (var shape in body.Shapes)
            Simulation.World.DynamicTree.DeactivateProxy(shape);
        triangles = null;
    }

    /// <summary>
    /// Prepares the triangles on another thread. The result is used if the objects above this one stay where they are.
    /// </summary>
    internal void Prepare()
    {
        var (mesh, world) = (Mesh!, Owner.WorldMatrix);
        prepared.AddOrUpdate(mesh, new(world, Task.Run(() => Weld(mesh, world))));
    }

    protected override void Disabled()
    {
        if (body != null) Simulation.Remove(body);
        (body, triangles) = (null, null);
    }

    static (TriangleMesh Triangles, Bounds Bounds) Weld(Mesh mesh, Matrix4x4 world)
    {
        var points = Array.ConvertAll(mesh.Positions, point => Vector3.Transform(point, world));
        var corners = mesh.Triangles;
        var triangles = new JTriangle[corners.Length / 3];
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = new(points[corners[3 * i]], points[corners[3 * i + 1]], points[corners[3 * i + 2]]);
        return (new(triangles, ignoreDegenerated: true), Bounds.Around(points));
    }

    sealed record Preparation(Matrix4x4 World, Task<(TriangleMesh Triangles, Bounds Bounds)> Work);
}
