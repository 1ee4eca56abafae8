using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>Asks the scene's colliders what lies on a ray, in a sphere or in the way of one.</summary>
public static class Physics
{
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    /// <summary>The nearest hit. It passes trigger volumes, colliders in which it starts and the backs of triangles.</summary>
    public static RayHit? Ray(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        direction = direction.Normalized;
        if (direction == Vector3.Zero) return null;
        var nearest = LevelTriangles.Ray(origin, direction, length, mask);
        foreach (var group in ColliderGroup.All)
            nearest = group.Ray(origin, direction, nearest?.Distance ?? length, mask) ?? nearest;
        return nearest;
    }

    /// <summary>What a moving sphere touches first; the distance is that which its centre can travel.</summary>
    public static RayHit? Sweep(Vector3 origin, float radius, Vector3 direction, float length, LayerMask mask)
    {
        direction = direction.Normalized;
        if (direction == Vector3.Zero) return null;
        var nearest = LevelTriangles.Sweep(origin, radius, direction, length, mask);
        var sphere = SupportPrimitives.CreateSphere(radius);
        using var near = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Collect(Box.Around([origin, origin + direction * length]).Grown(radius), near.Items);
        foreach (var collider in near.Items)
        {
            if (!collider.Stops(mask)) continue;
            bool met = NarrowPhase.Sweep(collider.Shape, sphere, collider.Rotation, JQuaternion.Identity, collider.Position,
                origin, JVector.Zero, direction, out var point, out _, out var normal, out float distance);
            if (!met || distance <= 0 || distance > (nearest?.Distance ?? length)) continue;
            nearest = new RayHit(collider, point, normal, distance);
        }
        return nearest;
    }

    /// <summary>Fills the list with the colliders that reach into a sphere, trigger volumes excepted.</summary>
    public static void Overlap(Vector3 center, float radius, LayerMask mask, List<Collider> found)
    {
        found.Clear();
        LevelTriangles.Overlap(center, radius, mask, found);
        var sphere = SupportPrimitives.CreateSphere(radius);
        using var near = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Collect(new Box(center, center).Grown(radius), near.Items);
        foreach (var collider in near.Items)
        {
            if (collider.Stops(mask) &&
                NarrowPhase.Overlap(collider.Shape, sphere, collider.Rotation, JQuaternion.Identity, collider.Position, center))
                found.Add(collider);
        }
    }

    internal static void Step()
    {
        ColliderGroup.PosesChanged();
        Simulation.Advance(Time.Delta);
        Triggers.Report();
    }
}
