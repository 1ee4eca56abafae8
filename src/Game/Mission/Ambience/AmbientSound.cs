namespace Linxi.Game;

/// <summary>Keeps the source beside it looping for as long as the player wants sound.</summary>
public sealed class AmbientSound : Component
{
    SoundSource source;

    protected override void Created()
    {
        source = Owner.Require<SoundSource>();
        source.Loop = true;
    }

    protected override void Step()
    {
        if (!Profile.soundEnable) source.Stop();
        else if (!source.IsPlaying) Begin();
    }

    // Somewhere in the middle, or two fires would crackle as one.
    void Begin()
    {
        source.Time = Rng.Looks.Value * (source.Clip?.Length ?? 0);
        source.Play();
    }
}
