/*
 * Checks the stack of full-screen effects. PushEffect asks for a kind and PopEffect lets it go;
 * the kind first in priority is current, and its material draws the final image, while the others
 * wait below with their parameters. A popped effect stays current until its exit is over, so the
 * tests let the run play on before they look at what comes next. Most of them read shader
 * properties through Shown at chosen moments of the entry or exit. Show pushes a kind and makes
 * sure that it is in front.
 */
namespace Linxi.Game.Tests;

public sealed class ScreenEffectTests : IDisposable
{
    readonly GameRun run = new();
    readonly ScreenEffect stack = Assets.Get<Template>("Main/ScreenEffect")!.Copy().Get<ScreenEffect>()!;

    /// <summary>
    /// Must be read anew after a change of effect, since each brings its own material.
    /// </summary>
    Material Shown => stack.dynamicResolution.Material;

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_first_in_priority_is_shown_and_one_below_it_waits_with_its_parameters()
    {
        Show(CEffect.SingleDark);
        stack.PushEffect(CEffect.AimHigh, 0.1f, 1, null, new CScreenFloat("_Radius", 7.75f));
        // This second request does not replace the waiting parameters: _Radius is still 7.75 when
        // the kind comes to the front.
        stack.PushEffect(CEffect.AimHigh, 0.1f, 1, new CScreenFloat("_Radius", 1));
        run.Play(1);
        Assert.Equal(CEffect.SingleDark, stack.currentEffect.type);

        stack.PopEffect(CEffect.SingleDark, 0.5f);
        // The exit of the dark takes the 0.5 s asked for, and only then does the waiting kind take
        // over.
        Assert.Equal(0.5f, run.Until(() => stack.currentEffect.type == CEffect.AimHigh), 0.02f);
        Assert.Equal(new Vector4(7.75f, 0, 0.05f, 1), Shown.GetVector("_Radius"));
        Assert.Equal(new Vector4(0.2f, 1 / 26f, 1 / 15f, 1), Shown.GetVector("_Amp"));

        stack.PopEffect(CEffect.AimHigh);
        stack.PopEffect(CEffect.AimHigh);
        // Popping the empty effect must do no harm; the plain image stays at the bottom of the
        // stack.
        stack.PopEffect(CEffect.NoEffect);
        run.Play(0.2f);
        Assert.Equal((CEffect.NoEffect, "screen/plain"), (stack.PeekEffect, Shown.Shader.Name));
        // The material outlives its effect, so its strength has to be back at 0 after the exit.
        Assert.Equal(0, stack.GetEffect(CEffect.AimHigh).mat.GetVector("_Amp").X);
    }

    [Fact]
    public void The_tunnel_of_a_scope_stays_round_when_the_window_changes_its_shape()
    {
        Show(CEffect.AimHigh);
        Screen.Resize(1000, 1000);
        run.Step();
        // In the window of the test above the two are 1/26 and 1/15; in a square one they must be
        // equal, or the tunnel would be an oval.
        Assert.Equal(Shown.GetVector("_Amp").Y, Shown.GetVector("_Amp").Z);
    }

    [Fact]
    public void The_pause_darkens_and_clears_while_time_stands_still()
    {
        Time.Hold(0);
        Show(CEffect.SingleDark);
        run.Play(0.5f);
        Assert.Equal(0.5f, Shown.GetFloat("_Amp"), 0.02f);
        stack.PopEffect(CEffect.SingleDark, 1);
        run.Play(0.5f);
        // _Amp is 0.5 in the dark and goes back to 1. Halfway through an exit of 1 s it is 0.5 +
        // 0.5 × 0.5 = 0.75, although game time stands still.
        Assert.Equal(0.75f, Shown.GetFloat("_Amp"), 0.02f);
    }

