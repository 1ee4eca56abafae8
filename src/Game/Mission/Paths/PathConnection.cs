namespace Linxi.Game;

/// <summary>An edge in the layout of a path.</summary>
public sealed class PathConnection(string fromNodeId, string toNodeId)
{
    public string fromNodeId { get; } = fromNodeId;
    public string toNodeId { get; } = toNodeId;
    public bool isJump { get; set; }

    /// <summary>Whether the edge keeps to the ground, though it connects points on walls.</summary>
    public bool isPathNormalUp { get; set; }

    /// <summary>Whether the edge is blocked until a <see cref="GameItemRemoveObstacle"/> clears it.</summary>
    public bool haveObstacle { get; set; }

    public bool Leads(string from, string to) => fromNodeId == from && toNodeId == to;
}
