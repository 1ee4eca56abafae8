using StbImageSharp;

namespace Linxi.Host;

/// <summary>A decoded RGBA image, row by row from the top.</summary>
sealed class Bitmap
{
    /// <summary>
    /// The value of all channels in a stand-in: a translucent grey that also serves as a normal or roughness map.
    /// </summary>
    public const byte StandInValue = 128;

    const int PixelSize = 4;

    public unsafe Bitmap(byte[] file)
    {
        int width, height, channels;
        var source = new StbImage.stbi__context(new ImageStream(file));
        byte* pixels = StbImage.stbi__load_and_postprocess_8bit(source, &width, &height, &channels, PixelSize);
        if (pixels == null) throw new InvalidDataException("expected a whole PNG or JPEG image");
        Width = width;
        Height = height;
        Memory = new((nint)pixels, width * height * PixelSize);
    }

    /// <summary>Creates a stand-in for an image that cannot be decoded.</summary>
    public Bitmap(int width, int height)
    {
        Width = width;
        Height = height;
        Memory = new(width * height * PixelSize);
        Memory.Span.Fill(StandInValue);
    }

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>The memory of the pixels, owned by whoever decoded the image.</summary>
    public NativeBytes Memory { get; }

    public Span<byte> Pixels => Memory.Span[..(Width * Height * PixelSize)];

    public bool IsOpaque()
    {
        var pixels = Pixels;
        for (int alpha = PixelSize - 1; alpha < pixels.Length; alpha += PixelSize)
            if (pixels[alpha] < byte.MaxValue) return false;
        return true;
    }

    /// <summary>Downsamples in place to the next mip level, with a box filter.</summary>
    public void Halve()
    {
        var pixels = Pixels;
        int stride = Width * PixelSize, right = Width > 1 ? PixelSize : 0, below = Height > 1 ? stride : 0;
        Width = Math.Max(1, Width / 2);
        Height = Math.Max(1, Height / 2);
        for (int y = 0, to = 0; y < Height; y++)
        {
            for (int x = 0; x < Width * PixelSize; x++)
            {
                int from = 2 * y * stride + 2 * x - x % PixelSize;
                int sum = pixels[from] + pixels[from + right] + pixels[from + below] + pixels[from + below + right];
                pixels[to++] = (byte)((sum + 2) / 4);
            }
        }
    }

    /// <summary>Reads a block of 4 x 4 pixels. Beyond the edges the last pixels repeat.</summary>
    public void ReadBlock(int left, int top, Span<Vector4> block)
    {
        var pixels = Pixels;
        for (int i = 0; i < block.Length; i++)
        {
            int x = Math.Min(left + i % 4, Width - 1), y = Math.Min(top + i / 4, Height - 1);
            var pixel = pixels.Slice((y * Width + x) * PixelSize, PixelSize);
            block[i] = new(pixel[0], pixel[1], pixel[2], pixel[3]);
        }
    }
}
