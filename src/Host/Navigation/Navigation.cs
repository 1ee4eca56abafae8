namespace Linxi.Host;

/// <summary>The walkable surface of the scene: nearest points, ways across it, and the agents on it.</summary>
public static class Navigation
{
    static readonly List<NavSurface> surfaces = [];
    static readonly List<NavObstacle> obstacles = [];
    static readonly List<NavAgent> agents = [];
    static NavMesh? mesh;
    static PathFinder? finder;

    /// <summary>The surface as it is now. It is made anew when something opens or closes, and old points are void then.</summary>
    internal static NavMesh Mesh => mesh ??= Build();

    public static Vector3? Nearest(Vector3 point, float within) => Mesh.Nearest(point, within)?.Position;

    /// <summary>The way between the surface points nearest to the two places; none without a surface.</summary>
    public static NavPath? Path(Vector3 from, Vector3 to)
    {
        if (Mesh.Nearest(from, float.PositiveInfinity) is not { } start) return null;
        var corners = new List<NavPoint>();
        bool complete = FindWay(start, to, corners);
        return new NavPath([start.Position, .. corners.Select(corner => corner.Position)], !complete);
    }

    /// <returns>False when the way only leads to the nearest point that can be reached.</returns>
    internal static bool FindWay(NavPoint start, Vector3 to, List<NavPoint> corners)
    {
        var goal = Mesh.Nearest(to, float.PositiveInfinity) ?? start;
        bool reachable = goal.Cell.Island == start.Cell.Island;
        if (!reachable) goal = Mesh.Nearest(to, float.PositiveInfinity, start.Cell.Island) ?? start;
        (finder ??= new PathFinder(Mesh)).Find(start, goal, corners);
        return reachable;
    }

    /// <summary>Before the animation of a step: every agent picks its direction and turns.</summary>
    internal static void Steer()
    {
        foreach (var obstacle in obstacles)
            if (obstacle.HasSettledElsewhere()) Invalidate();
        foreach (var agent in agents)
            agent.Follow();
        if (Time.Delta <= 0) return;
        for (int i = 0; i < agents.Count; i++)
            agents[i].Steer(agents, i);
    }

    /// <summary>After everything has moved the bodies: they are parted and put back onto the surface.</summary>
    internal static void Settle()
    {
        foreach (var agent in agents)
            agent.Travel();
        if (Time.Delta <= 0) return;
        Crowd.Part(agents);
        foreach (var agent in agents)
            agent.EndStep();
    }

    internal static void Add(NavAgent agent) => agents.Add(agent);

    internal static void Remove(NavAgent agent) => agents.Remove(agent);

    internal static void Add(NavSurface surface) => Reshape(surfaces, surface, present: true);

    internal static void Remove(NavSurface surface) => Reshape(surfaces, surface, present: false);

    internal static void Add(NavObstacle obstacle) => Reshape(obstacles, obstacle, present: true);

    internal static void Remove(NavObstacle obstacle) => Reshape(obstacles, obstacle, present: false);

    static void Reshape<T>(List<T> parts, T part, bool present)
    {
        if (present) parts.Add(part);
        else parts.Remove(part);
        Invalidate();
    }

    static void Invalidate() => (mesh, finder) = (null, null);

    static NavMesh Build()
    {
        var polygons = surfaces.SelectMany(surface => surface.Triangles());
        foreach (var obstacle in obstacles)
            polygons = obstacle.TakeFootprint().CutFrom(polygons);
        return new NavMesh(polygons);
    }
}

/// <summary>A way from its first corner to its last. A partial one ends at the nearest point that can be reached.</summary>
public sealed record NavPath(IReadOnlyList<Vector3> Corners, bool Partial)
{
    public float Length => Corners.Zip(Corners.Skip(1), Vector3.Distance).Sum();
}
