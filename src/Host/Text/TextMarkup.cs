using System.Globalization;
using System.Text;

namespace Linxi.Host;

/// <summary>Turns a text into letters: [ff0000] starts a colour, [-] ends it, [@name] is a sprite.</summary>
sealed class TextMarkup
{
    readonly Stack<Color> colors = new();

    Color? Tint => colors.Count > 0 ? colors.Peek() : null;

    public void Read(ReadOnlySpan<char> text, in TextFormat format, List<Letter> letters)
    {
        colors.Clear();
        while (!text.IsEmpty)
        {
            int close = format.Tags && text[0] == '[' ? text.IndexOf(']') : -1;
            if (close > 0 && ReadTag(text[1..close], letters))
            {
                text = text[(close + 1)..];
                continue;
            }
            Rune.DecodeFromUtf16(text, out var character, out int length);
            text = text[length..];
            letters.Add(SymbolFor(character, format.Symbols) is { } icon ? Icon(icon) : Plain(character, format));
        }
    }

    bool ReadTag(ReadOnlySpan<char> tag, List<Letter> letters)
    {
        if (tag is "-") colors.TryPop(out _);
        else if (tag is ['@', _, ..]) letters.Add(Icon(tag[1..].ToString()));
        else if (tag.Length == 6 && int.TryParse(tag, NumberStyles.AllowHexSpecifier, null, out int rgb))
            colors.Push(new Color((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, 1));
        else return false;
        return true;
    }

    Letter Plain(Rune character, in TextFormat format)
    {
        if (format.Upper) character = Rune.ToUpperInvariant(character);
        return new Letter(character, Rune.IsControl(character) ? default : Fonts.Find(format.Font, character.Value), null, Tint);
    }

    Letter Icon(string name) => new(Rune.ReplacementChar, new Glyph(null, 0, TextLayout.IconSize), name, Tint);

    static string? SymbolFor(Rune character, ReadOnlySpan<char> symbols)
    {
        foreach (var range in symbols.Split(' '))
            if (symbols[range] is [var letter, '=', .. var name] && letter == character.Value) return name.ToString();
        return null;
    }
}
