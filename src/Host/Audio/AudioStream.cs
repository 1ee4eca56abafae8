using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>Streams a long clip into a voice: decoded as a whole, a minute of music takes 10 MB.</summary>
sealed unsafe class AudioStream : IDisposable
{
    // Four seconds of buffer outlast the longest step of a load; a chunk is decoded in less than a millisecond.
    const int ChunksPerSecond = 16, ChunkCount = 4 * ChunksPerSecond, ChunksPerStep = 4;

    readonly AL al;
    readonly uint source;
    readonly VorbisDecoder decoder;
    readonly Task skipping;
    readonly short[] chunk;
    readonly uint[] buffers;
    int queued, nextBuffer;
    bool fadesIn;

    public AudioStream(AL al, uint source, VorbisDecoder decoder, float fromSeconds)
    {
        this.al = al;
        this.source = source;
        this.decoder = decoder;
        chunk = new short[decoder.Rate / ChunksPerSecond * decoder.Channels];
        buffers = al.GenBuffers(ChunkCount);
        fadesIn = fromSeconds > 0;
        skipping = fadesIn ? Task.Run(() => decoder.Skip(fromSeconds)) : Task.CompletedTask;
    }

    /// <summary>Refills the processed buffers. False if nothing is queued.</summary>
    public bool Refill(bool loops)
    {
        if (!skipping.IsCompleted) return false;
        al.GetSourceProperty(source, GetSourceInteger.BuffersProcessed, out int processed);
        uint* unqueued = stackalloc uint[ChunkCount];
        al.SourceUnqueueBuffers(source, processed, unqueued);
        queued -= processed;
        for (int i = 0; i < ChunksPerStep && queued < ChunkCount; i++)
        {
            int count = decoder.Read(chunk);
            if (fadesIn) FadeIn(count);
            if (count > 0) Queue(count);
            else if (loops) decoder.Rewind();
        }
        return queued > 0;
    }

    /// <summary>The voice must have released the buffers.</summary>
    public void Dispose()
    {
        al.DeleteBuffers(buffers);
        skipping.ContinueWith(_ => decoder.Dispose());
    }

    // In the middle of a clip, the first sample would be a click.
    void FadeIn(int count)
    {
        fadesIn = false;
        for (int i = 0; i < count; i++)
            chunk[i] = (short)(chunk[i] * (long)i / count);
    }

    void Queue(int count)
    {
        uint buffer = buffers[nextBuffer];
        var format = decoder.Channels == 1 ? BufferFormat.Mono16 : BufferFormat.Stereo16;
        fixed (short* samples = chunk) al.BufferData(buffer, format, samples, count * sizeof(short), decoder.Rate);
        al.SourceQueueBuffers(source, 1, &buffer);
        nextBuffer = (nextBuffer + 1) % ChunkCount;
        queued++;
    }
}
