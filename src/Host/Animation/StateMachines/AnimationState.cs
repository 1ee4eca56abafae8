namespace Linxi.Host;

/// <summary>Cross-fades to another state as soon as all of its bools have the given values.</summary>
sealed record Transition(string To, (string Name, bool Value)[] When, float Seconds)
{
    public bool IsDue(Parameters parameters)
    {
        foreach (var (name, value) in When)
            if (parameters[name].Value != 0 != value) return false;
        return true;
    }
}

/// <summary>A state of an animation state machine.</summary>
public sealed class AnimationState
{
    internal AnimationState(string name, Motion motion) => (Name, Motion) = (name, motion);

    public string Name { get; }
    public float Speed { get; init; } = 1;
    public bool Loop { get; init; }

    /// <summary>Root motion: the state moves the body forward by this factor times the float "Speed".</summary>
    public float RootMotion { get; init; }

    /// <summary>The state that follows at the end, and the length of the cross-fade to it.</summary>
    public string? Next { get; init; }

    public float NextSeconds { get; init; }

    /// <summary>The animation events of each clip that the state may play.</summary>
    public IEnumerable<IReadOnlyList<ClipEvent>> EventsByClip => Motion.Clips.Select(clip => clip.Events);

    internal Motion Motion { get; }
    internal Transition[] Transitions { get; init; } = [];
}
