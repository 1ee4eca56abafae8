/*
 * Tests breakable walls and panes in a running scene. Place copies a template and returns its
 * CShatterTool parts, RemoveAllPoly or Hit breaks them, and the run then plays on while the tests
 * look at the WallBreak pieces, the joined meshes and the tool itself. OnTheFloor supplies a plain
 * scene with ground; other tests use a mission, a shooting range or the gallery scene. A run has
 * to exist before anything is placed, since templates and scene objects belong to it.
 */
namespace Linxi.Game.Tests;

public sealed class BreakTests
{
    /// <summary>
    /// Counts loose pieces and the bakers that join their meshes, so zero means that both are gone.
    /// A pane with one piece knocked out gives 1, because no baker is counted then.
    /// </summary>
    static int Leftovers =>
        Scene.Roots.Sum(root => root.GetAllBelow<WallBreak>().Count + root.GetAllBelow<GroupMeshBaker>().Count);

    /// <summary>
    /// The copy is switched on explicitly before its tools are collected. A template may hold
    /// several tools, so callers that break just one take the first.
    /// </summary>
    static List<CShatterTool> Place(string template, Vector3 position = default)
    {
        var thing = PrefabResources.Get(template)!.Copy(null, position);
        thing.Active = true;
        return thing.GetAllBelow<CShatterTool>();
    }

    static GameRun OnTheFloor()
    {
        var run = new GameRun();
        run.LoadScene("_studio");
        var ground = new SceneObject("ground") { Layer = Layers.Named("Scene") };
        // The box is 2 high and centred at -1, which puts its upper face at height 0.
        ground.Add(new BoxCollider { Center = new(0, -1, 0), Size = new(400, 2, 400) });
        return run;
    }

    [Theory]
    [InlineData("Item/BreakThing", 10, false)]
    [InlineData("Item/BreakBox", 10, false)]
    [InlineData("Item/ShopWindow", 10, true)]
    [InlineData("Item/SmallWindow", 10, false)]
    [InlineData("Item/ZombieTargetBreaks", 10, true)]
    [InlineData("Item/BrickWall", 15, false)]
    [InlineData("Add/BossBrick", 10, false)]
    public void After_a_break_all_pieces_go_and_only_a_frame_stays(string template, float seconds, bool leavesFrame)
    {
        using var run = OnTheFloor();
        var tools = Place(template);
        run.Step(2);
        tools.ForEach(tool => tool.RemoveAllPoly());
        // Without this check the test would pass for a template that never broke at all.
        Assert.True(Leftovers > 10);
        run.Play(seconds);
        Assert.Equal(0, Leftovers);
        // Where a frame stays, the tool must survive with it; otherwise the tool has to be
        // destroyed along with its last piece.
        Assert.All(tools, tool => Assert.Equal(!leavesFrame, tool.IsDestroyed));
    }

