namespace Linxi.Host;

/// <summary>The rasterized coverage of a glyph. Left and top are relative to the pen in pixels, y down.</summary>
sealed record GlyphBitmap(int Left, int Top, int Width, int Height)
{
    const float OutlineGain = 2.5f;

    public byte[] Pixels { get; } = new byte[Width * Height];

    /// <summary>Turns the glyph into its soft outline, with a separable blur.</summary>
    public void Dilate(int radiusX, int radiusY)
    {
        var horizontal = new float[Pixels.Length];
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                for (int sample = Math.Max(0, x - radiusX); sample <= Math.Min(Width - 1, x + radiusX); sample++)
                    horizontal[y * Width + x] += Pixels[y * Width + sample] * Weight(sample - x, radiusX);

        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                float sum = 0;
                for (int sample = Math.Max(0, y - radiusY); sample <= Math.Min(Height - 1, y + radiusY); sample++)
                    sum += horizontal[sample * Width + x] * Weight(sample - y, radiusY);
                Pixels[y * Width + x] = (byte)Math.Min(255, sum * OutlineGain);
            }
    }

    static float Weight(int distance, int radius) => (radius + 1f - Math.Abs(distance)) / ((radius + 1) * (radius + 1));
}
