using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>A voice of the audio device, assigned to a source while that plays.</summary>
sealed class Voice : IDisposable
{
    // Below this pitch a sound is only a rumble, so it is paused instead.
    const float MinPitch = 0.01f;

    // Every sound is one step away from the listener: a source of this size reaches round to the far ear.
    const float Radius = 1.1f;
    const SourceFloat SourceRadius = (SourceFloat)0x1031;

    const float HighsFromBehind = 0.15f;

    readonly AL al;
    readonly EffectSlot? room;
    readonly uint id;
    AudioStream? stream;
    Envelope? envelope;
    bool isPaused;

    public Voice(AL al, EffectSlot? room)
    {
        this.al = al;
        this.room = room;
        id = al.GenSource();
        al.SetSourceProperty(id, SourceFloat.MaxGain, AudioSource.MaxVolume);
        al.SetSourceProperty(id, SourceRadius, Radius);
    }

    public AudioSource? Source { get; private set; }

    /// <summary>The buffer of the assigned clip, also after playing it; 0 for none or a stream.</summary>
    public uint Buffer { get; private set; }

    /// <summary>How high its samples may reach in the next steps. A stream is music, which is too soft to count.</summary>
    public float Peak { get; private set; }

    public bool IsFree => Source is null && State != SourceState.Playing;

    SourceState State
    {
        get
        {
            al.GetSourceProperty(id, GetSourceInteger.SourceState, out int state);
            return (SourceState)state;
        }
    }

    public void Start(AudioSource source, uint buffer, Envelope envelope, float time)
    {
        Stop();
        this.envelope = envelope;
        al.SetSourceProperty(id, SourceInteger.Buffer, Buffer = buffer);
        al.SetSourceProperty(id, SourceFloat.SecOffset, time);
        Begin(source);
    }

    public void Start(AudioSource source, VorbisDecoder decoder)
    {
        Stop();
        stream = new(al, id, decoder, source.Time);
        Begin(source);
    }

    public void Stop()
    {
        al.SourceStop(id);
        al.SetSourceProperty(id, SourceInteger.Buffer, 0);

        // A stopped voice would count newly queued buffers as processed.
        al.SourceRewind(id);
        stream?.Dispose();
        Source = null;
        Buffer = 0;
        stream = null;
        envelope = null;
    }

    public void Update()
    {
        if (Source is { IsPlaying: false }) Source = null;
        Peak = 0;
        if (Source == null) return;

        var (gain, roomGain, direction) = AudioListener.Spatialize(Source);
        Peak = envelope == null ? 0 : gain * envelope.PeakAt(Source.Time);
        float rate = Source.Rate;
        al.SetSourceProperty(id, SourceFloat.Gain, room == null ? gain : roomGain);
        room?.Connect(id, roomGain > 0 ? gain / roomGain : 0, float.Lerp(1, HighsFromBehind, Math.Max(0, -direction.Z)), Source.IsInRoom);
        al.SetSourceProperty(id, SourceFloat.Pitch, Math.Max(rate, MinPitch));
        al.SetSourceProperty(id, SourceBoolean.Looping, Source.Loop && stream is null);
        // OpenAL's listener looks along -z.
        al.SetSourceProperty(id, SourceVector3.Position, direction.X, direction.Y, -direction.Z);

        // A stream that has underrun has to be started again.
        if (stream?.Refill(Source.Loop) == true && State == SourceState.Stopped) isPaused = true;
        if (isPaused == rate < MinPitch) return;
        isPaused = !isPaused;
        if (isPaused) al.SourcePause(id);
        else al.SourcePlay(id);
    }

    public void Dispose()
    {
        Stop();
        al.DeleteSource(id);
    }

    void Begin(AudioSource source)
    {
        Source = source;
        isPaused = true;
        Update();
    }
}
