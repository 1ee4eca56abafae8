namespace Linxi.Game;

/// <summary>
/// Parses the comma-separated parameters of a level object from left to right. From the first field that is missing or
/// invalid on, all variables keep their values.
/// </summary>
public sealed class ParameterReader(string text)
{
    readonly string[] fields = text.Split(',');
    int next;

    public int Count => fields.Length;

    /// <summary>Whether all fields so far could be read.</summary>
    public bool IsValid { get; private set; } = true;

    string? Next => next < fields.Length ? fields[next++] : null;

    public ParameterReader Read(ref string value) => Next is { } field ? Take(field, ref value) : Fail();

    public ParameterReader Read(ref int value) => int.TryParse(Next, out int number) ? Take(number, ref value) : Fail();

    public ParameterReader Read(ref float value) => Values.NumberOrNull(Next) is { } number ? Take(number, ref value) : Fail();

    /// <summary>Reads an amount or a speed, for which 0 or less is invalid.</summary>
    public ParameterReader ReadPositive(ref float value) =>
        Values.NumberOrNull(Next) is > 0 and var number ? Take(number, ref value) : Fail();

    /// <summary>The last three fields as red, green and blue from 0 to 255 if the count matches, otherwise white.</summary>
    public Color ColorIfCountIs(int count)
    {
        if (Count != count) return Color.White;
        var rgb = new Vector3(255);
        new ParameterReader(string.Join(',', fields[^3..])).Read(ref rgb.X).Read(ref rgb.Y).Read(ref rgb.Z);
        return Color.From(new Vector4(rgb / 255, 1));
    }

    ParameterReader Take<T>(T read, ref T value)
    {
        if (IsValid) value = read;
        return this;
    }

    ParameterReader Fail()
    {
        IsValid = false;
        return this;
    }
}
