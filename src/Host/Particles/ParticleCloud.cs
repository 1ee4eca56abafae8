/*
 * Keeps one emitter's living particles packed at the front of an array and steps them through
 * time. Start resets the clock and may prewarm; Advance then moves and removes old particles
 * before it asks Schedule how many are due and has Emit spawn them, so new ones are first moved a
 * step later. Local particles stay in object space and are converted only for bounds and drawing.
 * Without graphics the array stays empty, and longestLife stands in for it.
 */
namespace Linxi.Host;

/// <summary>The living particles of one emitter: spawns, simulates and removes them.</summary>
/// <param name="isVisible">Whether particles are simulated. Without graphics only the timing is.</param>
sealed class ParticleCloud(Emitter emitter, SceneObject source, bool isVisible)
{
    const float PrewarmStep = 1 / 20f;
    const float GroundRayStart = 0.5f, GroundReach = 5;

    Particle[] particles = [];
    int count;
    /// <summary>
    /// The clock is the time in the current cycle, negative during the delay. pendingCount carries
    /// the fraction of a particle over to the next step. longestLife is an upper bound on the time
    /// until the last particle dies.
    /// </summary>
    float clock, pendingCount, longestLife;
    bool isBurstPending;

    public Emitter Emitter => emitter;
    public ReadOnlySpan<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Whether the emitter is still spawning.</summary>
    public bool IsPlaying { get; set; }
    public bool HasParticles => longestLife > 0;
    public float LifeFactor { get; set; } = 1;

    /// <summary>The bounds in world space, as of the last step.</summary>
    public Bounds Bounds { get; private set; } = Bounds.Empty;

    public void Start(bool emitting)
    {
        IsPlaying = isBurstPending = true;
        clock = -emitter.Delay;
        pendingCount = 0;
        // A step of no length, so that without a delay the burst appears at once.
        Advance(0, emitting);
        if (!emitter.Prewarm) return;
        // Many short steps instead of one long one, because particles spawned in the same step
        // share an age: a life of 2 takes about 40 steps.
        for (float time = 0; time < emitter.Life.Max; time += PrewarmStep)
            Advance(PrewarmStep, emitting);
    }

    public void Clear()
    {
        count = 0;
        longestLife = 0;
        Bounds = Bounds.Empty;
    }

    public void Advance(float seconds, bool emitting)
    {
        longestLife -= seconds;
        Move(seconds);
        if (!IsPlaying) return;
        // The schedule runs even while nothing may be spawned, so that due particles are dropped
        // rather than saved up.
        int due = Schedule(seconds);
        if (emitting) Emit(due);
    }

    public void Emit(int number)
    {
        if (number > 0) longestLife = Math.Max(longestLife, emitter.Life.Max * LifeFactor);
        if (!isVisible) return;
        int end = Math.Min(count + number, emitter.MaxParticles);
        if (end > particles.Length) Array.Resize(ref particles, Math.Min(end * 2, emitter.MaxParticles));
        for (int i = count; i < end; i++)
        {
            var particle = Spawn(Rng.Cosmetic);
            // A particle without ground is dropped and leaves its slot to the next, so fewer than
            // the requested number may appear.
            if (Land(ref particle)) Encapsulate(particles[count++] = particle);
        }
    }

    int Schedule(float seconds)
    {
        // Time within the delay does not count: from -0.02, a step of 0.05 yields particles for
        // 0.03 seconds.
        float before = Math.Max(clock, 0);
        clock += seconds;
        if (clock < 0) return 0;
        if (isBurstPending) pendingCount += MathF.Round(emitter.Burst.Pick(Rng.Cosmetic));
        pendingCount += emitter.Rate * ((emitter.Loop ? clock : Math.Min(clock, emitter.Duration)) - before);

        bool isCycleOver = clock >= emitter.Duration;
        // The next cycle's burst waits for the next call, but time beyond the duration is kept:
        // with a duration of 1, 1.03 wraps to 0.03.
        isBurstPending = isCycleOver;
        if (isCycleOver) clock %= emitter.Duration;
        // Without a loop, a rate of 0 ends the emitter right after its burst.
        IsPlaying = emitter.Loop || !isCycleOver && emitter.Rate > 0;
        int due = (int)pendingCount;
        pendingCount -= due;
        return due;
    }

