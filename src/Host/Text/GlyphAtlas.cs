namespace Linxi.Host;

/// <summary>A glyph on an atlas page. Its rectangle is relative to the pen, in ems.</summary>
readonly record struct GlyphImage(Texture Page, Rect Rect, Rect Uv);

/// <summary>Caches glyphs, rasterized on demand at their exact size in pixels. Grows page by page.</summary>
static class GlyphAtlas
{
    const int PageSize = 1024;
    const int MaxPages = 8;

    // Horizontally, so that glyphs stay sharp at subpixel positions.
    const int Oversampling = 2;

    static readonly Dictionary<(Typeface, int Index, int Size, int OutlineWidth), GlyphImage> images = [];
    static readonly List<Texture> pages = [];
    static int page, x, y, rowHeight;

    /// <summary>Clears the atlas once its pages are used up. Not for use while a canvas is being drawn.</summary>
    public static void ResetIfFull()
    {
        if (page < MaxPages) return;
        images.Clear();
        page = x = y = rowHeight = 0;
    }

    /// <param name="size">Pixels per em.</param>
    /// <param name="outlineWidth">The width of the outline in pixels; 0 gives the glyph itself.</param>
    public static GlyphImage Get(Typeface face, int index, int size, int outlineWidth)
    {
        if (images.TryGetValue((face, index, size, outlineWidth), out var known)) return known;

        var bitmap = face.Draw(index, size * Oversampling, size, (outlineWidth + 1) * Oversampling, outlineWidth + 1);
        if (outlineWidth > 0) bitmap.Dilate(outlineWidth * Oversampling, outlineWidth);
        Reserve(bitmap.Width, bitmap.Height);
        pages[page].Write(x, y, bitmap.Width, bitmap.Height, bitmap.Pixels);

        var pixels = new Vector2(bitmap.Width, bitmap.Height);
        var pixelsPerEm = new Vector2(size * Oversampling, size);
        var lowerLeft = new Vector2(bitmap.Left, -bitmap.Top - bitmap.Height);
        var rect = new Rect(lowerLeft / pixelsPerEm, (lowerLeft + pixels) / pixelsPerEm);
        var uv = Rect.OfPixels(new Vector2(x, y), pixels, new Vector2(PageSize));
        x += bitmap.Width;
        return images[(face, index, size, outlineWidth)] = new GlyphImage(pages[page], rect, uv);
    }

    static void Reserve(int width, int height)
    {
        if (x + width > PageSize)
        {
            y += rowHeight;
            x = rowHeight = 0;
        }
        if (y + height > PageSize)
        {
            page++;
            x = y = rowHeight = 0;
        }
        if (page == pages.Count)
            pages.Add(new Texture(PageSize, PageSize, TextureFormat.Alpha) { Mipmaps = false, Repeats = false });
        rowHeight = Math.Max(rowHeight, height);
    }
}
