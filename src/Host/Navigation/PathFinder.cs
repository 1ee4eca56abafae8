namespace Linxi.Host;

/// <summary>Finds the cells between two points with A*, then pulls the way through them taut.</summary>
sealed class PathFinder(NavMesh mesh)
{
    // Corners keep this far from the ends of an edge, so that no way runs exactly along a border.
    const float Clearance = 0.2f;

    readonly Visit[] visits = new Visit[mesh.Cells.Length];
    readonly PriorityQueue<NavCell, float> frontier = new(256);
    readonly List<Gate> gates = new(256);
    int search;

    record struct Visit(int Search, NavCell? From, int Edge, Vector3 Entry, float Cost, float Estimate, bool Closed = false);

    readonly record struct Gate(NavCell Cell, Vector3 Left, Vector3 Right);

    /// <summary>Fills in the corners after the start, the goal last. Both points must lie on one island.</summary>
    public void Find(NavPoint start, NavPoint goal, List<NavPoint> corners)
    {
        corners.Clear();
        if (mesh.Sees(start, goal))
        {
            corners.Add(goal);
            return;
        }
        Search(start, goal);
        CollectGates(goal);
        PullTaut(start.Position, corners);
        corners.Add(goal);
        for (int pass = 0; pass < 2; pass++)
            DropDetours(start, corners);
    }

    void Search(NavPoint start, NavPoint goal)
    {
        visits[start.Cell.Index] = new Visit(++search, null, 0, start.Position, 0, 0);
        frontier.Clear();
        frontier.Enqueue(start.Cell, 0);
        while (frontier.TryDequeue(out var cell, out _) && cell != goal.Cell)
        {
            ref var here = ref visits[cell.Index];
            if (here.Closed) continue;
            here.Closed = true;
            for (int edge = 0; edge < cell.Corners.Length; edge++)
            {
                if (cell.Neighbours[edge] is not { } neighbour) continue;
                var entry = Crossing(cell.Edge(edge), here.Entry, goal.Position);
                float cost = here.Cost + Vector3.Distance(here.Entry, entry);
                float estimate = cost + Vector3.Distance(entry, goal.Position);
                ref var there = ref visits[neighbour.Index];
                if (there.Search == search && (there.Closed || there.Estimate <= estimate)) continue;
                there = new Visit(search, cell, edge, entry, cost, estimate);
                frontier.Enqueue(neighbour, estimate);
            }
        }
    }

    /// <summary>The point of an edge through which the way from one point to another is shortest.</summary>
    static Vector3 Crossing((Vector3 From, Vector3 To) edge, Vector3 origin, Vector3 goal)
    {
        float before = Math.Abs(Plan.Cross(edge.To - edge.From, origin - edge.From));
        float after = Math.Abs(Plan.Cross(edge.To - edge.From, goal - edge.From));
        return Plan.NearestOnSegment(edge.From, edge.To, Vector3.Lerp(origin, goal, before / Math.Max(before + after, 1e-6f)));
    }

    void CollectGates(NavPoint goal)
    {
        gates.Clear();
        gates.Add(new Gate(goal.Cell, goal.Position, goal.Position));
        for (var cell = goal.Cell; visits[cell.Index] is { From: { } before } visit; cell = before)
        {
            var (right, left) = before.Edge(visit.Edge);
            float inset = Math.Min(Clearance / Plan.Distance(left, right), 0.25f);
            gates.Add(new Gate(cell, Vector3.Lerp(left, right, inset), Vector3.Lerp(right, left, inset)));
        }
        gates.Reverse();
    }

    // The funnel: its two sides narrow from gate to gate; where one would cross the other, that one's end is a corner.
    void PullTaut(Vector3 apex, List<NavPoint> corners)
    {
        int left = 0, right = 0;
        for (int next = 1; next < gates.Count; next++)
        {
            var (toLeft, toRight) = (gates[left].Left - apex, gates[right].Right - apex);
            var (newLeft, newRight) = (gates[next].Left - apex, gates[next].Right - apex);
            bool narrowsRight = Plan.Cross(toRight, newRight) >= 0;
            bool narrowsLeft = Plan.Cross(toLeft, newLeft) <= 0;
            bool bendsLeft = narrowsRight && Plan.Cross(toLeft, newRight) > 0;
            if (bendsLeft || (narrowsLeft && Plan.Cross(toRight, newLeft) < 0))
            {
                int at = bendsLeft ? left : right;
                apex = bendsLeft ? gates[at].Left : gates[at].Right;
                corners.Add(new NavPoint(gates[at].Cell, apex));
                next = left = right = at + 1;
                continue;
            }
            right = narrowsRight ? next : right;
            left = narrowsLeft ? next : left;
        }
    }

    // The cells that the search picked need not hold the straightest way across open ground.
    void DropDetours(NavPoint from, List<NavPoint> corners)
    {
        for (int i = 0; i < corners.Count - 1;)
        {
            var to = corners[i + 1];
            if (mesh.Sees(from, to))
            {
                corners.RemoveAt(i);
                continue;
            }
            var tighter = FarthestSeen(FarthestSeen(corners[i], to, from), from, to);
            if (Detour(from, corners[i], to) - Detour(from, tighter, to) > Clearance) corners[i] = tighter;
            from = corners[i++];
        }

        static float Detour(NavPoint from, NavPoint via, NavPoint to) =>
            Plan.Distance(from.Position, via.Position) + Plan.Distance(via.Position, to.Position);
    }

    /// <summary>How far a corner can slide along one of its legs and still be seen from the end of the other.</summary>
    NavPoint FarthestSeen(NavPoint corner, NavPoint towards, NavPoint eye)
    {
        var stride = towards.Position - corner.Position;
        while ((stride /= 2).Length() > Clearance)
        {
            var ahead = corner.Position + stride;
            mesh.Trace(corner, ahead, out var cell);
            var candidate = new NavPoint(cell, cell.Nearest(ahead));
            if (mesh.Sees(eye, candidate)) corner = candidate;
        }
        return corner;
    }
}
