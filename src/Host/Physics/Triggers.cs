/*
 * Compares the overlapping pairs of this step with those of the last and tells listeners the
 * differences. Report swaps the two lists, lets FindVisitors refill the current one for each
 * registered volume, then sends Left before Entered. NotifyBoth reaches the objects of volume and
 * visitor, handing each the other's collider.
 */
using Jitter2.Collision;

namespace Linxi.Host;

/// <summary>Notified on the object of a trigger volume and of each collider that enters or leaves it.</summary>
public interface ITriggerListener
{
    void Entered(Collider other) { }

    void Left(Collider other) { }
}

/// <summary>Detects, once a step, which colliders have entered or left each trigger volume.</summary>
static class Triggers
{
    static readonly List<ConvexCollider> volumes = [];
    static List<(Collider Volume, Collider Visitor)> current = [], previous = [];

    public static void Add(ConvexCollider volume) => volumes.Add(volume);

    public static void Remove(ConvexCollider volume) => volumes.Remove(volume);

    public static void Report()
    {
        (current, previous) = (previous, current);
        // After the swap this list holds the pairs of two steps ago.
        current.Clear();
        foreach (var volume in volumes)
            FindVisitors(volume);

        // A removed volume is no longer searched, so its pairs are missing from the current list
        // and count as left.
        foreach (var pair in previous)
            if (!current.Contains(pair)) NotifyBoth(pair, static (listener, other) => listener.Left(other));
        foreach (var pair in current)
            if (!previous.Contains(pair)) NotifyBoth(pair, static (listener, other) => listener.Entered(other));
    }

    static void FindVisitors(ConvexCollider volume)
    {
        using var candidates = Scratch<ConvexCollider>.Borrow();
        // Reading Bounds also updates the volume's shape, position and rotation, which the overlap
        // test below uses.
        ColliderGroup.Query(volume.Bounds, candidates.Items);
        foreach (var visitor in candidates.Items)
        {
            if (visitor.IsTrigger || visitor.Owner == volume.Owner || !volume.CollidesWith(visitor)) continue;
            bool overlaps = NarrowPhase.Overlap(
                volume.Shape, visitor.Shape, volume.Rotation, visitor.Rotation, volume.Position, visitor.Position);
            if (overlaps) current.Add((volume, visitor));
        }
    }

    static void NotifyBoth((Collider Volume, Collider Visitor) pair, Action<ITriggerListener, Collider> call)
    {
        PhysicsEvents.Notify(pair.Volume.Owner, pair.Visitor, call);
        PhysicsEvents.Notify(pair.Visitor.Owner, pair.Volume, call);
    }
}
