namespace Linxi.Game;

/// <summary>
/// A graph of waypoints, made of the <see cref="Point"/>s on the same object. Birds, cameras, bosses and the hero's scripted
/// moves follow it.
/// </summary>
public sealed partial class ZombiePath : Component
{
    /// <summary>The key of the path in <see cref="allDict"/>; may be empty.</summary>
    public string pathTag = "";

    /// <summary>The ids of points where somebody can be placed.</summary>
    public string[] startPoints = [];

    /// <summary>Whether every edge leads both ways.</summary>
    public bool isDoubleDirection;

    /// <summary>
    /// The fraction by which the length of an edge may vary in searches, so that routes differ between missions.
    /// </summary>
    public float distanceRandomize;

    /// <summary>The length that <see cref="AddPathDistance"/> adds to an edge.</summary>
    public float distanceAddAmount;

    PathNode[] mapped = [];

    public static Dictionary<string, ZombiePath> allDict { get; } = [];

    public List<PathNode> nodeList { get; } = [];
    public List<PathConnection> pathConnectionList { get; } = [];
    public Dictionary<string, PathNode> nodeDict { get; } = [];

    /// <summary>The edge from the node of the first index to that of the second.</summary>
    public RunTimePathConnection?[,] connectionMap { get; private set; } = new RunTimePathConnection?[0, 0];

    public int positionCount => nodeList.Count;

    /// <summary>The node at an index, or null if there is none.</summary>
    public PathNode? GetPosition(int index) => nodeList.ElementAtOrDefault(index);

    public bool GetNodeByType(int type, List<PathNode> found)
    {
        found.Clear();
        foreach (var node in nodeList)
            if (node.type == type) found.Add(node);
        return found.Count > 0;
    }

    /// <summary>Picks one of the <see cref="startPoints"/>, or else the first node.</summary>
    public PathNode? GetPreSetStartPosition()
    {
        var starts = startPoints.Distinct().Where(nodeDict.ContainsKey).ToList();
        return starts.Count > 0 ? nodeDict[Rng.Gameplay.Pick(starts)] : nodeList.FirstOrDefault();
    }

    /// <summary>Picks a random node of a kind, or else a start.</summary>
    public PathNode? GetStartPosition(int type)
    {
        List<PathNode> found = [];
        return GetNodeByType(type, found) ? Rng.Gameplay.Pick(found) : GetPreSetStartPosition();
    }

    /// <summary>Rebuilds the edges that searches use from the layout. This also restores cleared obstacles.</summary>
    public void RebuildMap()
    {
        mapped = [.. nodeList];
        for (int i = 0; i < mapped.Length; i++)
            mapped[i].runTimeIndex = i;
        connectionMap = new RunTimePathConnection?[mapped.Length, mapped.Length];
        foreach (var stored in pathConnectionList)
        {
            var (from, to) = (nodeDict[stored.fromNodeId], nodeDict[stored.toNodeId]);
            float length = Vector3.Distance(from.position, to.position);
            float counted = length;
            if (distanceRandomize > 0) counted *= 1 + Rng.Gameplay.Range(-distanceRandomize, distanceRandomize);
            Map(from, to);
            if (isDoubleDirection) Map(to, from);

            void Map(PathNode start, PathNode end) => connectionMap[start.runTimeIndex, end.runTimeIndex] = new()
            {
                from = start, to = end, distance = counted, realDistance = length,
                isJump = stored.isJump, isPathNormalUp = stored.isPathNormalUp, haveObstacle = stored.haveObstacle,
            };
        }
    }

    /// <summary>Clears the blocked edges whose middle is nearer than half their length, as seen from above.</summary>
    public void RemoveObstacle(Vector3 position)
    {
        foreach (var edge in connectionMap)
        {
            if (edge is not { haveObstacle: true }) continue;
            var (a, b) = (edge.from.position.Flat, edge.to.position.Flat);
            if (Vector3.Distance((a + b) / 2, position.Flat) < Vector3.Distance(a, b) / 2) edge.haveObstacle = false;
        }
    }

    /// <summary>Lengthens edges, so that later searches avoid them.</summary>
    public void AddPathDistance(IEnumerable<RunTimePathConnection> path)
    {
        foreach (var edge in path)
        {
            Lengthen(connectionMap[edge.from.runTimeIndex, edge.to.runTimeIndex]);
            if (isDoubleDirection) Lengthen(connectionMap[edge.to.runTimeIndex, edge.from.runTimeIndex]);
        }

        void Lengthen(RunTimePathConnection? edge) => edge?.distance += distanceAddAmount;
    }

    protected override void Created()
    {
        if (!string.IsNullOrWhiteSpace(pathTag) && !allDict.TryAdd(pathTag, this))
            Log.Warning($"There is a path \"{pathTag}\" already, so {Owner.Path} can't be found by that tag");
        ReadPoints();
        RebuildMap();
    }

    protected override void Destroyed()
    {
        if (allDict.GetValueOrDefault(pathTag) == this) allDict.Remove(pathTag);
    }
}
