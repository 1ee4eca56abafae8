/*
 * Turns a label's layout into rectangles for the renderer. The constructor settles the raster size
 * and the scale that goes with it; Draw then makes separate passes for outline, glyphs and icons,
 * which all take their line positions from LineStart. Layout positions are multiplied by the
 * label's shrink factor.
 */
namespace Linxi.Host;

/// <summary>Draws a label from glyphs rasterized at their exact size in pixels.</summary>
readonly ref struct TextRenderer
{
    // The distance of the baseline from the top of a line, which centres both capitals and Chinese.
    const float Baseline = 0.86f;
    const float OutlineWidth = 0.07f;

    // Larger glyphs are rasterized in fewer sizes and scaled to fit, or an animated title would fill the atlas.
    const int MaxExactSize = 48, SizeStep = 8, MaxSize = 192;

    readonly Label label;
    readonly UIRenderer renderer;
    readonly TextLayout layout;
    readonly Rect rect;
    readonly float scale, glyphScale;
    readonly int pixels;

    public TextRenderer(Label label, UIRenderer renderer)
    {
        this.label = label;
        this.renderer = renderer;
        layout = label.Layout;
        rect = label.Rect;
        scale = label.ShrinkFactor;
        float exact = renderer.PixelHeight * scale;
        // An exact size of 20.4 is rasterized at 20 and 100 at 104, the next multiple of 8;
        // anything above 192 stays at 192.
        pixels = exact <= MaxExactSize ? (int)MathF.Round(exact)
            : Math.Min((int)MathF.Ceiling(exact / SizeStep) * SizeStep, MaxSize);
        // Small glyphs are drawn at the rounded size, here 20 / 20.4 of the scale, so that their
        // pixels match the screen's. Larger ones keep the exact scale.
        glyphScale = exact <= MaxExactSize ? scale * pixels / exact : scale;
    }

    public void Draw()
    {
        if (pixels < 1) return;
        // The outline goes first, to lie beneath all the glyphs. It is at least 2 pixels wide: 20
        // pixels would give 1, while 64 give 4.
        if (label.Outline.A > 0) DrawGlyphs(outlineWidth: Math.Max(2, (int)(pixels * OutlineWidth)));
        DrawGlyphs(outlineWidth: 0);
        DrawIcons();
    }

    void DrawGlyphs(int outlineWidth)
    {
        int line = -1;
        var start = Vector2.Zero;
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            if (glyph.Source.Face is not { } face || glyph.Character.Value == ' ') continue;
            if (glyph.Line != line) start = LineStart(line = glyph.Line);
            var image = GlyphAtlas.Get(face, glyph.Source.Index, pixels, outlineWidth);
            // The label's colour is made opaque here because label.Alpha is multiplied in below.
            var color = outlineWidth > 0 ? label.Outline : glyph.Color ?? label.Color with { A = 1 };
            renderer.Use(image.Page);
            renderer.Rectangle(
                image.Rect.Placed(new(glyphScale), start + new Vector2(glyph.X * scale, 0)),
                image.Uv,
                color with { A = color.A * label.Alpha });
        }
    }

    void DrawIcons()
    {
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            if (glyph.Icon == null || Atlas.Interface?.Find(glyph.Icon) is not { } sprite) continue;
            var center = LineStart(glyph.Line) + new Vector2(glyph.X + TextLayout.IconSize / 2, Baseline - 0.5f) * scale;
            // The longer side fills the icon size, so a 40 by 20 sprite is drawn at full width and
            // half height.
            var size = sprite.Size / Math.Max(sprite.Size.X, sprite.Size.Y) * TextLayout.IconSize * scale;
            renderer.Use(sprite.Texture);
            renderer.Rectangle(Rect.Around(center, size), sprite.Uv, (glyph.Color ?? Color.White) with { A = label.Alpha });
        }
    }

    Vector2 LineStart(int line)
    {
        // The pivot decides how much of the free width goes to the left: an offset of 0 gives
        // half, so a line of 6 in a layout of 10 starts at 2.
        float indent = (layout.Width - layout.WidthOf(line)) * (0.5f + label.Pivot.Offset().X);
        float baseline = Baseline + line * label.LineSpacing;
        return renderer.Snap(new Vector2(rect.Min.X + indent * scale, rect.Max.Y - baseline * scale));
    }
}
