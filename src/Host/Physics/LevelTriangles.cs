using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>Queries against the mesh colliders, whose triangles are in the solver's bounding volume tree.</summary>
static class LevelTriangles
{
    static readonly List<IDynamicTreeProxy> candidates = [];
    static readonly Queue<MeshCollider> waiting = [];

    // The tree's filters take no extra argument, and a closure would allocate.
    static LayerMask queryMask;

    static DynamicTree? Tree
    {
        get
        {
            AddAll();
            return Simulation.Tree;
        }
    }

    /// <summary>
    /// Adds a collider's triangles. A whole level of them would hold up a frame, so they enter the tree in the frames that
    /// follow, or at once when somebody asks for them.
    /// </summary>
    public static void Add(MeshCollider collider) => waiting.Enqueue(collider);

    public static void AddWithinFrameBudget()
    {
        while (!FrameBudget.IsSpent && waiting.TryDequeue(out var collider))
            collider.EnterSolver();
    }

    public static void AddAll()
    {
        while (waiting.TryDequeue(out var collider))
            collider.EnterSolver();
    }

    public static RaycastHit? Raycast(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        queryMask = mask;
        if (Tree is not { } tree) return null;
        if (!tree.RayCast(origin, direction, length, Matches, null, out var hit, out var normal, out float distance)) return null;
        return new RaycastHit(ColliderOf(hit)!, origin + direction * distance, normal, distance);
    }

    public static RaycastHit? SphereCast(Vector3 origin, float radius, Vector3 direction, float length, LayerMask mask)
    {
        queryMask = mask;
        if (Tree?.SweepCastSphere(radius, origin, direction, length, Matches, static result => result.Lambda > 0,
                out var hit, out _, out var point, out var normal, out float distance) != true)
            return null;
        return new RaycastHit(ColliderOf(hit)!, point, -(Vector3)normal, distance);
    }

    public static void OverlapSphere(Vector3 center, float radius, LayerMask mask, List<Collider> found)
    {
        candidates.Clear();
        Tree?.Query(candidates, new JBoundingBox(center - new Vector3(radius), center + new Vector3(radius)));
        var sphere = SupportPrimitives.CreateSphere(radius);
        foreach (var proxy in candidates)
        {
            if (ColliderOf(proxy) is not { } collider || !collider.IsHitBy(mask) || found.Contains(collider)) continue;
            if (NarrowPhase.Overlap((LevelTriangle)proxy, sphere, JQuaternion.Identity, center)) found.Add(collider);
        }
    }

    static bool Matches(IDynamicTreeProxy proxy) => ColliderOf(proxy)?.IsHitBy(queryMask) == true;

    static MeshCollider? ColliderOf(IDynamicTreeProxy? proxy) => (proxy as LevelTriangle)?.Collider;
}
