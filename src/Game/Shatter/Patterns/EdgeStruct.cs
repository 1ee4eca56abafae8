namespace Linxi.Game;

/// <summary>An edge of a pattern by the numbers of its two points.</summary>
public readonly record struct EdgeStruct(int p0Index, int p1Index)
{
    public static EdgeStruct Parse(string text) =>
        PolyStruct.Parse(text).edgeIndex is [var p0, var p1] ? new(p0, p1) : throw new FormatException("edges of two points");
}
