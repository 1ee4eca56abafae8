namespace Linxi.Game;

/// <summary>
/// Reads the comma-separated parameters of a level object from left to right. The first field that is missing or
/// unreadable ends the reading: it and all later ones keep the values they had.
/// </summary>
public sealed class BehaviourText(string text)
{
    readonly string[] fields = text.Split(',');
    int next;

    public int Count => fields.Length;

    /// <summary>True as long as every field that was asked for has been read.</summary>
    public bool IsSound { get; private set; } = true;

    string? Next => next < fields.Length ? fields[next++] : null;

    public BehaviourText Read(ref string value) => Next is { } field ? Take(field, ref value) : Fail();

    public BehaviourText Read(ref int value) => int.TryParse(Next, out int number) ? Take(number, ref value) : Fail();

    public BehaviourText Read(ref float value) => Values.NumberOrNull(Next) is { } number ? Take(number, ref value) : Fail();

    /// <summary>The last three fields as red, green and blue from 0 to 255, if there are exactly so many; else white.</summary>
    public Color ColorIfCountIs(int count)
    {
        if (Count != count) return Color.White;
        var rgb = new Vector3(255);
        new BehaviourText(string.Join(',', fields[^3..])).Read(ref rgb.X).Read(ref rgb.Y).Read(ref rgb.Z);
        return Color.From(new Vector4(rgb / 255, 1));
    }

    BehaviourText Take<T>(T read, ref T value)
    {
        if (IsSound) value = read;
        return this;
    }

    BehaviourText Fail()
    {
        IsSound = false;
        return this;
    }
}
