using StbImageWriteSharp;

namespace Linxi.Host;

public static class JpegFile
{
    const int Quality = 75;

    /// <summary>Encodes a texture without its alpha channel. A wider one is shrunk to that width.</summary>
    public static byte[] Encode(Texture image, int maxWidth)
    {
        int width = Math.Min(maxWidth, image.Width), height = Math.Max(1, width * image.Height / image.Width);
        byte[] pixels = image.Pixels.ToArray();
        if (width < image.Width) pixels = ShrinkRows(ShrinkRows(pixels, image.Width, width), image.Height, height);
        using var file = new MemoryStream();
        new ImageWriter().WriteJpg(pixels, width, height, ColorComponents.RedGreenBlueAlpha, file, Quality);
        return file.ToArray();
    }

    /// <summary>
    /// Shrinks each row: a new pixel is the average of those it covers. The result is transposed,
    /// and a second call transposes it back.
    /// </summary>
    static byte[] ShrinkRows(byte[] pixels, int width, int newWidth)
    {
        int height = pixels.Length / 4 / width;
        float covered = (float)width / newWidth;
        byte[] turned = new byte[newWidth * height * 4];
        for (int row = 0; row < height; row++)
            for (int column = 0; column < newWidth; column++)
            {
                float start = column * covered, end = Math.Min(start + covered, width);
                var sum = Vector4.Zero;
                for (int i = (int)start; i < end; i++)
                {
                    var pixel = pixels.AsSpan((row * width + i) * 4, 4);
                    sum += new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) * (Math.Min(i + 1, end) - Math.Max(i, start));
                }
                var average = sum / (end - start) + new Vector4(0.5f);
                for (int channel = 0; channel < 4; channel++)
                    turned[(column * height + row) * 4 + channel] = (byte)average[channel];
            }
        return turned;
    }
}
