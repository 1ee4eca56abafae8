/*
 * Walks the chunks of a wave file to find its format and its samples, checks the format and wraps
 * the samples in an AudioClip. The clip copies them from the file's own bytes on request, so its
 * callback keeps the whole array in memory.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>Reads ".wav" files with 16-bit PCM samples.</summary>
static class WaveFile
{
    const int FileHeader = 12, ChunkHeader = 8, FormatLength = 16, Pcm = 1;

    public static AudioClip Read(string name, byte[] file)
    {
        var format = Chunk(file, "fmt "u8).Span;
        if (format.Length < FormatLength || Word(format, 0) != Pcm || Word(format, 14) != 16)
            throw new InvalidDataException("expected plain 16-bit samples");

        int channels = Word(format, 2);
        int rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        if (channels == 0 || rate <= 0) throw new InvalidDataException("expected at least one channel and a sample rate");

        var data = Chunk(file, "data"u8);
        // Whole-number division drops an incomplete last frame: 10 bytes of stereo are 5 samples,
        // so 2 frames.
        long frames = data.Length / sizeof(short) / channels;
        return new AudioClip(name, channels, rate, frames, samples =>
            MemoryMarshal.Cast<byte, short>(data.Span)[..samples.Length].CopyTo(samples));
    }

    static int Word(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[at..]);

    static ReadOnlyMemory<byte> Chunk(byte[] file, ReadOnlySpan<byte> id)
    {
        int at = FileHeader;
        while (at + ChunkHeader <= file.Length)
        {
            int start = at + ChunkHeader;
            // A stated length beyond the end is cut to the bytes present, which also keeps it
            // within an int.
            int length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(at + 4)), file.Length - start);
            if (file.AsSpan(at).StartsWith(id)) return file.AsMemory(start, length);
            // Chunks start at even offsets: one at 12 with 5 bytes is followed by one at 26.
            at = start + length + length % 2;
        }
        throw new InvalidDataException("expected a wave file with a format and samples");
    }
}
