namespace Linxi.Game;

/// <summary>A sound that comes from its object until it is told to stop. It can fade out, and waits in a pause.</summary>
public sealed class LoopAudioAssist : Component
{
    const float Near = 30, Far = 250;

    float stopTime, fadeSeconds;

    AudioSource source => field ??= Owner.Add(new AudioSource { Blend = 1, Near = Near, Far = Far, FollowsGameSpeed = true });

    public void Play(string clipName, bool loop = true, float pitch = 1)
    {
        if (!Profile.soundEnable) return;
        fadeSeconds = 0;
        source.Clip = ClipManager.PickClip(clipName);
        source.Volume = 1;
        source.Pitch = pitch;
        source.Loop = loop;
        source.Play();
    }

    public void Stop(float seconds) => stopTime = fadeSeconds = seconds;

    public void ForceStop()
    {
        fadeSeconds = 0;
        source.Stop();
    }

    protected override void Step()
    {
        if (fadeSeconds == 0) return;
        stopTime -= Time.Delta;
        source.Volume = Math.Max(stopTime / fadeSeconds, 0);
        if (stopTime <= 0) ForceStop();
    }
}
