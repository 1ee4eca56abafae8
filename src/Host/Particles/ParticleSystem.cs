namespace Linxi.Host;

/// <summary>Plays a particle file at its object.</summary>
public sealed class ParticleSystem : QuadRenderer
{
    public ParticleEffect? Path;
    public bool PlayWhenEnabled = true;

    /// <summary>While off, the schedule runs on but bears nothing; those alive live out their time.</summary>
    public bool Emitting = true;

    /// <summary>Multiplies the life of the particles born from now on.</summary>
    public float LifetimeFactor = 1;
    public Ending Afterwards;

    /// <summary>Multiplies the colours of all its particles.</summary>
    public Color Tint = Color.White;

    static readonly List<ParticleSystem> starting = [];

    ParticleCloud[]? clouds;
    bool startIsDue, wasAlive;

    public bool IsAlive => startIsDue || Array.Exists(Clouds, static cloud => cloud.IsPlaying || cloud.HasParticles);

    public override Box Bounds
    {
        get
        {
            var bounds = base.Bounds;
            foreach (var cloud in Clouds)
                bounds = bounds.With(cloud.Bounds);
            return bounds;
        }
    }

    internal ParticleCloud[] Clouds => clouds ??= MakeClouds();

    protected override bool MovesWithObject => Array.TrueForAll(Clouds, static cloud => cloud.Emitter.Local);

    /// <summary>Starts from the beginning at the end of this step, so the object may still be put in its place.</summary>
    public void Play()
    {
        startIsDue = true;
        starting.Add(this);
    }

    /// <summary>Those alive live out their time.</summary>
    public void Stop()
    {
        startIsDue = false;
        foreach (var cloud in Clouds)
            cloud.IsPlaying = false;
    }

    public void Clear()
    {
        foreach (var cloud in Clouds)
            cloud.Clear();
    }

    /// <summary>Bears so many particles of each emitter now, playing or not.</summary>
    public void Emit(int count)
    {
        foreach (var cloud in Clouds)
        {
            cloud.LifeFactor = LifetimeFactor;
            cloud.Emit(count);
        }
    }

    public override void Fill(QuadBatch batch, in View view)
    {
        foreach (var cloud in Clouds)
            ParticleQuads.Fill(batch, cloud, Owner, Tint, view);
    }

    /// <summary>Not left to the late step: what was made in this step gets none, yet has to show in its picture.</summary>
    internal static void StartThoseDue()
    {
        foreach (var system in starting)
            if (system.startIsDue && system.IsRunning) system.StartNow();
        starting.Clear();
    }

    protected override bool ShowsIn(in View view) => view.Sees(Bounds);

    protected override void Enabled()
    {
        base.Enabled();
        if (PlayWhenEnabled || startIsDue) Play();
    }

    protected override void LateStep()
    {
        wasAlive |= IsAlive;
        float seconds = Path is { RealTime: true } ? Time.RealDelta : Time.Delta;
        foreach (var cloud in Clouds)
        {
            cloud.LifeFactor = LifetimeFactor;
            cloud.Advance(seconds, Emitting);
        }
        if (!wasAlive || IsAlive) return;
        wasAlive = false;
        Afterwards.Apply(Owner);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Stop();
        Clear();
        wasAlive = false;
    }

    void StartNow()
    {
        (startIsDue, wasAlive) = (false, true);
        foreach (var cloud in Clouds)
        {
            cloud.LifeFactor = LifetimeFactor;
            cloud.Start(Emitting);
        }
    }

    ParticleCloud[] MakeClouds() =>
        [.. Path?.Emitters.Select(emitter => new ParticleCloud(emitter, Owner, Graphics.IsPresent)) ?? []];
}