    [Fact]
    public void A_hundred_breaks_leave_no_memory_behind()
    {
        using var run = OnTheFloor();
        long before = 0;
        for (int round = 0; round < 5; round++)
        {
            for (int i = 0; i < 20; i++)
                Place("Item/SmallWindow", new(4 * i, 1, 0))[0].RemoveAllPoly();
            run.Play(10);
            Assert.Equal(0, Leftovers);
            // The roots outlive their panes, so they are removed by hand; otherwise they would
            // pile up and count as lost memory.
            Scene.Roots.Where(root => root.Name == "SmallWindow").ToList().ForEach(root => root.DestroyNow());
            // The baseline is taken after the first round, so that assets and caches that are
            // loaded once don't count. The other four rounds make 80 breaks, which leaves 2,500
            // bytes for each within the limit of 200,000.
            if (round == 0) before = GC.GetTotalMemory(forceFullCollection: true);
        }
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 200_000);
    }

    [Fact]
    public void The_street_holds_a_thousand_pieces()
    {
        using var run = new MissionRun();
        // The windows stand 4 apart along x, from 2 to 94, and take turns at z -2, 0 and 2.
        for (int i = 0; i < 24; i++)
            Place("Item/ShopWindow", new(2 + 4 * i, 0.5f, -2 + i % 3 * 2))[0].RemoveAllPoly();
        var pieces = Scene.All<WallBreak>();
        Assert.True(pieces.Count >= 1000);
        run.Play(4.5f);
        // A few pieces may slip through the ground, but fewer than one in a hundred. The average
        // height below catches a crowd that sinks a little or hangs in the air.
        Assert.InRange(pieces.Count(piece => piece.Owner.Position.Y < -0.3f), 0, 9);
        Assert.InRange(pieces.Average(piece => piece.Owner.Position.Y), -0.1f, 0.7f);
    }

    [Fact]
    public void The_same_seed_gives_the_same_pieces_and_leaves_the_luck_of_the_mission_alone()
    {
        var (first, second) = (Positions(), Positions());
        Assert.Equal(first, second);

        static List<Vector3> Positions()
        {
            using var run = OnTheFloor();
            // This is the first number a fresh generator with seed 0 gives. Rng.Gameplay must
            // still give the same one after the break, which it can't if the break has drawn from
            // it.
            int next = new Rng(0).Range(0, 1000);
            Place("Item/BrickWall")[0].RemoveAllPoly();
            run.Play(3);
            Assert.Equal(next, Rng.Gameplay.Range(0, 1000));
            return Scene.All<WallBreak>().ConvertAll(piece => piece.Owner.Position);
        }
    }

    [Fact]
    public void Shots_and_walkers_pass_a_broken_pane_and_its_pieces()
    {
        using var run = OnTheFloor();
        var pane = Place("Item/ZombieTargetBreaks")[0];
        run.Step(2);
        Assert.Same(pane.Owner, Shoot());
        pane.RemoveAllPoly();
        // There is no step between the break and this shot, so the pane must stop blocking within
        // RemoveAllPoly itself.
        Assert.Null(Shoot());
        Assert.DoesNotContain(pane.Owner.Root.GetAllBelow<NavObstacle>(), obstacle => obstacle.IsRunning);
        run.Play(0.5f);
        // By now the pieces are in flight, and they must not stop a shot either.
        Assert.Null(Shoot());

        static SceneObject? Shoot() => Physics.Raycast(new(0.7f, 2, -10), Vector3.UnitZ, 30, GunBulletBase.Shootable)?.Object;
    }

    [Fact]
    public void Bullet_holes_and_arrows_go_with_the_wall_that_bears_them()
    {
        foreach (string weapon in new[] { "AK47", "Elune" })
        {
            using var range = new ShootingRange(weapon);
            var wall = Place("Item/BrickWall", new(10, 1, 0))[0];
            // The wall is turned by a quarter so that its face meets the shots, which fly along x.
            wall.Owner.Parent!.Euler = new(0, 90, 0);
            range.Step(2);
            range.Shoot();
            // The wall stands at x = 10, so the limit of 5 leaves out marks that are nearer to the
            // shooter.
            Assert.Contains(Scene.All<Decal>(), hole => hole.Owner.ActiveInScene && hole.Owner.Position.X > 5);
            wall.RemoveAllPoly();
            range.Step();
            Assert.DoesNotContain(Scene.All<Decal>(), hole => hole.Owner.ActiveInScene && hole.Owner.Position.X > 5);
            Assert.DoesNotContain(Scene.All<GunBulletBase>(), bullet => bullet.Owner.ActiveInScene);
        }
    }

    [Fact]
    public void A_hit_breaks_out_one_piece_and_the_rest_stands_for_good()
    {
        using var run = OnTheFloor();
        var pane = Place("Item/SmallWindow", new(0, 2, 0))[0];
        run.Step(2);
        pane.Hit(pane.Owner.ToWorld(new(-0.9f, 0, 0.3f)));
        Assert.Equal(1, Leftovers);
        run.Play(10);
        // The loose piece has gone after ten seconds, but a single hit must neither destroy the
        // pane nor mark it as fully removed.
        Assert.Equal((0, false, false), (Leftovers, pane.IsDestroyed, pane.isAllRemoved));

        pane.RemoveAllPoly();
        int pieces = Leftovers;
        // One piece is gone already, but the joined mesh counts, too.
        Assert.Equal(pane.pattern.polyData.Count, pieces);
        // The pane is already broken up, so a further hit must add no piece.
        pane.Hit(pane.Owner.ToWorld(new(0.9f, 0, 0.3f)));
        Assert.Equal(pieces, Leftovers);
        run.Play(10);
        Assert.True(pane.IsDestroyed);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(-1, true)]
    public void The_pieces_fly_away_from_the_side_that_is_pushed(float side, bool fliesDown)
    {
        using var run = OnTheFloor();
        var pane = Place("Item/SmallWindow", new(0, 8, 0))[0];
        pane.forcePosition = new(0, side, 0);
        pane.RemoveAllPoly();
        run.Step();
        // The speed is measured along the pane's own up axis and averaged, so single pieces may
        // stray. With the force at +1 the mean must not be negative, and with -1 it must be.
        float flown = Scene.All<WallBreak>().Average(piece => Vector3.Dot(piece.Owner.Get<RigidBody>()!.Velocity, pane.Owner.Up));
        Assert.Equal(fliesDown, flown < 0);
    }

    [Fact]
    public void A_slab_bursts_where_it_lands_or_in_the_air_when_it_falls_for_long()
    {
        using var run = OnTheFloor();
        Place("Item/BrickWall", new(0, 6, 0))[0].RemoveAllPoly();
        run.Play(0.4f);
        // After 0.4 seconds the slab is still falling from height 6 and consists of WallBreaks.
        // Two seconds later it has landed, and only pieces of other types may be left.
        Assert.All(Scene.All<WallBreak>(), piece => Assert.IsType<WallBreaks>(piece));
        run.Play(2);
        Assert.DoesNotContain(Scene.All<WallBreak>(), piece => piece is WallBreaks);
        run.Play(10);
        Assert.Equal(0, Leftovers);

        // Under ordinary gravity 15 seconds of falling cover about 1,100 units, so this slab can't
        // reach the ground and has to burst by time alone.
        Place("Item/BrickWall", new(0, 5000, 0))[0].RemoveAllPoly();
        run.Play(15);
        Assert.Equal(0, Leftovers);
    }

    [Fact]
    public void The_gallery_hits_breaks_and_restores()
    {
        using var run = new GameRun();
        run.LoadScene("_shatter");
        run.Step(3);
        var gallery = Scene.All<ShatterGallery>().Single();
        var pane = gallery.Tools.Find(tool => tool.pattern == Assets.Get<ShatterPattern>("ShopWindow"))!;
        var point = gallery.eye.WorldToViewport(pane.Owner.Position);
        // The viewport counts y from the bottom and the mouse from the top, hence 1 - y.
        Input.Post(InputEvent.MouseAt(new(point.X * Screen.Width, (1 - point.Y) * Screen.Height)));
        run.Tap(Key.MouseLeft);
        Assert.NotEmpty(Scene.All<WallBreak>());
        run.Tap(Key.B);
        Assert.All(gallery.Tools, tool => Assert.True(tool.isAllRemoved));
        run.Tap(Key.R);
        run.Step();
        Assert.All(gallery.Tools, tool => Assert.False(tool.isAllRemoved));
    }
}
