using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Linxi.Host;

/// <summary>Raycasts, sphere casts and overlap queries against the scene's colliders.</summary>
public static class Physics
{
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    /// <summary>
    /// Finds the nearest hit of a ray. It ignores trigger volumes, colliders in which the ray starts, and back faces.
    /// </summary>
    public static RaycastHit? Raycast(Vector3 origin, Vector3 direction, float length, LayerMask mask)
    {
        direction = direction.Normalized;
        if (direction == Vector3.Zero) return null;
        var nearest = LevelTriangles.Raycast(origin, direction, length, mask);
        foreach (var group in ColliderGroup.All)
            nearest = group.Raycast(origin, direction, nearest?.Distance ?? length, mask) ?? nearest;
        return nearest;
    }

    /// <summary>The first collider that a moving sphere touches; the distance is how far its centre can travel.</summary>
    public static RaycastHit? SphereCast(Vector3 origin, float radius, Vector3 direction, float length, LayerMask mask)
    {
        direction = direction.Normalized;
        if (direction == Vector3.Zero) return null;
        var nearest = LevelTriangles.SphereCast(origin, radius, direction, length, mask);
        var sphere = SupportPrimitives.CreateSphere(radius);
        using var candidates = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Query(Bounds.Around([origin, origin + direction * length]).Grown(radius), candidates.Items);
        foreach (var collider in candidates.Items)
        {
            if (!collider.IsHitBy(mask)) continue;
            bool hit = NarrowPhase.Sweep(collider.Shape, sphere, collider.Rotation, JQuaternion.Identity, collider.Position,
                origin, JVector.Zero, direction, out var point, out _, out var normal, out float distance);
            if (!hit || distance <= 0 || distance > (nearest?.Distance ?? length)) continue;
            nearest = new RaycastHit(collider, point, normal, distance);
        }
        return nearest;
    }

    /// <summary>Fills the list with the colliders that reach into a sphere, trigger volumes excepted.</summary>
    public static void OverlapSphere(Vector3 center, float radius, LayerMask mask, List<Collider> found)
    {
        found.Clear();
        LevelTriangles.OverlapSphere(center, radius, mask, found);
        var sphere = SupportPrimitives.CreateSphere(radius);
        using var candidates = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Query(new Bounds(center, center).Grown(radius), candidates.Items);
        foreach (var collider in candidates.Items)
        {
            if (collider.IsHitBy(mask) &&
                NarrowPhase.Overlap(collider.Shape, sphere, collider.Rotation, JQuaternion.Identity, collider.Position, center))
                found.Add(collider);
        }
    }

    /// <summary>Call well before the first level is loaded, so that it doesn't wait for the JIT compiler.</summary>
    public static void WarmUp()
    {
        if (FrameBudget.IsLimited) SolverWarmUp.Begin();
    }

    /// <summary>Advances the simulation at once, even while the game is paused.</summary>
    public static void Advance(float seconds)
    {
        ColliderGroup.Invalidate();
        Simulation.Advance(seconds);
    }

    internal static void Step()
    {
        LevelTriangles.AddWithinFrameBudget();
        Advance(Time.Delta);
        Triggers.Report();
    }
}
