using System.Buffers.Binary;
using System.IO.Compression;
using StbImageSharp;

namespace Linxi.Host;

/// <summary>A picture from a server. It is checked as a whole, so that no broken or malicious one reaches the renderer.</summary>
public static class DownloadedImage
{
    const int MaxSide = 4096;

    /// <returns>The same bytes.</returns>
    /// <exception cref="InvalidDataException">They are no whole PNG or JPEG, or too large an image.</exception>
    public static byte[] Verify(byte[] file)
    {
        bool isPng = file.AsSpan().StartsWith<byte>([0x89, .. "PNG\r\n\x1a\n"u8]);
        bool isJpeg = file.AsSpan().StartsWith<byte>([0xff, 0xd8]);
        if ((!isPng && !isJpeg) || ImageInfo.FromStream(new ImageStream(file)) is not { } header)
            throw new InvalidDataException("It is no PNG or JPEG image");
        if (header.Width > MaxSide || header.Height > MaxSide)
            throw new InvalidDataException($"An image of {header.Width} x {header.Height} pixels is too large");
        if (isPng) RefuseBomb(file, longest: 2L * header.Height * (8 * header.Width + 1));
        Decode(file);
        return file;
    }

    /// <param name="verified">The bytes returned by <see cref="Verify"/>.</param>
    public static Texture ToTexture(string name, byte[] verified)
    {
        var source = new ContentFile(DownloadCache.Folder, Path.Combine(DownloadCache.Folder, name));
        return new Texture(source, name, verified, () => verified) { Repeats = false };
    }

    // The decoder throws all kinds of exceptions at invalid data.
    static void Decode(byte[] file)
    {
        try
        {
            new Bitmap(file).Memory.Dispose();
        }
        catch (Exception error)
        {
            throw new InvalidDataException("It is no whole PNG or JPEG image", error);
        }
    }

    // A few kilobytes of a PNG can unpack to gigabytes, whatever size its header states.
    static void RefuseBomb(byte[] file, long longest)
    {
        using var packed = new MemoryStream();
        var rest = file.AsSpan(8);
        const int Frame = 12;
        while (rest.Length >= Frame && BinaryPrimitives.ReadUInt32BigEndian(rest) is var length && length <= rest.Length - Frame)
        {
            if (rest[4..].StartsWith("IDAT"u8)) packed.Write(rest.Slice(8, (int)length));
            rest = rest[((int)length + Frame)..];
        }
        packed.Position = 0;
        using var pixels = new ZLibStream(packed, CompressionMode.Decompress);
        byte[] buffer = new byte[64 << 10];
        while (pixels.Read(buffer) is > 0 and var count)
            if ((longest -= count) < 0) throw new InvalidDataException("The image unpacks to more than its size");
    }
}
