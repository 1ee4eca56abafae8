namespace Linxi.Host;

/// <summary>The scene's nav mesh and its agents: nearest points, pathfinding and crowd steering.</summary>
public static class Navigation
{
    static readonly List<NavSurface> surfaces = [];
    static readonly List<NavObstacle> obstacles = [];
    static readonly List<NavAgent> agents = [];
    static NavMesh? mesh;
    static PathFinder? finder;

    /// <summary>
    /// The current nav mesh. It is rebuilt whenever a surface or an obstacle changes, which invalidates old points.
    /// </summary>
    internal static NavMesh Mesh => mesh ??= Build();

    public static Vector3? Nearest(Vector3 point, float within) => Mesh.Nearest(point, within)?.Position;

    /// <summary>The path between the points of the nav mesh nearest to the two positions; null without a mesh.</summary>
    public static NavPath? Path(Vector3 from, Vector3 to)
    {
        if (Mesh.Nearest(from, float.PositiveInfinity) is not { } start) return null;
        var corners = new List<NavPoint>();
        bool complete = FindPath(start, to, corners);
        var points = new List<Vector3>(corners.Count + 1) { start.Position };
        foreach (var corner in corners)
            points.Add(corner.Position);
        return new NavPath(points, !complete);
    }

    /// <returns>False if the path only leads to the nearest reachable point.</returns>
    internal static bool FindPath(NavPoint start, Vector3 to, List<NavPoint> corners)
    {
        var goal = Mesh.Nearest(to, float.PositiveInfinity) ?? start;
        bool reachable = goal.Polygon.Island == start.Polygon.Island;
        if (!reachable) goal = Mesh.Nearest(to, float.PositiveInfinity, start.Polygon.Island) ?? start;
        (finder ??= new PathFinder(Mesh)).Find(start, goal, corners);
        return reachable;
    }

    /// <summary>Lets every agent choose its direction and turn, before the animation of a step.</summary>
    internal static void Steer()
    {
        foreach (var obstacle in obstacles)
            if (obstacle.HasMoved()) Invalidate();
        foreach (var agent in agents)
            agent.SyncWithOwner();
        if (Time.Delta <= 0) return;
        for (int i = 0; i < agents.Count; i++)
            agents[i].Steer(agents, i);
    }

    /// <summary>Separates the agents and snaps them to the nav mesh, after root motion and the game have moved them.</summary>
    internal static void Settle()
    {
        foreach (var agent in agents)
            agent.MoveAlongPath();
        if (Time.Delta <= 0) return;
        Crowd.Separate(agents);
        foreach (var agent in agents)
            agent.EndStep();
    }

    internal static void Add(NavAgent agent) => agents.Add(agent);

    internal static void Remove(NavAgent agent) => agents.Remove(agent);

    internal static void Add(NavSurface surface) => Modify(surfaces, surface, present: true);

    internal static void Remove(NavSurface surface) => Modify(surfaces, surface, present: false);

    internal static void Add(NavObstacle obstacle) => Modify(obstacles, obstacle, present: true);

    internal static void Remove(NavObstacle obstacle) => Modify(obstacles, obstacle, present: false);

    static void Modify<T>(List<T> list, T item, bool present)
    {
        if (present) list.Add(item);
        else list.Remove(item);
        Invalidate();
    }

    static void Invalidate()
    {
        mesh = null;
        finder = null;
    }

    static NavMesh Build()
    {
        var polygons = surfaces.SelectMany(surface => surface.Triangles());
        foreach (var obstacle in obstacles)
            polygons = obstacle.Carve().CarveFrom(polygons);
        return new NavMesh(polygons);
    }
}

/// <summary>A path from its first corner to its last. A partial one ends at the nearest reachable point.</summary>
public sealed record NavPath(IReadOnlyList<Vector3> Corners, bool Partial)
{
    public float Length
    {
        get
        {
            float length = 0;
            for (int i = 1; i < Corners.Count; i++)
                length += Vector3.Distance(Corners[i - 1], Corners[i]);
            return length;
        }
    }
}
