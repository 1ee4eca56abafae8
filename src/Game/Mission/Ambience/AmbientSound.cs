namespace Linxi.Game;

/// <summary>Plays the sound source on its object while sound is enabled, in a loop unless it is to play only once.</summary>
public sealed class AmbientSound : Component
{
    public bool once;

    AudioSource source => field ??= Owner.Require<AudioSource>();

    protected override void Created() => source.Loop = !once;

    protected override void Step()
    {
        if (once) PlayOnce();
        else if (!Profile.soundEnable) source.Stop();
        else if (!source.IsPlaying) PlayFromRandomTime();
    }

    void PlayOnce()
    {
        On = false;
        if (Profile.soundEnable) source.Play();
    }

    // A random start keeps two identical fires from playing in phase.
    void PlayFromRandomTime()
    {
        source.Time = Rng.Cosmetic.Value * (source.Clip?.Length ?? 0);
        source.Play();
    }
}
