/*
 * Checks effects that belong to the world more than to the screen: darkness round a body, glow,
 * water, moving textures, bent air and sparks, with the curves and outlines they are built from.
 * The pure calculations are called directly. The rest is added to scene objects and observed while
 * the run steps on at 60 steps a second, which is where the numbers of steps and seconds in the
 * tests come from. Several tests slow the game or share assets, to show what an effect must not
 * depend on.
 */
namespace Linxi.Game.Tests;

/// <summary>Darkness, glow, ripples and moving textures.</summary>
public sealed class WorldEffectTests : IDisposable
{
    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_street_darkens_round_a_body_within_a_second_and_comes_back()
    {
        // The darkness writes its values into the atmosphere, so the scene needs both.
        var (light, darkness) = (new SceneObject("day").Add<Atmosphere>(), new SceneObject("darkness").Add<DarkenScene>());
        var body = new SceneObject("body") { Position = new(5, 0, 0) };
        darkness.SetLight(20, 0, 0.2f);
        darkness.TurnBlack(body);
        run.Play(0.5f);
        // W is the strength of the darkness and rises from 0 to 1 in one second.
        Assert.Equal(0.5f, light.FocusLocation.W, 0.03f);
        Assert.Equal(new Vector4(20, 20, 0.2f, 1), light.FocusRange);
        run.Play(1);
        body.Position = new(9, 0, 0);
        run.Step();
        Assert.Equal((new Vector4(9, 0, 0, 0), DarkenScene.STATE.RUN), (light.FocusLocation, darkness.currentState));

        body.DestroyNow();
        run.Step();
        // With the body gone the darkness stays at its last place, x = 9, until it is told to
        // return.
        Assert.Equal(9, light.FocusLocation.X);
        darkness.ReturnNormal();
        run.Play(0.5f);
        Assert.Equal(0.5f, light.FocusLocation.W, 0.03f);
        run.Play(0.6f);
        // After 1.1 s the return is complete, and the range is cleared rather than left with a
        // strength of 0.
        Assert.Equal((default, DarkenScene.STATE.NULL), (light.FocusRange, darkness.currentState));
    }

    /// <summary>
    /// The keys are 0, 2 and 0 at the times 0, 0.5 and 1. Steps of 0.25 give 1, 2, 1, 0. A step of
    /// 0.8 would jump over the peak, so it stops there with 2, and the next one ends the curve.
    /// </summary>
    [Theory]
    [InlineData(0.25f, new float[] { 1, 2, 1, 0 })]
    [InlineData(0.8f, new float[] { 2, 0 })]
    public void A_glow_follows_its_key_frames_and_skips_none(float step, float[] expected)
    {
        var player = new BloomPlayer();
        player.PlayCurve(new("", [new(0, 1, 0, Color.White), new(0.5f, 1, 2, Color.White), new(1, 1, 0, Color.White)]));
        foreach (float multiplier in expected)
        {
            Assert.True(player.isUpdate);
            player.Update(step);
            Assert.Equal(multiplier, player.Current.multiplier, 1e-5f);
        }
        Assert.False(player.isUpdate);
    }

    [Fact]
    public void Glow_is_on_for_the_length_of_its_curve_and_a_curve_without_key_frames_is_dark()
    {
        var stack = Assets.Get<Template>("Main/ScreenEffect")!.Copy().Get<ScreenEffect>()!;
        Assert.Equal(["flash", "pulse", "ember"], stack.bloomsList.Select(curve => curve.name));
        stack.PlayBloom("none");
        // An unknown name is ignored and switches nothing on.
        Assert.False(stack.isBloomEnabled);
        stack.PlayBloom("flash");
        Time.Scale = 0.1f;
        // The glow keeps real time: on game time, slowed to a tenth, it would last 8 s.
        Assert.Equal(0.8f, run.Until(() => !stack.isBloomEnabled), 0.05f);
        // One key is not enough for a curve; two dark ones take its place.
        Assert.Equal([0, 0], new BloomCurve("", [new(3, 1, 1, Color.White)]).bloomItems.Select(item => item.multiplier));
    }

    [Fact]
    public void A_grid_runs_from_its_top_left_corner()
    {
        var mesh = new GridMesh(Left: -13, Top: 7.5f, Right: 13, Bottom: -7.5f, Width: 1, Height: 1).CreateMesh();
        Assert.Equal([new(-13, 0, 7.5f), new(13, 0, 7.5f), new(-13, 0, -7.5f), new(13, 0, -7.5f)], mesh.Positions);
        // The corners run top left, top right, bottom left, bottom right, so the two triangles
        // share the edge from 1 to 2.
        Assert.Equal([0, 1, 2, 2, 1, 3], mesh.Triangles);
    }

    [Fact]
    public void A_ripple_spreads_evenly_never_moves_the_border_and_dies()
    {
        var owner = new SceneObject("water") { Position = new(10, 0, 0) };
        owner.Add<MeshRenderer>();
        var water = owner.Add(new Wave { width = 10, height = 10, k = 10, isEnergyLoss = false });
        run.Step();
        water.AffectOnWorld(new(10, 0, 1.5f));
        run.Step();
        // A touch 1.5 units away must not reach the middle within one step.
        Assert.Equal(0, water.HeightAt(5, 5));
        water.AffectOnWorld(new(10, 0, 0));
        run.Step();
        // The water lies round its owner, so world x 10 is the middle point (5, 5). It sinks by
        // one step's time, and its four neighbours by half of that.
        Assert.Equal(-Time.Delta, water.HeightAt(5, 5), 1e-6f);
        foreach (var (column, row) in new[] { (4, 5), (6, 5), (5, 4), (5, 6) })
            Assert.Equal(-Time.Delta / 2, water.HeightAt(column, row), 1e-6f);

        water.isEnergyLoss = true;
        water.k = 1600;
        // The corner belongs to the border, which stays at 0; the push is seen only inside, at (1,
        // 1).
        water.AffectPoints(0, 0, -1);
        float highest = 0;
        for (int i = 0; i < 1500; i++)
        {
            run.Step();
            highest = Math.Max(highest, Math.Abs(water.HeightAt(1, 1)));
            Assert.Equal(0, water.HeightAt(0, 1));
        }
        // The lower limit proves that the water moved, the upper one that the stiff k of 1600 did
        // not make the heights grow without end.
        Assert.InRange(highest, 0.001f, 1);
        Assert.Equal(0, water.HeightAt(5, 5), 1e-4f);
    }

