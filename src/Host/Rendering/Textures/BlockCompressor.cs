using System.Buffers.Binary;

namespace Linxi.Host;

/// <summary>The block formats: BC1 for colours, BC3 for colours with alpha, BC5 for the two channels of a normal map.</summary>
enum TextureCompression { None, BC1, BC3, BC5 }

/// <summary>Encodes blocks of 4 x 4 pixels as two endpoints and, for each pixel, an index on the line between them.</summary>
static class BlockCompressor
{
    const int BlockSize = 4, PixelCount = BlockSize * BlockSize, HalfBlockBytes = 8;
    const int Red = 0, Green = 1, Alpha = 3;

    // Endpoint colours are RGB565.
    static Vector3 ColorPrecision => new(31, 63, 31);

    public static int SizeOf(TextureCompression compression, int width, int height)
    {
        int blocks = (width + BlockSize - 1) / BlockSize * ((height + BlockSize - 1) / BlockSize);
        return blocks * (compression == TextureCompression.BC1 ? HalfBlockBytes : 2 * HalfBlockBytes);
    }

    public static void Compress(Bitmap bitmap, TextureCompression compression, Span<byte> output)
    {
        Span<Vector4> block = stackalloc Vector4[PixelCount];
        for (int top = 0; top < bitmap.Height; top += BlockSize)
        {
            for (int left = 0; left < bitmap.Width; left += BlockSize)
            {
                bitmap.ReadBlock(left, top, block);
                if (compression == TextureCompression.BC3) Append(ref output, CompressChannel(block, Alpha));
                if (compression == TextureCompression.BC5) Append(ref output, CompressChannel(block, Red));
                Append(ref output, compression == TextureCompression.BC5 ? CompressChannel(block, Green) : CompressColor(block));
            }
        }
    }

    static void Append(ref Span<byte> output, ulong bits)
    {
        BinaryPrimitives.WriteUInt64LittleEndian(output, bits);
        output = output[HalfBlockBytes..];
    }

    static ulong CompressChannel(ReadOnlySpan<Vector4> block, int channel)
    {
        ReadOnlySpan<byte> indexCodes = [1, 7, 6, 5, 4, 3, 2, 0];
        var (min, max) = (block[0], block[0]);
        foreach (var pixel in block)
            (min, max) = (Vector4.MinNative(min, pixel), Vector4.MaxNative(max, pixel));

        float low = min[channel], high = max[channel], toIndex = 7 / Math.Max(high - low, 1);
        ulong bits = (ulong)high | (ulong)low << 8;
        for (int i = 0; i < PixelCount; i++)
            bits |= (ulong)indexCodes[(int)((block[i][channel] - low) * toIndex + 0.5f)] << 16 + 3 * i;
        return bits;
    }

    static ulong CompressColor(ReadOnlySpan<Vector4> block)
    {
        ReadOnlySpan<byte> indexCodes = [0, 2, 3, 1];
        var (from, to) = PrincipalAxis(block);
        var (first, second) = (Quantized(from), Quantized(to));

        // With the lower value first, the block would be decoded as one with transparent pixels.
        if (first.Bits < second.Bits) (first, second) = (second, first);
        var line = second.Color - first.Color;
        var toIndex = line * (3 / Math.Max(line.LengthSquared(), 1));
        ulong bits = first.Bits | second.Bits << 16;
        for (int i = 0; i < PixelCount; i++)
        {
            int index = (int)(Vector3.Dot(block[i].AsVector3() - first.Color, toIndex) + 0.5f);
            bits |= (ulong)indexCodes[Math.Clamp(index, 0, 3)] << 32 + 2 * i;
        }
        return bits;
    }

    /// <summary>The endpoints of a line along the principal component of the block's colours.</summary>
    static (Vector3 From, Vector3 To) PrincipalAxis(ReadOnlySpan<Vector4> block)
    {
        const float Inset = 0.9f, MinHalfLength = 4;
        Vector3 mean = default;
        Vector3 covarianceRed = default, covarianceGreen = default, covarianceBlue = default;
        foreach (var pixel in block)
            mean += pixel.AsVector3() / PixelCount;
        foreach (var pixel in block)
        {
            var deviation = pixel.AsVector3() - mean;
            covarianceRed += deviation * deviation.X;
            covarianceGreen += deviation * deviation.Y;
            covarianceBlue += deviation * deviation.Z;
        }

        // Power iteration. In a block of one colour the axis stays grey.
        var axis = new Vector3(1, 1.1f, 0.9f);
        for (int iteration = 0; iteration < 3; iteration++)
            axis = Vector3.Normalize(axis + covarianceRed * axis.X + covarianceGreen * axis.Y + covarianceBlue * axis.Z);

        // Endpoints a little apart let a block of one colour use the shades between two RGB565 values.
        float from = -MinHalfLength, to = MinHalfLength;
        foreach (var pixel in block)
        {
            float along = Vector3.Dot(pixel.AsVector3() - mean, axis) * Inset;
            from = float.MinNative(from, along);
            to = float.MaxNative(to, along);
        }
        return (mean + axis * from, mean + axis * to);
    }

    static (ulong Bits, Vector3 Color) Quantized(Vector3 color)
    {
        var steps = Vector3.Round(Vector3.ClampNative(color / byte.MaxValue, Vector3.Zero, Vector3.One) * ColorPrecision);
        return ((ulong)Vector3.Dot(steps, new(1 << 11, 1 << 5, 1)), steps / ColorPrecision * byte.MaxValue);
    }
}
