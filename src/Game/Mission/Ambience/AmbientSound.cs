namespace Linxi.Game;

/// <summary>Loops the sound source on its object while sound is enabled.</summary>
public sealed class AmbientSound : Component
{
    AudioSource source => field ??= Owner.Require<AudioSource>();

    protected override void Created() => source.Loop = true;

    protected override void Step()
    {
        if (!Profile.soundEnable) source.Stop();
        else if (!source.IsPlaying) PlayFromRandomTime();
    }

    // A random start keeps two identical fires from playing in phase.
    void PlayFromRandomTime()
    {
        source.Time = Rng.Cosmetic.Value * (source.Clip?.Length ?? 0);
        source.Play();
    }
}
