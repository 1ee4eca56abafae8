namespace Linxi.Host;

/// <summary>A number that may vary. Content writes "2", or "1 3" for anything from 1 to 3.</summary>
public readonly record struct Interval(float Least, float Most)
{
    public static implicit operator Interval(float value) => new(value, value);

    public static Interval Parse(string text) => Values.Numbers(text) switch
    {
        [var only] => only,
        [var least, var most] when least <= most => new Interval(least, most),
        _ => throw new FormatException("a number, or the least and the most"),
    };

    public float Pick(Rng chance) => chance.Range(Least, Most);
}
