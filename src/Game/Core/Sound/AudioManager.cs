using System.Runtime.InteropServices;

namespace Linxi.Game;

/// <summary>Starts all sounds and music of the game. It makes itself on first use and outlives every scene.</summary>
public sealed class AudioManager : Component
{
    const float fadeOutTime = 0.5f;
    const float heroHurtInterval = 2.5f;
    const float LowestPitchOfSlowMotion = 0.75f;
    const float FullVolumeWithin = 10, SilentBeyond = 200;

    readonly List<DelayedSound> delayList = [];
    readonly List<SoundSource> oneShots = [];
    readonly Dictionary<string, double> silentUntil = [];
    float? fadeTimer;

    record struct DelayedSound(float Timer, string ClipName, Vector3 Point, float Volume, float Pitch, bool Loop);

    public static AudioManager INSTANCE =>
        field = field.Alive() ?? new SceneObject(nameof(AudioManager)).Add<AudioManager>();

    public SoundSource Music { get; private set; } = null!;

    /// <summary>
    /// None with sound off or without the clip. A looped sound lives until its caller destroys its object;
    /// the source of any other serves the next sound once it has ended.
    /// </summary>
    public SoundSource? Play(string clipName, Vector3 point, float volume, float pitch, bool loop, bool ignoreTimeScale)
    {
        if (!Profile.soundEnable || Time.Real < silentUntil.GetValueOrDefault(clipName)) return null;
        if (ClipManager.PickClip(clipName) is not { } clip) return null;
        if (clipName.StartsWith("Hero/hurt", StringComparison.Ordinal)) silentUntil[clipName] = Time.Real + heroHurtInterval;

        var source = loop ? NewSource() : IdleSource();
        source.Owner.LocalPosition = point;
        (source.Blend, source.Near, source.Far, source.Spread) = (0, FullVolumeWithin, SilentBeyond, 0);
        source.Clip = clip;
        source.Volume = volume;
        source.Loop = loop;
        source.Pitch = ignoreTimeScale ? pitch : pitch * Math.Clamp(Time.Speed, LowestPitchOfSlowMotion, 1);
        source.Play();
        return source;
    }

    public SoundSource? Play(string clipName, float volume = 1, float pitch = 1) =>
        Play(clipName, Vector3.Zero, volume, pitch, loop: false, ignoreTimeScale: false);

    public SoundSource? Play(string clipName, Vector3 point, bool loop) => Play(clipName, point, volume: 1, loop);

    public SoundSource? Play(string clipName, Vector3 point, float volume, bool loop) =>
        Play(clipName, point, volume, pitch: 1, loop, ignoreTimeScale: false);

    /// <summary>Heard from that place in the level, where all other sounds are flat.</summary>
    public void PlayAt(string clipName, Vector3 point) => Play(clipName, point, loop: false)?.Blend = 1;

    public SoundSource? PlayIgnoreTimeScale(string clipName, float volume = 1, float pitch = 1) =>
        Play(clipName, Vector3.Zero, volume, pitch, loop: false, ignoreTimeScale: true);

    /// <summary>Plays after so many seconds of game time.</summary>
    public void PlayDelay(
        string clipName, float delay, Vector3 point = default, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (Profile.soundEnable) delayList.Add(new DelayedSound(delay, clipName, point, volume, pitch, loop));
    }

    /// <summary>Starts the music, or lets it go on when it is already this one.</summary>
    public void PlayBG(string clipName)
    {
        if (!Profile.musicEnable || ClipManager.PickClip(clipName) is not { } clip) return;
        fadeTimer = null;
        Music.Volume = 1;
        if (Music.Clip == clip && Music.IsPlaying) return;
        Music.Stop();
        Music.Clip = clip;
        Music.Play();
    }

    /// <summary>Fades the music out, in a pause too.</summary>
    public void StopBG() => fadeTimer ??= 0;

    protected override void Created()
    {
        Owner.Survive();
        Music = Owner.Add<SoundSource>();
        Music.Loop = true;
    }

    protected override void Step()
    {
        FadeMusic();
        PlayDueSounds();
    }

    SoundSource NewSource() => new SceneObject("Audio", Owner).Add<SoundSource>();

    SoundSource IdleSource()
    {
        if (oneShots.Find(static source => source is { IsRunning: true, IsPlaying: false }) is { } idle) return idle;
        oneShots.Add(NewSource());
        return oneShots[^1];
    }

    void FadeMusic()
    {
        if (fadeTimer == null) return;
        fadeTimer += Time.RealDelta;
        Music.Volume = Math.Max(1 - fadeTimer.Value / fadeOutTime, 0);
        if (fadeTimer < fadeOutTime) return;
        Music.Stop();
        fadeTimer = null;
    }

    void PlayDueSounds()
    {
        foreach (ref var sound in CollectionsMarshal.AsSpan(delayList))
        {
            sound.Timer -= Time.Delta;
            if (sound.Timer <= 0)
                Play(sound.ClipName, sound.Point, sound.Volume, sound.Pitch, sound.Loop, ignoreTimeScale: false);
        }
        delayList.RemoveAll(static sound => sound.Timer <= 0);
    }
}
