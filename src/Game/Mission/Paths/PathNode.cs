namespace Linxi.Game;

/// <summary>A node of a path at runtime, in world space.</summary>
public sealed class PathNode(string uid)
{
    public string uid { get; } = uid;

    /// <summary>The number of a <see cref="PointKind"/>.</summary>
    public int type { get; set; }

    public string tag { get; set; } = "";

    /// <summary>False if the node is on a wall or below a ceiling.</summary>
    public bool isVertical { get; set; } = true;

    /// <summary>The node's index in the path's list.</summary>
    public int runTimeIndex { get; internal set; }

    public List<Vector3> subPositions { get; } = [];
    public List<Vector3> subNormals { get; } = [];

    /// <summary>The index of the place that the node currently stands for.</summary>
    public int currentPositionIndex { get; private set; }

    public Vector3 position
    {
        get => subPositions[currentPositionIndex];
        set => subPositions[currentPositionIndex] = value;
    }

    public Vector3 normal
    {
        get => subNormals[currentPositionIndex];
        set => subNormals[currentPositionIndex] = value;
    }

    /// <summary>The length of the best path that a search has found so far, and the last step of that path.</summary>
    internal float minPathLength;
    internal int lastStep;

    public Vector3 GetPosition(int index) => subPositions[index < subPositions.Count ? index : 0];

    /// <summary>Switches the node to a random one of its places.</summary>
    public void UpdateIndex() => currentPositionIndex = Rng.Gameplay.Range(0, subPositions.Count);
}
