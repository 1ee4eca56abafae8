namespace Linxi.Host;

/// <summary>The playback state of one clip of a <see cref="ClipPlayer"/>.</summary>
public sealed class ClipState
{
    internal ClipState(AnimationClip? clip) => Clip = clip;

    /// <summary>The playback rate. 0 freezes the pose, a negative speed plays backwards.</summary>
    public float Speed { get; set; } = 1;

    public float Time { get; set; }
    public bool Loop { get; set; }

    /// <summary>Whether the clip is playing. Setting it to false freezes the clip and its pose.</summary>
    public bool Enabled { get; set; }

    public float Length => Clip?.Length ?? 0;

    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    internal AnimationClip? Clip { get; }
    internal float Phase => Loop ? NormalizedTime - MathF.Floor(NormalizedTime) : NormalizedTime;
    internal bool IsOver => !Loop && (Speed > 0 ? Time >= Length : Speed < 0 && Time <= 0);

    internal void Rewind()
    {
        Enabled = false;
        Time = 0;
    }
}
