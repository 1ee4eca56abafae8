/*
 * Draws small scenes through RenderFixture and checks single colours of the image, mostly with
 * ColorAt, which gives the colour at a point of the scene. Each test opens its own fixture before
 * it creates objects, then changes the scene or lets time pass and looks again. Where nothing is
 * drawn, the tests expect the fixture's blue background. Other tests look at GPU resources, such
 * as whether a mesh has been uploaded or freed.
 */
namespace Linxi.Game.Tests;

public sealed class RenderingTests
{
    const string Unlit = "unlit/opaque", Lit = "lit/lit-Weapon-LightProbe";
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0);

    /// <summary>
    /// The tolerance must stay below 0.25, or the blending test could not tell the two orders of
    /// its layers apart.
    /// </summary>
    static void AssertShows(Vector3 expected, Vector3 actual) => Assert.Near(expected, actual, 0.15f);

    [RenderTheory]
    [InlineData(GraphicsQuality.Plain)]
    [InlineData(GraphicsQuality.Fine)]
    public void Every_shader_compiles_with_none_and_with_all_of_its_features(GraphicsQuality quality)
    {
        using var fixture = new RenderFixture(quality);
        // The shaders are taken from the asset files, so a new one is covered without being named
        // here.
        var shaders = Assets.Files.Where(file => file.Extension == ".frag").Select(file => file.As<Shader>()!).ToList();
        Assert.NotEmpty(shaders);
        foreach (var shader in shaders)
        {
            var material = new Material(shader);
            fixture.Window.Device.Use(material);
            foreach (string feature in shader.Features)
                material.SetFloat(feature, 1);
            // The first use had no feature set. This one has all of them on and skinning as well,
            // so the two extremes are compiled, but not the combinations between them.
            fixture.Window.Device.Use(material, skinned: true);
        }
        // Looks at the errors that the run has collected, so a shader that only reports its
        // failure fails the test too.
        Assert.Empty(fixture.Run.TakeErrors());
    }

    [RenderFact]
    public void A_slow_gpu_is_timed_and_goes_on_in_plain_quality()
    {
        using var fixture = new RenderFixture(GraphicsQuality.Fine);
        using var timer = new GpuTimer(fixture.Window.Device.Gl);
        new SceneObject("resolution").Add<DynamicResolution>().Include(fixture.Camera);
        RenderFixture.Quad(Vector3.Zero, 2, Lit, Red);
        var fine = fixture.ColorAt(Vector3.Zero);
        // The results of GPU timers arrive late, so several frames are timed before the elapsed
        // time is read.
        for (int frame = 0; frame < 10; frame++)
        {
            timer.Begin();
            fixture.ColorAt(Vector3.Zero);
            timer.End();
        }
        // The lower bound rejects a zero, which would mean that nothing was measured. The upper
        // one rejects a wrong unit.
        Assert.InRange(timer.Elapsed.TotalSeconds, 1e-6, 10);

        // The quality falls while the scene exists, so the material and quad made at fine quality
        // must go on working and look nearly the same.
        fixture.Window.Device.LowerQuality();
        AssertShows(fine, fixture.ColorAt(Vector3.Zero));
        Assert.Equal(GraphicsQuality.Plain, Graphics.Quality);
    }

    [RenderTheory]
    [InlineData(GraphicsQuality.Plain, false)]
    [InlineData(GraphicsQuality.Plain, true)]
    [InlineData(GraphicsQuality.Fine, true)]
    public void Only_front_faces_are_drawn_and_images_are_upright_with_or_without_a_render_target(
        GraphicsQuality quality, bool scaled)
    {
        using var fixture = new RenderFixture(quality);
        if (scaled) new SceneObject("resolution").Add<DynamicResolution>().Include(fixture.Camera);
        RenderFixture.Quad(new(1.5f, 1.5f, 0), 2, Lit, Red);
        // A half turn shows the camera the back of this quad, which must be culled.
        RenderFixture.Quad(new(-1.5f, 1.5f, 0), 2, Lit, Red).Owner.Euler = new(0, 180, 0);

        Assert.True(fixture.ColorAt(new(1.5f, 1.5f, 0)) is { X: > 0.7f, Z: < 0.3f });
        // This point mirrors the red quad from top to bottom. If the image were upside down, red
        // would appear here instead of the background.
        AssertShows(Vector3.UnitZ, fixture.ColorAt(new(1.5f, -1.5f, 0)));
        AssertShows(Vector3.UnitZ, fixture.ColorAt(new(-1.5f, 1.5f, 0)));
    }

    [RenderFact]
    public void Cameras_draw_by_depth_and_transparent_objects_back_to_front()
    {
        using var fixture = new RenderFixture();
        fixture.Camera.Layers = LayerMask.Except("Weapon");
        // The nearest quad is created first, so drawing in order of creation would give (0.25,
        // 0.5, 0). From back to front, green over black gives (0, 0.5, 0), and red over that gives
        // (0.5, 0.25, 0).
        RenderFixture.Quad(new(0, 0, -2), 1, "unlit/alpha", Red with { A = 0.5f });
        RenderFixture.Quad(new(0, 0, -1), 1, "unlit/alpha", Green with { A = 0.5f });
        RenderFixture.Quad(new(0, 0, 0), 1, Unlit, Color.Black);
        // This quad lies behind the black one and on a layer that the first camera leaves out, so
        // it has no part in the first colour.
        RenderFixture.Quad(new(0, 0, 5), 2, Unlit, Green).Owner.Layer = Layers.Named("Weapon");
        AssertShows(new(0.5f, 0.25f, 0), fixture.ColorAt(Vector3.Zero));

        // The second camera draws later because of its greater depth. It clears only the depth
        // buffer, so the image stays, but the black quad no longer hides the green one behind it.
        fixture.Camera.Owner.Add(new Camera { Depth = 1, Clear = CameraClear.Depth, Layers = LayerMask.Of("Weapon") });
        AssertShows(Vector3.UnitY, fixture.ColorAt(Vector3.Zero));
    }

    [RenderFact]
    public void A_covered_level_is_first_drawn_when_it_is_loaded_and_then_in_parts_until_all_of_it_is_ready()
    {
        using var fixture = new RenderFixture();
        Mesh[] level = [.. Enumerable.Range(0, 4).Select(i => RenderFixture.Quad(new(0, 0, i), 1, Unlit, Color.White).Mesh!)];
        int DrawFrame()
        {
            fixture.Run.Step();
            fixture.Window.Draw();
            // A mesh has its GPU part only once it has been uploaded, so the count tells how much
            // of the level is ready.
            return level.Count(mesh => mesh.Gpu != null);
        }
        // The cover's camera has no layers and draws nothing itself. While it is set, an ordinary
        // frame must not upload any of the level.
        Graphics.Cover = new SceneObject("loading").Add(new Camera { Depth = 1, Layers = default });
        Assert.Equal(0, DrawFrame());
        Graphics.PrepareLevel();

        // Without any time left, each frame draws one thing more.
        FrameBudget.BeginFrame();
        // Waits until the frame's time is used up, so that the warm-up has to go on with the least
        // it can do per frame.
        SpinWait.SpinUntil(() => FrameBudget.IsSpent);
        var ready = new List<int>();
        while (Graphics.IsWarmingUp) ready.Add(DrawFrame());
        // Frames that add no mesh repeat a count and are dropped by Distinct. A jump such as 1, 3
        // would show two uploads in one frame, and a missing 4 that the warm-up ended too early.
        Assert.Equal([0, 1, 2, 3, 4], ready.Distinct());
    }

    [RenderFact]
    public void Point_lights_fade_out_and_fog_hides_distant_surfaces()
    {
        using var fixture = new RenderFixture();
        // Sun and ground give no light and the sky almost none, so the flash alone decides the
        // first colour.
        var atmosphere = new SceneObject("night")
            .Add(new Atmosphere { Sun = default, SkyLight = new(0.001f), GroundLight = default });
        RenderFixture.Quad(Vector3.Zero, 5, Lit, Color.White);
        new SceneObject("flash") { Position = new(0, 0, -1) }.Add(new Light { Color = Red, Intensity = 2, FadeSeconds = 0.5f });
        Assert.True(fixture.ColorAt(Vector3.Zero) is { X: > 0.8f, Y: < 0.1f });

        // The time played equals FadeSeconds, so the light must be out and the white quad black.
        fixture.Run.Play(0.5f);
        AssertShows(Vector3.Zero, fixture.ColorAt(Vector3.Zero));
        (atmosphere.Fog, atmosphere.FogDensity) = (Vector3.UnitY, 1);
        // The quad is still unlit, so the green can only come from the fog, which at density 1
        // hides the surface at the camera's distance.
        AssertShows(Vector3.UnitY, fixture.ColorAt(Vector3.Zero));
    }

    [RenderFact]
    public void The_sun_casts_shadows_at_fine_quality()
    {
        using var fixture = new RenderFixture(GraphicsQuality.Fine);
        new SceneObject("day").Add(new Atmosphere { SunDirection = new(0, 1, -1) });
        RenderFixture.Quad(Vector3.Zero, 8, Lit, new(0.6f, 0.6f, 0.6f));
        // From the origin, this quad lies exactly along SunDirection, so its shadow falls there.
        // The point at x = 2 lies beside the shadow and serves as the lit comparison.
        RenderFixture.Quad(new(0, 2, -2), 1.5f, Lit, Red);
        Assert.True(fixture.ColorAt(Vector3.Zero).Y < fixture.ColorAt(new(2, 0, 0)).Y - 0.1f);
    }

    [RenderFact]
    public void Instanced_bodies_keep_their_own_tint_and_dissolve()
    {
        using var fixture = new RenderFixture();
        Vector3 Chest(float x) => new(x, 0, 0);
        // All bodies share one model but set values on their own renderer's material. If
        // instancing drew them with one set of values, the colours below would be the same.
        Material Body(float x)
        {
            // The body is lowered by 2.3 so that its chest is at height 0, where Chest looks.
            var root = new SceneObject("body") { Position = new(x, -2.3f, 0), Euler = new(0, 180, 0) };
            root.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mffat_vest") }).BuildChildren();
            var material = root.GetBelow<Renderer>()!.Material;
            material.Shader = Shader.Find("lit/lit-Character-Dissolve");
            return material;
        }
        Body(-2.5f).SetColor("_MainColor", Red);
        Body(0).SetColor("_MainColor", Green);
        Body(2.5f).SetFloat("_Amount", 1);

        // Little blue shows that the body is hit and not the background. The model's texture also
        // colours the result, so red is only compared with green.
        Assert.True(fixture.ColorAt(Chest(-2.5f)) is { Z: < 0.5f } red && red.X > red.Y);
        Assert.True(fixture.ColorAt(Chest(0)) is { Z: < 0.5f } green && green.Y > green.X);
        // An amount of 1 dissolves the body completely, so the background shows through.
        AssertShows(Vector3.UnitZ, fixture.ColorAt(Chest(2.5f)));
    }

    [RenderFact]
    public void Lines_trails_and_decals_are_drawn_and_the_last_two_expire()
    {
        using var fixture = new RenderFixture();
        fixture.Camera.Background = Color.Black;
        var white = new Texture(1, 1);
        // With one white pixel as texture, the colours come from the components alone.
        white.Write(0, 0, 1, 1, [255, 255, 255, 255]);
        new SceneObject("line").Add(new LineRenderer
        {
            From = new(-3, 2, 0), To = new(3, 2, 0), Texture = white,
            StartWidth = 1, EndWidth = 1, StartColor = Red, EndColor = Red,
        });
        new SceneObject("decal") { Position = new(0, -2, 0), Euler = new(0, 180, 0) }
            .Add(new Decal { Color = Green, Lit = 0, Seconds = 1, FadeSeconds = 0.1f, Texture = white });
        var comet = new SceneObject("comet") { Position = new(-3, 0, 0) };
        comet.Add(new TrailRenderer { StartWidth = 1, EndWidth = 1, Color = new((0, Green)), Texture = white });
        // The trail needs these steps at its starting place before the jump. Then it reaches from
        // x = -3 to 3 and crosses the middle, where the colour is read.
        fixture.Run.Step(2);
        comet.Position = new(3, 0, 0);

        Vector3[] positions = [new(0, 2, 0), new(0, 0, 0), new(0, -2, 0)];
        // Rounding makes each channel 0 or 1, so soft edges and a beginning fade do not matter.
        Vector3[] Colors() => [.. positions.Select(position => Vector3.Round(fixture.ColorAt(position)))];
        Assert.Equal([Vector3.UnitX, Vector3.UnitY, Vector3.UnitY], Colors());
        // This outlasts the decal's second and its fade of 0.1 s. The line has no lifetime and
        // must still be there.
        fixture.Run.Play(1.2f);
        Assert.Equal([Vector3.UnitX, Vector3.Zero, Vector3.Zero], Colors());
    }

    [RenderFact]
    public void Written_textures_are_uploaded_at_once_and_unloading_a_bundle_frees_its_gpu_resources()
    {
        using var fixture = new RenderFixture();
        var texture = new Texture(1, 2);
        RenderFixture.Quad(Vector3.Zero, 6, Unlit, Color.White).Material.SetTexture(Material.MainTexture, texture);
        // This first draw uploads the black texture, so the write below has to change one that the
        // GPU already holds.
        AssertShows(Vector3.Zero, fixture.ColorAt(new(0, 2.5f, 0)));
        texture.Write(0, 0, 1, 1, [0, 255, 0, 255]);
        // The quad reaches from -3 to 3, so height 2.5 lies in the upper of the two pixels. Row 0
        // is thus the top of the image.
        AssertShows(Vector3.UnitY, fixture.ColorAt(new(0, 2.5f, 0)));

        var load = Bundles.Load("M629");
        fixture.Run.Step();
        var gun = new SceneObject("gun");
        gun.Add(new Model { Path = load.Result!.Get<ModelAsset>("M629_Hand") }).BuildChildren();
        var mesh = gun.GetBelow<ModelRenderer>()!.Mesh!;
        // The mesh gets its GPU part only by being drawn, so there would be nothing to free
        // without this frame.
        fixture.Window.Draw();
        var gpuMesh = Assert.IsType<GpuMesh>(mesh.Gpu);
        // The gun goes first, so that no object in the scene still uses the mesh when its bundle
        // is unloaded.
        gun.DestroyNow();
        load.Result.Unload();
        Assert.True(gpuMesh.IsFreed);
    }
}
