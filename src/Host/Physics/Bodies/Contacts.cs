/*
 * Turns the solver's contacts into begin, stay and end calls. Report swaps the two dictionaries,
 * lets Record refill the current one, and tells the events apart by which of the two holds a pair.
 * Simulation calls it at the end of each tick even without dynamic bodies, so that pairs left from
 * the tick before still end.
 */
using Jitter2.Dynamics;

namespace Linxi.Host;

/// <summary>Compares the touching pairs with those of the previous tick and notifies the listeners of both sides.</summary>
static class Contacts
{
    /// <summary>
    /// Keeps the objects along with the point, because an end is reported from the previous tick's
    /// touch, when there is no contact left to read.
    /// </summary>
    readonly record struct Touch(SceneObject FirstObject, SceneObject SecondObject, Vector3 Point, Vector3 Normal);

    static Dictionary<(Collider First, Collider Second), Touch> current = [], previous = [];

    public static void Report(List<RigidBody> bodies)
    {
        (current, previous) = (previous, current);
        current.Clear();
        foreach (var body in bodies)
        {
            foreach (var arbiter in body.Solver!.Contacts)
                Record(arbiter);
        }

        foreach (var (pair, touch) in previous)
            if (!current.ContainsKey(pair)) NotifyBoth(pair, touch, static (listener, contact) => listener.ContactEnded(contact));
        foreach (var (pair, touch) in current)
        {
            if (previous.ContainsKey(pair)) NotifyBoth(pair, touch, static (listener, contact) => listener.ContactStays(contact));
            else NotifyBoth(pair, touch, static (listener, contact) => listener.ContactBegan(contact));
        }
    }

    static void Record(Arbiter arbiter)
    {
        if (Simulation.ColliderOf(arbiter.Body1) is not { } first || Simulation.ColliderOf(arbiter.Body2) is not { } second)
            return;
        ref var data = ref arbiter.Handle.Data;
        // The low four bits name the points that touch now, the high four those that bounced apart within the tick.
        uint usedPoints = (data.UsageMask | data.UsageMask >> 4) & ContactData.MaskContactAll;
        if (usedPoints == 0) return;
        // The lowest set bit wins: a mask of 0100 0000, a point that only bounced, becomes 0100
        // and picks Contact2.
        var point = BitOperations.TrailingZeroCount(usedPoints) switch
        {
            0 => data.Contact0,
            1 => data.Contact1,
            2 => data.Contact2,
            _ => data.Contact3,
        };

        Vector3 position = arbiter.Body1.Position + point.RelativePosition1, normal = point.Normal;
        SceneObject firstObject = ((Component)arbiter.Body1.Tag!).Owner, secondObject = ((Component)arbiter.Body2.Tag!).Owner;
        // A pair keeps the order it was first stored in, whichever way round the arbiter has it.
        // Otherwise a swap would look like an end and a new beginning.
        if (previous.ContainsKey((second, first)) || current.ContainsKey((second, first)))
            current[(second, first)] = new Touch(secondObject, firstObject, position, -normal);
        else current[(first, second)] = new Touch(firstObject, secondObject, position, normal);
    }

    static void NotifyBoth((Collider First, Collider Second) pair, Touch touch, Action<IContactListener, Contact> call)
    {
        // The stored normal points from the first to the second, so the first side gets it
        // negated.
        PhysicsEvents.Notify(touch.FirstObject, new Contact(pair.Second, touch.Point, -touch.Normal), call);
        PhysicsEvents.Notify(touch.SecondObject, new Contact(pair.First, touch.Point, touch.Normal), call);
    }
}
