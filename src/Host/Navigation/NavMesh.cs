namespace Linxi.Host;

/// <summary>Convex cells joined along their edges, and what can be asked of them without a search.</summary>
sealed class NavMesh
{
    const float WeldsPerUnit = 1000;
    const int CellsPerSlide = 64;

    readonly List<NavCell> visited = new(CellsPerSlide);

    public NavMesh(IEnumerable<Vector3[]> polygons)
    {
        Cells = [.. polygons.Where(NavCell.HasArea).Select((corners, index) => new NavCell([.. corners]) { Index = index })];
        JoinEdges();
        NumberIslands();
    }

    public NavCell[] Cells { get; }

    /// <param name="island">When given, only the cells of this island count.</param>
    public NavPoint? Nearest(Vector3 point, float within, int? island = null)
    {
        NavPoint? nearest = null;
        float best = within * within;
        foreach (var cell in Cells)
        {
            float atLeast = Vector3.DistanceSquared(Vector3.Clamp(point, cell.Min, cell.Max), point);
            if (atLeast > best || (island != null && cell.Island != island)) continue;
            var candidate = cell.Nearest(point);
            float distance = Vector3.DistanceSquared(candidate, point);
            if (distance <= best) (nearest, best) = (new NavPoint(cell, candidate), distance);
        }
        return nearest;
    }

    /// <summary>Where a short move ends: at its goal, or as near to it as the borders on the way allow.</summary>
    public NavPoint Slide(NavPoint start, Vector3 goal)
    {
        var middle = (start.Position + goal) / 2;
        float reach = Plan.Distance(start.Position, goal) / 2 + 0.01f;
        var best = start;
        visited.Clear();
        visited.Add(start.Cell);
        for (int next = 0; next < visited.Count; next++)
        {
            var cell = visited[next];
            var nearest = cell.Nearest(goal);
            float left = Plan.DistanceSquared(nearest, goal);
            if (left < Plan.DistanceSquared(best.Position, goal)) best = new NavPoint(cell, nearest);
            if (left == 0) break;
            for (int i = 0; i < cell.Corners.Length && visited.Count < CellsPerSlide; i++)
            {
                var (from, to) = cell.Edge(i);
                if (cell.Neighbours[i] is { } neighbour && !visited.Contains(neighbour)
                    && Plan.DistanceSquared(Plan.NearestOnSegment(from, to, middle), middle) <= reach * reach)
                    visited.Add(neighbour);
            }
        }
        return best;
    }

    /// <summary>Whether a straight walk gets there, and not merely to the floor above or below.</summary>
    public bool Sees(NavPoint start, NavPoint goal) =>
        Trace(start, goal.Position, out var last) >= 1 && Math.Abs(last.Nearest(goal.Position).Y - goal.Position.Y) < 1;

    /// <summary>The share of a straight walk that is done when it meets a border; 1 when it meets none.</summary>
    public float Trace(NavPoint start, Vector3 goal, out NavCell last)
    {
        var way = goal - start.Position;
        float share = 0;
        last = start.Cell;
        for (int crossed = 0; crossed < Cells.Length; crossed++)
        {
            (int exit, share) = Exit(last, start.Position, way);
            if (exit < 0) return 1;
            if (last.Neighbours[exit] is not { } neighbour) break;
            last = neighbour;
        }
        return Math.Max(share, 0);
    }

    static (int Edge, float Share) Exit(NavCell cell, Vector3 origin, Vector3 way)
    {
        (int Edge, float Share) first = (-1, 0.9999f);
        for (int i = 0; i < cell.Corners.Length; i++)
        {
            var (from, to) = cell.Edge(i);
            float outwards = -Plan.Cross(to - from, way);
            if (outwards <= 1e-6f) continue;
            float share = Plan.Cross(to - from, origin - from) / outwards;
            if (share < first.Share) first = (i, share);
        }
        return first;
    }

    void JoinEdges()
    {
        var open = new Dictionary<(Vector3 From, Vector3 To), (NavCell Cell, int Edge)>();
        foreach (var cell in Cells)
        {
            for (int i = 0; i < cell.Corners.Length; i++)
            {
                var (from, to) = cell.Edge(i);
                if (open.Remove((Welded(to), Welded(from)), out var other))
                    (cell.Neighbours[i], other.Cell.Neighbours[other.Edge]) = (other.Cell, cell);
                else
                    open[(Welded(from), Welded(to))] = (cell, i);
            }
        }

        static Vector3 Welded(Vector3 corner) => Vector3.Round(corner * WeldsPerUnit);
    }

    void NumberIslands()
    {
        int islands = 0;
        var pending = new Stack<NavCell>();
        foreach (var seed in Cells.Where(cell => cell.Island == 0))
        {
            seed.Island = ++islands;
            pending.Push(seed);
            while (pending.TryPop(out var cell))
            {
                foreach (var neighbour in cell.Neighbours)
                {
                    if (neighbour is not { Island: 0 }) continue;
                    neighbour.Island = islands;
                    pending.Push(neighbour);
                }
            }
        }
    }
}
