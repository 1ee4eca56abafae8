/*
 * Tests raycasts, sphere casts and overlaps against colliders that Yard puts into the scene. Most
 * rays go through Ahead, which looks along z and sees all layers. Many tests query with no step
 * after building or moving something, so the queries have to see the present state of the objects.
 * A miss is null, and a hit names the collider's own object, not its root.
 */
using static Linxi.Host.Tests.Yard;

namespace Linxi.Host.Tests;

public sealed class QueryTests : IDisposable
{
    readonly HostRun run = new(LayersFile);

    public void Dispose() => run.Dispose();

    static RaycastHit? Ahead(Vector3 origin = default, float length = 1000) =>
        Physics.Raycast(origin, Vector3.UnitZ, length, LayerMask.All);

    [Theory]
    [InlineData("box", 2)]
    [InlineData("sphere", 2)]
    [InlineData("capsule", 1)]
    [InlineData("lying capsule", 3)]
    [InlineData("lying cylinder", 3)]
    [InlineData("hull", 4)]
    public void A_distant_raycast_hits_each_shape_at_its_scaled_surface(string shape, float halfDepth)
    {
        // The triangle below uses only three of the corners; the fourth still belongs to the hull.
        // The near face is at -2 and, doubled, 4 in front of the centre.
        Vector3[] corners = [new(-1, -1, -2), new(1, -1, -2), new(0, 1, -2), new(0, 0, 5)];
        ConvexCollider collider = shape switch
        {
            "box" => new BoxCollider { Size = new(1, 1, 2) },
            "sphere" => new SphereCollider { Radius = 1 },
            "capsule" => new CapsuleCollider { Height = 3 },
            "lying capsule" => new CapsuleCollider { Height = 3, Axis = Axis.Z },
            "lying cylinder" => new CylinderCollider { Height = 3, Axis = Axis.Z },
            _ => new HullCollider { Mesh = new Mesh(corners, [0, 1, 2]) },
        };
        // The scale is set after the collider was added and must still count. A box 2 deep then
        // reaches 2 forward, and a lying capsule of height 3, caps included, reaches 3.
        Put(collider, new(0, 0, 500)).LocalScale = new Vector3(2);

        var hit = Ahead()!.Value;

        Assert.Same(collider, hit.Collider);
        Assert.Equal(500 - halfDepth, hit.Distance, 0.01f);
        Assert.Near(new(0, 0, 500 - halfDepth), hit.Point);
        Assert.Near(-Vector3.UnitZ, hit.Normal, 0.05f);
        Assert.Equal(500 - halfDepth, collider.Bounds.Min.Z, 0.01f);
        // This ray ends 1 short of the surface, so length is a real limit.
        Assert.Null(Ahead(length: 499 - halfDepth));
    }

    [Fact]
    public void A_raycast_ignores_the_collider_it_starts_in_triggers_masked_layers_and_disabled_colliders()
    {
        // The obstacles stand in a row, each nearer than the one that should be hit: the sphere
        // around the origin, a trigger, one switched off and one destroyed. The first that counts
        // is the ghost at 8.
        Put(new SphereCollider(), Vector3.Zero);
        Put(new SphereCollider { IsTrigger = true }, new(0, 0, 2));
        Put(new SphereCollider { On = false }, new(0, 0, 4));
        Put(new SphereCollider(), new(0, 0, 6)).DestroyNow();
        var ghost = Put(new SphereCollider(), new(0, 0, 8));
        ghost.Layer = Layers.Named("Ghost");
        var wall = Ground(new(0, 0, 10), new(-90, 0, 0));
        Put(new SphereCollider(), new(0, 0, 12));

        Assert.Same(ghost, Ahead()?.Object);
        // A direction of length 7 must not change the result, and one of length zero has no hit.
        Assert.Same(wall, Physics.Raycast(Vector3.Zero, Vector3.UnitZ * 7, 20, LayerMask.Except("Ghost"))?.Object);
        Assert.Null(Physics.Raycast(Vector3.Zero, Vector3.Zero, 20, LayerMask.All));
    }

    [Fact]
    public void Level_triangles_are_hit_from_outside_only_and_go_with_their_object()
    {
        var floor = Ground();
        var hit = Physics.Raycast(new(3, 5, 1), -Vector3.UnitY, 10, LayerMask.Of("Scene"))!.Value;
        Assert.Near(new(3, 0, 1), hit.Point);
        Assert.Near(Vector3.UnitY, hit.Normal);
        // From below, the ray meets the back of the same triangles and goes through.
        Assert.Null(Physics.Raycast(new(3, -5, 1), Vector3.UnitY, 10, LayerMask.All));

        floor.Active = false;
        Assert.Null(Physics.Raycast(new(3, 5, 1), -Vector3.UnitY, 10, LayerMask.All));
    }

