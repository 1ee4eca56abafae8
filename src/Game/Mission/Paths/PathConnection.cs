namespace Linxi.Game;

/// <summary>An edge of a path as it was laid out.</summary>
public sealed class PathConnection(string fromNodeId, string toNodeId)
{
    public string fromNodeId { get; } = fromNodeId;
    public string toNodeId { get; } = toNodeId;
    public bool isJump { get; set; }

    /// <summary>Between points on walls: the way itself keeps to the ground.</summary>
    public bool isPathNormalUp { get; set; }

    /// <summary>Nobody can pass until a <see cref="GameItemRemoveObstacle"/> clears it.</summary>
    public bool haveObstacle { get; set; }

    public bool Leads(string from, string to) => fromNodeId == from && toNodeId == to;
}
