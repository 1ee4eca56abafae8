/*
 * Blends between colour stops, which must be present and in rising order for Evaluate to work.
 * Parse enforces this for content; the constructor takes its stops unchecked.
 */
namespace Linxi.Host;

/// <summary>A colour gradient from 0 to 1. Content writes "#ffffff", or "0 #ffffff00 | 0.2 #ffffff | 1 #ff000000".</summary>
public sealed class Gradient(params (float At, Color Color)[] stops)
{
    public static Gradient Parse(string text)
    {
        var stops = Array.ConvertAll(Values.Items(text), item => item.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [var color] => (At: 0, Color: Color.Parse(color)),
            [var at, var color] => (At: Values.Number(at), Color: Color.Parse(color)),
            _ => throw new FormatException("stops such as \"0 #ffffff | 1 #ffffff00\""),
        });
        // A single stop has no pairs and passes. Equal positions are refused, which keeps the
        // division in Evaluate from being by 0.
        bool rises = stops.Length > 0 && stops.Zip(stops.Skip(1)).All(pair => pair.First.At < pair.Second.At);
        return rises ? new(stops) : throw new FormatException("stops in rising order");
    }

    public Color Evaluate(float at)
    {
        if (at <= stops[0].At) return stops[0].Color;
        for (int i = 1; i < stops.Length; i++)
        {
            var (previous, next) = (stops[i - 1], stops[i]);
            // With stops at 0 and 0.2, 0.1 is halfway. A position exactly on a stop falls to the
            // next pair and gives that stop's colour.
            if (at < next.At) return Color.Lerp(previous.Color, next.Color, (at - previous.At) / (next.At - previous.At));
        }
        return stops[^1].Color;
    }
}
