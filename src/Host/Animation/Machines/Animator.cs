namespace Linxi.Host;

/// <summary>Runs a state machine: poses the bones, lets walking states carry the body, and calls the clips' events.</summary>
public sealed class Animator : AnimationPlayer
{
    const string WalkParameter = "Speed";

    /// <summary>Of the whole machine, the walk of its states included.</summary>
    public float Speed = 1;

    /// <summary>The bones of a humanoid by name, in the order of <see cref="BoneRole"/>.</summary>
    static readonly string[] RoleNames =
        ["Bip001 Head", "Bip001 Neck", "Bip001 Spine1", "Bip001 Spine", "Bip001 L Hand", "Bip001 R Hand"];

    readonly Parameters parameters = [];
    readonly Playback playback = new();
    readonly List<ClipEvent> events = [];
    readonly HashSet<string> unknownNames = [];
    float walkBeforeFade;
    float walk;

    public event Action<ClipEvent>? EventFired;

    /// <summary>Another machine begins in its first state, with fresh parameters.</summary>
    [Setting]
    public Machine? Machine
    {
        get;
        set
        {
            field = value;
            parameters.Clear();
            foreach (var info in value?.Parameters.Values ?? [])
                parameters[info.Name] = new Parameter(info);
            playback.Begin(value?.States.GetValueOrDefault(value.Start));
        }
    }

    /// <summary>The state that it is in or fading to.</summary>
    public string? State => playback.State?.Name;

    /// <summary>How often that state has been played through.</summary>
    public float NormalizedTime => playback.Passes;

    public SceneObject? Bone(BoneRole role) => Owner.Find(RoleNames[(int)role]);

    /// <summary>From its start, also when already in it.</summary>
    public void Play(string state) => CrossFade(state, 0);

    /// <summary>From the present pose. The state that is left fires no more events.</summary>
    public void CrossFade(string state, float seconds)
    {
        if (Machine?.States.GetValueOrDefault(state) is not { } next)
        {
            WarnOnce("state", state);
            return;
        }
        playback.Begin(next);
        events.Clear();
        Skeleton.BeginFade(seconds);
        walkBeforeFade = walk;
    }

    public float GetFloat(string name) => Find(name)?.Value ?? 0;

    public void SetFloat(string name, float value) => Find(name)?.Value = value;

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Lets the machine run on and applies its pose; the steps of the game do so by themselves.</summary>
    public void Advance(float seconds)
    {
        if (playback.State == null) return;
        FollowTransitions(playback.State);
        bool begins = playback.IsAtStart;
        foreach (var parameter in parameters.Values)
        {
            parameter.Ease(seconds);
            if (begins) parameter.AtStateStart = parameter.Value;
        }
        playback.Advance(seconds * Speed, parameters);
        Skeleton.AdvanceFade(seconds);
        playback.Pose(Skeleton, Machine!.Mirrored);
        FeedCurves();
        Walk(seconds * Speed);
        FireEvents();
    }

    internal override void Advance()
    {
        Advance(Time.Delta);
        Owner.RaiseMoved();
    }

    void FollowTransitions(MachineState state)
    {
        foreach (var transition in state.Transitions)
        {
            if (!transition.IsDue(parameters)) continue;
            CrossFade(transition.To, transition.Seconds);
            return;
        }
        if (state.Next != null && playback.Passes >= 1) CrossFade(state.Next, state.NextSeconds);
    }

    void FeedCurves()
    {
        foreach (var parameter in parameters.Values)
        {
            if (parameter.Info.Kind == ParameterKind.Curve)
                parameter.Value = playback.CurveValue(parameter.Info.Name);
        }
    }

    void Walk(float seconds)
    {
        walk = float.Lerp(walkBeforeFade, playback.State!.Walk, Skeleton.Faded);
        if (walk != 0 && GetFloat(WalkParameter) is not 0 and var speed)
            Owner.Position += Owner.Forward * (walk * speed * seconds);
    }

    void FireEvents()
    {
        playback.CollectEvents(events);
        // An event that changes the state empties the list.
        for (int i = 0; i < events.Count; i++)
        {
            var moment = events[i];
            EventFired?.Invoke(moment);
            Owner.Send(moment.Call, moment.Argument, required: EventFired == null);
        }
        events.Clear();
    }

    Parameter? Find(string name)
    {
        if (!parameters.TryGetValue(name, out var parameter)) WarnOnce("parameter", name);
        return parameter;
    }

    void WarnOnce(string kind, string name)
    {
        if (unknownNames.Add(name))
            Log.Warning($"{Owner.Path}: the machine {Machine?.Name ?? "(none)"} has no {kind} \"{name}\"");
    }
}
