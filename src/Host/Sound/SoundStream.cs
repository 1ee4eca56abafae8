using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>Feeds a voice with a long clip while it plays: decoded as a whole, a minute of music takes 10 MB.</summary>
sealed unsafe class SoundStream : IDisposable
{
    // Four seconds ahead outlast the longest step of a load; a piece is decoded in less than a millisecond.
    const int PiecesPerSecond = 16, Pieces = 4 * PiecesPerSecond, PiecesPerStep = 4;

    readonly AL al;
    readonly uint voice;
    readonly VorbisDecoder decoder;
    readonly Task skipping;
    readonly short[] piece;
    readonly uint[] buffers;
    int queued, next;

    public SoundStream(AL al, uint voice, VorbisDecoder decoder, float fromSeconds)
    {
        (this.al, this.voice, this.decoder) = (al, voice, decoder);
        piece = new short[decoder.Rate / PiecesPerSecond * decoder.Channels];
        buffers = al.GenBuffers(Pieces);
        skipping = fromSeconds > 0 ? Task.Run(() => decoder.Skip(fromSeconds)) : Task.CompletedTask;
    }

    /// <summary>Replaces what has been played. False when the voice has nothing to play.</summary>
    public bool Feed(bool loops)
    {
        if (!skipping.IsCompleted) return false;
        al.GetSourceProperty(voice, GetSourceInteger.BuffersProcessed, out int played);
        uint* spent = stackalloc uint[Pieces];
        al.SourceUnqueueBuffers(voice, played, spent);
        queued -= played;
        for (int i = 0; i < PiecesPerStep && queued < Pieces; i++)
        {
            int count = decoder.Read(piece);
            if (count > 0) Queue(count);
            else if (loops) decoder.Rewind();
        }
        return queued > 0;
    }

    /// <summary>The voice must have let go of the buffers.</summary>
    public void Dispose()
    {
        al.DeleteBuffers(buffers);
        skipping.ContinueWith(_ => decoder.Dispose());
    }

    void Queue(int count)
    {
        uint buffer = buffers[next];
        var format = decoder.Channels == 1 ? BufferFormat.Mono16 : BufferFormat.Stereo16;
        fixed (short* samples = piece) al.BufferData(buffer, format, samples, count * sizeof(short), decoder.Rate);
        al.SourceQueueBuffers(voice, 1, &buffer);
        (next, queued) = ((next + 1) % Pieces, queued + 1);
    }
}