    [Fact]
    public void Slow_motion_beats_itself_in_when_pushed_but_not_when_it_comes_back()
    {
        Show(CEffect.Slomo3);
        // Three beats of 1, 0.8 and 0.6, each shortened to nine tenths, make 2.16 s before W
        // reaches 1.
        Assert.Equal((1 + 0.8f + 0.6f) * 0.9f, run.Until(() => Shown.GetVector("_Command").W == 1), 0.06f);

        Show(CEffect.SingleDark);
        stack.PopEffect(CEffect.SingleDark);
        run.Play(0.2f);
        // Only 0.2 s after the dark has left W is 1 already; a new round of beats would have
        // needed 2.16 s.
        Assert.True(Shown.GetVector("_Command") is { W: 1, Y: > 0 and < 0.4f });
    }

    [Fact]
    public void The_ammunition_border_opens_on_game_time_and_then_sends_waves_at_an_interval()
    {
        Time.Scale = 0.5f;
        Show(CEffect.ShieldAdvance);
        // At half speed 1.5 s of game time take 3 s of the run.
        Assert.Equal(3, run.Until(() => stack.currentEffect.state == EffectState.Show), 0.06f);
        Assert.Equal((1, 0.5f, 20), (Shown.GetFloat("_Amp"), Shown.GetFloat("_ColorB"), Shown.GetFloat("_WaveSize")));

        // _WaveSize rests at 20. The first wait ends when a wave sets out, the second when it is
        // back at rest; their sum is the time of one round.
        float NextWave() =>
            run.Until(() => Shown.GetFloat("_WaveSize") < 20) + run.Until(() => Shown.GetFloat("_WaveSize") == 20);
        // The first round starts at an unknown moment, so its length is thrown away; it only
        // brings the next call to the beginning of a round.
        NextWave();
        Assert.Equal(4.4f, NextWave(), 0.06f);
    }

    [Fact]
    public void The_damage_boost_comes_in_within_a_second_and_starts_anew_when_a_kind_below_it_leaves()
    {
        Show(CEffect.ScreenNoise1);
        // This kind ranks below the noise and is not seen, yet its leaving makes the noise start
        // anew: W, which had reached 1, is below 0.2 again.
        stack.PushEffect(CEffect.ScreenBlur0);
        run.Play(1.5f);
        Assert.True(Shown.GetVector("_Amp") is { X: 1, Y: >= 0.05f and <= 0.1f, Z: > 0, W: 1 });

        stack.PopEffect(CEffect.ScreenBlur0);
        run.Play(0.2f);
        Assert.True(Shown.GetVector("_Amp") is { X: > 1.4f, W: < 0.2f });
    }

    /// <summary>Checks the value that each effect writes once it has come in, and halfway through its exit.</summary>
    [Theory]
    [InlineData(CEffect.FishEye, "_Amp", 1, 0.5f)]
    [InlineData(CEffect.FishEye1, "_Amp", 2, 1)]
    [InlineData(CEffect.Lut, "_percent", 1, 0.5f)]
    [InlineData(CEffect.UnderIce, "_Amp", 0.78f, 0.39f)]
    [InlineData(CEffect.UnderWater, "_Amp", 0.01f, 0.005f)]
    [InlineData(CEffect.ScreenNoise2, "_Amp", 2.63f, 1.315f)]
    [InlineData(CEffect.ScreenNoise3, "_Control", 8, 4)]
    [InlineData(CEffect.HeroRun, "_Amp", 0.8f, 0.4f)]
    [InlineData(CEffect.Shield, "_ColorB", 0.5f, 0.5f)]
    [InlineData(CEffect.Revive, "_Time1", 32, 32)]
    [InlineData(CEffect.Masaka, "_Number", 25, 324)]
    [InlineData(CEffect.RedScene, "_Control", 5, 2.5f)]
    [InlineData(CEffect.BossBomb, "_Amp", 0.03f, 0.015f)]
    public void A_kind_comes_in_holds_its_value_and_fades(CEffect kind, string property, float full, float halfway)
    {
        Show(kind);
        run.Play(2.6f);
        Assert.Equal(full, Shown.GetVector(property).X, full * 0.01f);
        stack.PopEffect(kind, 1);
        run.Play(0.5f);
        // The exit lasts 1 s, so this is its middle. FishEye1 is at 1 of 2, while Shield and
        // Revive hold their value and Masaka's number has run on from 25 to 324. The added 1e-3
        // leaves some room where the full value is tiny, as with 0.01.
        Assert.Equal(halfway, Shown.GetVector(property).X, full * 0.05f + 1e-3f);
    }

