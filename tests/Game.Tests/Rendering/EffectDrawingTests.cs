namespace Linxi.Game.Tests;

/// <summary>Checks in the rendered image that effects bend, blur, darken or light it.</summary>
public sealed class EffectDrawingTests
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0);

    [RenderFact]
    public void Every_screen_effect_changes_the_image_and_then_gives_it_back()
    {
        using var fixture = new RenderFixture();
        var stack = Stripes(fixture);
        var plain = Picture(fixture);
        stack.SetEffectParams(CEffect.ScreenDepth, new CScreenFloat("toDepth", 50), new CScreenFloat("focusRange", 1));
        stack.SetFloat(CEffect.LookAnother, "showTime", 0.3f);
        SortedSet<CEffect> beginAtOnce = [], plainAtRest = [];

        // A second use must not begin with the rest of the first.
        var kinds = Enum.GetValues<CEffect>();
        foreach (var kind in kinds.Concat(kinds))
        {
            stack.ChangeEffect(kind);
            if (Difference(plain, Picture(fixture)) > 0.005f) beginAtOnce.Add(kind);
            float changed = 0, exit = ScreenEffect.ExitDefaultTime(kind);
            foreach (float seconds in new[] { 0.4f, 0.8f, 1.2f })
            {
                fixture.Run.Play(seconds);
                changed = Math.Max(changed, Difference(plain, Picture(fixture)));
            }
            if (changed < 0.002f) plainAtRest.Add(kind);

            stack.ChangeEffect(CEffect.NoEffect, exit, ScreenEffect.EnterDefaultTimeScale);
            fixture.Run.Play(exit + 0.05f);
            Assert.True(Difference(plain, Picture(fixture)) < 0.001f, $"{kind} leaves something behind");
        }
        Assert.Equal([CEffect.AimHigh, CEffect.BGun], beginAtOnce);
        Assert.Equal([CEffect.LookAnother, CEffect.DumpicateNoEffect, CEffect.NoEffect], plainAtRest);
    }

    [RenderFact]
    public void Whatever_was_pushed_bent_and_resized_the_plain_image_comes_back_and_memory_stays_level()
    {
        using var fixture = new RenderFixture();
        var stack = Stripes(fixture);
        var plain = Picture(fixture);
        var chance = new Rng(5);

        (int Textures, long Bytes) Shake()
        {
            for (int i = 0; i < 500; i++)
            {
                ChangeSomething(stack, chance);
                fixture.Run.Step(chance.Range(0, 3));
                fixture.Window.Draw();
            }
            Screen.Resize(128, 128);
            stack.ChangeQuality(ScreenQuality.High);
            while (stack.PeekEffect != CEffect.NoEffect)
                stack.PopEffect(stack.PeekEffect);
            fixture.Run.Play(7);
            Assert.InRange(Difference(plain, Picture(fixture)), 0, 0.001f);
            Assert.Equal((false, false, 0), (stack.airEffectCamera.On, stack.isBloomEnabled, Scene.All<AirObject>().Count));
            long bytes = GC.GetTotalMemory(forceFullCollection: true);
            Picture(fixture);
            return (Enumerable.Range(1, 2000).Count(name => fixture.Window.Device.Gl.IsTexture((uint)name)), bytes);
        }

        var (first, second) = (Shake(), Shake());
        Assert.InRange(second.Textures, 0, first.Textures + 2);
        Assert.InRange(second.Bytes, 0, first.Bytes + 500_000);
    }

    [RenderTheory]
    [InlineData(AirDistortEffect.HotAir)]
    [InlineData(AirDistortEffect.BombWave)]
    [InlineData(AirDistortEffect.LightLine)]
    [InlineData(AirDistortEffect.DismissCircle)]
    public void The_air_bends_what_lies_behind_it_and_then_leaves_it_as_it_was(AirDistortEffect kind)
    {
        using var fixture = new RenderFixture();
        var stack = Stripes(fixture);
        var plain = Picture(fixture);
        stack.CreateAirEffect(kind, new()
        {
            duration = 1, scale = 8, scaleV3 = new(2), From = new(-5, 0, -2), To = new(5, 0, -2), radius = new(4, 4),
        });
        fixture.Run.Play(0.4f);
        Assert.InRange(Difference(plain, Picture(fixture)), 0.002f, 0.5f);
        fixture.Run.Play(1);
        Assert.InRange(Difference(plain, Picture(fixture)), 0, 0.001f);
    }

    [RenderTheory]
    [InlineData(GraphicsQuality.Plain)]
    [InlineData(GraphicsQuality.Fine)]
    public void Depth_of_field_blurs_what_is_out_of_focus_even_behind_a_later_camera(GraphicsQuality quality)
    {
        using var fixture = new RenderFixture(quality);
        var stack = Stripes(fixture);
        stack.IncludeCamera(new SceneObject("hand").Add(
            new Camera { Depth = 3, Clear = CameraClear.Depth, Layers = LayerMask.Of("Weapon") }));
        var plain = Picture(fixture);
        stack.FocusPosition(Vector3.Zero, duration: 0.1f, range: 4);
        fixture.Run.Play(0.5f);
        float sharp = Difference(plain, Picture(fixture));
        stack.FocusPosition(new(0, 0, 60), duration: 0.1f, range: 4);
        fixture.Run.Play(0.5f);
        Assert.True(Difference(plain, Picture(fixture)) > 4 * sharp + 0.002f);
    }

    [RenderFact]
    public void Only_a_pool_of_light_remains_of_a_darkened_scene()
    {
        using var fixture = new RenderFixture();
        foreach (float x in new[] { 0, 3f })
            RenderFixture.Quad(new(x, 0, 0), 1, "lit/lit-Weapon-LightProbe", Color.White);
        var (near, far) = (fixture.ColorAt(Vector3.Zero).Y, fixture.ColorAt(new(3, 0, 0)).Y);
        var darkness = new SceneObject("darkness").Add<DarkenScene>();
        darkness.SetLight(2, 2, 0.2f);
        darkness.TurnBlack(Vector3.Zero);
        fixture.Run.Play(1.5f);
        Assert.Equal(near, fixture.ColorAt(Vector3.Zero).Y, 0.02f);
        Assert.InRange(fixture.ColorAt(new(3, 0, 0)).Y, 0, far / 2);
    }

    [RenderTheory]
    [InlineData(GraphicsQuality.Plain)]
    [InlineData(GraphicsQuality.Fine)]
    public void A_lamp_glows_and_a_dark_wall_does_not(GraphicsQuality quality)
    {
        using var fixture = new RenderFixture(quality);
        fixture.Camera.Background = new(0.2f, 0.2f, 0.2f);
        var stack = Include(fixture);
        RenderFixture.Quad(new(-2, 0, 0), 1, "unlit/opaque", Color.White);
        RenderFixture.Quad(new(2, 0, 0), 1, "unlit/opaque", new(0.3f, 0.3f, 0.3f));
        Vector3 besideLamp = new(-1.2f, 0, 0), besideWall = new(1.8f, 1.2f, 0);
        var (lamp, wall) = (fixture.ColorAt(besideLamp).Y, fixture.ColorAt(besideWall).Y);
        stack.PlayBloom("flash");
        fixture.Run.Play(0.08f);
        Assert.True(fixture.ColorAt(besideLamp).Y > lamp + 0.05f);
        Assert.Equal(wall, fixture.ColorAt(besideWall).Y, 0.02f);
    }

    [Fact]
    public void In_the_town_the_air_bends_only_for_those_who_see_the_burning_car()
    {
        using var run = new MissionRun();
        var stack = ScreenEffect.INSTANCE!;
        bool BendsAt(Vector3 place)
        {
            run.Hero.Owner.Position = place;
            run.Step(5);
            return stack.airEffectCamera.On;
        }
        Assert.False(BendsAt(Vector3.Zero));
        Assert.True(BendsAt(new(66, 0, 0)));
        Assert.False(BendsAt(new(62, 0.3f, -37)));
    }

    static void ChangeSomething(ScreenEffect stack, Rng chance)
    {
        var kind = chance.Pick(Enum.GetValues<CEffect>());
        switch (chance.Range(0, 8))
        {
            case 0 or 1: stack.PushEffect(kind, chance.Value, chance.Value); break;
            case 2 or 3: stack.PopEffect(kind, chance.Value); break;
            case 4: stack.ChangeQuality(chance.Pick(Enum.GetValues<ScreenQuality>())); break;
            case 5: Screen.Resize(chance.Range(60, 200), chance.Range(60, 200)); break;
            case 6:
                var ahead = new AirEffectParams { pos = new(0, 0, 9), To = new(0, 1, 9) };
                stack.CreateAirEffect(chance.Pick(Enum.GetValues<AirDistortEffect>()), ahead);
                break;
            case 7: stack.PlayBloom(chance.Range(0, 3)); break;
        }
    }

    static ScreenEffect Include(RenderFixture fixture)
    {
        var stack = Assets.Get<Template>("Main/ScreenEffect")!.Copy().Get<ScreenEffect>()!;
        fixture.Camera.Layers = LayerMask.Except("Water");
        stack.IncludeCamera(fixture.Camera);
        return stack;
    }

    static ScreenEffect Stripes(RenderFixture fixture)
    {
        for (int i = -12; i < 12; i++)
        {
            var stripe = RenderFixture.Quad(new(i * 0.4f, i % 3, 0), 1, "unlit/opaque", i % 2 == 0 ? Red : Green);
            stripe.Owner.LocalScale = new(0.4f, 9, 1);
        }
        return Include(fixture);
    }

    static byte[] Picture(RenderFixture fixture)
    {
        fixture.ColorAt(Vector3.Zero);
        return Graphics.ReadBack()!.Pixels.ToArray();
    }

    static float Difference(byte[] a, byte[] b) => a.Zip(b, (x, y) => Math.Abs(x - y) / 255f).Average();
}
