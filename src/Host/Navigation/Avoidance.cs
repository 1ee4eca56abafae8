namespace Linxi.Host;

/// <summary>Local avoidance: scores candidate directions by the risk of collision with the agents it yields to.</summary>
static class Avoidance
{
    // The directions to try, up to a right angle. An agent that has waited too long may also back out.
    const int PatientSwerves = 10, ImpatientSwerves = 15;
    const float SwerveStep = MathF.PI / 20;
    const float LookAhead = 3, WallLookAhead = 1.5f;

    // Costs are in radians of swerve. With a higher collision cost, agents weave about instead of following a slow one.
    const float CollisionCost = 1.8f;
    const float ChangeOfMindCost = 0.4f, ChangeOfSideCost = 1.5f;

    // Extra risk of walls and of agents slower than creeping: waiting behind them is pointless.
    const float StandingRisk = 2.5f, Creeping = 0.5f;

    /// <summary>The time gap to the agent ahead, in seconds.</summary>
    const float Headway = 0.35f;

    /// <summary>Below this cosine between its heading and another agent it only brushes past.</summary>
    const float Glancing = 0.35f;

    static readonly List<NavAgent> neighbours = new(32);

    /// <returns>The best angle off its path, and the speed at which it can go in its current heading.</returns>
    public static (float Swerve, float FreeSpeed) Choose(NavAgent agent, float currentSwerve, List<NavAgent> crowd)
    {
        foreach (var other in crowd)
        {
            if (other != agent && Crowd.AreWithin(agent, other, LookAhead) && Crowd.YieldsTo(agent, other))
                neighbours.Add(other);
        }
        var choice = (CollisionRisk(agent, agent.PathDirection) == 0 ? 0 : BestSwerve(agent, currentSwerve), FreeSpeed(agent));
        neighbours.Clear();
        return choice;
    }

    static float BestSwerve(NavAgent agent, float current)
    {
        (float Swerve, float Cost) best = (0, float.MaxValue);
        int eachWay = agent.IsImpatient ? ImpatientSwerves : PatientSwerves;
        for (int i = eachWay; i >= -eachWay; i--)
        {
            float swerve = i * SwerveStep;
            var direction = PlanarMath.Rotated(agent.PathDirection, swerve);
            float cost = Math.Abs(swerve) + ChangeOfMindCost * Math.Abs(swerve - current);
            if (swerve * current < 0) cost += ChangeOfSideCost;
            if (cost < best.Cost) cost += CollisionCost * CollisionRisk(agent, direction);
            if (cost < best.Cost && swerve != 0) cost += CollisionCost * StandingRisk * WallRisk(agent, direction);
            if (cost < best.Cost) best = (swerve, cost);
        }
        return best.Swerve;
    }

    static float FreeSpeed(NavAgent agent)
    {
        float speed = float.PositiveInfinity;
        var heading = agent.Owner.Forward;
        foreach (var other in neighbours)
        {
            var towards = PlanarMath.Direction(agent.Position, other.Position);
            float headOn = (PlanarMath.Dot(heading, towards) - Glancing) / (1 - Glancing);
            float gap = Math.Max(0, -Crowd.Overlap(agent, other));
            if (headOn > 0)
                speed = Math.Min(speed, (Math.Max(0, PlanarMath.Dot(other.Velocity, towards)) + gap / Headway) / headOn);
        }
        return speed;
    }

    /// <summary>
    /// The risk of a collision in a direction: the nearer it is, the higher; 0 for none within the look-ahead distance.
    /// </summary>
    static float CollisionRisk(NavAgent agent, Vector3 direction)
    {
        float lookAhead = Math.Min(LookAhead, agent.DistanceLeft);
        float risk = 0;
        foreach (var other in neighbours)
        {
            var relativeVelocity = direction - other.Velocity / agent.Speed;
            var offset = other.Position - agent.Position;
            float approach = PlanarMath.Dot(offset, relativeVelocity);
            float radius = agent.EffectiveRadius + other.EffectiveRadius;
            float speedSquared = PlanarMath.Dot(relativeVelocity, relativeVelocity);
            float discriminant = approach * approach - speedSquared * (PlanarMath.Dot(offset, offset) - radius * radius);
            if (approach <= 1e-3f || discriminant <= 0) continue;
            float freeDistance = Math.Max(0, (approach - MathF.Sqrt(discriminant)) / speedSquared);
            float weight = float.Lerp(StandingRisk, 1, Math.Min(other.Velocity.Length() / Creeping, 1));
            if (freeDistance < lookAhead) risk = Math.Max(risk, (1 - freeDistance / lookAhead) * weight);
        }
        return risk;
    }

    static float WallRisk(NavAgent agent, Vector3 direction) =>
        1 - Navigation.Mesh.Raycast(agent.SurfacePoint!.Value, agent.Position + direction * WallLookAhead, out _);
}
