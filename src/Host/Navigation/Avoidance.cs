namespace Linxi.Host;

/// <summary>An agent's look ahead: how far it swerves round those it gives way to, and how fast it may follow them.</summary>
static class Avoidance
{
    // At most a right angle, until it has waited so long that it backs out to try its luck elsewhere.
    const int PatientSwerves = 10, ImpatientSwerves = 15;
    const float SwerveStep = MathF.PI / 20;
    const float LookAhead = 3, WallLookAhead = 1.5f;

    // Costs are in radians of swerve. With a dearer bump, who is stuck behind somebody slow weaves about instead of following.
    const float BumpCost = 1.8f;
    const float ChangeOfMindCost = 0.4f, ChangeOfSideCost = 1.5f;

    // Behind a wall, or somebody who is slower than creeping, there is nothing to wait for.
    const float StandingRisk = 2.5f, Creeping = 0.5f;

    /// <summary>The seconds that it keeps between itself and the one ahead.</summary>
    const float Headway = 0.35f;

    /// <summary>Up to this cosine between its heading and somebody else it brushes past.</summary>
    const float Glancing = 0.35f;

    static readonly List<NavAgent> near = new(32);

    /// <returns>The angle off its course at which it gets on best, and the speed that is free where it faces now.</returns>
    public static (float Swerve, float FreeSpeed) Choose(NavAgent agent, float presentSwerve, List<NavAgent> crowd)
    {
        foreach (var other in crowd)
        {
            if (other != agent && Crowd.AreWithin(agent, other, LookAhead) && Crowd.Yields(agent, other))
                near.Add(other);
        }
        var choice = (BumpRisk(agent, agent.Course) == 0 ? 0 : BestSwerve(agent, presentSwerve), FreeSpeed(agent));
        near.Clear();
        return choice;
    }

    static float BestSwerve(NavAgent agent, float present)
    {
        (float Swerve, float Cost) best = (0, float.MaxValue);
        int eachWay = agent.IsImpatient ? ImpatientSwerves : PatientSwerves;
        for (int i = eachWay; i >= -eachWay; i--)
        {
            float swerve = i * SwerveStep;
            var direction = Plan.Turned(agent.Course, swerve);
            float cost = Math.Abs(swerve) + ChangeOfMindCost * Math.Abs(swerve - present);
            if (swerve * present < 0) cost += ChangeOfSideCost;
            if (cost < best.Cost) cost += BumpCost * BumpRisk(agent, direction);
            if (cost < best.Cost && swerve != 0) cost += BumpCost * StandingRisk * WallRisk(agent, direction);
            if (cost < best.Cost) best = (swerve, cost);
        }
        return best.Swerve;
    }

    static float FreeSpeed(NavAgent agent)
    {
        float free = float.PositiveInfinity;
        var heading = agent.Owner.Forward;
        foreach (var other in near)
        {
            var towards = Plan.Direction(agent.Position, other.Position);
            float headOn = (Plan.Dot(heading, towards) - Glancing) / (1 - Glancing);
            float gap = Math.Max(0, -Crowd.Overlap(agent, other));
            if (headOn > 0)
                free = Math.Min(free, (Math.Max(0, Plan.Dot(other.Velocity, towards)) + gap / Headway) / headOn);
        }
        return free;
    }

    /// <summary>0 when it would meet nobody within the look ahead; the sooner it would, the higher.</summary>
    static float BumpRisk(NavAgent agent, Vector3 direction)
    {
        float reach = Math.Min(LookAhead, agent.WayLeft);
        float risk = 0;
        foreach (var other in near)
        {
            var closing = direction - other.Velocity / agent.Speed;
            var offset = other.Position - agent.Position;
            float approach = Plan.Dot(offset, closing);
            float room = agent.Girth + other.Girth;
            float squared = Plan.Dot(closing, closing);
            float root = approach * approach - squared * (Plan.Dot(offset, offset) - room * room);
            if (approach <= 1e-3f || root <= 0) continue;
            float free = Math.Max(0, (approach - MathF.Sqrt(root)) / squared);
            float weight = float.Lerp(StandingRisk, 1, Math.Min(other.Velocity.Length() / Creeping, 1));
            if (free < reach) risk = Math.Max(risk, (1 - free / reach) * weight);
        }
        return risk;
    }

    static float WallRisk(NavAgent agent, Vector3 direction) =>
        1 - Navigation.Mesh.Trace(agent.Place!.Value, agent.Position + direction * WallLookAhead, out _);
}
