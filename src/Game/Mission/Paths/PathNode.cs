namespace Linxi.Game;

/// <summary>A point of a path while the game runs, in the world.</summary>
public sealed class PathNode(string uid)
{
    public string uid { get; } = uid;

    /// <summary>A <see cref="PointKind"/>.</summary>
    public int type { get; set; }

    public string tag { get; set; } = "";

    /// <summary>False on a wall or below a ceiling.</summary>
    public bool isVertical { get; set; } = true;

    /// <summary>Its place in the list of nodes.</summary>
    public int runTimeIndex { get; internal set; }

    public List<Vector3> subPositions { get; } = [];
    public List<Vector3> subNormals { get; } = [];

    /// <summary>Which of its places the node stands for now.</summary>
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

    /// <summary>Lets the node stand for a random one of its places.</summary>
    public void UpdateIndex() => currentPositionIndex = Rng.Gameplay.Range(0, subPositions.Count);
}
