/*
 * Checks the tweens that move, scale, turn and zoom a scene object, and the curves for paths and
 * rotations. Begin attaches a tween to the shared object and starts it. A test then either plays
 * game time, where delay and pause count, or calls doUpdate with a progress between 0 and 1 to
 * look at one moment. The curve tests need no tween and evaluate keys directly.
 */
namespace Linxi.Game.Tests;

public sealed class LevelTweenTests : IDisposable
{
    readonly GameRun run = new();
    readonly SceneObject thing = new("thing");

    public sealed class Receiver : Component
    {
        public int Calls;

        /// <summary>
        /// Found by its name, which the test gives as text in CallFunction, so renaming it here
        /// alone would break the call.
        /// </summary>
        public void Landed() => Calls++;
    }

    public void Dispose() => run.Dispose();

    T Begin<T>(T tween) where T : AbsTween
    {
        // The tween is added first, because begin works on the object that carries it.
        thing.Add(tween).begin();
        return tween;
    }

    [Fact]
    public void A_tween_waits_moves_on_game_time_and_tells_its_end_once()
    {
        var receiver = thing.Add<Receiver>();
        int ends = 0;
        var tween = Begin(new CTweenPosition { toV3 = new(10, 0, 0), delay = 0.5f });
        tween.MessageReciver = thing;
        tween.CallFunction = "Landed";
        tween.action = () => ends++;
        // Half of this second is the delay, so half of the one-second move is done, which is X =
        // 5.
        run.Play(1);
        var pause = Time.Hold(0);
        run.Play(1);
        Assert.Near(new(5, 0, 0), thing.Position);
        pause.Release();
        // Passes the end by 0.1 seconds, where the tween must stop at 10 and switch itself off.
        run.Play(0.6f);
        Assert.Equal((10, false), (thing.Position.X, tween.On));
        // The second run calls the action again but sends no second message, hence 1 call and 2
        // ends.
        tween.begin();
        run.Play(2);
        Assert.Equal((1, 2), (receiver.Calls, ends));
    }

    [Fact]
    public void Every_easing_runs_from_start_to_end_without_a_jump()
    {
        var tween = new CTweenPosition { dampShakTimes = 2 };
        // The filter goes by the order of the enum: an easing declared before Noise_IN is tested
        // here, and one from there on is not.
        foreach (var easing in Enum.GetValues<CTweenFunction>().Where(easing => easing < CTweenFunction.Noise_IN))
        {
            float[] values = [.. Enumerable.Range(0, 1001).Select(step => tween.InterValue(easing, step / 1000f))];
            bool swingsBack = easing is CTweenFunction.DAMP_SELF_IN or CTweenFunction.DAMP_SELF_OUT;
            // Rounding to two places lets an easing end at 0.999. The two DAMP_SELF easings swing
            // out and come back to 0.
            Assert.Equal((easing, 0, swingsBack ? 0 : 1), (easing, MathF.Round(values[0], 2), MathF.Round(values[^1], 2)));
            Assert.True(values.Zip(values.Skip(1)).All(pair => Math.Abs(pair.First - pair.Second) < 0.04f), $"{easing} jumps");
        }
        Assert.Equal(0.999f, tween.InterValue(CTweenFunction.EXPONENTIAL_IN, 1));
        // The bounce touches its end for the first time at 1 / 2.75, where two pieces of the
        // formula meet.
        Assert.Equal(1, tween.InterValue(CTweenFunction.BOUNCE_IN, 1 / 2.75f), tolerance: 1e-5);
    }

    /// <summary>
    /// EASE_IN squares the progress, so 0.75 gives 0.5625 without a reverse. The mirror stands at
    /// 0.75 where it stood at 0.5, which is 0.25. With Target_Reverse the position is halfway
    /// through its return, at 1 - 0.25 = 0.75.
    /// </summary>
    [Theory]
    [InlineData(ReverseType.No_Reverse, 0.5625f, 1.5625f)]
    [InlineData(ReverseType.Target_Reverse, 0.75f, 1.875f)]
    [InlineData(ReverseType.Mirror_Reverse, 0.25f, 1.25f)]
    [InlineData(ReverseType.Mirror_Reverse_TwoFuction, 0.5f, 1.5f)]
    public void Position_and_scale_find_their_way_back_differently(ReverseType reverse, float position, float scale)
    {
        foreach (var tween in new AbsTween[] { new CTweenPosition { toV3 = Vector3.UnitX }, new CTweenScale { toV3 = new(2) } })
        {
            tween.reverseType = reverse;
            tween.tweenFunction = CTweenFunction.EASE_IN;
            // The argument is the progress reached, not a step to add, so the second call ends at
            // 0.75 and not at 1.35.
            Begin(tween).doUpdate(0.6f);
            tween.doUpdate(0.75f);
        }
        Assert.Equal((position, scale), (thing.Position.X, thing.LocalScale.X));
    }

    [Fact]
    public void An_arc_bends_to_the_side()
    {
        Begin(new CTweenPosition { toV3 = new(10, 0, 0), bezierLineType = BezierLineType.Plane }).doUpdate(0.25f);
        // On the straight line X would be 2.5 and Z would be 0 at this moment.
        Assert.Near(new(3.25f, 0, -2.25f), thing.Position);
    }

