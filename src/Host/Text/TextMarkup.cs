using System.Globalization;
using System.Text;

namespace Linxi.Host;

/// <summary>Parses markup into glyphs: [ff0000] starts a colour, [-] ends it, [@name] inserts a sprite.</summary>
sealed class TextMarkup
{
    readonly Stack<Color> colors = new();

    Color? Tint => colors.Count > 0 ? colors.Peek() : null;

    public void Read(ReadOnlySpan<char> text, in TextFormat format, List<PlacedGlyph> glyphs)
    {
        colors.Clear();
        while (!text.IsEmpty)
        {
            int close = format.Tags && text[0] == '[' ? text.IndexOf(']') : -1;
            if (close > 0 && ReadTag(text[1..close], glyphs))
            {
                text = text[(close + 1)..];
                continue;
            }
            Rune.DecodeFromUtf16(text, out var character, out int length);
            text = text[length..];
            glyphs.Add(SymbolFor(character, format.Symbols) is { } icon ? Icon(icon) : Plain(character, format));
        }
    }

    bool ReadTag(ReadOnlySpan<char> tag, List<PlacedGlyph> glyphs)
    {
        if (tag is "-") colors.TryPop(out _);
        else if (tag is ['@', _, ..]) glyphs.Add(Icon(tag[1..].ToString()));
        else if (tag.Length == 6 && int.TryParse(tag, NumberStyles.AllowHexSpecifier, null, out int rgb))
            colors.Push(new Color((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, 1));
        else return false;
        return true;
    }

    PlacedGlyph Plain(Rune character, in TextFormat format)
    {
        if (format.Upper) character = Rune.ToUpperInvariant(character);
        var glyph = Rune.IsControl(character) ? default : Fonts.Find(format.Font, character.Value);
        return new PlacedGlyph(character, glyph, null, Tint);
    }

    PlacedGlyph Icon(string name) => new(Rune.ReplacementChar, new Glyph(null, 0, TextLayout.IconSize), name, Tint);

    static string? SymbolFor(Rune character, ReadOnlySpan<char> symbols)
    {
        foreach (var range in symbols.Split(' '))
            if (symbols[range] is [var symbol, '=', .. var name] && symbol == character.Value) return name.ToString();
        return null;
    }
}
