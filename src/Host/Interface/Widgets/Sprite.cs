/*
 * Draws one picture of an atlas, whole or filled in part, in one of three ways. Draw looks the
 * picture up, snaps the area and then chooses: a round fill becomes a fan of triangles, a picture
 * with a border becomes nine cells, and anything else is a single rectangle. Fills and cells are
 * fractions from 0 to 1, so the same numbers cut both the area on screen and the texture
 * coordinates.
 */
namespace Linxi.Host;

/// <summary>The direction in which a sprite fills. Round goes clockwise from the top.</summary>
public enum SpriteFill { Right, Left, Up, Down, Round }

/// <summary>Shows a picture of an atlas. A picture with a border keeps it at every size.</summary>
public sealed class Sprite : PictureWidget, IChecksItself, IPreparesLook
{
    public SpriteFill Fill;
    public float FillAmount = 1;

    /// <summary>Null is the interface's own.</summary>
    [Setting]
    public Atlas? Atlas { get; set; }

    [Setting]
    public string Picture { get; set; } = "white";

    public string? Mistake => Picture == "" ? null : (Atlas ?? Atlas.Interface)?.Lack(Picture);

    /// <summary>
    /// Null while no picture is found, in which case SizeToPixels leaves the size as it is.
    /// </summary>
    protected override Vector2? NaturalSize => Found?.Size;

    AtlasPicture? Found => Picture.Length == 0 ? null : (Atlas ?? Atlas.Interface)?.Find(Picture);

    void IPreparesLook.PrepareLook() => PrepareLook((Atlas ?? Atlas.Interface)?.Texture);

    internal override void Draw(Painter painter)
    {
        if (Alpha <= 0 || FillAmount <= 0 || Found is not { } picture) return;
        painter.Use(picture.Texture, Look);
        var area = painter.Snap(Area);
        // More than 1 would reach past the area and into neighbouring parts of the atlas.
        float amount = Math.Min(FillAmount, 1);
        if (Fill == SpriteFill.Round) DrawSector(painter, area, picture.Uv, amount);
        else if (picture.Border > 0) DrawSliced(painter, area, picture, Filled(amount));
        else painter.Rectangle(area.Part(Filled(amount)), picture.Uv.Part(Filled(amount)), Color);
    }

    /// <summary>
    /// The part that stays visible, with y upwards. Left at 0.25 gives x from 0.75 to 1, so the
    /// fill grows from the right edge.
    /// </summary>
    Area Filled(float amount) => Fill switch
    {
        SpriteFill.Left => new(new(1 - amount, 0), Vector2.One),
        SpriteFill.Up => new(Vector2.Zero, new(1, amount)),
        SpriteFill.Down => new(new(0, 1 - amount), Vector2.One),
        _ => new(Vector2.Zero, new(amount, 1)),
    };

    void DrawSliced(Painter painter, Area area, AtlasPicture picture, Area filled)
    {
        // The border as a fraction of the widget, whose size may be negative when mirrored. Half
        // is the limit, so that opposite borders meet instead of overlapping: a border of 10 on 40
        // by 16 gives 0.25 and 0.5.
        var border = Vector2.Min(new Vector2(picture.Border) / Vector2.Abs(Size), new Vector2(0.5f));
        var uvBorder = new Vector2(picture.Border) / picture.Size;
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var cell = Cell(border, column, row);
                var shown = cell.Within(filled);
                // At the limit of one half the middle cells have no extent, and the division below
                // would be 0 by 0.
                if (shown.IsEmpty) continue;
                // How much of this cell is shown, carried over to its texture cell. Filled to 0.5,
                // a column from 0.25 to 0.75 shows its first half, so it takes the first half of
                // its texture too.
                var ofCell = new Area((shown.Min - cell.Min) / cell.Size, (shown.Max - cell.Min) / cell.Size);
                painter.Rectangle(area.Part(shown), picture.Uv.Part(Cell(uvBorder, column, row).Part(ofCell)), Color);
            }
    }

    static Area Cell(Vector2 border, int column, int row)
    {
        ReadOnlySpan<Vector2> cuts = [Vector2.Zero, border, Vector2.One - border, Vector2.One];
        return new Area(new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
    }

    void DrawSector(Painter painter, Area area, Area uv, float amount)
    {
        // Corners of the square lie at odd eighths of a turn. Steps of this length end on them, so
        // each triangle's outer edge is straight along the rim; longer steps would cut corners
        // off.
        const float Eighth = 0.125f;
        for (float turn = 0; turn < amount; turn += Eighth)
            painter.Polygon([new(0.5f), OnRim(turn), OnRim(Math.Min(turn + Eighth, amount))], area, uv, Color);
    }

    static Vector2 OnRim(float turn)
    {
        // Sine as x and cosine as y start at the top and go clockwise. Dividing by the larger one
        // moves the point from the circle to the square: an eighth gives (1, 1), a quarter (1,
        // 0.5).
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
    }
}
