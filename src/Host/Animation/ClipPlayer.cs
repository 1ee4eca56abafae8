namespace Linxi.Host;

/// <summary>Plays a model's clips by name, one at a time. At its end a clip is rewound, and its last pose stays.</summary>
public sealed class ClipPlayer : AnimationPlayer
{
    public ClipSet? Clips;

    /// <summary>The names of the clips that loop.</summary>
    public List<string> Loops = [];

    /// <summary>The clip that starts whenever the player is enabled.</summary>
    public string? First;

    readonly Dictionary<string, ClipState> states = [];
    readonly Queue<ClipState> queued = new();
    ClipState? current;

    /// <summary>The playback state of a clip. A missing clip is logged once; its state has no length and plays nothing.</summary>
    public ClipState this[string name]
    {
        get
        {
            if (states.TryGetValue(name, out var known)) return known;
            if (!Has(name)) Log.Warning($"{Owner.Path} has no clip \"{name}\"");
            return states[name] = new ClipState(Clips?.Find(name)) { Loop = Loops.Contains(name) };
        }
    }

    public bool Has(string name) => Clips?.Find(name) != null;

    public bool IsPlaying(string name) => this[name] == current && current.Enabled;

    /// <summary>Plays a clip from its current time, without a cross-fade.</summary>
    public void Play(string name) => CrossFade(name, 0);

    public void CrossFade(string name, float seconds = 0.3f)
    {
        if (this[name].Clip == null) return;
        queued.Clear();
        Begin(this[name], seconds);
    }

    /// <summary>Plays the clip when the running one has ended.</summary>
    public void Queue(string name)
    {
        if (current is not { Enabled: true }) Play(name);
        else if (this[name].Clip != null) queued.Enqueue(this[name]);
    }

    public void Stop()
    {
        queued.Clear();
        current?.Rewind();
    }

    /// <summary>Applies the current pose to the skeleton at once.</summary>
    public void Sample()
    {
        if (current is not { Enabled: true, Clip: { } clip }) return;
        Skeleton.Blend(clip, current.Phase, 1);
        Skeleton.Apply();
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (First != null) Play(First);
    }

    internal override void Advance()
    {
        if (current is not { Enabled: true }) return;
        current.Time += current.Speed * Time.Delta;
        Skeleton.AdvanceFade(current.IsOver ? float.MaxValue : Time.Delta);
        Sample();
        if (!current.IsOver) return;
        current.Rewind();
        if (queued.TryDequeue(out var next)) Begin(next, 0);
    }

    void Begin(ClipState state, float fadeSeconds)
    {
        if (state != current || !state.Enabled) Skeleton.BeginFade(fadeSeconds);
        if (state != current) current?.Rewind();
        current = state;
        state.Enabled = true;
    }
}
