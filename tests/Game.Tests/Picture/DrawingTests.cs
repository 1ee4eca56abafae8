/*
 * Draws small scenes in a Studio and reads back the colour at points of the world. A test places
 * cards, lights or models, and each call of ColorAt shows the scene as it then stands, so changes
 * between two calls can be compared. Where nothing is drawn the studio's background shows, which
 * is blue unless a test sets another.
 */
namespace Linxi.Game.Tests;

public sealed class DrawingTests
{
    const string Unlit = "unlit/opaque", Lit = "lit/lit-Weapon-LightProbe";
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0);

    /// <summary>
    /// The wide tolerance allows for blending and rounding; these tests tell colours apart, not
    /// shades.
    /// </summary>
    static void AssertShows(Vector3 expected, Vector3 actual) => Assert.Near(expected, actual, 0.15f);

    [StudioTheory]
    [InlineData(GraphicsQuality.Plain)]
    [InlineData(GraphicsQuality.Fine)]
    public void Every_shader_compiles_bare_and_with_all_its_options(GraphicsQuality quality)
    {
        using var studio = new Studio(quality);
        var shaders = Assets.Files.Where(file => file.Extension == ".frag").Select(file => file.As<Shader>()!).ToList();
        Assert.NotEmpty(shaders);
        foreach (var shader in shaders)
        {
            var material = new Material(shader);
            studio.Window.Card.Use(material);
            // The first use compiles the shader without options. Now each one is switched on, and
            // the skinned variant is compiled with all of them together.
            foreach (string option in shader.Options)
                material.SetFloat(option, 1);
            studio.Window.Card.Use(material, skinned: true);
        }
        // Shader errors are gathered by the run, so the test has to ask for them.
        Assert.Empty(studio.Run.TakeErrors());
    }

    [StudioTheory]
    [InlineData(GraphicsQuality.Plain, false)]
    [InlineData(GraphicsQuality.Plain, true)]
    [InlineData(GraphicsQuality.Fine, true)]
    public void The_picture_stands_upright_with_front_faces_only_also_by_way_of_a_target(GraphicsQuality quality, bool scaled)
    {
        using var studio = new Studio(quality);
        // With a ScaledPicture the camera draws into a target first, a step that could turn the
        // picture over.
        if (scaled) new SceneObject("picture").Add<ScaledPicture>().Include(studio.Camera);
        Studio.Card(new(1.5f, 1.5f, 0), 2, Lit, Red);
        // This card is turned round and shows its back, which must not be drawn, so blue is
        // expected in its place.
        Studio.Card(new(-1.5f, 1.5f, 0), 2, Lit, Red).Owner.Euler = new(0, 180, 0);

        Assert.True(studio.ColorAt(new(1.5f, 1.5f, 0)) is { X: > 0.7f, Z: < 0.3f });
        // The mirror image of the first card's place. Were the picture upside down, red would
        // stand here.
        AssertShows(Vector3.UnitZ, studio.ColorAt(new(1.5f, -1.5f, 0)));
        AssertShows(Vector3.UnitZ, studio.ColorAt(new(-1.5f, 1.5f, 0)));
    }

    [StudioFact]
    public void A_later_camera_draws_its_layers_over_nearer_things_and_glass_blends_from_the_back()
    {
        using var studio = new Studio();
        // The first camera leaves out the Weapon layer, so the green card at Z 5 stays unseen
        // until the second one draws it.
        studio.Camera.Layers = LayerMask.Except("Weapon");
        Studio.Card(new(0, 0, -2), 1, "unlit/alpha", Red with { A = 0.5f });
        Studio.Card(new(0, 0, -1), 1, "unlit/alpha", Green with { A = 0.5f });
        Studio.Card(new(0, 0, 0), 1, Unlit, Color.Black);
        Studio.Card(new(0, 0, 5), 2, Unlit, Green).Owner.Layer = Layers.Named("Weapon");
        // From the back: black, then half green gives (0, 0.5, 0), then half red gives (0.5, 0.25,
        // 0). In the wrong order it would be (0.25, 0.5, 0).
        AssertShows(new(0.5f, 0.25f, 0), studio.ColorAt(Vector3.Zero));

        // It clears only the depth, so the first picture stays and the farther green card is drawn
        // over it.
        studio.Camera.Owner.Add(new Camera { Depth = 1, Clear = CameraClear.Depth, Layers = LayerMask.Of("Weapon") });
        AssertShows(Vector3.UnitY, studio.ColorAt(Vector3.Zero));
    }

    [StudioFact]
    public void A_flash_lights_the_wall_and_dies_away_and_fog_swallows_it()
    {
        using var studio = new Studio();
        // Nearly all other light is taken away, so that what the wall shows comes from the flash.
        var air = new SceneObject("night").Add(new Atmosphere { Sun = default, SkyLight = new(0.001f), GroundLight = default });
        Studio.Card(Vector3.Zero, 5, Lit, Color.White);
        new SceneObject("flash") { Position = new(0, 0, -1) }.Add(new Light { Color = Red, Intensity = 2, FadeSeconds = 0.5f });
        Assert.True(studio.ColorAt(Vector3.Zero) is { X: > 0.8f, Y: < 0.1f });

        // The light fades within 0.5 seconds, after which the wall must be black again.
        studio.Run.Play(0.5f);
        AssertShows(Vector3.Zero, studio.ColorAt(Vector3.Zero));
        (air.Fog, air.FogDensity) = (Vector3.UnitY, 1);
        AssertShows(Vector3.UnitY, studio.ColorAt(Vector3.Zero));
    }

    [StudioFact]
    public void The_sun_throws_a_shadow_at_fine_quality()
    {
        using var studio = new Studio(GraphicsQuality.Fine);
        new SceneObject("day").Add(new Atmosphere { SunDirection = new(0, 1, -1) });
        Studio.Card(Vector3.Zero, 8, Lit, new(0.6f, 0.6f, 0.6f));
        // From the middle of the wall the sun lies along (0, 1, -1), and twice that is (0, 2, -2),
        // where this card hangs. Its shadow therefore falls on the middle and not on the point at
        // X 2.
        Studio.Card(new(0, 2, -2), 1.5f, Lit, Red);
        Assert.True(studio.ColorAt(Vector3.Zero).Y < studio.ColorAt(new(2, 0, 0)).Y - 0.1f);
    }

    [StudioFact]
    public void Bodies_of_one_kind_keep_their_own_tint_and_dissolve()
    {
        using var studio = new Studio();
        // The bodies stand 2.3 below zero, so a point at height 0 meets the chest.
        Vector3 Chest(float x) => new(x, 0, 0);
        Material Body(float x)
        {
            var root = new SceneObject("body") { Position = new(x, -2.3f, 0), Euler = new(0, 180, 0) };
            root.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mffat_vest") }).BuildChildren();
            var material = root.GetBelow<Renderer>()!.Material;
            material.Shader = Shader.Find("lit/lit-Character-Dissolve");
            return material;
        }
        // All three come from one model, so a value set on one must not reach the others.
        Body(-2.5f).SetColor("_MainColor", Red);
        Body(0).SetColor("_MainColor", Green);
        // At 1 the body is wholly dissolved, and the background shows through.
        Body(2.5f).SetFloat("_Amount", 1);

        // The tint mixes with the body's own texture, so only the stronger channel is compared.
        Assert.True(studio.ColorAt(Chest(-2.5f)) is { Z: < 0.5f } red && red.X > red.Y);
        Assert.True(studio.ColorAt(Chest(0)) is { Z: < 0.5f } green && green.Y > green.X);
        AssertShows(Vector3.UnitZ, studio.ColorAt(Chest(2.5f)));
    }

    [StudioFact]
    public void A_line_a_trail_and_a_decal_show_where_they_lie_and_the_last_two_pass()
    {
        using var studio = new Studio();
        studio.Camera.Background = Color.Black;
        var white = new Texture(1, 1);
        // One white pixel, so that the colours seen are those set on the line, the decal and the
        // trail.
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
        // The trail needs to have been at its start before the comet jumps, or there would be
        // nothing to stretch across the middle.
        studio.Run.Step(2);
        comet.Position = new(3, 0, 0);

        Vector3[] places = [new(0, 2, 0), new(0, 0, 0), new(0, -2, 0)];
        Assert.Equal([Vector3.UnitX, Vector3.UnitY, Vector3.UnitY], places.Select(place => Vector3.Round(studio.ColorAt(place))));
        // The decal lasts 1 second with a fade of 0.1, so after 1.2 it is gone, as is the trail.
        // The line stays.
        studio.Run.Play(1.2f);
        Assert.Equal([Vector3.UnitX, Vector3.Zero, Vector3.Zero], places.Select(place => Vector3.Round(studio.ColorAt(place))));
    }

    [StudioFact]
    public void A_texture_written_in_play_shows_at_once_and_a_bundle_takes_its_share_of_the_card_along()
    {
        using var studio = new Studio();
        var texture = new Texture(1, 2);
        Studio.Card(Vector3.Zero, 6, Unlit, Color.White).Material.SetTexture(Material.MainTexture, texture);
        // The unwritten texture shows black. Drawing it once before the change makes sure that a
        // texture already in use is renewed.
        AssertShows(Vector3.Zero, studio.ColorAt(new(0, 2.5f, 0)));
        // Only the first of the two rows is written, and it must show at the top of the card,
        // which reaches from -3 to 3.
        texture.Write(0, 0, 1, 1, [0, 255, 0, 255]);
        AssertShows(Vector3.UnitY, studio.ColorAt(new(0, 2.5f, 0)));

        var load = Bundles.Load("M629");
        studio.Run.Step();
        var gun = new SceneObject("gun");
        gun.Add(new Model { Path = load.Result!.Get<ModelAsset>("M629_Hand") }).BuildChildren();
        var mesh = gun.GetBelow<PosedRenderer>()!.Mesh!;
        // The mesh gets its twin on the graphics card by being drawn, so this must come before the
        // twin is read.
        studio.Window.Draw();
        var twin = Assert.IsType<CardMesh>(mesh.Twin);
        gun.DestroyNow();
        // The gun is destroyed first, so that nothing in the scene still draws the mesh when its
        // bundle goes and frees the twin.
        load.Result.Unload();
        Assert.True(twin.IsFreed);
    }
}
