namespace Linxi.Host;

/// <summary>Leads to another state as soon as all of its bools have the values named.</summary>
sealed record Transition(string To, (string Name, bool Value)[] When, float Seconds)
{
    public bool IsDue(Parameters parameters)
    {
        foreach (var (name, value) in When)
            if (parameters[name].Value != 0 != value) return false;
        return true;
    }
}

/// <summary>One thing that a machine can be doing.</summary>
public sealed class MachineState
{
    internal MachineState(string name, Motion motion) => (Name, Motion) = (name, motion);

    public string Name { get; }
    public float Speed { get; init; } = 1;
    public bool Loop { get; init; }

    /// <summary>The state moves the body forward by this factor times the float "Speed".</summary>
    public float Walk { get; init; }

    /// <summary>The state that follows at the end, and the seconds in which it is faded in.</summary>
    public string? Next { get; init; }

    public float NextSeconds { get; init; }

    /// <summary>For every clip that the state may play, its events.</summary>
    public IEnumerable<IReadOnlyList<ClipEvent>> EventsByClip => Motion.Clips.Select(clip => clip.Events);

    internal Motion Motion { get; }
    internal Transition[] Transitions { get; init; } = [];
}
