namespace Linxi.Game;

/// <summary>How two edges lie to each other.</summary>
public enum EdgeCrossType
{
    /// <summary>They cross between their ends.</summary>
    Intersect,
    Separate,
    Parrel,

    /// <summary>They are the same, or overlap on one line.</summary>
    SuperPosition,

    /// <summary>They share an end.</summary>
    PointOnPoint,

    /// <summary>An end of one lies on the other.</summary>
    PointOnEdge,
}
