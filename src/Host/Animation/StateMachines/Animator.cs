namespace Linxi.Host;

/// <summary>Runs an animation state machine: poses the skeleton, applies root motion and fires the clips' events.</summary>
public sealed class Animator : AnimationPlayer
{
    const string SpeedParameter = "Speed";

    /// <summary>The playback rate of every state, root motion included.</summary>
    public float Speed = 1;

    /// <summary>The bones of a humanoid by name, in the order of <see cref="HumanoidBone"/>.</summary>
    static readonly string[] BoneNames =
        ["Bip001 Head", "Bip001 Neck", "Bip001 Spine1", "Bip001 Spine", "Bip001 L Hand", "Bip001 R Hand"];

    readonly Parameters parameters = [];
    readonly Playback playback = new();
    readonly List<ClipEvent> events = [];
    readonly HashSet<string> unknownNames = [];
    float previousRootMotion;
    float rootMotion;

    public event Action<ClipEvent>? EventFired;

    /// <summary>The state machine to run. A new one begins in its first state, with fresh parameters.</summary>
    [Setting]
    public AnimationStateMachine? StateMachine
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

    /// <summary>The current state, or the one that is being faded in.</summary>
    public string? State => playback.State?.Name;

    /// <summary>The time in the current state, in loops: 1.5 is the middle of its second loop.</summary>
    public float NormalizedTime => playback.NormalizedTime;

    public SceneObject? Bone(HumanoidBone role) => Owner.Find(BoneNames[(int)role]);

    /// <summary>Switches to a state without a cross-fade, or restarts it if it is already playing.</summary>
    public void Play(string state) => CrossFade(state, 0);

    /// <summary>Cross-fades to a state from the current pose. The state that is left fires no more events.</summary>
    public void CrossFade(string state, float seconds)
    {
        if (StateMachine?.States.GetValueOrDefault(state) is not { } next)
        {
            WarnOnce("state", state);
            return;
        }
        playback.Begin(next);
        events.Clear();
        Skeleton.BeginFade(seconds);
        previousRootMotion = rootMotion;
    }

    public float GetFloat(string name) => Find(name)?.Value ?? 0;

    public void SetFloat(string name, float value) => Find(name)?.Value = value;

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Advances the state machine and applies its pose. This also happens automatically in each step.</summary>
    public void Advance(float seconds)
    {
        if (playback.State == null) return;
        FollowTransitions(playback.State);
        bool isFirstFrame = playback.IsAtStart;
        foreach (var parameter in parameters.Values)
        {
            parameter.Smooth(seconds);
            if (isFirstFrame) parameter.AtStateStart = parameter.Value;
        }
        playback.Advance(seconds * Speed, parameters);
        Skeleton.AdvanceFade(seconds);
        playback.Pose(Skeleton, StateMachine!.Mirrored);
        UpdateCurveParameters();
        ApplyRootMotion(seconds * Speed);
        FireEvents();
    }

    internal override void Advance()
    {
        Advance(Time.Delta);
        Owner.RaiseMoved();
    }

    void FollowTransitions(AnimationState state)
    {
        foreach (var transition in state.Transitions)
        {
            if (!transition.IsDue(parameters)) continue;
            CrossFade(transition.To, transition.Seconds);
            return;
        }
        if (state.Next != null && playback.NormalizedTime >= 1) CrossFade(state.Next, state.NextSeconds);
    }

    void UpdateCurveParameters()
    {
        foreach (var parameter in parameters.Values)
        {
            if (parameter.Info.Kind == ParameterKind.Curve)
                parameter.Value = playback.CurveValue(parameter.Info.Name);
        }
    }

    void ApplyRootMotion(float seconds)
    {
        rootMotion = float.Lerp(previousRootMotion, playback.State!.RootMotion, Skeleton.FadeWeight);
        if (rootMotion != 0 && GetFloat(SpeedParameter) is not 0 and var speed)
            Owner.Position += Owner.Forward * (rootMotion * speed * seconds);
    }

    void FireEvents()
    {
        playback.CollectEvents(events);
        // An event that changes the state empties the list.
        for (int i = 0; i < events.Count; i++)
        {
            var clipEvent = events[i];
            EventFired?.Invoke(clipEvent);
            Owner.Send(clipEvent.Call, clipEvent.Argument, required: EventFired == null);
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
            Log.Warning($"{Owner.Path}: the state machine {StateMachine?.Name ?? "(none)"} has no {kind} \"{name}\"");
    }
}
