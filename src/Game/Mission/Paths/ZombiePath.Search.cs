namespace Linxi.Game;

public sealed partial class ZombiePath
{
    // Paths share their beginnings: each step refers to the one before it. The buffers are reused by later searches.
    readonly List<(int Node, int Before)> steps = [];
    readonly Queue<PathNode> open = new();

    /// <summary>
    /// Finds a path to the nearest node of a kind, or with that index, and fills the list with the indices from start to goal.
    /// Each node is left only once, in the order in which they are found, so a path over many short edges can be missed.
    /// </summary>
    public bool SearchPath(int fromIndex, int toTypeOrIndex, List<int> pathInfo, bool isType)
    {
        pathInfo.Clear();
        if (fromIndex < 0 || fromIndex >= mapped.Length)
        {
            Log.Warning($"{Owner.Path} has no point {fromIndex} to start from");
            return false;
        }
        steps.Clear();
        open.Clear();
        foreach (var node in mapped)
            node.minPathLength = float.MaxValue;
        Reach(mapped[fromIndex], 0, before: -1);
        open.Enqueue(mapped[fromIndex]);
        while (open.TryDequeue(out var node))
            Expand(node);

        PathNode? nearest = null;
        foreach (var node in mapped)
            if (IsGoal(node) && node.minPathLength < (nearest?.minPathLength ?? float.MaxValue)) nearest = node;
        for (int step = nearest?.lastStep ?? -1; step >= 0; step = steps[step].Before)
            pathInfo.Add(steps[step].Node);
        pathInfo.Reverse();
        return nearest != null;

        bool IsGoal(PathNode node) => toTypeOrIndex == (isType ? node.type : node.runTimeIndex);

        void Expand(PathNode node)
        {
            for (int i = 0; i < mapped.Length; i++)
            {
                if (connectionMap[node.runTimeIndex, i] is not { haveObstacle: false } edge) continue;
                float length = node.minPathLength + edge.distance;
                if (length >= edge.to.minPathLength) continue;
                if (edge.to.minPathLength == float.MaxValue && !IsGoal(edge.to)) open.Enqueue(edge.to);
                Reach(edge.to, length, node.lastStep);
            }
        }
    }

    void Reach(PathNode node, float length, int before)
    {
        node.minPathLength = length;
        node.lastStep = steps.Count;
        steps.Add((node.runTimeIndex, before));
    }
}
