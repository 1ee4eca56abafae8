/*
 * Keeps a colour as four floats and does its arithmetic through Vector4, so alpha is blended and
 * multiplied just like the other channels. Results are not clamped to the range from 0 to 1.
 */
using System.Globalization;

namespace Linxi.Host;

/// <summary>An sRGB colour with alpha; each channel goes from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public readonly Vector4 Vector => new(R, G, B, A);

    public static Color From(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    public static Color Lerp(Color from, Color to, float t) => From(Vector4.Lerp(from.Vector, to.Vector, t));

    public static Color operator *(Color a, Color b) => From(a.Vector * b.Vector);

    /// <summary>Reads "#rrggbb" or "#rrggbbaa".</summary>
    public static Color Parse(string text)
    {
        // Null fails the pattern as well, so it ends in the same FormatException.
        if (text is not ['#', ..] || text.Length is not (7 or 9)
            || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, null, out uint bits))
        {
            throw new FormatException("a colour such as #ffcc00 or #ffcc0080");
        }
        // Six digits move up to make room for an opaque alpha: #ffcc00 becomes ffcc00ff, which
        // reads as 1, 0.8, 0, 1.
        if (text.Length == 7) bits = bits << 8 | 0xff;
        return From(new Vector4(bits >> 24, bits >> 16 & 0xff, bits >> 8 & 0xff, bits & 0xff) / 255);
    }
}
