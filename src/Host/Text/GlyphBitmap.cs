namespace Linxi.Host;

/// <summary>The coverage of one glyph. Left and top are pixels from the pen, y down.</summary>
sealed record GlyphBitmap(int Left, int Top, int Width, int Height)
{
    const float HaloGain = 2.5f;

    public byte[] Pixels { get; } = new byte[Width * Height];

    /// <summary>Turns the glyph into the soft outline that lies behind it.</summary>
    public void Spread(int radiusX, int radiusY)
    {
        var across = new float[Pixels.Length];
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                for (int near = Math.Max(0, x - radiusX); near <= Math.Min(Width - 1, x + radiusX); near++)
                    across[y * Width + x] += Pixels[y * Width + near] * Weight(near - x, radiusX);

        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                float sum = 0;
                for (int near = Math.Max(0, y - radiusY); near <= Math.Min(Height - 1, y + radiusY); near++)
                    sum += across[near * Width + x] * Weight(near - y, radiusY);
                Pixels[y * Width + x] = (byte)Math.Min(255, sum * HaloGain);
            }
    }

    static float Weight(int distance, int radius) => (radius + 1f - Math.Abs(distance)) / ((radius + 1) * (radius + 1));
}