    [Fact]
    public void A_visor_boots_through_four_materials()
    {
        Show(CEffect.BGun);
        List<string> shown = [];
        run.Until(() =>
        {
            // Notes a shader only when it differs from the last one noted, so the list holds the
            // changes and not the steps.
            if (shown.LastOrDefault() != Shown.Shader.Name) shown.Add(Shown.Shader.Name);
            return shown.Count == 4;
        });
        Assert.Equal(["screen/visor-line", "screen/visor-static", "screen/visor-flash", "screen/torn"], shown);
    }

    [Theory]
    [InlineData(CEffect.AimHigh)]
    [InlineData(CEffect.Slomo3)]
    [InlineData(CEffect.ScreenNoise1)]
    [InlineData(CEffect.ShieldAdvance)]
    public void A_black_out_covers_every_boost_and_acts_once_even_across_a_pause(CEffect boost)
    {
        int moved = 0;
        Show(boost);
        stack.PushEffect(CEffect.LookAnother, 0.1f, 1, new CScreenFloat("showTime", 2),
            new CScreenAction("showAction", () => moved++));
        run.Play(0.8f);
        Assert.Equal((CEffect.LookAnother, 0), (stack.currentEffect.type, moved));
        Assert.Equal(0, Shown.GetFloat("LightPercent"));

        Show(CEffect.SingleDark);
        // Longer than the black-out's showTime of 2, so an action whose clock ran on beneath the
        // pause would have fired by now.
        run.Play(3);
        stack.PopEffect(CEffect.SingleDark);
        // The boost lies below the black-out; taking it away must not disturb the running one.
        stack.PopEffect(boost);
        run.Play(0.3f);
        Assert.Equal(0, moved);
        run.Play(2);
        Assert.Equal(1, moved);
    }

    [Fact]
    public void A_black_out_that_was_called_off_leaves_nothing_to_the_next()
    {
        var acted = (First: 0, Second: 0);
        stack.PushEffect(CEffect.LookAnother, screenValue: new CScreenAction("showAction", () => acted.First++));
        // The first black-out is called off while its action is still due.
        run.Play(0.6f);
        stack.PopEffect(CEffect.LookAnother);
        run.Play(0.2f);

        Show(CEffect.SingleDark);
        stack.PushEffect(CEffect.LookAnother);
        // The action is set while the kind waits below the dark, and must be kept until it is
        // shown.
        stack.SetAction(CEffect.LookAnother, "showAction", () => acted.Second++);
        stack.PopEffect(CEffect.SingleDark);
        run.Play(0.7f);
        // Dark, but not acted yet. With the 0.6 s of the first black-out carried over it would
        // stand at 1.3 s, past the 1.2 s by which the action has run below.
        Assert.Equal(((0, 0), 0), (acted, Shown.GetFloat("LightPercent")));
        run.Play(0.5f);
        Assert.Equal((0, 1), acted);
    }

    [Fact]
    public void Red_sight_shakes_when_it_is_hit()
    {
        Show(CEffect.RedScene);
        // The hit is set off through the effect's own debug action, found by its name; Single
        // fails if it is renamed.
        stack.currentEffect.DebugActions.Single(action => action.Name == "Hit").Run();
        run.Play(0.1f);
        Assert.NotEqual(0, Shown.GetVector("_DiffControl").X);
        run.Play(1);
        Assert.Equal(0, Shown.GetVector("_DiffControl").X);
    }

    [Fact]
    public void It_switches_itself_off_after_a_quiet_spell_if_it_may()
    {
        stack.autoDisable = true;
        Show(CEffect.DumpicateNoEffect);
        // A pushed kind counts as use even if it shows nothing, so 10 s with it, more than the 8 s
        // of quiet, must not switch the stack off.
        run.Play(10);
        Assert.Equal(ScreenQuality.High, stack.quality);
        stack.PopEffect(CEffect.DumpicateNoEffect);
        Assert.Equal(8, run.Until(() => stack.quality == ScreenQuality.NOMESH), 0.1f);
        stack.ReplayEffect(CEffect.NoEffect);
        Assert.Equal(ScreenQuality.High, stack.quality);
    }

