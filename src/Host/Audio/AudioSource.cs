namespace Linxi.Host;

/// <summary>Plays an audio clip: in 2D, or positioned at its object once <see cref="Blend"/> is above 0.</summary>
public sealed class AudioSource : Component
{
    public const float MaxVolume = 2;

    public AudioClip? Clip;
    public float Volume = 1;
    public float Pitch = 1;
    public bool Loop;
    public bool PlayWhenEnabled;

    /// <summary>Follows the time scale: slow motion lowers the pitch, and a pause pauses the sound.</summary>
    public bool FollowsGameSpeed;

    /// <summary>The spatial blend: 0 is 2D, 1 is 3D. A stereo clip gets quieter with the distance, but has no direction.</summary>
    public float Blend;

    /// <summary>Full volume up to <see cref="Near"/>, silence from <see cref="Far"/> on.</summary>
    public float Near = 5, Far = 200;

    /// <summary>The angle that the sound covers around the listener: 0 is a point source, 360 has no direction.</summary>
    public float Spread;

    /// <summary>For a 2D sound that is made beside the listener, and rings in the room like the positional ones.</summary>
    public bool IsNearby;

    float time;

    public bool IsPlaying => PlayingClip != null;

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Clip?.Length ?? 0);
            if (IsPlaying) AudioMixer.Restart(this);
        }
    }

    /// <summary>The clip that was started; <see cref="Clip"/> may already name the next one.</summary>
    internal AudioClip? PlayingClip { get; private set; }

    internal bool IsInRoom => IsNearby || Blend > 0;

    internal float Rate => Math.Max(0, FollowsGameSpeed ? Pitch * Host.Time.Speed : Pitch);

    /// <summary>Starts from <see cref="Time"/>, which is 0 unless it was paused or set.</summary>
    public void Play()
    {
        if (IsPlaying) Stop();
        if (Clip == null || !IsRunning) return;
        PlayingClip = Clip;
        AudioMixer.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        PlayingClip = null;
        AudioMixer.Remove(this);
        AudioMixer.Output?.Stop(this);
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
        float length = PlayingClip!.Length;
        time += seconds * Rate;
        if (time < length) return;
        if (Loop && length > 0)
        {
            time %= length;
            return;
        }

        // The device lags a little behind the game, so its voice may play to the end.
        PlayingClip = null;
        time = 0;
        AudioMixer.Remove(this);
    }
}
