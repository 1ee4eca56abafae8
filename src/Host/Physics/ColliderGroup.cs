namespace Linxi.Host;

/// <summary>
/// The convex colliders below one top object, with a sphere around them all. They are placed only when somebody asks,
/// so a crowd with a collider on every limb costs nothing in a step without rays or loose bodies.
/// </summary>
sealed class ColliderGroup(SceneObject root)
{
    static int poses;

    readonly SceneObject root = root;
    readonly List<ConvexCollider> members = [];
    int? placedAt;
    Matrix4x4 rootPose;
    Vector3 center;
    float reach;

    public static List<ColliderGroup> All { get; } = [];

    /// <summary>A top object that moves is noticed at once; what moves below it, from this call on.</summary>
    public static void PosesChanged() => poses++;

    public static ColliderGroup Join(ConvexCollider collider)
    {
        var root = collider.Owner.Root;
        var group = All.FindLast(group => group.root == root);
        if (group == null) All.Add(group = new ColliderGroup(root));
        group.members.Add(collider);
        group.placedAt = null;
        return group;
    }

    /// <summary>Fills the list with the colliders that may reach into a box, all freshly placed.</summary>
    public static void Collect(Box box, List<ConvexCollider> found)
    {
        foreach (var group in All)
        {
            group.Place();
            if (box.DistanceTo(group.center) > group.reach) continue;
            foreach (var member in group.members)
                if (box.DistanceTo(member.Position) <= member.Reach) found.Add(member);
        }
    }

    public void Leave(ConvexCollider collider)
    {
        members.Remove(collider);
        if (members.Count == 0) All.Remove(this);
    }

    public RayHit? Ray(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        Place();
        float along = Math.Clamp(Vector3.Dot(center - origin, direction), 0, length);
        if (Vector3.DistanceSquared(origin + direction * along, center) > reach * reach) return null;

        RayHit? nearest = null;
        foreach (var member in members)
            if (member.Stops(mask)) nearest = member.Ray(origin, direction, nearest?.Distance ?? length) ?? nearest;
        return nearest;
    }

    void Place()
    {
        var pose = root.WorldMatrix;
        if (placedAt == poses && pose == rootPose) return;
        placedAt = poses;
        rootPose = pose;

        center = Vector3.Zero;
        foreach (var member in members)
        {
            member.Follow();
            center += member.Position / members.Count;
        }
        reach = 0;
        foreach (var member in members)
            reach = Math.Max(reach, Vector3.Distance(center, member.Position) + member.Reach);
    }
}
