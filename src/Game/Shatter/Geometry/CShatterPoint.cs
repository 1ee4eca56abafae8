namespace Linxi.Game;

/// <summary>A point of a shatter pattern, which lies flat in x and z.</summary>
public sealed class CShatterPoint(Vector3 position)
{
    public Vector3 position = position;

    /// <summary>The index of the point among those of the border, followed by the inner ones.</summary>
    public int index;

    // Marks of the search for the shortest loop.
    internal float minDist;
    internal CShatterPoint? lastPoint;

    /// <summary>Parses "x z".</summary>
    public static CShatterPoint Parse(string text) => Values.Numbers(text) is [var x, var z]
        ? new(new Vector3(x, 0, z))
        : throw new FormatException("points of two numbers");

    internal void ForgetPath()
    {
        minDist = float.MaxValue;
        lastPoint = null;
    }

    public override string ToString() => $"{index} ({position.X:0.###} {position.Z:0.###})";
}
