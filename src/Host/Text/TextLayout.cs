using System.Runtime.InteropServices;
using System.Text;

namespace Linxi.Host;

/// <summary>The formatting that affects layout. Lengths are in ems; 0 is no limit.</summary>
readonly record struct TextFormat(Font Font, float Width, int MaxLines, float Tracking, bool Tags, bool Upper, string Symbols);

/// <summary>A glyph, or the sprite named <see cref="Icon"/>, at its position in a line.</summary>
record struct PlacedGlyph(Rune Character, Glyph Source, string? Icon, Color? Color, float X = 0, int Line = 0);

/// <summary>Wraps a text into lines and positions its glyphs.</summary>
sealed class TextLayout
{
    public const float IconSize = 1.1f;

    const string NoLineStart = "，。、！？：；）》」』”’…%,.!?:;)";
    const string NoLineEnd = "（《「『“‘(";

    readonly List<PlacedGlyph> glyphs = [];
    readonly List<float> lineWidths = [];
    readonly TextMarkup markup = new();
    string? text;
    TextFormat format;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);
    public int Lines => lineWidths.Count;
    public float Width { get; private set; }

    public float WidthOf(int line) => lineWidths[line];

    /// <summary>The caret's position in a single-line text, in ems. The index counts UTF-16 code units.</summary>
    public float CaretPosition(int index)
    {
        foreach (ref readonly var glyph in Glyphs)
        {
            if (index <= 0) return glyph.X;
            index -= glyph.Character.Utf16SequenceLength;
        }
        return glyphs is [.., var last] ? last.X + last.Source.Advance : 0;
    }

    /// <summary>The index of the caret at a position in a single-line text.</summary>
    public int IndexAt(float x) =>
        glyphs.TakeWhile(glyph => glyph.X + glyph.Source.Advance / 2 < x).Sum(glyph => glyph.Character.Utf16SequenceLength);

    public void Arrange(string text, in TextFormat format)
    {
        if (text == this.text && format == this.format) return;
        this.text = text;
        this.format = format;
        glyphs.Clear();
        lineWidths.Clear();
        Width = 0;
        markup.Read(text, format, glyphs);

        int next = 0;
        do next = LayOutLine(next);
        while (next < glyphs.Count && Lines != format.MaxLines);
        glyphs.RemoveRange(next, glyphs.Count - next);
    }

    /// <summary>The plain text with the line breaks from wrapping.</summary>
    public string Wrapped()
    {
        var wrapped = new StringBuilder();
        int line = 0;
        foreach (var glyph in glyphs)
        {
            wrapped.Append('\n', glyph.Line - line);
            line = glyph.Line;
            if (glyph.Character.Value != '\n') wrapped.Append(glyph.Character);
        }
        return wrapped.ToString();
    }

    int LayOutLine(int first)
    {
        var all = CollectionsMarshal.AsSpan(glyphs);
        float pen = 0;
        int end = first, lastBreak = first, earlierBreak = first;
        for (; end < all.Length; end++)
        {
            ref var glyph = ref all[end];
            if (end > first)
            {
                if (all[end - 1].Character.Value == '\n') break;
                if (CanBreak(all[end - 1].Character, glyph.Character)) (earlierBreak, lastBreak) = (lastBreak, end);
                pen += Kerning(all[end - 1].Source, glyph.Source);
                if (format.Width > 0 && pen + glyph.Source.Advance > format.Width && !Rune.IsWhiteSpace(glyph.Character))
                {
                    if (lastBreak > first) end = lastBreak;
                    if (earlierBreak > first && LeavesHalfWord(all[(end - 1)..])) end = earlierBreak;
                    break;
                }
            }
            glyph.X = pen;
            glyph.Line = Lines;
            pen += glyph.Source.Advance + format.Tracking;
        }

        int last = end - 1;
        while (last >= first && Rune.IsWhiteSpace(all[last].Character))
            last--;
        lineWidths.Add(last < first ? 0 : all[last].X + all[last].Source.Advance);
        Width = Math.Max(Width, lineWidths[^1]);
        return end;
    }

    static float Kerning(Glyph left, Glyph right) =>
        left.Face == right.Face ? left.Face?.Kerning(left.Index, right.Index) ?? 0 : 0;

    // Latin text breaks after spaces and hyphens; Chinese anywhere, except before or after certain punctuation.
    static bool CanBreak(Rune before, Rune after) =>
        (before.Value is ' ' or '-' || IsWide(before) || IsWide(after))
        && !Contains(NoLineStart, after) && !Contains(NoLineEnd, before);

    // Whether a break after the first glyph leaves one Chinese character alone at the end of a paragraph. Unless punctuation
    // comes before it, that is half of a word.
    static bool LeavesHalfWord(ReadOnlySpan<PlacedGlyph> rest)
    {
        if (Contains(NoLineStart, rest[0].Character) || !IsWide(rest[1].Character)) return false;
        int next = 2;
        while (next < rest.Length && Contains(NoLineStart, rest[next].Character))
            next++;
        return next == rest.Length || rest[next].Character.Value == '\n';
    }

    static bool IsWide(Rune character) => character.Value >= 0x2e80;

    static bool Contains(string set, Rune character) => character.IsBmp && set.Contains((char)character.Value);
}
