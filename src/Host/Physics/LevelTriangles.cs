using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>Questions to the mesh colliders, whose triangles lie in the solver's tree.</summary>
static class LevelTriangles
{
    static readonly List<IDynamicTreeProxy> near = [];

    // The tree's filters take no argument of ours, and a closure would be garbage.
    static LayerMask askedMask;

    public static RayHit? Ray(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        askedMask = mask;
        if (Simulation.Tree is not { } tree) return null;
        if (!tree.RayCast(origin, direction, length, IsAsked, null, out var met, out var normal, out float distance)) return null;
        return new RayHit(ColliderOf(met)!, origin + direction * distance, normal, distance);
    }

    public static RayHit? Sweep(Vector3 origin, float radius, Vector3 direction, float length, LayerMask mask)
    {
        askedMask = mask;
        if (Simulation.Tree?.SweepCastSphere(radius, origin, direction, length, IsAsked, static result => result.Lambda > 0,
                out var met, out _, out var point, out var normal, out float distance) != true)
            return null;
        return new RayHit(ColliderOf(met)!, point, -(Vector3)normal, distance);
    }

    public static void Overlap(Vector3 center, float radius, LayerMask mask, List<Collider> found)
    {
        near.Clear();
        Simulation.Tree?.Query(near, new JBoundingBox(center - new Vector3(radius), center + new Vector3(radius)));
        var sphere = SupportPrimitives.CreateSphere(radius);
        foreach (var proxy in near)
        {
            if (ColliderOf(proxy) is not { } collider || !collider.Stops(mask) || found.Contains(collider)) continue;
            if (NarrowPhase.Overlap((LevelTriangle)proxy, sphere, JQuaternion.Identity, center)) found.Add(collider);
        }
    }

    static bool IsAsked(IDynamicTreeProxy proxy) => ColliderOf(proxy)?.Stops(askedMask) == true;

    static MeshCollider? ColliderOf(IDynamicTreeProxy? proxy) => (proxy as LevelTriangle)?.Collider;
}
