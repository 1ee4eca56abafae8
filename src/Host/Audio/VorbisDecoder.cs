using NVorbis;

namespace Linxi.Host;

/// <summary>Decodes an Ogg Vorbis file in chunks of interleaved samples.</summary>
sealed class VorbisDecoder(ContentFile source, Stream file) : IDisposable
{
    readonly float[] buffer = new float[4096];
    VorbisReader reader = new(file, closeOnDispose: false);

    public int Channels => reader.Channels;
    public int Rate => reader.SampleRate;

    /// <summary>The number of samples read; less than the span only at the end of the file, or where it is damaged.</summary>
    public int Read(Span<short> samples)
    {
        int written = 0;
        while (ReadBuffer(samples.Length - written) is > 0 and var count)
        {
            for (int i = 0; i < count; i++)
                samples[written++] = (short)(buffer[i] * short.MaxValue);
        }
        return written;
    }

    // The library's own seeking throws in files that it plays well.
    public void Skip(float seconds)
    {
        long remaining = (long)(seconds * Rate) * Channels;
        while (ReadBuffer(remaining) is > 0 and var count)
            remaining -= count;
    }

    public void Rewind()
    {
        reader.Dispose();
        file.Position = 0;
        reader = new(file, closeOnDispose: false);
    }

    public void Dispose()
    {
        reader.Dispose();
        file.Dispose();
    }

    int ReadBuffer(long samples)
    {
        try
        {
            return reader.ReadSamples(buffer, 0, (int)Math.Min(buffer.Length, samples));
        }
        catch (Exception error)
        {
            source.ReportDamage(error);
            return 0;
        }
    }
}
