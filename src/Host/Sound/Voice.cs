using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>One of the sound card's voices, lent to a source while that plays.</summary>
sealed class Voice : IDisposable
{
    // Below this rate a sound is only a rumble, so it is held instead.
    const float SlowestRate = 0.01f;

    readonly AL al;
    readonly uint id;
    bool held;

    public Voice(AL al)
    {
        this.al = al;
        id = al.GenSource();
        al.SetSourceProperty(id, SourceFloat.MaxGain, SoundSource.MaxVolume);
    }

    public SoundSource? Source { get; private set; }

    public bool IsSilent
    {
        get
        {
            if (Source != null) return false;
            al.GetSourceProperty(id, GetSourceInteger.SourceState, out int state);
            return (SourceState)state != SourceState.Playing;
        }
    }

    public void Start(SoundSource source, uint buffer)
    {
        Stop();
        Source = source;
        al.SetSourceProperty(id, SourceInteger.Buffer, buffer);
        al.SetSourceProperty(id, SourceFloat.SecOffset, source.Time);
        held = true;
        Follow();
    }

    public void Stop()
    {
        al.SourceStop(id);
        Source = null;
    }

    public void Follow()
    {
        if (Source is { IsPlaying: false }) Source = null;
        if (Source == null) return;

        var (gain, direction) = SoundListener.Hear(Source);
        float rate = Source.Rate;
        al.SetSourceProperty(id, SourceFloat.Gain, gain);
        al.SetSourceProperty(id, SourceFloat.Pitch, Math.Max(rate, SlowestRate));
        al.SetSourceProperty(id, SourceBoolean.Looping, Source.Loop);
        // OpenAL's listener looks along -z.
        al.SetSourceProperty(id, SourceVector3.Position, direction.X, direction.Y, -direction.Z);

        if (held == rate < SlowestRate) return;
        held = !held;
        if (held) al.SourcePause(id);
        else al.SourcePlay(id);
    }

    public void Dispose() => al.DeleteSource(id);
}
