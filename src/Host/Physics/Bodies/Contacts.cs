using Jitter2.Dynamics;

namespace Linxi.Host;

/// <summary>Compares who touches whom with the tick before, and tells both sides.</summary>
static class Contacts
{
    readonly record struct Touch(SceneObject FirstObject, SceneObject SecondObject, Vector3 Point, Vector3 Normal);

    static Dictionary<(Collider First, Collider Second), Touch> now = [], before = [];

    public static void Report(List<RigidBody> bodies)
    {
        (now, before) = (before, now);
        now.Clear();
        foreach (var body in bodies)
        {
            foreach (var arbiter in body.Solver!.Contacts)
                Note(arbiter);
        }

        foreach (var (pair, touch) in before)
            if (!now.ContainsKey(pair)) TellBoth(pair, touch, static (listener, contact) => listener.ContactEnded(contact));
        foreach (var (pair, touch) in now)
        {
            if (before.ContainsKey(pair)) TellBoth(pair, touch, static (listener, contact) => listener.ContactStays(contact));
            else TellBoth(pair, touch, static (listener, contact) => listener.ContactBegan(contact));
        }
    }

    static void Note(Arbiter arbiter)
    {
        if (Simulation.ColliderOf(arbiter.Body1) is not { } first || Simulation.ColliderOf(arbiter.Body2) is not { } second)
            return;
        ref var data = ref arbiter.Handle.Data;
        // The low four bits name the points that touch now, the high four those that bounced apart within the tick.
        uint used = (data.UsageMask | data.UsageMask >> 4) & ContactData.MaskContactAll;
        if (used == 0) return;
        var point = BitOperations.TrailingZeroCount(used) switch
        {
            0 => data.Contact0,
            1 => data.Contact1,
            2 => data.Contact2,
            _ => data.Contact3,
        };

        Vector3 place = arbiter.Body1.Position + point.RelativePosition1, normal = point.Normal;
        SceneObject firstObject = ((Component)arbiter.Body1.Tag!).Owner, secondObject = ((Component)arbiter.Body2.Tag!).Owner;
        if (before.ContainsKey((second, first)) || now.ContainsKey((second, first)))
            now[(second, first)] = new Touch(secondObject, firstObject, place, -normal);
        else now[(first, second)] = new Touch(firstObject, secondObject, place, normal);
    }

    static void TellBoth((Collider First, Collider Second) pair, Touch touch, Action<IContactListener, Contact> call)
    {
        Witnesses.Tell(touch.FirstObject, new Contact(pair.Second, touch.Point, -touch.Normal), call);
        Witnesses.Tell(touch.SecondObject, new Contact(pair.First, touch.Point, touch.Normal), call);
    }
}
