/*
 * Keeps a set of fixed solver bodies in step with the convex colliders near the given bodies.
 * PlaceAround first gathers the wanted colliders, then reuses or removes what is already placed,
 * and finally adds what is still missing. An empty list of bodies therefore clears everything
 * placed.
 */
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>Shows the solver those convex colliders, a character's limbs too, that a loose body is about to meet.</summary>
static class Obstacles
{
    const float Margin = 0.5f;

    static readonly List<(ConvexCollider Collider, object Shape, SolverBody Body)> placed = [];
    static readonly List<ConvexCollider> wanted = [];

    public static void PlaceAround(List<RigidBody> bodies)
    {
        wanted.Clear();
        foreach (var body in bodies)
        {
            // The reach grows with the distance covered in a tick: at a speed of 30 it is 30 / 60
            // + 0.5 = 1.
            foreach (var part in body.Parts)
                WantAround(part, body.Velocity.Length() * Simulation.Tick + Margin);
        }

        for (int i = placed.Count - 1; i >= 0; i--)
        {
            var (collider, shape, body) = placed[i];
            // Removing a match from the wanted list leaves only new colliders for the last loop.
            // One with a replaced shape stays listed, so its body is built afresh.
            if (shape == collider.Shape && wanted.Remove(collider))
            {
                Pose(body, collider);
                continue;
            }
            Simulation.Remove(body);
            placed.RemoveAt(i);
        }

        foreach (var collider in wanted)
        {
            var body = Simulation.AddFixed(collider, [collider.NewShape()]);
            Pose(body, collider);
            placed.Add((collider, collider.Shape, body));
        }
    }

    static void WantAround(ConvexCollider part, float margin)
    {
        using var near = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Collect(part.Bounds.Grown(margin), near.Items);
        foreach (var other in near.Items)
            if (other is { Body: null, IsTrigger: false } && part.Touches(other) && !wanted.Contains(other)) wanted.Add(other);
    }

    // Writing a pose wakes whatever rests on the body.
    static void Pose(SolverBody body, ConvexCollider collider)
    {
        if ((Vector3)body.Position != collider.Position) body.Position = collider.Position;
        if (Math.Abs(Quaternion.Dot(body.Orientation, collider.Rotation)) < 0.99999f) body.Orientation = collider.Rotation;
    }
}
