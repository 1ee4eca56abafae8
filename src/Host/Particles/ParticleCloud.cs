namespace Linxi.Host;

/// <summary>The living particles of one emitter: it bears them, moves them and lets them die.</summary>
/// <param name="keepsParticles">Where nobody can see them, only their times are kept.</param>
sealed class ParticleCloud(Emitter emitter, SceneObject source, bool keepsParticles)
{
    const float PrewarmStep = 1 / 20f;

    Particle[] particles = [];
    int count;
    float clock, owed, longestLifeLeft;
    bool burstIsDue;

    public Emitter Emitter => emitter;
    public ReadOnlySpan<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Whether its schedule still runs.</summary>
    public bool IsPlaying { get; set; }
    public bool HasParticles => longestLifeLeft > 0;
    public float LifeFactor { get; set; } = 1;

    /// <summary>In the world, as of the last step.</summary>
    public Box Bounds { get; private set; } = Box.Empty;

    public void Start(bool emitting)
    {
        (IsPlaying, burstIsDue, clock, owed) = (true, true, -emitter.Delay, 0);
        Advance(0, emitting);
        if (!emitter.Prewarm) return;
        for (float time = 0; time < emitter.Life.Most; time += PrewarmStep)
            Advance(PrewarmStep, emitting);
    }

    public void Clear() => (count, longestLifeLeft, Bounds) = (0, 0, Box.Empty);

    public void Advance(float seconds, bool emitting)
    {
        longestLifeLeft -= seconds;
        Move(seconds);
        if (!IsPlaying) return;
        int due = Schedule(seconds);
        if (emitting) Emit(due);
    }

    public void Emit(int number)
    {
        if (number > 0) longestLifeLeft = Math.Max(longestLifeLeft, emitter.Life.Most * LifeFactor);
        if (!keepsParticles) return;
        int end = Math.Min(count + number, emitter.Most);
        if (end > particles.Length) Array.Resize(ref particles, Math.Min(end * 2, emitter.Most));
        for (; count < end; count++)
            Include(particles[count] = Bear(Rng.Looks));
    }

    int Schedule(float seconds)
    {
        float before = Math.Max(clock, 0);
        clock += seconds;
        if (clock < 0) return 0;
        if (burstIsDue) owed += MathF.Round(emitter.Burst.Pick(Rng.Looks));
        owed += emitter.Rate * ((emitter.Loop ? clock : Math.Min(clock, emitter.Duration)) - before);

        bool roundIsOver = clock >= emitter.Duration;
        burstIsDue = roundIsOver;
        if (roundIsOver) clock %= emitter.Duration;
        IsPlaying = emitter.Loop || !roundIsOver && emitter.Rate > 0;
        int due = (int)owed;
        owed -= due;
        return due;
    }

    Particle Bear(Rng chance)
    {
        var inShape = emitter.Shape == EmitterShape.Ball ? chance.InsideSphere() : chance.InsideBox(Vector3.One);
        var position = emitter.Offset + inShape * emitter.Extent / 2;
        var velocity = Heading(chance) * emitter.Speed.Pick(chance);
        return new Particle
        {
            Position = emitter.Local ? position : source.ToWorld(position),
            Velocity = emitter.Local ? velocity : Vector3.TransformNormal(velocity, source.WorldMatrix),
            Life = emitter.Life.Pick(chance) * LifeFactor,
            Size = emitter.Size.Pick(chance) * source.WorldScale.Y,
            Angle = emitter.Rotation.Pick(chance),
            Spin = emitter.Spin.Pick(chance),
            Shade = emitter.Shade.Pick(chance),
            Luck = chance.Value,
        };
    }

    // Evenly over the cap of the ball that the spread cuts out.
    Vector3 Heading(Rng chance)
    {
        float ahead = chance.Range(MathF.Cos(emitter.Spread * Geometry.ToRadians), 1);
        float aside = MathF.Sqrt(Math.Max(0, 1 - ahead * ahead));
        var (y, x) = MathF.SinCos(chance.Range(0, MathF.Tau));
        return Quaternion.Looking(emitter.Direction).Turn(new(x * aside, y * aside, ahead));
    }

    void Move(float seconds)
    {
        var push = (emitter.Wind - Vector3.UnitY * emitter.Gravity) * seconds;
        float kept = MathF.Exp(-emitter.Drag * seconds);
        int living = 0;
        Bounds = Box.Empty;
        foreach (ref var particle in particles.AsSpan(0, count))
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            if (emitter.Turbulence > 0) particle.Velocity += Eddy(particle) * emitter.Turbulence * seconds;
            particle.Velocity = (particle.Velocity + push) * kept;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            if (!emitter.Local && particle.Position.Y < emitter.Floor) Land(ref particle, emitter.Floor.Value);
            Include(particles[living++] = particle);
        }
        count = living;
    }

    static Vector3 Eddy(in Particle particle) =>
        Vector3.Sin(new Vector3(3.1f, 4.3f, 3.7f) * particle.Age + new Vector3(40, 67, 91) * particle.Luck);

    void Land(ref Particle particle, float floor)
    {
        particle.Position.Y = floor;
        particle.Velocity *= new Vector3(1, -1, 1) * emitter.Bounce;
        particle.Spin *= emitter.Bounce;
    }

    void Include(in Particle particle)
    {
        var place = emitter.Local ? source.ToWorld(particle.Position) : particle.Position;
        float growth = emitter.SizeOverLife?.Evaluate(particle.Age / particle.Life) ?? 1;
        Bounds = Bounds.With(Box.Around(place, new(2 * particle.Size * Math.Abs(growth) * Math.Max(emitter.Aspect, 1))));
    }
}
