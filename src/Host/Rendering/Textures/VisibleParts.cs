namespace Linxi.Host;

/// <summary>
/// Finds where a texture isn't transparent. Blending the empty rest of a large one would take as long as drawing it.
/// </summary>
static class VisibleParts
{
    const int Cells = 32;

    // The lowest alpha, of 255, that can be seen.
    const int MinAlpha = 3;

    /// <summary>Rows of cells that aren't empty, as fractions of the texture's size; y points up.</summary>
    public static Rect[] Of(Texture texture)
    {
        var parts = new List<Rect>();
        for (int row = 0; row < Cells; row++)
        {
            for (int column = 0, start = 0; column <= Cells; column++)
            {
                if (column < Cells && !IsEmpty(texture, column, row)) continue;
                var (low, high) = (new Vector2(start, Cells - row - 1), new Vector2(column, Cells - row));
                if (column > start) parts.Add(new(low / Cells, high / Cells));
                start = column + 1;
            }
        }
        return [.. parts];
    }

    static bool IsEmpty(Texture texture, int column, int row)
    {
        // Rounded outwards, so that small textures have no gaps.
        int left = column * texture.Width / Cells, right = ((column + 1) * texture.Width + Cells - 1) / Cells;
        int top = row * texture.Height / Cells, bottom = ((row + 1) * texture.Height + Cells - 1) / Cells;
        int pixelSize = (int)texture.Format;
        var pixels = texture.Pixels;
        for (int y = top; y < bottom; y++)
            for (int x = left; x < right; x++)
                if (pixels[(y * texture.Width + x + 1) * pixelSize - 1] >= MinAlpha) return false;
        return true;
    }
}
