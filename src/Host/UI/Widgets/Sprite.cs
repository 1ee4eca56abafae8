/*
 * Draws one image of an atlas into the widget's rectangle, in whole or in part. Draw looks the
 * image up and picks a radial sector, nine slices if there is a border, or a single quad. Fills
 * are fractions of the widget from 0 to 1 that cut rectangle and image alike, so a fill uncovers
 * the picture instead of squeezing it.
 */
namespace Linxi.Host;

/// <summary>The direction in which a sprite fills. Round fills radially, clockwise from the top.</summary>
public enum SpriteFill { Right, Left, Up, Down, Round }

/// <summary>Shows a sprite of an atlas, nine-sliced if it has a border.</summary>
public sealed class Sprite : TexturedWidget, IValidatable, IPreloadsGraphics
{
    public SpriteFill Fill;
    public float FillAmount = 1;

    /// <summary>The atlas that holds the image; null uses <see cref="Atlas.Interface"/>.</summary>
    [Setting]
    public Atlas? Atlas { get; set; }

    /// <summary>The name of an image in the atlas.</summary>
    [Setting]
    public string Image { get; set; } = "white";

    public string? ValidationError => Image == "" ? null : (Atlas ?? Atlas.Interface)?.MissingSpriteError(Image);

    protected override Vector2? NaturalSize => Found?.Size;

    AtlasSprite? Found => Image.Length == 0 ? null : (Atlas ?? Atlas.Interface)?.Find(Image);

    void IPreloadsGraphics.PreloadGraphics() => PreloadGraphics(Found?.Texture);

    internal override void Draw(UIRenderer renderer)
    {
        if (Alpha <= 0 || FillAmount <= 0 || Found is not { } sprite) return;
        renderer.Use(sprite.Texture, EffectiveMaterial);
        var rect = renderer.Snap(Rect);
        float amount = Math.Min(FillAmount, 1);
        if (Fill == SpriteFill.Round) DrawSector(renderer, rect, sprite.Uv, amount);
        else if (sprite.Border > 0) DrawNineSliced(renderer, rect, sprite, Filled(amount));
        else renderer.Rectangle(rect.Part(Filled(amount)), sprite.Uv.Part(Filled(amount)), Color);
    }

    Rect Filled(float amount) => Fill switch
    {
        SpriteFill.Left => new(new(1 - amount, 0), Vector2.One),
        SpriteFill.Up => new(Vector2.Zero, new(1, amount)),
        SpriteFill.Down => new(new(0, 1 - amount), Vector2.One),
        _ => new(Vector2.Zero, new(amount, 1)),
    };

    void DrawNineSliced(UIRenderer renderer, Rect rect, AtlasSprite sprite, Rect filled)
    {
        // At most half, so that opposite borders don't overlap: a border of 10 on a size of 100 by
        // 16 gives 0.1 and 0.5, which leaves the middle row no height.
        var border = Vector2.Min(new Vector2(sprite.Border) / Vector2.Abs(Size), new Vector2(0.5f));
        var uvBorder = new Vector2(sprite.Border) / sprite.Size;
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var cell = Cell(border, column, row);
                var shown = cell.Within(filled);
                if (shown.IsEmpty) continue;
                // The visible share of the cell, to cut the image's cell alike: with borders of
                // 0.1 and 0.55 filled to the right, the middle column shows 0 to 0.5625 of itself.
                var ofCell = new Rect((shown.Min - cell.Min) / cell.Size, (shown.Max - cell.Min) / cell.Size);
                renderer.Rectangle(rect.Part(shown), sprite.Uv.Part(Cell(uvBorder, column, row).Part(ofCell)), Color);
            }
    }

    static Rect Cell(Vector2 border, int column, int row)
    {
        ReadOnlySpan<Vector2> cuts = [Vector2.Zero, border, Vector2.One - border, Vector2.One];
        return new Rect(new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
    }

    void DrawSector(UIRenderer renderer, Rect rect, Rect uv, float amount)
    {
        const float Step = 1 / 8f;
        // Eighths of a turn end at corners and edge middles, so the triangles follow the
        // rectangle's outline.
        for (float turn = 0; turn < amount; turn += Step)
            renderer.Polygon([new(0.5f), OnRim(turn), OnRim(Math.Min(turn + Step, amount))], rect, uv, Color);
    }

    static Vector2 OnRim(float turn)
    {
        // Sine as x starts at the top and runs clockwise; dividing by the larger part moves 0.125
        // to the corner (1, 1).
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
    }
}
