namespace Linxi.Host;

/// <summary>Where a <see cref="ClipPlayer"/> stands in one of its clips.</summary>
public sealed class ClipState
{
    internal ClipState(AnimationClip? clip) => Clip = clip;

    /// <summary>0 holds the pose, a negative speed runs back.</summary>
    public float Speed { get; set; } = 1;

    public float Time { get; set; }
    public bool Loop { get; set; }

    /// <summary>False freezes the clip that is playing, and the pose with it.</summary>
    public bool Enabled { get; set; }

    public float Length => Clip?.Length ?? 0;

    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    internal AnimationClip? Clip { get; }
    internal float Share => Loop ? NormalizedTime - MathF.Floor(NormalizedTime) : NormalizedTime;
    internal bool IsOver => !Loop && (Speed > 0 ? Time >= Length : Speed < 0 && Time <= 0);

    internal void Rewind() => (Enabled, Time) = (false, 0);
}
