using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>One of the sound card's voices, lent to a source while that plays.</summary>
sealed class Voice : IDisposable
{
    // Below this rate a sound is only a rumble, so it is held instead.
    const float SlowestRate = 0.01f;

    readonly AL al;
    readonly uint id;
    SoundStream? stream;
    bool held;

    public Voice(AL al)
    {
        this.al = al;
        id = al.GenSource();
        al.SetSourceProperty(id, SourceFloat.MaxGain, SoundSource.MaxVolume);
    }

    public SoundSource? Source { get; private set; }

    /// <summary>The whole clip that it holds, also after playing it; 0 for none or a stream.</summary>
    public uint Buffer { get; private set; }

    public bool IsSilent => Source is null && State != SourceState.Playing;

    SourceState State
    {
        get
        {
            al.GetSourceProperty(id, GetSourceInteger.SourceState, out int state);
            return (SourceState)state;
        }
    }

    public void Start(SoundSource source, uint buffer)
    {
        Stop();
        al.SetSourceProperty(id, SourceInteger.Buffer, Buffer = buffer);
        al.SetSourceProperty(id, SourceFloat.SecOffset, source.Time);
        Begin(source);
    }

    public void Start(SoundSource source, VorbisDecoder decoder)
    {
        Stop();
        stream = new(al, id, decoder, source.Time);
        Begin(source);
    }

    public void Stop()
    {
        al.SourceStop(id);
        al.SetSourceProperty(id, SourceInteger.Buffer, 0);

        // A stopped voice would count all that is queued next as played.
        al.SourceRewind(id);
        stream?.Dispose();
        (Source, Buffer, stream) = (null, 0, null);
    }

    public void Follow()
    {
        if (Source is { IsPlaying: false }) Source = null;
        if (Source == null) return;

        var (gain, direction) = SoundListener.Hear(Source);
        float rate = Source.Rate;
        al.SetSourceProperty(id, SourceFloat.Gain, gain);
        al.SetSourceProperty(id, SourceFloat.Pitch, Math.Max(rate, SlowestRate));
        al.SetSourceProperty(id, SourceBoolean.Looping, Source.Loop && stream is null);
        // OpenAL's listener looks along -z.
        al.SetSourceProperty(id, SourceVector3.Position, direction.X, direction.Y, -direction.Z);

        // A stream that has run dry in a stall has to be started again.
        if (stream?.Feed(Source.Loop) == true && State == SourceState.Stopped) held = true;
        if (held == rate < SlowestRate) return;
        held = !held;
        if (held) al.SourcePause(id);
        else al.SourcePlay(id);
    }

    public void Dispose()
    {
        Stop();
        al.DeleteSource(id);
    }

    void Begin(SoundSource source)
    {
        (Source, held) = (source, true);
        Follow();
    }
}
