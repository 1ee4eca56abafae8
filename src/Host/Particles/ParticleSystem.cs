namespace Linxi.Host;

/// <summary>Plays a particle effect at its object.</summary>
public sealed class ParticleSystem : QuadRenderer
{
    public ParticleEffect? Path;
    public bool PlayWhenEnabled = true;

    /// <summary>Whether particles are spawned. While this is off, the emitters keep time and living particles live on.</summary>
    public bool Emitting = true;

    /// <summary>Multiplies the lifetime of newly spawned particles.</summary>
    public float LifetimeFactor = 1;
    public StopAction Afterwards;

    /// <summary>Multiplies the colours of all its particles.</summary>
    public Color Tint = Color.White;

    static readonly List<ParticleSystem> pending = [];

    ParticleCloud[]? clouds;
    bool isStartPending, wasPlaying;

    public bool IsAlive => isStartPending || Array.Exists(Clouds, static cloud => cloud.IsPlaying || cloud.HasParticles);

    public override Bounds Bounds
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

    /// <summary>Restarts the effect at the end of this step, so that the object can still be moved into position.</summary>
    public void Play()
    {
        isStartPending = true;
        pending.Add(this);
    }

    /// <summary>Stops spawning; living particles live on.</summary>
    public void Stop()
    {
        isStartPending = false;
        foreach (var cloud in Clouds)
            cloud.IsPlaying = false;
    }

    public void Clear()
    {
        foreach (var cloud in Clouds)
            cloud.Clear();
    }

    /// <summary>Spawns a number of particles from each emitter now, playing or not.</summary>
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

    /// <summary>
    /// Starts the systems that are due. This isn't left to LateStep: a system created in this step
    /// gets none, but has to be in its frame.
    /// </summary>
    internal static void StartPending()
    {
        foreach (var system in pending)
            if (system.isStartPending && system.IsRunning) system.StartNow();
        pending.Clear();
    }

    protected override bool ShowsIn(in View view) => view.Sees(Bounds);

    protected override void Enabled()
    {
        base.Enabled();
        if (PlayWhenEnabled || isStartPending) Play();
    }

    protected override void LateStep()
    {
        wasPlaying |= IsAlive;
        float seconds = Path is { RealTime: true } ? Time.RealDelta : Time.Delta;
        foreach (var cloud in Clouds)
        {
            cloud.LifeFactor = LifetimeFactor;
            cloud.Advance(seconds, Emitting);
        }
        if (!wasPlaying || IsAlive) return;
        wasPlaying = false;
        Afterwards.Apply(Owner);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Stop();
        Clear();
        wasPlaying = false;
    }

    void StartNow()
    {
        isStartPending = false;
        wasPlaying = true;
        foreach (var cloud in Clouds)
        {
            cloud.LifeFactor = LifetimeFactor;
            cloud.Start(Emitting);
        }
    }

    ParticleCloud[] MakeClouds() =>
        [.. Path?.Emitters.Select(emitter => new ParticleCloud(emitter, Owner, Graphics.IsPresent)) ?? []];
}
