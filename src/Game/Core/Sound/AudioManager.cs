using System.Runtime.InteropServices;

namespace Linxi.Game;

/// <summary>Plays the game's sounds and music. Created on first use, it survives scene changes.</summary>
public sealed class AudioManager : Component
{
    const float FadeOutTime = 0.5f, PitchRate = 0.1f;
    const float HeroHurtInterval = 2.5f, ZombieSoundInterval = 1;
    const float MinSlowMotionPitch = 0.75f;
    const float MinDistance = 10, MaxDistance = 200, BlastReach = 25;
    const float VolumeOfAnother = 0.02f;

    // What is heard in the fight itself, not on the screen.
    static readonly string[] nearby = ["Gun/", "Bow/", "Zombie/", "Hero/footstep"];

    /// <summary>The player's settings, which the profile saves.</summary>
    public static bool IsSoundOn = true, IsMusicOn = true;

    readonly List<DelayedSound> delayList = [];
    readonly List<AudioSource> oneShots = [];
    readonly Dictionary<string, double> silentUntil = [];
    readonly Dictionary<string, (long Step, AudioSource? Source)> merged = [];
    float? fadeTimer;
    float targetPitch = 1;

    record struct DelayedSound(float Timer, string ClipName, Vector3 Position, float Volume, float Pitch, bool Loop);

    public static AudioManager INSTANCE =>
        field = field.Alive() ?? new SceneObject(nameof(AudioManager)).Add<AudioManager>();

    public AudioSource Music { get; private set; } = null!;

    /// <summary>
    /// Plays a sound. Null when sound is off or the clip is missing. The caller destroys the object
    /// of a looped sound; all other sources are pooled.
    /// </summary>
    public AudioSource? Play(string clipName, Vector3 point, float volume, float pitch, bool loop, bool ignoreTimeScale) =>
        IsSoundOn ? PlayAlways(clipName, point, volume, pitch, loop, ignoreTimeScale) : null;

    public AudioSource? Play(string clipName, float volume = 1, float pitch = 1) =>
        Play(clipName, Vector3.Zero, volume, pitch, loop: false, ignoreTimeScale: false);

    public AudioSource? Play(string clipName, Vector3 point, bool loop) => Play(clipName, point, volume: 1, loop);

    public AudioSource? Play(string clipName, Vector3 point, float volume, bool loop) =>
        Play(clipName, point, volume, pitch: 1, loop, ignoreTimeScale: false);

    /// <summary>Plays a positional (3D) sound; all others are 2D.</summary>
    /// <param name="near">The distance up to which it is heard at full volume.</param>
    public void PlayAt(string clipName, Vector3 point, float volume = 1, float near = MinDistance, float pitch = 1)
    {
        if (Play(clipName, point, volume, pitch, loop: false, ignoreTimeScale: false) is not { } source) return;
        source.Blend = 1;
        source.Near = near;
    }

    public void PlayBlast(string clipName, Vector3 point, float volume = 1) => PlayAt(clipName, point, volume, BlastReach);

    /// <summary>
    /// Plays one sound, only a little louder, however many things ask for it within a step, such as the pellets of a shot: together
    /// they would drown the shot itself.
    /// </summary>
    public void PlayMerged(string clipName, float pitch = 1, bool ignoreTimeScale = false)
    {
        if (!merged.TryGetValue(clipName, out var sound) || sound.Step != Time.Steps)
            merged[clipName] = (Time.Steps, Play(clipName, Vector3.Zero, volume: 1, pitch, loop: false, ignoreTimeScale));
        else if (sound.Source != null) sound.Source.Volume += VolumeOfAnother;
    }

    public AudioSource? PlayIgnoreTimeScale(string clipName, float volume = 1, float pitch = 1) =>
        Play(clipName, Vector3.Zero, volume, pitch, loop: false, ignoreTimeScale: true);

