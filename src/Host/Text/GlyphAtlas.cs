namespace Linxi.Host;

/// <summary>A glyph on a page. Its area is measured in font sizes from the pen.</summary>
readonly record struct GlyphImage(Texture Page, Area Area, Area Uv);

/// <summary>Glyphs drawn at the size in which they are shown, when they are first asked for. Grows page by page.</summary>
static class GlyphAtlas
{
    const int PageSize = 1024;
    const int MostPages = 8;

    // Twice as fine across, so that a letter can stand between two pixels without losing its shape.
    const int Oversampling = 2;

    static readonly Dictionary<(Typeface, int Index, int Size, int Halo), GlyphImage> images = [];
    static readonly List<Texture> pages = [];
    static int page, x, y, rowHeight;

    /// <summary>Starts over once the pages have piled up. Not while a picture is being put together.</summary>
    public static void Tidy()
    {
        if (page < MostPages) return;
        images.Clear();
        page = x = y = rowHeight = 0;
    }

    /// <param name="size">Pixels for one font size.</param>
    /// <param name="halo">0 for the glyph itself, otherwise the pixels by which its outline reaches out.</param>
    public static GlyphImage Get(Typeface face, int index, int size, int halo)
    {
        if (images.TryGetValue((face, index, size, halo), out var known)) return known;

        var bitmap = face.Draw(index, size * Oversampling, size, (halo + 1) * Oversampling, halo + 1);
        if (halo > 0) bitmap.Spread(halo * Oversampling, halo);
        MakeRoom(bitmap.Width, bitmap.Height);
        pages[page].Write(x, y, bitmap.Width, bitmap.Height, bitmap.Pixels);

        var pixels = new Vector2(bitmap.Width, bitmap.Height);
        var perSize = new Vector2(size * Oversampling, size);
        var lowerLeft = new Vector2(bitmap.Left, -bitmap.Top - bitmap.Height);
        var area = new Area(lowerLeft / perSize, (lowerLeft + pixels) / perSize);
        var uv = Area.OfPixels(new Vector2(x, y), pixels, new Vector2(PageSize));
        x += bitmap.Width;
        return images[(face, index, size, halo)] = new GlyphImage(pages[page], area, uv);
    }

    static void MakeRoom(int width, int height)
    {
        if (x + width > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (y + height > PageSize) (page, x, y, rowHeight) = (page + 1, 0, 0, 0);
        if (page == pages.Count)
            pages.Add(new Texture(PageSize, PageSize, TextureFormat.Alpha) { Mipmaps = false, Repeats = false });
        rowHeight = Math.Max(rowHeight, height);
    }
}
