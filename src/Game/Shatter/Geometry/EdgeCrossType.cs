namespace Linxi.Game;

/// <summary>The relation of two edges to each other.</summary>
public enum EdgeCrossType
{
    /// <summary>The edges cross between their ends.</summary>
    Intersect,
    Separate,
    Parrel,

    /// <summary>The edges are the same, or overlap on one line.</summary>
    SuperPosition,

    /// <summary>The edges share an end.</summary>
    PointOnPoint,

    /// <summary>An end of one edge lies on the other.</summary>
    PointOnEdge,
}