    /// <summary>Plays a sound even when sound is off. The same zombie sound isn't repeated within a second.</summary>
    public AudioSource? PlayIgonreSettings(string clipName)
    {
        var source = PlayAlways(clipName, Vector3.Zero, volume: 1, pitch: 1, loop: false, ignoreTimeScale: true);
        bool isZombie = clipName.StartsWith("Zombie", StringComparison.Ordinal);
        if (source != null && isZombie) silentUntil[clipName] = Time.Real + ZombieSoundInterval;
        return source;
    }

    /// <summary>Plays a sound after a delay in game time.</summary>
    public void PlayDelay(
        string clipName, float delay, Vector3 point = default, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (IsSoundOn) delayList.Add(new DelayedSound(delay, clipName, point, volume, pitch, loop));
    }

    /// <summary>Starts the background music, unless it is playing already.</summary>
    public void PlayBG(string clipName)
    {
        if (!IsMusicOn || ClipManager.PickClip(clipName) is not { } clip) return;
        fadeTimer = null;
        Music.Volume = 1;
        if (Music.Clip == clip && Music.IsPlaying) return;
        Music.Stop();
        Music.Clip = clip;
        Music.Play();
    }

    /// <summary>Fades the music out in real time.</summary>
    public void StopBG() => fadeTimer ??= 0;

    /// <summary>Changes the pitch of the music gradually, as in slow motion.</summary>
    public void TweenPitch(float pitch) => targetPitch = pitch;

    protected override void Created()
    {
        Owner.Survive();
        Music = Owner.Add<AudioSource>();
        Music.Loop = true;
    }

    protected override void Step()
    {
        Music.Pitch = Geometry.MoveTowards(Music.Pitch, targetPitch, PitchRate * Time.RealDelta);
        FadeMusic();
        PlayDueSounds();
    }

    AudioSource? PlayAlways(string clipName, Vector3 point, float volume, float pitch, bool loop, bool ignoreTimeScale)
    {
        if (Time.Real < silentUntil.GetValueOrDefault(clipName)) return null;
        if (ClipManager.PickClip(clipName) is not { } clip) return null;
        if (clipName.StartsWith("Hero/hurt", StringComparison.Ordinal)) silentUntil[clipName] = Time.Real + HeroHurtInterval;

        var source = loop ? NewSource() : IdleSource();
        source.Owner.LocalPosition = point;
        source.Blend = 0;
        source.IsNearby = Array.Exists(nearby, stem => clipName.StartsWith(stem, StringComparison.Ordinal));
        source.Near = MinDistance;
        source.Far = MaxDistance;
        source.Spread = 0;
        source.Clip = clip;
        source.Volume = volume;
        source.Loop = loop;
        source.Pitch = ignoreTimeScale || Time.Stopped ? pitch : pitch * Math.Clamp(Time.Speed, MinSlowMotionPitch, 1);
        source.Play();
        return source;
    }

    AudioSource NewSource() => new SceneObject("Audio", Owner).Add<AudioSource>();

    AudioSource IdleSource()
    {
        if (oneShots.Find(static source => source is { IsRunning: true, IsPlaying: false }) is { } idle) return idle;
        oneShots.Add(NewSource());
        return oneShots[^1];
    }

    void FadeMusic()
    {
        if (fadeTimer == null) return;
        fadeTimer += Time.RealDelta;
        Music.Volume = Math.Max(1 - fadeTimer.Value / FadeOutTime, 0);
        if (fadeTimer < FadeOutTime) return;
        Music.Stop();
        fadeTimer = null;
    }

    void PlayDueSounds()
    {
        foreach (ref var sound in CollectionsMarshal.AsSpan(delayList))
        {
            sound.Timer -= Time.Delta;
            if (sound.Timer <= 0)
                Play(sound.ClipName, sound.Position, sound.Volume, sound.Pitch, sound.Loop, ignoreTimeScale: false);
        }
        delayList.RemoveAll(static sound => sound.Timer <= 0);
    }
}
