/*
 * Mirrors nearby convex colliders that belong to no rigid body into the solver as static bodies,
 * so that dynamic bodies can hit them. Simulation calls UpdateAround in each tick after syncing
 * the bodies, which claims their colliders, and before the solver steps. The list of proxies
 * persists between ticks, so a collider that stays near keeps its solver body and is only moved.
 */
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>Static proxies in the solver for the convex colliders near rigid bodies, such as a character's limbs.</summary>
static class StaticProxies
{
    const float Margin = 0.5f;

    static readonly List<(ConvexCollider Collider, object Shape, SolverBody Body)> proxies = [];
    static readonly List<ConvexCollider> needed = [];

    public static void UpdateAround(List<RigidBody> bodies)
    {
        needed.Clear();
        foreach (var body in bodies)
        {
            foreach (var collider in body.Colliders)
                FindAround(collider, body.Velocity.Length() * Simulation.Tick + Margin);
        }

        // Runs backwards because RemoveAt shifts the later entries down.
        for (int i = proxies.Count - 1; i >= 0; i--)
        {
            var (collider, shape, body) = proxies[i];
            if (shape == collider.Shape && needed.Remove(collider))
            {
                MoveTo(body, collider);
                continue;
            }
            Simulation.Remove(body);
            proxies.RemoveAt(i);
        }

        foreach (var collider in needed)
        {
            var body = Simulation.AddStatic(collider, [collider.NewShape()]);
            MoveTo(body, collider);
            proxies.Add((collider, collider.Shape, body));
        }
    }

    static void FindAround(ConvexCollider collider, float margin)
    {
        using var candidates = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Query(collider.Bounds.Grown(margin), candidates.Items);
        foreach (var other in candidates.Items)
        {
            // A collider with a body is already in the solver as part of it. Several bodies may
            // find the same collider, which must get only one proxy.
            if (other is { Body: null, IsTrigger: false } && collider.CollidesWith(other) && !needed.Contains(other))
                needed.Add(other);
        }
    }

    // Writing a pose wakes the bodies that rest on it.
    static void MoveTo(SolverBody body, ConvexCollider collider)
    {
        if ((Vector3)body.Position != collider.Position) body.Position = collider.Position;
        // The dot product is the cosine of half the angle between the two, so turns below about
        // half a degree are skipped until they add up. Opposite signs mean the same rotation,
        // hence the absolute value.
        if (Math.Abs(Quaternion.Dot(body.Orientation, collider.Rotation)) < 0.99999f) body.Orientation = collider.Rotation;
    }
}
