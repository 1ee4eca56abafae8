namespace Linxi.Host;

/// <summary>Takes what an element draws in its own space to the canvas: placed, faded, clipped and set on whole pixels.</summary>
sealed class Painter
{
    // In the level there is no telling how large a letter will be.
    const float LevelGlyphSize = 48;

    readonly QuadSorter quads = new();
    ElementStack.Entry entry;
    bool facesWindow, snaps;

    /// <summary>How many pixels one unit of the element's height takes up.</summary>
    public float PixelsHigh => facesWindow ? InterfaceCamera.PixelsPerUnit * entry.ToCanvas.Y.Length() : LevelGlyphSize;

    public void Begin(bool facesWindow)
    {
        this.facesWindow = facesWindow;
        quads.Begin(mayReorder: facesWindow);
    }

    public void Paint(in ElementStack.Entry next)
    {
        entry = next;
        snaps = facesWindow && InterfaceCamera.PixelsPerUnit >= 1 && entry.ToCanvas is { M12: 0, M21: 0, M11: not 0, M22: not 0 };
        entry.Element.Draw(this);
        quads.EndPiece();
    }

    public void Flush(QuadBatch batch, in Matrix4x4 canvasToWorld) => quads.Flush(batch, canvasToWorld);

    public void Use(Texture? texture, Material? material = null) => quads.Use(texture, material);

    /// <summary>The nearest point that lies between pixels; edges there are sharp.</summary>
    public Vector2 Snap(Vector2 point)
    {
        if (!snaps) return point;
        var onCanvas = Vector2.Transform(point, entry.ToCanvas);
        var snapped = InterfaceCamera.FromPixels(Vector2.Round(InterfaceCamera.ToPixels(onCanvas)));
        return point + (snapped - onCanvas) / new Vector2(entry.ToCanvas.M11, entry.ToCanvas.M22);
    }

    /// <summary>Rounds the size too, so that equal lines are equally thick wherever they lie.</summary>
    public Area Snap(Area area) => new(Snap(area.Min), Snap(Snap(area.Min) + area.Size));

    public void Rectangle(Area area, Area uv, Color color) =>
        Polygon([new(0, 0), new(0, 1), new(1, 1), new(1, 0)], area, uv, color);

    /// <summary>A convex part of a rectangle, with at most four corners given as shares of its width and height.</summary>
    public void Polygon(ReadOnlySpan<Vector2> shares, Area area, Area uv, Color color)
    {
        color = color with { A = Math.Clamp(color.A * entry.Alpha, 0, 1) };
        Span<QuadVertex> corners = stackalloc QuadVertex[Clipper.MostCorners];
        for (int i = 0; i < shares.Length; i++)
        {
            var place = Vector3.Transform(new Vector3(area.At(shares[i]), 0), entry.ToCanvas);
            corners[i] = new QuadVertex(place, uv.At(shares[i]), color);
        }

        int count = Clipper.Clip(corners, shares.Length, entry.Clip);
        for (int i = 1; i < count - 1; i += 2)
            quads.Add([corners[0], corners[i], corners[i + 1], corners[Math.Min(i + 2, count - 1)]]);
    }
}
