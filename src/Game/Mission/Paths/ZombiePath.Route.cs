namespace Linxi.Game;

// The route of the one walker that follows this path.
public sealed partial class ZombiePath
{
    /// <summary>The chance that the walker stops at a point of the route, from 0 to 1.</summary>
    public float stopPercent;

    readonly List<int> found = [];
    readonly RunTimePathConnection tmpConnection = new();

    /// <summary>The node that the walker reached last.</summary>
    public PathNode? currentPathNode { get; set; }

    /// <summary>The edge that the walker is on. The rest of the route follows from it.</summary>
    public RunTimePathConnection? currentConnection { get; set; }

    /// <summary>The edges of the last planned route. A later route over the same edges relinks them.</summary>
    public List<RunTimePathConnection> pathConnection { get; } = [];

    /// <summary>
    /// Plans a route from the current node. A walker on an edge with which the route doesn't begin first turns back. One who is
    /// already at the goal finishes at once.
    /// </summary>
    public bool RePath(int typeOrIndex, bool isType, Action? repathStartAction = null, Action? finishPathAction = null)
    {
        int from = currentPathNode?.runTimeIndex ?? -1;
        if (!SearchPath(from, typeOrIndex, found, isType))
        {
            Log.Error($"Failed Go To type  from {from} toType {typeOrIndex}");
            return false;
        }
        pathConnection.Clear();
        for (int i = 1; i < found.Count; i++)
            pathConnection.Add(connectionMap[found[i - 1], found[i]]!);
        LinkRoute();

        var first = pathConnection.Count > 0 ? pathConnection[0] : null;
        if (first == null && currentConnection == null)
        {
            finishPathAction?.Invoke();
            return true;
        }
        if (currentConnection is not { } current || first?.from == current.from && first.to == current.to)
            currentConnection = first;
        else if (first == null || first.from == current.from)
        {
            tmpConnection.ReverseClone(current);
            tmpConnection.next = first;
            currentConnection = tmpConnection;
        }
        repathStartAction?.Invoke();
        return true;
    }

    public float DistanceToNextPoint(Vector3 position) =>
        currentConnection is { } current ? Vector3.Distance(position, current.to.position) : 0;

    public float DistanceToNextPointNoY(Vector3 position) =>
        currentConnection is { } current ? Vector3.Distance(position.Flat, current.to.position.Flat) : 0;

    void LinkRoute()
    {
        RunTimePathConnection? next = null;
        for (int i = pathConnection.Count - 1; i >= 0; i--)
        {
            var edge = pathConnection[i];
            edge.next = next;
            edge.pre = i > 0 ? pathConnection[i - 1] : null;
            edge.isStopOnEnd = next == null || edge.isJump != next.isJump || Rng.Gameplay.Value < stopPercent;
            next = edge;
        }
    }
}
