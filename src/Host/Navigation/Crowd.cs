namespace Linxi.Host;

/// <summary>Separates overlapping agents, and decides who gives way to whom.</summary>
static class Crowd
{
    const int SeparationPasses = 10;

    // When both move by half, a crowd jams in an arch before a door.
    const float YieldingFraction = 0.7f;
    const float Tolerance = 0.005f;

    static readonly List<(NavAgent Yielding, NavAgent Keeping)> pairs = new(256);

    public static void Separate(List<NavAgent> crowd)
    {
        pairs.Clear();
        for (int i = 0; i < crowd.Count; i++)
        {
            for (int j = 0; j < i; j++)
            {
                if (AreWithin(crowd[i], crowd[j], gap: 0.2f))
                    pairs.Add(YieldsTo(crowd[i], crowd[j]) ? (crowd[i], crowd[j]) : (crowd[j], crowd[i]));
            }
        }
        foreach (var (yielding, keeping) in pairs)
            Separate(yielding, keeping, fraction: 1);
        // An agent pressed against a wall or a third agent can't give way alone.
        bool pressed = true;
        for (int pass = 0; pass < SeparationPasses && pressed; pass++)
        {
            pressed = false;
            foreach (var (yielding, keeping) in pairs)
                pressed |= Separate(yielding, keeping, fraction: yielding.Priority == keeping.Priority ? YieldingFraction : 1);
        }
    }

    static bool Separate(NavAgent yielding, NavAgent keeping, float fraction)
    {
        float radius = yielding.EffectiveRadius + keeping.EffectiveRadius;
        float overlap = radius * Math.Min(yielding.RadiusFraction, keeping.RadiusFraction)
            - PlanarMath.Distance(yielding.Position, keeping.Position);
        if (overlap < Tolerance) return false;
        var away = PlanarMath.Direction(keeping.Position, yielding.Position);
        if (away == Vector3.Zero) away = yielding.Owner.Right;
        yielding.Push(away * overlap * fraction);
        keeping.Push(away * overlap * (fraction - 1));
        return true;
    }

    /// <summary>
    /// Of two walking agents the one with the shorter path goes first, so somebody always makes progress.
    /// Standing agents are avoided, until the walking one has waited too long.
    /// </summary>
    public static bool YieldsTo(NavAgent agent, NavAgent other)
    {
        if (agent.Priority != other.Priority) return agent.Priority > other.Priority;
        return (agent.IsWalking, other.IsWalking) switch
        {
            (true, true) => agent.DistanceLeft >= other.DistanceLeft,
            (true, false) => !agent.IsImpatient,
            (false, true) => other.IsImpatient,
            _ => true,
        };
    }

    public static float Overlap(NavAgent a, NavAgent b) =>
        a.EffectiveRadius + b.EffectiveRadius - PlanarMath.Distance(a.Position, b.Position);

    public static bool AreWithin(NavAgent a, NavAgent b, float gap) =>
        Overlap(a, b) > -gap && a.IsOnSurface && b.IsOnSurface
        && Math.Abs(a.Position.Y - b.Position.Y) < Math.Min(a.Height, b.Height);
}
