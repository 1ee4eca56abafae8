/*
 * Tests particle clouds on their own, then whole effects in a run, then the pool that reuses
 * effects. Started and Advance drive a cloud by hand: it has to be started once, and each Advance
 * call moves it on by one step. The effect tests load small files into a HostRun and let its steps
 * do this work. Pool tests look at which object Take hands back.
 */
namespace Linxi.Host.Tests;

public sealed class ParticleTests
{
    static ParticleCloud Started(Emitter emitter, SceneObject? source = null)
    {
        var cloud = new ParticleCloud(emitter, source ?? new SceneObject("source"), isVisible: true);
        cloud.Start(emitting: true);
        return cloud;
    }

    static void Advance(ParticleCloud cloud, float seconds)
    {
        // Sixty steps make a second; rounding keeps a product such as 149.99999 from losing a
        // step.
        for (int i = 0; i < MathF.Round(seconds * 60); i++)
            cloud.Advance(Time.RealDelta, emitting: true);
    }

    /// <summary>
    /// In 2.5 seconds a looping burst of 5 comes at 0, 1 and 2, which makes 15, and a delay of 1
    /// leaves two bursts. Burst 2 with rate 7 gives 3 * 2 + 17 whole particles of 17.5, so 23.
    /// </summary>
    [Theory]
    [InlineData(5, 0, false, 0, 200, 5)]
    [InlineData(5, 0, true, 0, 200, 15)]
    [InlineData(5, 0, true, 1, 200, 10)]
    [InlineData(0, 10.5f, false, 0, 200, 10)]
    [InlineData(2, 7, true, 0, 200, 23)]
    [InlineData(50, 50, true, 0, 30, 30)]
    public void Bursts_rates_delays_and_limits_decide_how_many_spawn(
        int burst, float rate, bool loop, float delay, int max, int spawned)
    {
        using var run = new HostRun();
        // A life of 99 outlasts the test, so the number alive is the number spawned.
        var cloud = Started(new Emitter
        {
            Burst = burst, Rate = rate, Loop = loop, Delay = delay, MaxParticles = max, Life = 99,
        });
        Advance(cloud, 2.5f);
        Assert.Equal((spawned, loop), (cloud.Particles.Length, cloud.IsPlaying));
    }

    [Fact]
    public void Particles_fly_out_within_their_cone_fall_and_come_to_rest_on_the_floor()
    {
        using var run = new HostRun();
        var source = new SceneObject("source") { Position = new(0, 3, 0), Euler = new(0, 90, 0) };
        var cloud = Started(new Emitter { Burst = 100, Speed = 10, Spread = 20, Gravity = 30, Floor = 0.5f, Life = 9 }, source);
        var angles = cloud.Particles.ToArray().Select(particle => particle.Velocity.AngleTo(Vector3.UnitX));
        // The lower bound shows that the cone is filled nearly to its rim and not just that
        // nothing leaves it.
        Assert.InRange(angles.Max(), 17, 20.1f);

        Advance(cloud, 2);
        // A level particle falls 2.5 in about 0.41 seconds and gets about 4 far; in 2 seconds of
        // free flight it would get to 20. The range leaves room for the upward and downward edges
        // of the cone.
        Assert.All(cloud.Particles.ToArray(), particle => Assert.True(particle.Position is { Y: 0.5f, X: > 2 and < 7 }));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 4)]
    public void A_quad_shows_the_frame_size_and_colour_of_its_age_and_only_a_local_one_follows_its_object(bool local, float x)
    {
        using var run = new HostRun();
        var source = new SceneObject("source");
        var cloud = Started(new Emitter
        {
            Burst = 1, Local = local, Size = 2, SizeOverLife = Curve.Parse("0 0 1 | 1 1 1"), Frames = new(2, 2),
            Color = Gradient.Parse("0 #ffffff | 1 #ffffff00"),
        }, source);
        Advance(cloud, 0.6f);
        source.Position = new(4, 0, 0);

        var batch = new QuadBatch();
        var eye = new SceneObject("eye") { Position = new(0, 0, -10) }.Add<Camera>();
        ParticleQuads.Fill(batch, cloud, source, Color.White, eye.View);
        // At 0.6 of its life the quad is 2 * 0.6 = 1.2 wide, so this corner is 0.6 from the
        // centre. Of four frames the third shows, the lower left one, and alpha has gone down to
        // 0.4.
        var topLeft = batch.Vertices[0];
        Assert.Near(new(x - 0.6f, 0.6f, 0), topLeft.Position);
        Assert.Equal(new Vector2(0, 0.5f), topLeft.Uv);
        Assert.Equal(0.4f, topLeft.Color.A, 1e-3f);
    }

    [Theory]
    [InlineData("false", 2)]
    [InlineData("true", 1)]
    public void Without_a_window_an_effect_keeps_its_timing_and_its_stop_action(string realTime, float seconds)
    {
        using var run = new HostRun(
            ("Particles/Puff.particles",
                $"""<Particles realTime="{realTime}"><Emitter rate="60" duration="0.4" life="0.2 0.6"/></Particles>"""),
            ("Prefabs/Puff.xml", """<Object><ParticleSystem path="Puff" afterwards="Destroy"/></Object>"""));
        Time.Scale = 0.5f;
        var puff = Assets.Get<Template>("Puff")!.Copy();
        // Emission takes 0.4 seconds and the longest life 0.6, one second together. At half speed
        // that lasts two seconds unless the effect runs in real time.
        Assert.Equal(seconds, run.Until(() => puff.IsDestroyed), 0.07f);
    }

    [Fact]
    public void An_effect_created_during_a_step_has_its_particles_at_the_end_of_that_step()
    {
        using var run = new HostRun(("Particles/Puff.particles", """<Particles><Emitter burst="1"/></Particles>"""));
        var maker = new SceneObject("maker").Add<PuffMaker>();
        run.Step();
        Assert.True(maker.Puff!.Clouds.Single().HasParticles);
    }

    [Fact]
    public void A_pool_reuses_finished_effects_first_and_at_its_limit_the_oldest()
    {
        using var run = new HostRun(("Prefabs/Hole.xml", """<Object><Decal seconds="1" fadeSeconds="1"/></Object>"""));
        var pool = new EffectPool(Assets.Get<Template>("Hole")!.Root, limit: 2);
        SceneObject Take(float x) => pool.Take(new(x, 0, 0), Quaternion.Identity);
        SceneObject first = Take(1), second = Take(2);
        run.Play(1.5f);

        // The pool is at its limit of 2, so no third object is made and the one taken earliest
        // comes back.
        Assert.Same(first, Take(3));
        run.Play(1);
        Assert.Equal((3, true, false), (first.Position.X, first.Active, second.Active));
        // The second is inactive by now while the first was taken again a second ago, so being
        // finished counts for more than the order of taking.
        Assert.Same(second, Take(4));

        first.DestroyNow();
        // A destroyed object must not be handed out again. A new one fills its place, and the
        // second, still in use at 4, is left alone.
        Assert.False(Take(5).IsDestroyed);
        Assert.Equal((2, 4), (pool.Count, second.Position.X));
    }

    sealed class PuffMaker : Component
    {
        public ParticleSystem? Puff { get; private set; }

        /// <summary>
        /// Makes the effect in the first step only, so that the test can ask for its particles when
        /// that same step is over.
        /// </summary>
        protected override void Step() => Puff ??= Owner.Add(new ParticleSystem { Path = Assets.Get<ParticleEffect>("Puff") });
    }
}
