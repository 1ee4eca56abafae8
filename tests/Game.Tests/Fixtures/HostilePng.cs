/*
 * Builds a PNG in memory whose header may claim one size while its compressed data unpacks to
 * another, so a few bytes can stand for very many.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Linxi.Game.Tests;

static class HostilePng
{
    /// <summary>A PNG whose pixels unpack to that many zeros, whatever size its header tells.</summary>
    public static byte[] Make(int width, int height, int unpacked)
    {
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        // Eight bits per channel and colour type 6, which is RGBA.
        header[8] = 8;
        header[9] = 6;
        using var packed = new MemoryStream();
        // Disposing the stream writes its last block, so this must precede ToArray.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) zlib.Write(new byte[unpacked]);
        byte[] chunks = [.. Chunk("IHDR"u8, header), .. Chunk("IDAT"u8, packed.ToArray()), .. Chunk("IEND"u8, [])];
        return [0x89, .. "PNG\r\n\x1a\n"u8, .. chunks];
    }

    static byte[] Chunk(ReadOnlySpan<byte> type, byte[] data)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, data.Length);
        // The length counts the data alone; the checksum's four bytes stay zero.
        return [.. length, .. type, .. data, 0, 0, 0, 0];
    }
}