    /// <summary>
    /// The first path is 1 + 3 = 4 long, so half of it ends 1 along the second leg. A time of 1.25
    /// means a length of 5 and runs on in the last direction to Z = 4. The other rows have legs of
    /// no length or a single point, where a division by the length would give no number.
    /// </summary>
    [Theory]
    [InlineData("0 0 0|1 0 0|1 0 3", 0.5f, "1 0 1")]
    [InlineData("0 0 0|1 0 0|1 0 3", 1.25f, "1 0 4")]
    [InlineData("0 0 0|1 0 0|1 0 0", 1, "1 0 0")]
    [InlineData("2 0 0|2 0 0", 0.5f, "2 0 0")]
    [InlineData("2 0 0", 0.5f, "2 0 0")]
    public void Points_are_passed_at_constant_speed_and_a_path_of_no_length_is_safe(string points, float time, string expected)
    {
        Begin(new CTweenPosition { isMultiPointTween = true, PositionList = [.. points.Split('|').Select(Point)] })
            .doUpdate(time);
        Assert.Near(Point(expected), thing.Position);

        static Vector3 Point(string text) => CommonTools.StringToVector3(text.Replace(' ', ','));
    }

    [Fact]
    public void A_pose_tween_follows_its_moving_end_and_a_camera_zooms_out_and_back()
    {
        var camera = thing.Add<Camera>();
        var goal = new SceneObject("goal") { Euler = new(0, 90, 0) };
        // A random bend changes the way but must not change the end.
        Begin(new CTweenTransform { fromT = new SceneObject("start"), toT = goal, bezierLineType = BezierLineType.Random });
        Begin(new CTweenFieldOfView { toV1 = 30, reverseType = ReverseType.Mirror_Reverse });
        run.Play(0.5f);
        Assert.Equal(30, camera.FieldOfView, tolerance: 0.01);
        // The goal moves after half the time, so the tween has to read it anew and not keep the
        // place it had at the start.
        goal.Position = new(3, 4, 5);
        run.Play(0.6f);
        Assert.Near(goal.Position, thing.Position);
        Assert.Near(Vector3.UnitX, thing.Forward);
        // The mirror has brought the view from 60 to 30 at half time and back to 60 at the end.
        Assert.Equal(60, camera.FieldOfView);
    }

    [Fact]
    public void Slerp_takes_the_shortest_arc_unless_asked_otherwise()
    {
        // A quaternion and its negative are the same rotation, so -turn is still 10 degrees away.
        // Half the short way is 5, and half the long way is 10 + 350 / 2 = 185.
        var turn = Quaternion.FromEuler(0, 10, 0);
        Assert.Equal(5, AbsTween.SLerp(Quaternion.Identity, -turn, 0.5f).Euler.Y, tolerance: 0.01);
        Assert.Equal(185, AbsTween.SLerp(Quaternion.Identity, -turn, 0.5f, isBigAngle: true).Euler.Y, tolerance: 0.01);
        // Between equal rotations there is no long way round, so the first is returned even when
        // it is asked for.
        Assert.Equal(turn, AbsTween.SLerp(turn, -turn, 0.5f, isBigAngle: true));
    }

    [Fact]
    public void A_path_is_timed_by_points_or_by_length()
    {
        Vector3[] points = [Vector3.Zero, new(10, 0, 0), new(10, 0, 30)];
        int reached = -1;
        var curve = new PositionCurve { SetIndexAction = index => reached = index };
        curve.AddKey(points);
        // AddKey gives each leg the same share of time, so 0.75 is the middle of the second leg
        // although that is three times as long.
        Assert.Near(new(10, 0, 15), At(0.75f));

        Assert.Equal(40, curve.AddKeyOfConnection(points, null));
        // By length 0.625 of 40 is 25, which is 15 into the second leg. The expected 15.02 allows
        // for the curve being an approximation.
        Assert.Near(new(10, 0, 15.02f), At(0.625f));
        // The second point lies at 10 / 40 = 0.25 of the length, where percentCurve is 1. Passing
        // it has reported index 1.
        Assert.Equal((1, 0, 1), (reached, curve.percentCurve.Evaluate(0.25f), MathF.Round(curve.percentCurve.Evaluate(0.1f), 4)));

        // The second leg is marked as not connected, so it adds no length and the path ends at the
        // second point.
        Assert.Equal(10, curve.AddKeyOfConnection(points, [true, false]));
        Assert.Near(points[1], At(1));

        curve.Clear();
        // A single key must answer for any progress.
        curve.AddKey([points[2]]);
        Assert.Near(points[2], At(0.5f));

        Vector3 At(float p)
        {
            curve.Evaluate(p, out var position, out var normal);
            Assert.Equal(Vector3.UnitY, normal);
            return position;
        }
    }

    [Fact]
    public void A_rotation_curve_clamps_at_its_ends_and_sorts_its_key_frames()
    {
        var curve = new RotationCurve();
        // With one key the rotation is the same everywhere, also before the key.
        curve.AddKey(new RotationKey(1, Quaternion.FromEuler(0, 100, 0)));
        Assert.Equal(100, curve.Evaluate(0.3f).Euler.Y, tolerance: 0.01);
        // This key comes earlier than the one already there, so it must be sorted in. At 0.7 the
        // turn is (0.7 - 0.5) / 0.5 = 0.4 of 100 degrees, and 0 and 2 lie outside the keys and
        // take the nearest one.
        curve.AddKey(new RotationKey(0.5f, Quaternion.Identity));
        Assert.Equal([0, 40, 100], new[] { 0, 0.7f, 2 }.Select(p => MathF.Round(curve.Evaluate(p).Euler.Y)));
    }
}
