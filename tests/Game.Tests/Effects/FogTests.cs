/*
 * Checks how MeshFogControl makes, flies and draws its particles. Emit completes an emitter with a
 * material, adds it to the shared owner and runs one step, after which its particles exist. They
 * are made once and reused: those at rest are parked high up, so Flying tells them apart by their
 * height alone. All of them are drawn through one skinned mesh below the emitter, while the
 * particles themselves are plain scene objects named "fog".
 */
namespace Linxi.Game.Tests;

public sealed class FogTests : IDisposable
{
    /// <summary>
    /// Whatever is at this height or above is at rest; the flying particles of these tests stay far
    /// below it.
    /// </summary>
    const float Sky = 1000;

    readonly GameRun run = new();
    readonly SceneObject owner = new("emitter");

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Searched from all roots, so that particles are found whether or not they hang below the
    /// emitter.
    /// </summary>
    static List<SceneObject> Particles => [.. Scene.Roots.SelectMany(root => root.FindAll("fog"))];

    static List<SceneObject> Flying => Particles.FindAll(particle => particle.Position.Y < Sky);

    /// <summary>
    /// Settings must be complete before the call, since the step at its end starts the emitter.
    /// </summary>
    MeshFogControl Emit(MeshFogControl fog)
    {
        fog.mat = Assets.Get<Material>("Fog/Dust")!;
        owner.Add(fog);
        run.Step();
        return fog;
    }

    /// <summary>
    /// The count is rate × life, rounded up and capped: 5 × 2 = 10, 0.5 × 1 gives 1, and 1000 × 5
    /// stops at 30. An emitter for bursts gets the full 30 whatever its rate.
    /// </summary>
    [Theory]
    [InlineData(5, 2, false, 10)]
    [InlineData(5, 2, true, 30)]
    [InlineData(0.5f, 1, false, 1)]
    [InlineData(1000, 5, false, 30)]
    public void It_keeps_as_many_particles_as_can_fly_and_draws_them_at_once(float rate, float life, bool bursts, int expected)
    {
        Emit(new() { emitRate = rate, liftTime = life, isEnableBurst = bursts });
        Assert.Equal(expected, Particles.Count);
        Assert.Single(owner.GetAllBelow<SkinnedRenderer>());
    }

    [Fact]
    public void A_burst_flies_at_once_and_is_gone_after_its_life()
    {
        var fog = Emit(new() { isStartRun = false, isEnableBurst = true, maxNum = 7, liftTime = 0.5f });
        run.Play(1);
        Assert.Empty(Flying);
        fog.Burst();
        // Counted without a step in between: the particles must fly as soon as Burst returns.
        Assert.Equal(7, Flying.Count);
        Assert.Equal(0.5f, run.Until(() => Flying.Count == 0), 0.05f);
    }

    [Fact]
    public void Only_an_emitter_made_for_bursts_can_burst()
    {
        run.ExpectsErrors = true;
        Emit(new() { isStartRun = false }).Burst();
        Assert.Equal("Burst enable plz", Assert.Single(run.TakeErrors()));
        Assert.Empty(Flying);
    }

    [Fact]
    public void It_runs_as_told_before_its_start()
    {
        var fog = new MeshFogControl { emitRate = 10 };
        // Called before the emitter belongs to an object; the order must survive its start.
        fog.SetRun(false);
        Emit(fog);
        run.Play(0.5f);
        Assert.Empty(Flying);
        fog.SetRun(true);
        run.Play(0.5f);
        Assert.NotEmpty(Flying);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 50)]
    public void Fog_in_the_world_stays_behind_its_emitter(bool simulateInWorld, float x)
    {
        // The owner moves after the particle was emitted: in world space the particle stays at 0,
        // otherwise it is carried along to 50.
        Emit(new() { simulateInWorld = simulateInWorld, startSpeed = 0 }).AddFog();
        owner.Position = new(50, 0, 0);
        Assert.Equal(x, Assert.Single(Flying).Position.X);
    }

    [Fact]
    public void Particles_on_a_line_do_not_crowd()
    {
        var fog = Emit(new()
        {
            isStartRun = false, isEnableBurst = true, maxNum = 11, liftTime = 9, startSpeed = 0,
            shap = MeshEmiterFogShape.Line, linePosition2 = new(10, 0, 0),
        });
        fog.Burst();
        // Eleven particles on a line of length 10 stand one unit apart, so each whole number from
        // 0 to 10 occurs once.
        var places = Flying.Select(particle => (int)MathF.Round(particle.Position.X));
        Assert.Equal(Enumerable.Range(0, 11), places.Order());
    }

    [Fact]
    public void A_gradient_tints_the_colours_of_the_particle()
    {
        var quad = Shapes.Quad();
        var leaf = new Mesh(quad.Positions, quad.Triangles)
        {
            Normals = quad.Normals, Uvs = quad.Uvs, Colors = [Vector4.One, Vector4.One, Vector4.UnitX, Vector4.UnitX],
        };
        Emit(new() { mesh = leaf, isStartRun = false, maxNum = 1, gradient = new((0, new Color(0.5f, 0.5f, 0.5f))) }).AddFog();
        var drawn = Assert.Single(owner.GetAllBelow<SkinnedRenderer>()).Mesh!;
        // The grey is multiplied with the vertex colours: green 1 becomes 0.5 and green 0 stays 0.
        // Replacing the colours would give 0.5 four times.
        Assert.Equal([0.5f, 0.5f, 0, 0], drawn.Colors.Select(color => color.Y));
    }

    [Fact]
    public void Several_points_emit_in_turn_by_chance()
    {
        Vector3[] points = [new(1, 0, 0), new(2, 0, 0), new(3, 0, 0)];
        var fog = Emit(new()
        {
            isStartRun = false, isEnableBurst = true, liftTime = 9, startSpeed = 0,
            shap = MeshEmiterFogShape.MultiPoint, points = points,
        });
        fog.Burst();
        // Many particles share three points, hence Distinct; the burst has to be large enough for
        // chance to hit them all.
        Assert.Equal(points, Flying.Select(particle => particle.Position).Distinct().OrderBy(place => place.X));
    }
}