    Particle Spawn(Rng rng)
    {
        var point = emitter.Shape == EmitterShape.Sphere ? rng.InsideSphere() : rng.InsideBox(Vector3.One);
        var position = emitter.Offset + point * emitter.Extent / 2;
        var velocity = RandomDirection(rng) * emitter.Speed.Pick(rng);
        return new Particle
        {
            Position = emitter.Local ? position : source.ToWorld(position),
            Velocity = emitter.Local ? velocity : Vector3.TransformNormal(velocity, source.WorldMatrix),
            Life = emitter.Life.Pick(rng) * LifeFactor,
            Size = emitter.Size.Pick(rng) * source.WorldScale.Y,
            Angle = emitter.Rotation.Pick(rng),
            Spin = emitter.Spin.Pick(rng),
            Shade = emitter.Shade.Pick(rng),
            Random = rng.Value,
        };
    }

    /// <summary>Puts a new particle on the emitter's ground. Returns false if there is none below.</summary>
    bool Land(ref Particle particle)
    {
        if (emitter.Local || emitter.Ground == default) return true;
        // The ray starts higher so that ground slightly above the particle counts too: at height 3
        // it runs from 3.5 down to -2.
        var above = particle.Position + Vector3.UnitY * GroundRayStart;
        var ground = Physics.Raycast(above, -Vector3.UnitY, GroundRayStart + GroundReach, emitter.Ground);
        particle.Position = ground?.Point ?? particle.Position;
        return ground != null;
    }

    // Uniformly distributed over the spherical cap of the spread angle.
    Vector3 RandomDirection(Rng rng)
    {
        // Evenly spread cosines cover equal areas of a sphere. A spread of 60 draws from 0.5 to 1,
        // and 0 leaves exactly the emitter's direction.
        float ahead = rng.Range(MathF.Cos(emitter.Spread * Geometry.ToRadians), 1);
        float aside = MathF.Sqrt(Math.Max(0, 1 - ahead * ahead));
        var (y, x) = MathF.SinCos(rng.Range(0, MathF.Tau));
        return Quaternion.LookRotation(emitter.Direction).Rotate(new(x * aside, y * aside, ahead));
    }

    void Move(float seconds)
    {
        var push = (emitter.Wind - Vector3.UnitY * emitter.Gravity) * seconds;
        // The exponential makes drag independent of the step length: two half steps damp as much
        // as a whole one.
        float damping = MathF.Exp(-emitter.Drag * seconds);
        int alive = 0;
        Bounds = Bounds.Empty;
        foreach (ref var particle in particles.AsSpan(0, count))
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            if (emitter.Turbulence > 0) particle.Velocity += Turbulence(particle) * emitter.Turbulence * seconds;
            particle.Velocity = (particle.Velocity + push) * damping;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            if (!emitter.Local && particle.Position.Y < emitter.Floor) Bounce(ref particle, emitter.Floor.Value);
            // The write index never passes the read position, so survivors are packed in place and
            // keep their order.
            Encapsulate(particles[alive++] = particle);
        }
        count = alive;
    }

    static Vector3 Turbulence(in Particle particle) =>
        Vector3.Sin(new Vector3(3.1f, 4.3f, 3.7f) * particle.Age + new Vector3(40, 67, 91) * particle.Random);

    void Bounce(ref Particle particle, float floor)
    {
        particle.Position.Y = floor;
        // With a bounce of 0.5, (2, -4, 0) becomes (1, 2, 0): sideways speed is lost too.
        particle.Velocity *= new Vector3(1, -1, 1) * emitter.Bounce;
        particle.Spin *= emitter.Bounce;
    }

    void Encapsulate(in Particle particle)
    {
        var position = emitter.Local ? source.ToWorld(particle.Position) : particle.Position;
        float growth = emitter.SizeOverLife?.Evaluate(particle.Age / particle.Life) ?? 1;
        Bounds = Bounds.With(Bounds.Around(position, new(2 * particle.Size * Math.Abs(growth) * Math.Max(emitter.Aspect, 1))));
    }
}
