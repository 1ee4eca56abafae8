namespace Linxi.Host;

/// <summary>Decides who gives way to whom, and parts the agents that touch.</summary>
static class Crowd
{
    const int PartingRounds = 10;

    // With even shares a throng before a door wedges itself into an arch.
    const float YieldersShare = 0.7f;
    const float Slack = 0.005f;

    static readonly List<(NavAgent Yielding, NavAgent Keeping)> pairs = new(256);

    public static void Part(List<NavAgent> crowd)
    {
        pairs.Clear();
        for (int i = 0; i < crowd.Count; i++)
        {
            for (int j = 0; j < i; j++)
            {
                if (AreWithin(crowd[i], crowd[j], gap: 0.2f))
                    pairs.Add(Yields(crowd[i], crowd[j]) ? (crowd[i], crowd[j]) : (crowd[j], crowd[i]));
            }
        }
        foreach (var (yielding, keeping) in pairs)
            Part(yielding, keeping, share: 1);
        // Whoever has been pressed against a wall or a third can't give way alone.
        bool pressed = true;
        for (int round = 0; round < PartingRounds && pressed; round++)
        {
            pressed = false;
            foreach (var (yielding, keeping) in pairs)
                pressed |= Part(yielding, keeping, share: yielding.Priority == keeping.Priority ? YieldersShare : 1);
        }
    }

    static bool Part(NavAgent yielding, NavAgent keeping, float share)
    {
        float room = (yielding.Girth + keeping.Girth) * Math.Min(yielding.Presence, keeping.Presence);
        float overlap = room - Plan.Distance(yielding.Position, keeping.Position);
        if (overlap < Slack) return false;
        var away = Plan.Direction(keeping.Position, yielding.Position);
        if (away == Vector3.Zero) away = yielding.Owner.Right;
        yielding.Push(away * overlap * share);
        keeping.Push(away * overlap * (share - 1));
        return true;
    }

    /// <summary>
    /// Of two walkers the one with the shorter way goes first, so somebody always gets on.
    /// Who stands is walked round, until the walker has waited too long.
    /// </summary>
    public static bool Yields(NavAgent agent, NavAgent other)
    {
        if (agent.Priority != other.Priority) return agent.Priority > other.Priority;
        return (agent.IsWalking, other.IsWalking) switch
        {
            (true, true) => agent.WayLeft >= other.WayLeft,
            (true, false) => !agent.IsImpatient,
            (false, true) => other.IsImpatient,
            _ => true,
        };
    }

    public static float Overlap(NavAgent a, NavAgent b) => a.Girth + b.Girth - Plan.Distance(a.Position, b.Position);

    public static bool AreWithin(NavAgent a, NavAgent b, float gap) =>
        Overlap(a, b) > -gap && a.IsOnSurface && b.IsOnSurface
        && Math.Abs(a.Position.Y - b.Position.Y) < Math.Min(a.Height, b.Height);
}
