using static Linxi.Host.UITweener;

namespace Linxi.Host.Tests;

public sealed class TweenTests : IDisposable
{
    readonly HostRun run = new();
    readonly SceneObject thing = new("thing");

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(Method.EaseIn, false, 0.5f, 0.29289f)]
    [InlineData(Method.EaseIn, true, 0.5f, 0.08579f)]
    [InlineData(Method.EaseOut, false, 0.25f, 0.38268f)]
    [InlineData(Method.EaseOut, true, 0.25f, 0.61892f)]
    [InlineData(Method.EaseInOut, false, 0.25f, 0.09085f)]
    [InlineData(Method.EaseInOut, true, 0.25f, 0.01651f)]
    [InlineData(Method.BounceIn, false, 0.3f, 0.68117f)]
    [InlineData(Method.BounceOut, false, 0.5f, 0.23438f)]
    [InlineData(Method.BackIn, false, 0.29f, -0.02039f)]
    [InlineData(Method.BackOut, false, 0.71f, 1.02039f)]
    [InlineData(Method.BackInOut, false, 0.75f, 0.98438f)]
    [InlineData(Method.ExponentialOut, false, 0.2f, 0.75f)]
    [InlineData(Method.DampIn, false, 0.75f, -0.17678f)]
    [InlineData(Method.DampOut, false, 0.25f, 1.17678f)]
    public void Easings_pass_through_their_points(Method method, bool steeper, float factor, float eased)
    {
        var tween = thing.Add(new TweenPosition { to = Vector3.UnitX, method = method, steeperCurves = steeper });
        tween.Sample(factor, false);
        Assert.Equal(eased, thing.LocalPosition.X, 0.0001f);
    }

    [Fact]
    public void A_run_ends_in_a_pause_with_value_then_callback_then_message()
    {
        Time.Hold(0);
        var listener = thing.Add<EndListener>();
        var tween = TweenPosition.Begin(thing, 0.4f, Vector3.UnitX);
        tween.onFinished = _ => listener.Heard.Add($"callback at {thing.LocalPosition.X}");
        tween.eventReceiver = thing;
        tween.callWhenFinished = nameof(EndListener.Arrived);
        var onGameTime = thing.Add(new TweenScale { to = Vector3.Zero, ignoreTimeScale = false });

        Assert.InRange(run.Until(() => !tween.On), 0.39f, 0.42f);
        Assert.Equal(["callback at 1", "message"], listener.Heard);
        Assert.Equal(0, onGameTime.tweenFactor);
    }

    [Fact]
    public void A_replay_in_the_end_callback_keeps_it_running_and_Begin_drops_old_callbacks()
    {
        int ends = 0;
        var tween = TweenPosition.Begin(thing, 0.1f, Vector3.UnitX);
        tween.onFinished = self =>
        {
            ends++;
            self.Replay();
        };
        run.Until(() => ends == 3);

        TweenPosition.Begin(thing, 0.1f, Vector3.UnitY);
        run.Play(1);
        Assert.Equal((3, false, Vector3.UnitY), (ends, tween.On, thing.LocalPosition));
    }

    [Fact]
    public void Without_duration_it_is_over_at_once()
    {
        Assert.False(TweenScale.Begin(thing, 0, new Vector3(2)).On);
        Assert.Equal(new Vector3(2), thing.LocalScale);
    }

    [Fact]
    public void A_bounded_ping_pong_makes_all_its_round_trips_in_every_play()
    {
        var tween = thing.Add(new TweenPosition
        {
            to = Vector3.UnitX, duration = 0.5f, style = Style.PingPong, isPingPongLoop = false, PingPongTimes = 2,
        });
        for (int play = 0; play < 2; play++)
        {
            tween.Play(true);
            Assert.InRange(run.Until(() => !tween.On), 1.98f, 2.04f);
            Assert.Equal(Vector3.Zero, thing.LocalPosition);
        }
    }

    [Fact]
    public void A_new_duration_keeps_a_tween_running_backwards()
    {
        var tween = TweenPosition.Begin(thing, 0.2f, Vector3.UnitX);
        run.Play(1);
        tween.Toggle();
        tween.duration = 0.5f;
        Assert.InRange(run.Until(() => !tween.On), 0.48f, 0.54f);
        Assert.Equal(Vector3.Zero, thing.LocalPosition);
    }

    [Fact]
    public void It_waits_for_its_delay_and_does_not_catch_up_on_time_spent_disabled()
    {
        var tween = thing.Add(new TweenPosition { to = Vector3.UnitX, delay = 0.5f });
        run.Play(0.75f);
        tween.On = false;
        run.Play(10);
        tween.On = true;
        run.Step();
        Assert.InRange(tween.tweenFactor, 0.24f, 0.29f);
    }

    [Fact]
    public void Rotations_take_the_shortest_way()
    {
        TweenRotation.Begin(thing, 1, new Vector3(0, -270, 0));
        run.Play(0.5f);
        Assert.Equal(45, thing.Forward.Yaw, 0.5f);
    }

    [Fact]
    public void The_progress_callback_comes_once_for_each_play()
    {
        List<float> reportedAt = [];
        thing.Add(new Panel { Clip = new Vector4(0, 0, 100, 0) });
        var tween = thing.Add(new TweenDragPanel { to = -200, rangeXOffset = 10, method = Method.ExponentialOut });
        tween.tweenPartDelegate = () => reportedAt.Add(tween.tweenFactor);
        for (int play = 0; play < 2; play++)
        {
            tween.Replay();
            run.Play(2);
        }
        Assert.Equal(2, reportedAt.Count);
        Assert.All(reportedAt, factor => Assert.InRange(factor, 0.75f, 0.77f));
        Assert.Equal(210, thing.Require<Panel>().Clip.X);
    }

    [Fact]
    public void Numbers_are_truncated_and_stay_within_their_ends()
    {
        var label = thing.Add<Label>();
        var tween = thing.Add(new TweenLabelNumber { to = 100, prefix = "+", suffix = "c" });
        tween.Sample(0.499f, false);
        Assert.Equal("+49c", label.Text);
        tween.method = Method.BackOut;
        tween.Sample(0.71f, false);
        Assert.Equal("+100c", label.Text);
    }

    [Fact]
    public void Fog_flares_and_all_panels_below_an_object_fade()
    {
        var flare = thing.Add(new LensFlare { Brightness = 2 });
        Panel[] panels = [thing.Add<Panel>(), new SceneObject("hidden", thing) { Active = false }.Add<Panel>()];
        Atmosphere.Current.FogDensity = 0;
        TweenUIPanels.Begin(thing, 1, 0);
        TweenLenFlareBrightness.Begin(thing, 1, 1);
        TweenProFlareAlpha.Begin(thing, 1, 0);
        TweenFogDensity.Begin(1, 0.2f);
        run.Play(0.5f);
        Assert.Equal([0.5f, 0.5f, 1.5f, 0.5f, 0.1f], new[]
        {
            panels[0].Alpha, panels[1].Alpha, flare.Brightness, flare.Color.A, Atmosphere.Current.FogDensity,
        }.Select(value => MathF.Round(value, 1)));
        run.Play(0.6f);
        TweenLensFlareColor.Begin(thing, 0, Color.Black);
        Assert.Equal((Color.Black, null), (flare.Color, Scene.Find("FogDensityTweener")));
    }

    [Fact]
    public void Typewriters_write_their_text_and_leave()
    {
        int ends = 0;
        var label = thing.Add(new Label { Text = "abcdefghij" });
        thing.Add(new TypewriterEffect { charsPerSecond = 10, writeEnd = () => ends++ });
        run.Play(0.45f);
        Assert.Equal("abcd", label.Text);
        run.Play(1);
        thing.Add(new TypewriterEffectGradient { charsPerSecond = 10, writeEnd = () => ends++ });
        run.Play(0.65f);
        Assert.Equal("a[FFFFFF]b[CCCCCC]c[999999]d[666666]e[333333]f", label.Text);
        run.Play(1);
        Assert.Equal(("abcdefghij", 2, null), (label.Text, ends, thing.Get<Typewriter>()));
    }

    public sealed class EndListener : Component
    {
        public List<string> Heard { get; } = [];

        public void Arrived() => Heard.Add("message");
    }
}
