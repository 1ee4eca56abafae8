namespace Linxi.Game;

/// <summary>One direction of an edge at runtime, and a link in the chain of a walker's route.</summary>
public sealed class RunTimePathConnection
{
    public PathNode from { get; set; } = null!;
    public PathNode to { get; set; } = null!;
    public bool isJump { get; set; }
    public bool isPathNormalUp { get; set; }
    public bool haveObstacle { get; set; }

    /// <summary>The length that path searches count, which is randomized for each mission.</summary>
    public float distance { get; set; }

    public float realDistance { get; set; }

    public RunTimePathConnection? next { get; set; }
    public RunTimePathConnection? pre { get; set; }

    /// <summary>Whether the walker stops at the end of this edge.</summary>
    public bool isStopOnEnd { get; set; }

    public void Clear()
    {
        from = to = null!;
        next = pre = null;
        isJump = isPathNormalUp = haveObstacle = isStopOnEnd = false;
        distance = realDistance = 0;
    }

    /// <summary>Copies an edge, or turns this one, in the opposite direction.</summary>
    public void ReverseClone(RunTimePathConnection pconn)
    {
        (from, to) = (pconn.to, pconn.from);
        isJump = pconn.isJump;
        isPathNormalUp = pconn.isPathNormalUp;
        haveObstacle = pconn.haveObstacle;
        distance = pconn.distance;
        realDistance = pconn.realDistance;
        isStopOnEnd = pconn.isStopOnEnd;
    }
}
