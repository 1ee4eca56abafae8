using System.Runtime.InteropServices;
using System.Text;

namespace Linxi.Host;

/// <summary>All that decides where the letters of a text stand. Measures are in font sizes; 0 is no limit.</summary>
readonly record struct TextFormat(Font Font, float Width, int MaxLines, float Tracking, bool Tags, bool Upper, string Symbols);

/// <summary>A glyph, or the sprite named <see cref="Icon"/>, at its place in its line.</summary>
record struct Letter(Rune Character, Glyph Glyph, string? Icon, Color? Color, float X = 0, int Line = 0);

/// <summary>Breaks a text into lines and places its letters.</summary>
sealed class TextLayout
{
    public const float IconSize = 1.1f;

    const string NeverFirst = "，。、！？：；）》」』”’…%,.!?:;)";
    const string NeverLast = "（《「『“‘(";

    readonly List<Letter> letters = [];
    readonly List<float> lineWidths = [];
    readonly TextMarkup markup = new();
    string? text;
    TextFormat format;

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public int Lines => lineWidths.Count;
    public float Width { get; private set; }

    public float WidthOf(int line) => lineWidths[line];

    /// <summary>Where a caret stands after so many code units of a one-line text.</summary>
    public float PenAfter(int length)
    {
        foreach (ref readonly var letter in Letters)
        {
            if (length <= 0) return letter.X;
            length -= letter.Character.Utf16SequenceLength;
        }
        return letters is [.., var last] ? last.X + last.Glyph.Advance : 0;
    }

    /// <summary>The code units of a one-line text that lie to the left of a place.</summary>
    public int LengthBefore(float x) =>
        letters.TakeWhile(letter => letter.X + letter.Glyph.Advance / 2 < x).Sum(letter => letter.Character.Utf16SequenceLength);

    public void Arrange(string text, in TextFormat format)
    {
        if (text == this.text && format == this.format) return;
        (this.text, this.format) = (text, format);
        letters.Clear();
        lineWidths.Clear();
        Width = 0;
        markup.Read(text, format, letters);

        int next = 0;
        do next = PlaceLine(next);
        while (next < letters.Count && Lines != format.MaxLines);
        letters.RemoveRange(next, letters.Count - next);
    }

    /// <summary>The plain text with its line breaks written out.</summary>
    public string Wrapped()
    {
        var wrapped = new StringBuilder();
        int line = 0;
        foreach (var letter in letters)
        {
            wrapped.Append('\n', letter.Line - line);
            line = letter.Line;
            if (letter.Character.Value != '\n') wrapped.Append(letter.Character);
        }
        return wrapped.ToString();
    }

    int PlaceLine(int first)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        float pen = 0;
        int end = first, lastBreak = first;
        for (; end < all.Length; end++)
        {
            ref var letter = ref all[end];
            if (end > first)
            {
                if (all[end - 1].Character.Value == '\n') break;
                if (CanBreak(all[end - 1].Character, letter.Character)) lastBreak = end;
                pen += Kerning(all[end - 1].Glyph, letter.Glyph);
                if (format.Width > 0 && pen + letter.Glyph.Advance > format.Width && !Rune.IsWhiteSpace(letter.Character))
                {
                    if (lastBreak > first) end = lastBreak;
                    break;
                }
            }
            (letter.X, letter.Line) = (pen, Lines);
            pen += letter.Glyph.Advance + format.Tracking;
        }

        int last = end - 1;
        while (last >= first && Rune.IsWhiteSpace(all[last].Character))
            last--;
        lineWidths.Add(last < first ? 0 : all[last].X + all[last].Glyph.Advance);
        Width = Math.Max(Width, lineWidths[^1]);
        return end;
    }

    static float Kerning(Glyph left, Glyph right) =>
        left.Face == right.Face ? left.Face?.Kerning(left.Index, right.Index) ?? 0 : 0;

    // Latin breaks after blanks and hyphens, Chinese anywhere but next to the wrong side of a punctuation mark.
    static bool CanBreak(Rune before, Rune after) =>
        (before.Value is ' ' or '-' || IsWide(before) || IsWide(after)) && !IsIn(NeverFirst, after) && !IsIn(NeverLast, before);

    static bool IsWide(Rune character) => character.Value >= 0x2e80;

    static bool IsIn(string set, Rune character) => character.IsBmp && set.Contains((char)character.Value);
}
