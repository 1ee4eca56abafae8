using Jitter2.Collision;

namespace Linxi.Host;

/// <summary>On the object of a trigger volume or of a collider that enters one.</summary>
public interface ITriggerListener
{
    void Entered(Collider other) { }

    void Left(Collider other) { }
}

/// <summary>Finds out, once a step, who entered and who left each trigger volume.</summary>
static class Triggers
{
    static readonly List<ConvexCollider> volumes = [];
    static List<(Collider Volume, Collider Guest)> inside = [], before = [];

    public static void Add(ConvexCollider volume) => volumes.Add(volume);

    public static void Remove(ConvexCollider volume) => volumes.Remove(volume);

    public static void Report()
    {
        (inside, before) = (before, inside);
        inside.Clear();
        foreach (var volume in volumes)
            FindGuests(volume);

        foreach (var pair in before)
            if (!inside.Contains(pair)) TellBoth(pair, static (listener, other) => listener.Left(other));
        foreach (var pair in inside)
            if (!before.Contains(pair)) TellBoth(pair, static (listener, other) => listener.Entered(other));
    }

    static void FindGuests(ConvexCollider volume)
    {
        using var near = Scratch<ConvexCollider>.Borrow();
        ColliderGroup.Collect(volume.Bounds, near.Items);
        foreach (var guest in near.Items)
        {
            if (guest.IsTrigger || guest.Owner == volume.Owner || !volume.Touches(guest)) continue;
            if (NarrowPhase.Overlap(volume.Shape, guest.Shape, volume.Rotation, guest.Rotation, volume.Position, guest.Position))
                inside.Add((volume, guest));
        }
    }

    static void TellBoth((Collider Volume, Collider Guest) pair, Action<ITriggerListener, Collider> call)
    {
        Witnesses.Tell(pair.Volume.Owner, pair.Guest, call);
        Witnesses.Tell(pair.Guest.Owner, pair.Volume, call);
    }
}
