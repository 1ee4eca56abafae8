using System.Buffers.Binary;

namespace Linxi.Host;

/// <summary>How pixels lie in memory: as they are, or in the blocks known as BC1, BC3 and BC5.</summary>
enum Packing { None, Color, ColorAndAlpha, RedAndGreen }

/// <summary>Packs squares of 16 pixels as two values and, for each pixel, a place on the line between them.</summary>
static class BlockPacker
{
    const int Side = 4, Pixels = Side * Side, HalfBlock = 8;
    const int Red = 0, Green = 1, Alpha = 3;

    // A colour at the end of a line has 5, 6 and 5 bits.
    static Vector3 ColorSteps => new(31, 63, 31);

    public static int SizeOf(Packing packing, int width, int height) =>
        (width + Side - 1) / Side * ((height + Side - 1) / Side) * (packing == Packing.Color ? HalfBlock : 2 * HalfBlock);

    public static void Pack(Bitmap picture, Packing packing, Span<byte> packed)
    {
        Span<Vector4> block = stackalloc Vector4[Pixels];
        for (int top = 0; top < picture.Height; top += Side)
        {
            for (int left = 0; left < picture.Width; left += Side)
            {
                picture.ReadBlock(left, top, block);
                if (packing == Packing.ColorAndAlpha) Append(ref packed, PackChannel(block, Alpha));
                if (packing == Packing.RedAndGreen) Append(ref packed, PackChannel(block, Red));
                Append(ref packed, packing == Packing.RedAndGreen ? PackChannel(block, Green) : PackColor(block));
            }
        }
    }

    static void Append(ref Span<byte> packed, ulong bits)
    {
        BinaryPrimitives.WriteUInt64LittleEndian(packed, bits);
        packed = packed[HalfBlock..];
    }

    static ulong PackChannel(ReadOnlySpan<Vector4> block, int channel)
    {
        ReadOnlySpan<byte> codesFromLow = [1, 7, 6, 5, 4, 3, 2, 0];
        var (least, most) = (block[0], block[0]);
        foreach (var pixel in block)
            (least, most) = (Vector4.MinNative(least, pixel), Vector4.MaxNative(most, pixel));

        float low = least[channel], high = most[channel], toPlace = 7 / Math.Max(high - low, 1);
        ulong bits = (ulong)high | (ulong)low << 8;
        for (int i = 0; i < Pixels; i++)
            bits |= (ulong)codesFromLow[(int)((block[i][channel] - low) * toPlace + 0.5f)] << 16 + 3 * i;
        return bits;
    }

    static ulong PackColor(ReadOnlySpan<Vector4> block)
    {
        ReadOnlySpan<byte> codesFromFirst = [0, 2, 3, 1];
        var (from, to) = LineThrough(block);
        var (first, second) = (Rounded(from), Rounded(to));

        // With the lower number first, the block would be read as one with clear pixels.
        if (first.Bits < second.Bits) (first, second) = (second, first);
        var line = second.Color - first.Color;
        var toPlace = line * (3 / Math.Max(line.LengthSquared(), 1));
        ulong bits = first.Bits | second.Bits << 16;
        for (int i = 0; i < Pixels; i++)
        {
            int place = (int)(Vector3.Dot(block[i].AsVector3() - first.Color, toPlace) + 0.5f);
            bits |= (ulong)codesFromFirst[Math.Clamp(place, 0, 3)] << 32 + 2 * i;
        }
        return bits;
    }

    /// <summary>The line along which the colours spread most, about as long as they spread.</summary>
    static (Vector3 From, Vector3 To) LineThrough(ReadOnlySpan<Vector4> block)
    {
        const float Inset = 0.9f, LeastReach = 4;
        Vector3 mean = default, withRed = default, withGreen = default, withBlue = default;
        foreach (var pixel in block)
            mean += pixel.AsVector3() / Pixels;
        foreach (var pixel in block)
        {
            var off = pixel.AsVector3() - mean;
            (withRed, withGreen, withBlue) = (withRed + off * off.X, withGreen + off * off.Y, withBlue + off * off.Z);
        }

        // Each multiplication by the covariance turns the axis towards the widest spread. In a flat block it stays grey.
        var axis = new Vector3(1, 1.1f, 0.9f);
        for (int turn = 0; turn < 3; turn++)
            axis = Vector3.Normalize(axis + withRed * axis.X + withGreen * axis.Y + withBlue * axis.Z);

        // Ends that lie a little apart give a flat block the shades between two steps.
        float back = -LeastReach, forth = LeastReach;
        foreach (var pixel in block)
        {
            float along = Vector3.Dot(pixel.AsVector3() - mean, axis) * Inset;
            (back, forth) = (float.MinNative(back, along), float.MaxNative(forth, along));
        }
        return (mean + axis * back, mean + axis * forth);
    }

    static (ulong Bits, Vector3 Color) Rounded(Vector3 color)
    {
        var steps = Vector3.Round(Vector3.ClampNative(color / byte.MaxValue, Vector3.Zero, Vector3.One) * ColorSteps);
        return ((ulong)Vector3.Dot(steps, new(1 << 11, 1 << 5, 1)), steps / ColorSteps * byte.MaxValue);
    }
}
