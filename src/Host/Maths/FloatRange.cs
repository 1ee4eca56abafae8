namespace Linxi.Host;

/// <summary>A range to pick random numbers from. Content writes "2", or "1 3" for anything from 1 to 3.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static FloatRange Parse(string text) => Values.Numbers(text) switch
    {
        [var only] => only,
        [var min, var max] when min <= max => new FloatRange(min, max),
        _ => throw new FormatException("a number, or the least and the most"),
    };

    public float Pick(Rng rng) => rng.Range(Min, Max);
}
