namespace Linxi.Host;

/// <summary>Keeps agents apart: they look ahead and swerve, and those that touch all the same are parted.</summary>
static class Crowd
{
    const int SwervesEachWay = 5;
    const float SwerveStep = MathF.PI / 10;
    const float LookAhead = 3;
    const float WallLookAhead = 2.5f;

    // In radians of swerve. Any higher, and who is stuck behind somebody slow weaves about instead of following.
    const float BumpCost = 1.8f;

    // Behind somebody who stands there is nothing to wait for.
    const float StandingRisk = 2.5f;
    const float ChangeOfMindCost = 0.4f;
    const int PartingRounds = 10;

    // With even shares a throng before a door wedges itself into an arch.
    const float YieldersShare = 0.7f;
    const float Slack = 0.005f;

    static readonly List<NavAgent> near = new(32);
    static readonly List<(NavAgent Yielding, NavAgent Keeping)> pairs = new(256);

    /// <summary>A level direction, turned to the right by an angle in radians.</summary>
    public static Vector3 Turned(Vector3 direction, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(direction.X * cos + direction.Z * sin, 0, direction.Z * cos - direction.X * sin);
    }

    /// <summary>The angle off its course at which an agent gets on best.</summary>
    public static float ChooseSwerve(NavAgent agent, float present, List<NavAgent> crowd)
    {
        near.Clear();
        foreach (var other in crowd)
        {
            if (other != agent && AreWithin(agent, other, LookAhead) && Yields(agent, other))
                near.Add(other);
        }
        if (near.Count == 0 || BumpRisk(agent, agent.Course) == 0)
            return 0;

        (float Swerve, float Cost) best = (0, float.MaxValue);
        for (int i = SwervesEachWay; i >= -SwervesEachWay; i--)
        {
            float swerve = i * SwerveStep;
            var direction = Turned(agent.Course, swerve);
            float cost = MathF.Abs(swerve) + ChangeOfMindCost * MathF.Abs(swerve - present) + BumpCost * BumpRisk(agent, direction);
            if (cost < best.Cost && swerve != 0)
                cost += BumpCost * WallRisk(agent, direction);
            if (cost < best.Cost)
                best = (swerve, cost);
        }
        return best.Swerve;
    }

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
        float overlap = Overlap(yielding, keeping);
        if (overlap < Slack)
            return false;
        var away = Plan.Direction(keeping.Position, yielding.Position);
        if (away == Vector3.Zero)
            away = yielding.Owner.Right;
        yielding.Push(away * overlap * share);
        keeping.Push(away * overlap * (share - 1));
        return true;
    }

    /// <summary>
    /// Of two walkers the one with the shorter way goes first, so somebody always gets on.
    /// Who stands is walked round, until the walker has waited too long.
    /// </summary>
    static bool Yields(NavAgent agent, NavAgent other)
    {
        if (agent.Priority != other.Priority)
            return agent.Priority > other.Priority;
        return (agent.IsWalking, other.IsWalking) switch
        {
            (true, true) => agent.WayLeft >= other.WayLeft,
            (true, false) => !agent.IsImpatient,
            (false, true) => other.IsImpatient,
            _ => true,
        };
    }

    /// <summary>0 when it would meet nobody within the look ahead; the sooner it would, the higher.</summary>
    static float BumpRisk(NavAgent agent, Vector3 direction)
    {
        float pace = agent.Moves ? agent.Speed : Math.Max(agent.Velocity.Length(), 1);
        float reach = Math.Min(LookAhead, agent.WayLeft);
        float risk = 0;
        foreach (var other in near)
        {
            var closing = direction - other.Velocity / pace;
            var offset = other.Position - agent.Position;
            float approach = Plan.Dot(offset, closing);
            float room = agent.Radius + other.Radius;
            float squared = Plan.Dot(closing, closing);
            float root = approach * approach - squared * (Plan.Dot(offset, offset) - room * room);
            if (approach <= 1e-3f || root <= 0)
                continue;
            float free = Math.Max(0, (approach - MathF.Sqrt(root)) / squared);
            if (free < reach)
                risk = Math.Max(risk, (1 - free / reach) * (other.IsWalking ? 1 : StandingRisk));
        }
        return risk;
    }

    static float WallRisk(NavAgent agent, Vector3 direction) =>
        1 - Navigation.Mesh.Trace(agent.Place!.Value, agent.Position + direction * WallLookAhead, out _);

    static float Overlap(NavAgent a, NavAgent b) => a.Girth + b.Girth - Plan.Distance(a.Position, b.Position);

    static bool AreWithin(NavAgent a, NavAgent b, float gap) =>
        Overlap(a, b) > -gap && a.IsOnSurface && b.IsOnSurface
        && MathF.Abs(a.Position.Y - b.Position.Y) < Math.Min(a.Height, b.Height);
}
