namespace Linxi.Host;

/// <summary>A corner, an edge's middle or the centre of a rectangle.</summary>
public enum Side { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

static class Sides
{
    /// <summary>The position relative to the centre, as fractions of width and height.</summary>
    public static Vector2 Offset(this Side side) => new Vector2((int)side % 3 - 1, 1 - (int)side / 3) / 2;
}
