namespace Linxi.Host;

/// <summary>
/// The broad phase for convex colliders: those below one root object, with a bounding sphere. It is updated only
/// on demand, so a crowd with a collider on every limb costs nothing in a step without queries or rigid bodies.
/// </summary>
sealed class ColliderGroup(SceneObject root)
{
    static int version;

    readonly SceneObject root = root;
    readonly List<ConvexCollider> colliders = [];
    int? updatedAt;
    Matrix4x4 rootMatrix;
    Vector3 center;
    float radius;

    public static List<ColliderGroup> All { get; } = [];

    /// <summary>
    /// Marks all groups as outdated. Only a moved root object is noticed without this call, not what has moved below it.
    /// </summary>
    public static void Invalidate() => version++;

    public static ColliderGroup Join(ConvexCollider collider)
    {
        var root = collider.Owner.Root;
        var group = All.FindLast(group => group.root == root);
        if (group == null) All.Add(group = new ColliderGroup(root));
        group.colliders.Add(collider);
        group.updatedAt = null;
        return group;
    }

    /// <summary>Adds the colliders that may overlap the bounds, with up-to-date shapes.</summary>
    public static void Query(Bounds bounds, List<ConvexCollider> results)
    {
        foreach (var group in All)
        {
            group.UpdateBounds();
            if (bounds.DistanceTo(group.center) > group.radius) continue;
            foreach (var collider in group.colliders)
                if (bounds.DistanceTo(collider.Position) <= collider.BoundingRadius) results.Add(collider);
        }
    }

    public void Leave(ConvexCollider collider)
    {
        colliders.Remove(collider);
        if (colliders.Count == 0) All.Remove(this);
    }

    public RaycastHit? Raycast(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        UpdateBounds();
        float along = Math.Clamp(Vector3.Dot(center - origin, direction), 0, length);
        if (Vector3.DistanceSquared(origin + direction * along, center) > radius * radius) return null;

        RaycastHit? nearest = null;
        foreach (var collider in colliders)
            if (collider.IsHitBy(mask)) nearest = collider.Raycast(origin, direction, nearest?.Distance ?? length) ?? nearest;
        return nearest;
    }

    void UpdateBounds()
    {
        var pose = root.WorldMatrix;
        if (updatedAt == version && pose == rootMatrix) return;
        updatedAt = version;
        rootMatrix = pose;

        center = Vector3.Zero;
        foreach (var collider in colliders)
        {
            collider.UpdateShape();
            center += collider.Position / colliders.Count;
        }
        radius = 0;
        foreach (var collider in colliders)
            radius = Math.Max(radius, Vector3.Distance(center, collider.Position) + collider.BoundingRadius);
    }
}
