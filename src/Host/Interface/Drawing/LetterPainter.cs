/*
 * Draws a label in passes over its laid-out letters: outlines if there are any, then letters, then
 * icons, so that no outline covers a neighbouring letter. The constructor settles the sizes once
 * for all passes. Positions in the layout are multiplied by scale, glyphs are fetched at a size of
 * pixels, and glyphScale fits their images to the label.
 */
namespace Linxi.Host;

/// <summary>Draws the letters of a label, from glyphs made for the very size in which they are seen.</summary>
readonly ref struct LetterPainter
{
    // From the top of a line, so that capitals and Chinese both sit in its middle.
    const float Baseline = 0.86f;
    const float OutlineReach = 0.07f;

    // Above this size fewer sizes are made and stretched to fit, or a growing title would fill the atlas.
    const int LargestExact = 48, SizeStep = 8, Largest = 192;

    readonly Label label;
    readonly Painter painter;
    readonly TextLayout layout;
    readonly Area area;
    readonly float scale, glyphScale;
    readonly int pixels;

    public LetterPainter(Label label, Painter painter)
    {
        this.label = label;
        this.painter = painter;
        layout = label.Layout;
        area = label.Area;
        scale = label.Shrinking;
        float exact = painter.PixelsHigh * scale;
        // An exact size of 20.4 takes glyphs of 20; 50 takes 56, and 200 would take 208 but stops
        // at 192.
        pixels = exact <= LargestExact ? (int)MathF.Round(exact)
            : Math.Min((int)MathF.Ceiling(exact / SizeStep) * SizeStep, Largest);
        // Small glyphs are drawn at the rounded size, 20 and not 20.4, so their images are not
        // stretched. An exact size of 0 makes this NaN, but then pixels is 0 and Draw returns
        // before using it.
        glyphScale = exact <= LargestExact ? scale * pixels / exact : scale;
    }

    public void Draw()
    {
        if (pixels < 1) return;
        // At 48 pixels the halo is 3; at 20 the product is 1.4, and the minimum of 2 applies.
        if (label.Outline.A > 0) DrawGlyphs(halo: Math.Max(2, (int)(pixels * OutlineReach)));
        DrawGlyphs(halo: 0);
        DrawIcons();
    }

    void DrawGlyphs(int halo)
    {
        var (line, start) = (-1, Vector2.Zero);
        foreach (ref readonly var letter in layout.Letters)
        {
            if (letter.Glyph.Face is not { } face || letter.Character.Value == ' ') continue;
            // The start is worked out only when the line changes; -1 makes the first letter do so.
            if (letter.Line != line) (line, start) = (letter.Line, StartOf(letter.Line));
            var image = GlyphAtlas.Get(face, letter.Glyph.Index, pixels, halo);
            // The label's own alpha is set to 1 here because label.Alpha is multiplied in below; a
            // letter's own colour keeps its alpha.
            var color = halo > 0 ? label.Outline : letter.Color ?? label.Color with { A = 1 };
            painter.Use(image.Page);
            painter.Rectangle(
                image.Area.Placed(new(glyphScale), start + new Vector2(letter.X * scale, 0)),
                image.Uv,
                color with { A = color.A * label.Alpha });
        }
    }

    void DrawIcons()
    {
        foreach (ref readonly var letter in layout.Letters)
        {
            if (letter.Icon == null || Atlas.Interface?.Find(letter.Icon) is not { } picture) continue;
            var center = StartOf(letter.Line) + new Vector2(letter.X + TextLayout.IconSize / 2, Baseline - 0.5f) * scale;
            // The longer side becomes IconSize and the shape is kept: a picture of 64 by 32 is
            // drawn half as high as wide.
            var size = picture.Size / Math.Max(picture.Size.X, picture.Size.Y) * TextLayout.IconSize * scale;
            painter.Use(picture.Texture);
            painter.Rectangle(Area.Around(center, size), picture.Uv, (letter.Color ?? Color.White) with { A = label.Alpha });
        }
    }

    Vector2 StartOf(int line)
    {
        // A pivot offset of 0 puts half of the line's spare width on its left, -0.5 none and 0.5
        // all of it.
        float indent = (layout.Width - layout.WidthOf(line)) * (0.5f + label.Pivot.Offset().X);
        return painter.Snap(new Vector2(area.Min.X + indent * scale, area.Max.Y - (Baseline + line * label.LineSpacing) * scale));
    }
}
