namespace Linxi.Host;

/// <summary>Plays one clip: flat, or from the place of its object once <see cref="Blend"/> is above 0.</summary>
public sealed class SoundSource : Component
{
    public const float MaxVolume = 2;

    public SoundClip? Clip;
    public float Volume = 1;
    public float Pitch = 1;
    public bool Loop;
    public bool PlayWhenEnabled;

    /// <summary>Slow motion lowers the pitch, and a pause holds the sound.</summary>
    public bool FollowsGameSpeed;

    /// <summary>0 is flat, 1 is wholly in space. Stereo clips stay flat.</summary>
    public float Blend;

    /// <summary>Full volume up to <see cref="Near"/>, silence from <see cref="Far"/> on.</summary>
    public float Near = 5, Far = 200;

    /// <summary>Degrees that the sound fills around the listener: 0 is a point, 360 is everywhere.</summary>
    public float Spread;

    float time;

    public bool IsPlaying => Sounding != null;

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Clip?.Length ?? 0);
            if (IsPlaying) Mixer.Restart(this);
        }
    }

    /// <summary>The clip that was started; <see cref="Clip"/> may already name the next one.</summary>
    internal SoundClip? Sounding { get; private set; }

    internal float Rate => Math.Max(0, FollowsGameSpeed ? Pitch * Host.Time.Speed : Pitch);

    /// <summary>Starts from the beginning, or from where it was paused or put.</summary>
    public void Play()
    {
        if (IsPlaying) Stop();
        if (Clip == null || !IsRunning) return;
        Sounding = Clip;
        Mixer.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        Sounding = null;
        Mixer.Remove(this);
        Mixer.Output?.Stop(this);
    }

    public void Stop()
    {
        Pause();
        time = 0;
    }

    protected override void Enabled()
    {
        if (PlayWhenEnabled) Play();
    }

    protected override void Disabled() => Stop();

    internal void Advance(float seconds)
    {
        float length = Sounding!.Length;
        time += seconds * Rate;
        if (time < length) return;
        if (Loop && length > 0)
        {
            time %= length;
            return;
        }

        // The card lags a little behind the game, so its voice is left to ring out.
        Sounding = null;
        time = 0;
        Mixer.Remove(this);
    }
}