    [Fact]
    public void A_collider_follows_its_bone_and_is_hit_as_its_own_object()
    {
        var body = Put(new CapsuleCollider(), new(0, 0, 10));
        var shoulder = new SceneObject("shoulder", body);
        var arm = Put(new SphereCollider(), new(0, 3, 0), shoulder);
        Assert.Same(arm, Ahead(new(0, 3, 0))?.Object);

        // Turning the shoulder by -90 about z takes the arm from (0, 3) to (3, 0), so the old
        // place must be empty.
        shoulder.LocalEuler = new(0, 0, -90);
        run.Step();
        Assert.Null(Ahead(new(0, 3, 0)));
        Assert.Same(arm, Ahead(new(3, 0, 0))?.Object);

        body.Position += new Vector3(10, 0, 0);
        // Moving the root carries the arm along to 13, here without a step before the query.
        Assert.Same(arm, Ahead(new(13, 0, 0))?.Object);
    }

    [Fact]
    public void A_raycast_hits_a_capsule_where_the_thinnest_sphere_cast_does()
    {
        var rng = new Rng(3);
        new SceneObject("limb") { Euler = new(30, 0, 50) }.Add(new CapsuleCollider { Radius = 0.4f, Height = 2 });
        int hits = 0;
        for (int i = 0; i < 300; i++)
        {
            // Rays start 3 from the centre and aim at random points within 1 of it, so some hit
            // the thin capsule and some miss. The direction isn't of unit length.
            Vector3 origin = rng.InsideSphere().Normalized * 3, direction = rng.InsideSphere() - origin;
            var sphereHit = Physics.SphereCast(origin, 0.0001f, direction, 9, LayerMask.All);
            var hit = Physics.Raycast(origin, direction, 9, LayerMask.All);
            // A miss counts as 0, so a hit by only one of the two queries fails as well.
            Assert.Equal(sphereHit?.Distance ?? 0, hit?.Distance ?? 0, 0.02f);
            Assert.Near(sphereHit?.Normal ?? default, hit?.Normal ?? default, 0.1f);
            hits += hit == null ? 0 : 1;
        }
        // Guards the comparison itself: with nearly all hits or nearly all misses it would show
        // little.
        Assert.InRange(hits, 100, 250);
    }

    [Fact]
    public void A_sphere_cast_hits_what_a_raycast_would_miss()
    {
        var wall = Ground(new(0, 0, 20), new(-90, 0, 0));
        // The post covers x from 0.5 to 1.5, so a sphere of radius 1 catches its edge and one of
        // 0.25 passes by.
        var post = Put(new BoxCollider(), new(1, 0, 10));

        var wide = Physics.SphereCast(Vector3.Zero, 1, Vector3.UnitZ, 30, LayerMask.All)!.Value;
        var slim = Physics.SphereCast(Vector3.Zero, 0.25f, Vector3.UnitZ, 30, LayerMask.All)!.Value;

        Assert.Equal((post, wall), (wide.Object, slim.Object));
        Assert.Near(new(0.5f, 0, 9.5f), wide.Point, 0.05f);
        // Point plus normal is the centre of the sphere, as its radius is 1. Its edge contact is
        // 0.5 to the side, so it stops sqrt(1 - 0.25) before the front face.
        Assert.Near(new Vector3(0, 0, 9.5f - MathF.Sqrt(0.75f)), wide.Point + wide.Normal, 0.05f);
        // The distance is what the centre travels: 20 less the radius.
        Assert.Equal(19.75f, slim.Distance, 0.01f);
        Assert.Near(new(0, 0, 20), slim.Point);
        Assert.Near(-Vector3.UnitZ, slim.Normal);
    }

    [Fact]
    public void An_overlap_finds_each_collider_once()
    {
        var floor = Ground();
        var crate = Put(new BoxCollider(), new(2, 1, 0));
        // Its nearest corner is (1.7, 1.7) away, about 2.4, so only a test of its bounds against
        // those of the sphere would find it.
        Put(new BoxCollider(), new(2.2f, 1, 2.2f));
        List<Collider> found = [];

        Physics.OverlapSphere(new(0, 1, 0), 2, LayerMask.All, found);

        // The sphere touches both triangles of the floor, whose shared diagonal runs below it, yet
        // the floor is listed once.
        Assert.Equal([floor, crate], found.Select(collider => collider.Owner));
    }
}
