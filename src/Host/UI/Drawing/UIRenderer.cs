namespace Linxi.Host;

/// <summary>Transforms what elements draw to canvas space, with alpha, clipping and pixel snapping.</summary>
sealed class UIRenderer
{
    // On a canvas in the world, glyphs may have any size on the screen.
    const float WorldGlyphSize = 48;

    readonly UIBatcher batcher = new();
    ElementStack.Entry entry;
    bool isScreenSpace, snapsToPixels;

    /// <summary>Pixels per unit of the element's height.</summary>
    public float PixelHeight => isScreenSpace ? UICamera.PixelsPerUnit * entry.ToCanvas.Y.Length() : WorldGlyphSize;

    public void Begin(bool isScreenSpace)
    {
        this.isScreenSpace = isScreenSpace;
        batcher.Begin(canReorder: isScreenSpace);
    }

    public void Draw(in ElementStack.Entry next)
    {
        entry = next;
        bool isRotated = entry.ToCanvas is not { M12: 0, M21: 0, M11: not 0, M22: not 0 };
        snapsToPixels = isScreenSpace && UICamera.PixelsPerUnit >= 1 && !isRotated;
        entry.Element.Draw(this);
        batcher.EndElement();
    }

    public void Flush(QuadBatch batch, in Matrix4x4 canvasToWorld) => batcher.Flush(batch, canvasToWorld);

    public void Use(Texture? texture, Material? material = null) => batcher.Use(texture, material);

    /// <summary>Rounds to the nearest pixel boundary, which keeps edges sharp.</summary>
    public Vector2 Snap(Vector2 point)
    {
        if (!snapsToPixels) return point;
        var onCanvas = Vector2.Transform(point, entry.ToCanvas);
        var snapped = UICamera.FromPixels(Vector2.Round(UICamera.ToPixels(onCanvas)));
        return point + (snapped - onCanvas) / new Vector2(entry.ToCanvas.M11, entry.ToCanvas.M22);
    }

    /// <summary>Rounds the size too, so that lines are equally thick at any position.</summary>
    public Rect Snap(Rect rect) => new(Snap(rect.Min), Snap(Snap(rect.Min) + rect.Size));

    public void Rectangle(Rect rect, Rect uv, Color color) =>
        Polygon([new(0, 0), new(0, 1), new(1, 1), new(1, 0)], rect, uv, color);

    /// <summary>A convex polygon of up to four vertices, as fractions of a rectangle's width and height.</summary>
    public void Polygon(ReadOnlySpan<Vector2> fractions, Rect rect, Rect uv, Color color)
    {
        color = color with { A = Math.Clamp(color.A * entry.Alpha, 0, 1) };
        Span<QuadVertex> vertices = stackalloc QuadVertex[Clipper.MaxVertices];
        for (int i = 0; i < fractions.Length; i++)
        {
            var position = Vector3.Transform(new Vector3(rect.At(fractions[i]), 0), entry.ToCanvas);
            vertices[i] = new QuadVertex(position, uv.At(fractions[i]), color);
        }

        int count = Clipper.Clip(vertices, fractions.Length, entry.Clip);
        for (int i = 1; i < count - 1; i += 2)
            batcher.Add([vertices[0], vertices[i], vertices[i + 1], vertices[Math.Min(i + 2, count - 1)]]);
    }
}
