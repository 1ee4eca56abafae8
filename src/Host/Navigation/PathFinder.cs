namespace Linxi.Host;

/// <summary>Finds a corridor of polygons with A* and pulls the path through it taut with the funnel algorithm.</summary>
sealed class PathFinder(NavMesh mesh)
{
    // Corners keep this distance from the ends of an edge, so that no path runs exactly along a border.
    const float Clearance = 0.2f;

    readonly Node[] nodes = new Node[mesh.Polygons.Length];
    readonly PriorityQueue<NavPolygon, float> frontier = new(256);
    readonly List<Portal> portals = new(256);
    int search;

    record struct Node(int Search, NavPolygon? From, int Edge, Vector3 Entry, float Cost, float Estimate, bool Closed = false);

    readonly record struct Portal(NavPolygon Polygon, Vector3 Left, Vector3 Right);

    /// <summary>Fills in the corners after the start, the goal last. Both points must lie on one island.</summary>
    public void Find(NavPoint start, NavPoint goal, List<NavPoint> corners)
    {
        corners.Clear();
        if (mesh.CanWalkStraight(start, goal))
        {
            corners.Add(goal);
            return;
        }
        Search(start, goal);
        CollectPortals(goal);
        PullString(start.Position, corners);
        corners.Add(goal);
        for (int pass = 0; pass < 2; pass++)
            Shorten(start, corners);
        StepOutwards(start, corners);
    }

    void Search(NavPoint start, NavPoint goal)
    {
        nodes[start.Polygon.Index] = new Node(++search, null, 0, start.Position, 0, 0);
        frontier.Clear();
        frontier.Enqueue(start.Polygon, 0);
        while (frontier.TryDequeue(out var polygon, out _) && polygon != goal.Polygon)
        {
            ref var here = ref nodes[polygon.Index];
            if (here.Closed) continue;
            here.Closed = true;
            for (int edge = 0; edge < polygon.Vertices.Length; edge++)
            {
                if (polygon.Neighbours[edge] is not { } neighbour) continue;
                var entry = Crossing(polygon.Edge(edge), here.Entry, goal.Position);
                float cost = here.Cost + Vector3.Distance(here.Entry, entry);
                float estimate = cost + Vector3.Distance(entry, goal.Position);
                ref var there = ref nodes[neighbour.Index];
                if (there.Search == search && (there.Closed || there.Estimate <= estimate)) continue;
                there = new Node(search, polygon, edge, entry, cost, estimate);
                frontier.Enqueue(neighbour, estimate);
            }
        }
    }

    /// <summary>The point of an edge through which the path from one point to another is shortest.</summary>
    static Vector3 Crossing((Vector3 From, Vector3 To) edge, Vector3 origin, Vector3 goal)
    {
        float before = Math.Abs(PlanarMath.Cross(edge.To - edge.From, origin - edge.From));
        float after = Math.Abs(PlanarMath.Cross(edge.To - edge.From, goal - edge.From));
        var crossing = Vector3.Lerp(origin, goal, before / Math.Max(before + after, 1e-6f));
        return PlanarMath.NearestOnSegment(edge.From, edge.To, crossing);
    }

    void CollectPortals(NavPoint goal)
    {
        portals.Clear();
        portals.Add(new Portal(goal.Polygon, goal.Position, goal.Position));
        for (var polygon = goal.Polygon; nodes[polygon.Index] is { From: { } previous } node; polygon = previous)
        {
            var (right, left) = previous.Edge(node.Edge);
            float inset = Math.Min(Clearance / PlanarMath.Distance(left, right), 0.25f);
            portals.Add(new Portal(polygon, Vector3.Lerp(left, right, inset), Vector3.Lerp(right, left, inset)));
        }
        portals.Reverse();
    }

    // The funnel narrows from portal to portal. Where one side would cross the other, the other's end is a corner.
    void PullString(Vector3 apex, List<NavPoint> corners)
    {
        int left = 0, right = 0;
        for (int next = 1; next < portals.Count; next++)
        {
            var (toLeft, toRight) = (portals[left].Left - apex, portals[right].Right - apex);
            var (newLeft, newRight) = (portals[next].Left - apex, portals[next].Right - apex);
            bool narrowsRight = PlanarMath.Cross(toRight, newRight) >= 0;
            bool narrowsLeft = PlanarMath.Cross(toLeft, newLeft) <= 0;
            bool bendsLeft = narrowsRight && PlanarMath.Cross(toLeft, newRight) > 0;
            if (bendsLeft || (narrowsLeft && PlanarMath.Cross(toRight, newLeft) < 0))
            {
                int at = bendsLeft ? left : right;
                apex = bendsLeft ? portals[at].Left : portals[at].Right;
                corners.Add(new NavPoint(portals[at].Polygon, apex));
                next = left = right = at + 1;
                continue;
            }
            right = narrowsRight ? next : right;
            left = narrowsLeft ? next : left;
        }
    }

    // The corridor that A* found need not hold the straightest path across open ground.
    void Shorten(NavPoint from, List<NavPoint> corners)
    {
        for (int i = 0; i < corners.Count - 1;)
        {
            var to = corners[i + 1];
            if (mesh.CanWalkStraight(from, to))
            {
                corners.RemoveAt(i);
                continue;
            }
            var tighter = SlideCorner(SlideCorner(corners[i], to, from), from, to);
            if (LengthVia(from, corners[i], to) - LengthVia(from, tighter, to) > Clearance) corners[i] = tighter;
            from = corners[i++];
        }

        static float LengthVia(NavPoint from, NavPoint via, NavPoint to) =>
            PlanarMath.Distance(from.Position, via.Position) + PlanarMath.Distance(via.Position, to.Position);
    }

    // An edge can lie in line with the border behind it. Whoever just misses a corner on such a line would not see the way on.
    void StepOutwards(NavPoint from, List<NavPoint> corners)
    {
        for (int i = 0; i < corners.Count - 1; from = corners[i++])
        {
            var (corner, to) = (corners[i], corners[i + 1]);
            var coming = PlanarMath.Direction(from.Position, corner.Position);
            var going = PlanarMath.Direction(corner.Position, to.Position);
            var outwards = (coming - going * PlanarMath.Dot(coming, going)).Normalized;
            var wider = mesh.MoveAlongSurface(corner, corner.Position + outwards * (Clearance / 2));
            if (mesh.CanWalkStraight(from, wider) && mesh.CanWalkStraight(wider, to)) corners[i] = wider;
        }
    }

    /// <summary>Slides a corner along one of its legs as long as it is straight ahead from the end of the other.</summary>
    NavPoint SlideCorner(NavPoint corner, NavPoint towards, NavPoint viewpoint)
    {
        var stride = towards.Position - corner.Position;
        while ((stride /= 2).Length() > Clearance)
        {
            var ahead = corner.Position + stride;
            mesh.Raycast(corner, ahead, out var polygon);
            var candidate = new NavPoint(polygon, polygon.Nearest(ahead));
            if (mesh.CanWalkStraight(viewpoint, candidate)) corner = candidate;
        }
        return corner;
    }
}