    [Fact]
    public void A_sheet_plays_frame_by_frame_and_a_scroll_moves_steadily_each_for_itself()
    {
        var mesh = Shapes.Quad();
        var sheet = Animated(new() { imageColumns = 4, imageRows = 2, speed = 8 });
        var stream = Animated(new() { isUvMove = true, speed = -0.5f });
        run.Step();
        List<(int, int)> shown = [];
        for (int i = 0; i < 64; i++)
        {
            // A frame lasts 60 / 8 = 7.5 steps. The samples are taken after 1, 9, 17 … 57 steps,
            // which fall into the frames 0 to 7 one after the other.
            if (i % 8 == 0) shown.Add((sheet.currentX, sheet.currentY));
            run.Step();
        }
        Assert.Equal([(0, 0), (1, 0), (2, 0), (3, 0), (0, 1), (1, 1), (2, 1), (3, 1)], shown);
        // One step before the loop and 64 in it make 65.
        Assert.Equal(-0.5f * 65 / 60, stream.Owner.Get<MeshRenderer>()!.Material.GetVector("_UvRect").X, 0.01f);

        // Both signs share one mesh and one material, so an animation that wrote into either would
        // move the other sign too.
        CUvAnimation Animated(CUvAnimation animation)
        {
            var owner = new SceneObject("sign");
            owner.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = Assets.Get<Material>("Marquee") });
            return owner.Add(animation);
        }
    }

    [Fact]
    public void A_curve_is_aligned_with_the_unit_square()
    {
        var curve = new Curve(new(-0.2f, 1.5f), new(0.5f, 0.5f), new(0.9f, -1));
        Assert.True(CCurveManager.Align(ref curve));
        // The ends are moved to x 0 and 1, even inwards or outwards, and heights are held between
        // 0 and 1; the inner key stays.
        Assert.Equal([new(0, 1), new(0.5f, 0.5f), new(1, 0)], curve.Keys);
        // The result tells whether anything was changed, and an aligned curve needs no second
        // pass.
        Assert.False(CCurveManager.Align(ref curve));
    }

    [Fact]
    public void Fog_ripples_and_bent_air_leave_no_garbage()
    {
        var stack = Assets.Get<Template>("Main/ScreenEffect")!.Copy().Get<ScreenEffect>()!;
        stack.IncludeCamera(new SceneObject("eye").Add<Camera>());
        var pool = new SceneObject("pool");
        pool.Add<MeshRenderer>();
        var water = pool.Add(new Wave { width = 32, height = 32, isEnergyLoss = false });
        run.Step();
        stack.PlayBossFaceAirEffect(duration: 60);
        stack.PlayHeroRunAirEffect(duration: 60);
        stack.CreateAirEffect(AirDistortEffect.HotAir);
        water.AffectPoints(16, 16, -1);
        // Lets first-time allocations happen before the count begins.
        run.Play(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Play(2);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }

    [Fact]
    public void An_outline_goes_round_its_corners()
    {
        var line = new CutLine(-1, 1, 1, -1);
        // The outline starts top left and goes down first, a quarter for each side, so 0 and 1 are
        // the same corner.
        Assert.Equal([new(-1, 0, 1), new(-1, 0, -1), new(-1, 0, 1)], new[] { 0, 0.25f, 1 }.Select(line.GetPoint));
        // Places wrap round: −0.25 is 0.75, which lies at node 3, and the node after the last is
        // 0.
        Assert.Equal((3, 0), (line.GetFloorIndex(-0.25f), line.GetCeilIndex(-0.25f)));
        Assert.Equal(0.5f, line.GetNearstNode(new(2, 0, -2), accuracy: 100), 0.02f);
        // Taken before the insertion, to show that a new node between 0 and 1 leaves the outline's
        // shape as it was.
        var point = line.GetPoint(0.125f);
        line.AddPoint(0.125f);
        Assert.Equal((5, point), (line.Nodes.Count, line.Nodes[1].position));
    }

    [Fact]
    public void A_broken_light_sparks_at_its_intervals_and_its_flare_fades()
    {
        var flare = new SceneObject("flare").Add<LensFlare>();
        var quad = new SceneObject("quad");
        float[] intervals = [0.5f, 2];
        new SceneObject("light").Add(new GameParticleEmitByTime2 { flare = flare, intervals = intervals, sparkBrightness = 1 });
        new SceneObject("cable").Add(new GameParticleEmitByTime { flareTrans = quad, intervals = intervals, sparkBrightness = 1 });
        run.Step();
        // After the last interval the list begins again, hence 0.5 once more.
        foreach (float interval in new[] { 0.5f, 2, 0.5f })
        {
            Assert.Equal(interval, run.Until(() => flare.Color.A > 0.9f), 0.04f);
            Assert.True(quad.Active);
            // The flare has to fade first, or the next wait would end at once on the same spark.
            run.Until(() => flare.Color.A < 0.9f);
        }
        run.Play(0.4f);
        Assert.False(quad.Active);
    }
}
