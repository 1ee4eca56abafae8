namespace Linxi.Host;

/// <summary>A place on a rectangle.</summary>
public enum Side { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

static class Sides
{
    /// <summary>From the centre, in widths and heights.</summary>
    public static Vector2 Offset(this Side side) => new Vector2((int)side % 3 - 1, 1 - (int)side / 3) / 2;
}