    [Fact]
    public void A_place_of_the_image_is_a_point_in_the_world()
    {
        var camera = new SceneObject("eye") { Position = new(5, 3, 1) }.Add<Camera>();
        stack.IncludeCamera(new SceneObject("other").Add<Camera>(), camera);
        // The other camera was included first and stands at the origin, so the round trip only
        // works if this call decides which one is used.
        stack.TopCamera(camera);
        var shown = camera.WorldToViewport(stack.getPosition(0.25f, 0.75f));
        Assert.Equal((0.25f, 0.75f), (MathF.Round(shown.X, 3), MathF.Round(shown.Y, 3)));
    }

    [Fact]
    public void A_kind_stays_until_all_who_asked_for_it_have_let_go()
    {
        Show(CEffect.ScreenNoise1);
        // Show has already pushed the kind once, so two pops are needed to end it.
        stack.PushEffect(CEffect.ScreenNoise1);
        stack.PopEffect(CEffect.ScreenNoise1);
        run.Play(0.5f);
        Assert.Equal(CEffect.ScreenNoise1, stack.currentEffect.type);
        stack.PopEffect(CEffect.ScreenNoise1);
        run.Play(0.5f);
        Assert.Equal(CEffect.NoEffect, stack.currentEffect.type);
    }

    [Fact]
    public void The_focus_travels_to_a_point_and_leaves_the_plain_image_behind()
    {
        var camera = new SceneObject("eye").Add<Camera>();
        stack.IncludeCamera(camera);
        stack.FocusPosition(new(3, 0, 20), duration: 1, range: 5);
        run.Play(0.5f);
        Assert.Equal(10, Shown.GetFloat("_FocusDepth"), 0.7f);
        run.Play(1);
        // The depth is measured along the view, 20, and not as the distance to the point, about
        // 20.2. The range of 5 arrives as its inverse, 1 / 5 = 0.2.
        Assert.Equal((20, 0.2f), (Shown.GetFloat("_FocusDepth"), Shown.GetFloat("_FocusRange")));
        stack.PopEffect(CEffect.ScreenDepth);
        run.Play(0.3f);
        Assert.Equal(CEffect.NoEffect, stack.currentEffect.type);
    }

    [Fact]
    public void Cameras_draw_through_it_until_it_is_switched_off_and_again_with_the_next_push()
    {
        var camera = new SceneObject("eye").Add<Camera>();
        // The repeated camera and the null must be passed over: one entry is left.
        stack.IncludeCamera(camera, camera, null);
        stack.ChangeQuality(ScreenQuality.Low);
        run.Step();
        // The low quality draws at 0.7 of the full width: 1280 × 0.7 = 896.
        Assert.Equal(896, Assert.Single(stack.includeCams).Target!.Width);

        stack.ChangeQuality(ScreenQuality.NOMESH);
        // Switched off, the stack gives the camera back its direct way to the screen.
        Assert.Null(camera.Target);
        Show(CEffect.FishEye);
        Assert.Equal((1280, "screen/lens"), (camera.Target!.Width, Shown.Shader.Name));
        stack.ExcludeAllCamera();
        Assert.Null(camera.Target);
    }

    [Fact]
    public void A_missing_curve_is_logged_and_evaluates_to_zero()
    {
        Assert.Equal(0, CCurveManager.GetCurve("fx_none").Evaluate(0.5f));
        // Takes the error out of the run's list as well as checking it.
        Assert.Equal("No Exitfx_none", Assert.Single(run.TakeErrors()));
    }

    void Show(CEffect kind)
    {
        bool fromPlain = stack.currentEffect.type == CEffect.NoEffect;
        stack.PushEffect(kind);
        // From the plain image a kind is in front after one step; otherwise the effect before it
        // has to leave first, which takes up to 7. The kind must rank above the current one, or
        // the check below fails.
        run.Step(fromPlain ? 1 : 7);
        Assert.Equal(kind, stack.currentEffect.type);
    }
}
