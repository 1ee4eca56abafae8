/*
 * Turns convex outlines into a connected walkable surface and answers position and line queries on
 * it. The constructor links polygons that share an edge, then floods along those links to number
 * the islands, so the order of its two calls matters. Nearest scans the whole array, whereas
 * MoveAlongSurface and Raycast go from polygon to polygon through Neighbours, beginning at the
 * polygon of the given NavPoint, which must therefore belong to this mesh.
 */
namespace Linxi.Host;

/// <summary>A navigation mesh: convex polygons connected along their edges, with the queries that need no path search.</summary>
sealed class NavMesh
{
    const float WeldsPerUnit = 1000;
    const int MaxVisited = 64;
    const float SameHeight = 0.005f;

    /// <summary>
    /// MoveAlongSurface clears and refills this one list, so two calls on the same mesh must not
    /// overlap.
    /// </summary>
    readonly List<NavPolygon> visited = new(MaxVisited);

    public NavMesh(IEnumerable<Vector3[]> polygons)
    {
        // Copies each array because NavPolygon may reverse it in place. Index counts after the
        // filter, so it equals the position in Polygons.
        Polygons =
        [
            .. polygons.Where(NavPolygon.HasArea).Select((vertices, index) => new NavPolygon([.. vertices]) { Index = index }),
        ];
        ConnectNeighbours();
        NumberIslands();
    }

    public NavPolygon[] Polygons { get; }

    /// <param name="island">Limits the search to one island.</param>
    public NavPoint? Nearest(Vector3 point, float within, int? island = null)
    {
        NavPoint? nearest = null;
        float best = within * within;
        foreach (var polygon in Polygons)
        {
            // The bounding box is never farther away than the polygon's own candidate, so this
            // cheap test drops polygons that can't win.
            float atLeast = Vector3.DistanceSquared(Vector3.Clamp(point, polygon.Min, polygon.Max), point);
            if (atLeast > best || (island != null && polygon.Island != island)) continue;
            var candidate = polygon.Nearest(point);
            float distance = Vector3.DistanceSquared(candidate, point);
            if (distance > best) continue;
            nearest = new NavPoint(polygon, candidate);
            best = distance;
        }
        return nearest;
    }

    /// <summary>The end of a short move that slides along the borders of the mesh.</summary>
    public NavPoint MoveAlongSurface(NavPoint start, Vector3 goal)
    {
        // Only edges that touch a circle about the middle of the move are crossed, which keeps the
        // search local: a move of 1 unit searches within 0.51 of its middle.
        var middle = (start.Position + goal) / 2;
        float reach = PlanarMath.Distance(start.Position, goal) / 2 + 0.01f;
        var best = start;
        visited.Clear();
        visited.Add(start.Polygon);
        // The list is both the queue and the record of polygons seen, so it grows while the loop
        // runs.
        for (int next = 0; next < visited.Count; next++)
        {
            var polygon = visited[next];
            var nearest = polygon.Nearest(goal);
            float left = PlanarMath.DistanceSquared(nearest, goal);
            if (left < PlanarMath.DistanceSquared(best.Position, goal)) best = new NavPoint(polygon, nearest);
            if (left == 0) break;
            for (int i = 0; i < polygon.Vertices.Length && visited.Count < MaxVisited; i++)
            {
                var (from, to) = polygon.Edge(i);
                if (polygon.Neighbours[i] is { } neighbour && !visited.Contains(neighbour)
                    && PlanarMath.DistanceSquared(PlanarMath.NearestOnSegment(from, to, middle), middle) <= reach * reach)
                    visited.Add(neighbour);
            }
        }
        return best;
    }

    /// <summary>Whether a straight line on the surface reaches the goal, not just the floor above or below it.</summary>
    public bool CanWalkStraight(NavPoint start, NavPoint goal) =>
        Raycast(start, goal.Position, out var last) >= 1
            && Math.Abs(last.Nearest(goal.Position).Y - goal.Position.Y) < SameHeight;

    /// <summary>The fraction of a straight line that is walkable before it hits a border; 1 if it hits none.</summary>
    public float Raycast(NavPoint start, Vector3 goal, out NavPolygon last)
    {
        var direction = goal - start.Position;
        float fraction = 0;
        last = start.Polygon;
        // The limit ends the walk even if rounding sends it round in a circle.
        for (int crossed = 0; crossed < Polygons.Length; crossed++)
        {
            (int exit, fraction) = Exit(last, start.Position, direction);
            if (exit < 0) return 1;
            if (last.Neighbours[exit] is not { } neighbour) break;
            last = neighbour;
        }
        return Math.Max(fraction, 0);
    }

    static (int Edge, float Fraction) Exit(NavPolygon polygon, Vector3 origin, Vector3 direction)
    {
        (int Edge, float Fraction) first = (-1, 0.9999f);
        for (int i = 0; i < polygon.Vertices.Length; i++)
        {
            var (from, to) = polygon.Edge(i);
            float outwards = -PlanarMath.Cross(to - from, direction);
            if (outwards <= 1e-6f) continue;
            // The edge's length cancels out. With an edge 2 long, a start 1 inside it and a line
            // going 4 outwards, this is 2 / 8 = 0.25 of the line.
            float fraction = PlanarMath.Cross(to - from, origin - from) / outwards;
            if (fraction < first.Fraction) first = (i, fraction);
        }
        return first;
    }

    void ConnectNeighbours()
    {
        var open = new Dictionary<(Vector3 From, Vector3 To), (NavPolygon Polygon, int Edge)>();
        foreach (var polygon in Polygons)
        {
            for (int i = 0; i < polygon.Vertices.Length; i++)
            {
                var (from, to) = polygon.Edge(i);
                // All polygons wind the same way, so two neighbours run along their shared edge in
                // opposite directions. A matched edge leaves the table; one that finds no partner
                // stays a border.
                if (!open.Remove((Welded(to), Welded(from)), out var other))
                {
                    open[(Welded(from), Welded(to))] = (polygon, i);
                    continue;
                }
                polygon.Neighbours[i] = other.Polygon;
                other.Polygon.Neighbours[other.Edge] = polygon;
            }
        }

        static Vector3 Welded(Vector3 vertex) => Vector3.Round(vertex * WeldsPerUnit);
    }

    void NumberIslands()
    {
        int islands = 0;
        var pending = new Stack<NavPolygon>();
        // The filter runs lazily, so polygons numbered by an earlier flood are no longer taken as
        // seeds.
        foreach (var seed in Polygons.Where(polygon => polygon.Island == 0))
        {
            seed.Island = ++islands;
            pending.Push(seed);
            while (pending.TryPop(out var polygon))
            {
                foreach (var neighbour in polygon.Neighbours)
                {
                    if (neighbour is not { Island: 0 }) continue;
                    neighbour.Island = islands;
                    pending.Push(neighbour);
                }
            }
        }
    }
}
