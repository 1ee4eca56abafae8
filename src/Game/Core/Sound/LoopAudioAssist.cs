namespace Linxi.Game;

/// <summary>A positional sound that follows its object, looped by default. It can fade out, and pauses with the game.</summary>
public sealed class LoopAudioAssist : Component
{
    const float Near = 30, Far = 250;

    float stopTime, baseDuration;

    AudioSource source => field ??= Owner.Add(new AudioSource { Blend = 1, Near = Near, Far = Far, FollowsGameSpeed = true });

    public void Play(string clipName, bool loop = true, float pitch = 1)
    {
        if (!AudioManager.IsSoundOn) return;
        baseDuration = 0;
        source.Clip = ClipManager.PickClip(clipName);
        source.Volume = 1;
        source.Pitch = pitch;
        source.Loop = loop;
        source.Play();
    }

    /// <summary>
    /// Stops the sound after a time, and fades it out over the last <paramref name="fbaseDuration"/> seconds. If fewer are left,
    /// it begins at less than full volume.
    /// </summary>
    public void Stop(float fstopTime, float fbaseDuration = 1) => (stopTime, baseDuration) = (fstopTime, fbaseDuration);

    public void ForceStop()
    {
        baseDuration = 0;
        source.Stop();
    }

    protected override void Step()
    {
        if (baseDuration == 0) return;
        stopTime -= Time.Delta;
        source.Volume = Math.Clamp(stopTime / baseDuration, 0, 1);
        if (stopTime <= 0) ForceStop();
    }
}
