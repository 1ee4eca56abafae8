namespace Linxi.Game;

/// <summary>A sound that comes from its object until it is told to stop. It can fade out, and waits in a pause.</summary>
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
    /// Ends it after a time, and fades it out over the last <paramref name="fbaseDuration"/> seconds. If fewer are left it begins
    /// at less than full volume.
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
