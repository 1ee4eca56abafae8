using NVorbis;

namespace Linxi.Host;

/// <summary>Reads the samples of an Ogg Vorbis file piece by piece, the channels interleaved.</summary>
sealed class VorbisDecoder(byte[] file) : IDisposable
{
    readonly float[] block = new float[4096];
    VorbisReader reader = new(new MemoryStream(file));

    public int Channels => reader.Channels;
    public int Rate => reader.SampleRate;
    public long Frames => reader.TotalSamples;

    /// <summary>How many samples it has written: fewer than there is room for only at the file's end.</summary>
    public int Read(Span<short> samples)
    {
        int written = 0;
        while (reader.ReadSamples(block, 0, Math.Min(block.Length, samples.Length - written)) is > 0 and var count)
        {
            for (int i = 0; i < count; i++)
                samples[written++] = (short)(block[i] * short.MaxValue);
        }
        return written;
    }

    // The library's own seeking throws in files that it plays well.
    public void Skip(float seconds)
    {
        long left = (long)(seconds * Rate) * Channels;
        while (reader.ReadSamples(block, 0, (int)Math.Min(block.Length, left)) is > 0 and var count)
            left -= count;
    }

    public void Rewind()
    {
        reader.Dispose();
        reader = new(new MemoryStream(file));
    }

    public void Dispose() => reader.Dispose();
}
