/*
 * Tests what decals and particles do with the surface below them. The run loads the layers and the
 * Mark prefab before the constructor puts up the table, which needs the layer name. Mark copies
 * the prefab to a place, and VisibleOf fills a batch from its decal, so the tests judge the
 * geometry itself.
 */
using static Linxi.Host.Tests.Yard;

namespace Linxi.Host.Tests;

/// <summary>What lies on the ground: on a table 6 wide, whose top is 1 above the origin.</summary>
public sealed class GroundTests : IDisposable
{
    const float HalfWidth = 3;

    readonly HostRun run = new(LayersFile,
        ("Prefabs/Mark.xml",
            """<Object><Decal ground="Scene" replaces="true" size="6" seconds="5" fadeSeconds="1"/></Object>"""));

    public GroundTests()
    {
        var table = Put(new BoxCollider { Size = new(2 * HalfWidth, 1, 2 * HalfWidth) }, new(0, 0.5f, 0));
        table.Layer = Layers.Named("Scene");
    }

    public void Dispose() => run.Dispose();

    static SceneObject Mark(float x, float y = 1) =>
        Assets.Get<Template>("Mark")!.Copy(null, new(x, y, 0), Quaternion.LookRotation(Vector3.UnitY));

    static QuadVertex[] VisibleOf(SceneObject mark)
    {
        var batch = new QuadBatch();
        mark.Get<Decal>()!.Fill(batch, default);
        // Corners that have faded to nothing may lie past the edge, so they are left out.
        return [.. batch.Vertices.ToArray().Where(vertex => vertex.Color.A > 0)];
    }

    [Fact]
    public void A_decal_fades_out_before_the_edge_of_its_ground()
    {
        foreach (float x in new[] { -2.5f, -1, 0, 2 })
        {
            var visible = VisibleOf(Mark(x));
            Assert.NotEmpty(visible);
            Assert.All(visible, vertex => Assert.InRange(vertex.Position.X, -HalfWidth, HalfWidth));
            Assert.All(visible, vertex => Assert.InRange(vertex.Position.Z, -HalfWidth, HalfWidth));
        }
        Assert.Empty(VisibleOf(Mark(0, y: 3)));

        Ground(new(0, -5, 0));
        // This ground ends 50 away from the mark, so nothing is cut and one quad of four corners
        // is left.
        Assert.Equal(4, VisibleOf(Mark(50, y: -5)).Length);
    }

    [Fact]
    public void Decals_in_the_same_place_do_not_add_up()
    {
        SceneObject first = Mark(0), beside = Mark(2.5f);
        run.Play(2);
        var second = Mark(0.5f);
        // After 3.1 of its 5 seconds the first mark can only be gone because the second replaced
        // it, and 1.1 seconds cover the fade. The mark at 2.5 is 2 away from the second and stays.
        run.Play(1.1f);
        Assert.Equal((true, false, false), (first.IsDestroyed, beside.IsDestroyed, second.IsDestroyed));
    }

    [Fact]
    public void Particles_with_a_ground_start_on_it_or_not_at_all()
    {
        // The source is above the edge of the table, so about half of the 100 particles find
        // ground and the rest must not appear.
        var source = new SceneObject("source") { Position = new(HalfWidth, 3, 0) };
        var emitter = new Emitter { Burst = 100, Extent = new(2, 0, 2), Ground = LayerMask.Of("Scene") };
        var cloud = new ParticleCloud(emitter, source, isVisible: true);
        cloud.Start(emitting: true);
        Assert.InRange(cloud.Particles.Length, 30, 70);
        Assert.All(cloud.Particles.ToArray(), particle => Assert.True(particle.Position is { X: < HalfWidth, Y: 1 }));
    }
}
