/*
 * Picks the typeface and glyph that draw a character in a given font. Find answers from a cache or
 * tries the typefaces in the font's order through TryGet, and ends with a placeholder, so a
 * character that no typeface has still gets a glyph. A typeface is opened when a search first
 * reaches it, and a system font is looked for only without the bundled text face.
 */
namespace Linxi.Host;

/// <summary>A character's glyph in a typeface. Without any font on the system it has no face, but still an advance.</summary>
readonly record struct Glyph(Typeface? Face, int Index, float Advance);

/// <summary>Font fallback: finds each character in the first of a font's typefaces that has it.</summary>
[ProcessWide]
static class Fonts
{
    const float FallbackAdvance = 0.6f;

    // Fonts with Chinese first.
    static readonly string[] SystemFonts =
    [
        "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/noto-cjk/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/google-noto-sans-cjk-fonts/NotoSansCJK-Regular.ttc",
        "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
        "/usr/share/fonts/truetype/wqy/wqy-zenhei.ttc",
        "/System/Library/Fonts/Hiragino Sans GB.ttc",
        "/System/Library/Fonts/STHeiti Medium.ttc",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "msyh.ttc"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "simhei.ttf"),
        "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf",
    ];

    static readonly Lazy<Typeface?> Text = new(() => Bundled("text") ?? FindSystemFont());
    static readonly Lazy<Typeface?> Heading = new(() => Bundled("heading"));
    static readonly Lazy<Typeface?> Narrow = new(() => Bundled("narrow"));
    static readonly Dictionary<(Font, int), Glyph> glyphs = [];

    public static Glyph Find(Font font, int character)
    {
        if (glyphs.TryGetValue((font, character), out var known)) return known;
        // Heading tries narrow, heading, then text; Caption narrow, then text; Text its own face,
        // then narrow. The last try of narrow thus matters only for Text. Placeholders are cached
        // too.
        return glyphs[(font, character)] = (font == Font.Text ? null : TryGet(Narrow.Value, character))
            ?? (font == Font.Heading ? TryGet(Heading.Value, character) : null)
            ?? TryGet(Text.Value, character)
            ?? TryGet(Narrow.Value, character)
            ?? new Glyph(Text.Value, 0, Text.Value?.Advance(0) ?? FallbackAdvance);
    }

    /// <summary>
    /// Index 0 counts as not found, as does a missing face, so that the search goes on.
    /// </summary>
    static Glyph? TryGet(Typeface? face, int character) =>
        face?.IndexOf(character) is int index and > 0 ? new Glyph(face, index, face.Advance(index)) : null;

    static Typeface? Bundled(string name) => Typeface.Open(Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf"));

    static Typeface? FindSystemFont()
    {
        // Select is lazy: the first path that opens ends the search. That face is returned even
        // when it lacks Chinese.
        var face = SystemFonts.Select(Typeface.Open).FirstOrDefault(face => face != null);
        if (TryGet(face, '中') == null) Log.Warning("This system has no font with Chinese. Install Node and build again.");
        return face;
    }
}
