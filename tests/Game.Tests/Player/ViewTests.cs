/*
 * Tests the two camera takeovers: `CameraDragFocus`, which flies along a path, and `CameraFocus`,
 * which shows a target in a chosen style with a caption. `Fly` and `CameraLook` put requests in a
 * queue, and only one view plays at a time. Each calls its end action once and hands camera,
 * weapon, controls, menus and time back. `HasView` sums up that returned state and closes most
 * tests. The remaining ones cut a view short by death, victory, quitting, a stopped node or a lost
 * target.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Scripted views: flights along a path, and shots of things between black-outs.</summary>
public sealed class ViewTests
{
    /// <summary>
    /// Two stretches with a gap: up from height 3 to 30 at X = 0, then 40 units along Z at X = 200.
    /// The long delay of the second node keeps it active so that its start can be seen.
    /// </summary>
    const string Route = """
        <CameraDragFocusNode name="flight" isStartHere="true" moveToDuration="3" focusDuration="1" backDuration="3" next="after">
          <ZombiePath/> <Point id="hero" at="0 3 0" to="up"/> <Point id="up" at="0 30 0"/>
          <Point id="far" at="200 30 0" to="end"/> <Point id="end" at="200 30 40"/>
        </CameraDragFocusNode>
        <ActionNode name="after" delayTime="99"/>
        """;

    /// <summary>
    /// These read the current instance at each use, so they stay valid after another scene is
    /// loaded.
    /// </summary>
    static CameraDragFocus Flight => CameraDragFocus.INSTANCE!;
    static CameraFocus Focus => CameraFocus.INSTANCE!;
    static SceneObject Eye => ScreenEffect.INSTANCE!.includeCams[0].Owner;
    static bool IsAsking => CameraFocusUI.INSTANCE!.clickToContinue.Active;

    /// <summary>
    /// True when the player has everything back: scene camera and weapon camera on, free movement,
    /// normal speed, visible and open controls, no takeover and no screen effect. Something new
    /// that a view takes away should be added here.
    /// </summary>
    static bool HasView(MissionRun run) => run.Rig.sceneCamera.On && run.Weapon.On && run.Rig.canMove.IsOpen && Time.Speed == 1
        && GameMenu.INSTANCE is { gameController: { panel.Alpha: 1, canControl.IsOpen: true }, status.Alpha: 1 }
        && !CameraTakeover.IsRunning && ScreenEffect.INSTANCE!.PeekEffect == CEffect.NoEffect;

    /// <summary>
    /// Queues a flight from the origin to a point `length` to the side of the eye. The three phases
    /// last `seconds` each. With a length of 0 the points stay unconnected, which gives a path
    /// without a way. The map must be rebuilt after the nodes are set and before the task starts.
    /// </summary>
    static void Fly(float length, Action? end, float seconds = 1, CameraDragFocus.Method method = default)
    {
        var path = new SceneObject("path").Add<ZombiePath>();
        path.AddNode(default, "from");
        path.AddNode(ShootingRange.Eye + Vector3.UnitZ * length, "to");
        if (length > 0) path.Connect("from", "to");
        path.RebuildMap();
        Flight.StartTask(path, seconds, seconds, seconds, isSkipBack: false, isSmoothStartEnd: false, method, end);
    }

    [Fact]
    public void A_flight_cuts_over_gaps_and_the_graph_goes_on_when_the_hero_has_the_view_again()
    {
        using var range = new ShootingRange(events: Script.Item("Rain") + Script.Item("Graph", blocks: false, delay: 3),
            files: GraphRun.Graph(Route));
        range.Until(() => Flight.isPlaying);
        // A click during the flight must not be kept as a shot; the test ends by checking that
        // none was fired.
        range.Tap(Key.MouseLeft);
        HashSet<float> places = [];
        Assert.Equal(3, range.Until(() =>
        {
            places.Add(Eye.Position.X);
            return Eye.Position.Z > 39.5f;
        }), 0.8);
        // Only the two X values of the stretches were ever seen, so the camera jumped over the gap
        // and did not glide.
        Assert.Equal([0, 200], places);
        Assert.True(Eye.Forward.AngleTo(Vector3.UnitZ) < 1);
        // The rain moves along with the camera, not with the hero.
        Assert.Equal(200, Scene.All<RainManager>().Single().Owner.Position.X);

        range.Until(() => Eye.Position.X == 0);
        var after = GraphRun.Node("after");
        float nearest = float.MaxValue;
        // The distance is overwritten in each step, so what remains is the one from the last step
        // of the flight: the camera has to end within 0.5 of the hero's own.
        while (Flight.isPlaying)
        {
            Assert.False(after.isActive);
            nearest = Vector3.Distance(Eye.Position, range.Rig.mainCameraTrans.Position);
            range.Step();
        }
        Assert.InRange(nearest, 0, 0.5f);
        // The next node may start only after the flight is over, and then within one step.
        range.Step();
        Assert.True(after.isActive && HasView(range));
        Assert.Empty(range.Shots);
    }

    [Fact]
    public void Each_easing_has_its_course_and_only_a_long_way_is_sped_up()
    {
        using var range = new ShootingRange();
        // For a way of 100, the first 90 take 18 of 28 time units (5 per unit) and the last 10
        // take 10. For 20, the first 16 take 3.2 and the last 4 take 4. A way of 4 has no fast
        // part and no curve.
        Assert.Equal(0.9f, CameraDragFocus.FastFocusCurve(100)!.Evaluate(18 / 28f), 0.001f);
        Assert.Equal(0.8f, CameraDragFocus.FastFocusCurve(20)!.Evaluate(3.2f / 7.2f), 0.001f);
        Assert.Null(CameraDragFocus.FastFocusCurve(4));
        // One value per easing at half time, in the order of the enum: 0.293 is 1 - cos 45°, 0.707
        // is sin 45° and 0.969 is 1 - 1/32.
        Assert.Equal([0.5f, 0.5f, 0.293f, 0.707f, 0.5f, 0.969f],
            Enum.GetValues<CameraDragFocus.Method>().Select(method => MathF.Round(Flight.Sample(0.5f, method), 3)));
    }

    /// <summary>
    /// No time, no way, and a normal short flight: three phases of 0.5 s make 1.5 s.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 0)]
    [InlineData(0, 2, 0)]
    [InlineData(3, 0.5f, 1.5f)]
    public void Flights_without_time_or_way_end_soon(float length, float seconds, float lasts)
    {
        using var range = new ShootingRange();
        int ends = 0;
        Fly(length, () => ends++, seconds, CameraDragFocus.Method.FastFocus);
        Assert.Equal(lasts, range.Until(() => ends > 0), 0.15);
        // The extra second would reveal an end action that is called twice.
        range.Play(1);
        Assert.True(ends == 1 && HasView(range));
    }

    [Fact]
    public void Views_wait_for_each_other_and_each_end_comes_once()
    {
        using var range = new ShootingRange();
        List<string> ends = [];
        var dummy = Dummy.Ahead(20).Owner;
        Fly(30, () => ends.Add("first"));
        Focus.CameraLook(dummy, CameraFocusStyle.LINEAR, "one", fendAction: () => ends.Add("shots"), duration: 1);
        Fly(30, () => ends.Add("second"));
        Focus.CameraLook(dummy, CameraFocusStyle.ROTATE, "two", fendAction: () => ends.Add("shots, too"), duration: 1);
        range.Until(() =>
        {
            Assert.False(Flight.isPlaying && Focus.isPlaying);
            return ends.Count == 4;
        });
        range.Play(1);
        // Sorted before comparing, because the test fixes only that each end comes once and not
        // how flights and shots alternate.
        Assert.Equal(["first", "second", "shots", "shots, too"], ends.Order());
        Assert.True(HasView(range));
    }

    [Fact]
    public void Five_styles_in_a_queue_and_each_keeps_its_target_in_view()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(20).Owner;
        foreach (var style in Enum.GetValues<CameraFocusStyle>())
        {
            // This style reads the two vectors as angles, the others as positions.
            bool isAngle = style == CameraFocusStyle.CUSTOM_ROTATION_VALUE;
            Focus.CameraLook(dummy, style, $"{style}", duration: 0.5f, showTime: 0.2f,
                fromV3: isAngle ? new(0, -40, 0) : new(0.3f, 1, 8), toV3: isAngle ? new(0, 40, 0) : new(0.7f, 1, 6));
        }
        HashSet<string> captions = [];
        range.Until(() =>
        {
            // Before the first caption the queue has not started, so having no focus camera above
            // the eye counts as the end only afterwards.
            if (Eye.GetAbove<CameraFocus>() == null) return captions.Count > 0;
            captions.Add(CameraFocusUI.INSTANCE!.label.Text);
            // Measured to a point 2 units above the dummy's origin, with 25 degrees allowed.
            Assert.InRange(Eye.Forward.AngleTo(dummy.Position + Vector3.UnitY * 2 - Eye.Position), 0, 25);
            return false;
        });
        // A superset, as the label may also have shown other texts in between.
        Assert.Superset(Enum.GetNames<CameraFocusStyle>().ToHashSet(), captions);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void A_held_shot_waits_for_the_player_who_can_pause_and_whose_click_is_no_shot(Key key)
    {
        using var range = new ShootingRange();
        int ends = 0;
        Focus.CameraLook(Dummy.Ahead(20).Owner, CameraFocusStyle.ROTATE, "look", isPauseForEvent: true, () => ends++,
            duration: 1);
        range.Play(1);
        // Pressed before the question appears, the key must not answer it in advance.
        range.Tap(key);
        range.Until(() => IsAsking);
        range.Play(3);
        // While the question stands, time is stopped and the shot does not end.
        Assert.Equal((0, 0), (ends, Time.Speed));

        // Opens the pause menu over the question. A key pressed there belongs to the menu and must
        // leave the question open.
        range.Tap(Key.Escape);
        range.Tap(key);
        range.Play(1);
        Assert.True(IsAsking);
        // The key may already have closed the menu, and another Escape would then open it again.
        if (GameMenu.INSTANCE!.pauseMenu.IsOpen) range.Tap(Key.Escape);
        range.Play(0.5f);

        // The key that answers is held until the view is back, and must not fire then. Only a new
        // press shoots.
        range.Press(key);
        range.Until(() => ends == 1, within: 2);
        range.Play(1);
        range.Release(key);
        Assert.True(HasView(range));
        Assert.Empty(range.Shots);
        range.Shoot();
        Assert.Single(range.Shots);
    }

    [Theory]
    [InlineData("sights")]
    [InlineData("syringe")]
    [InlineData("slow motion")]
    public void A_view_first_ends_aiming_and_an_injection(string aid)
    {
        using var range = new ShootingRange("AUG");
        if (aid == "sights") range.Aim();
        else range.Weapons.InjectClick();
        // 0.5 s falls into the raising of the sights or the injection itself, 3.5 s into the slow
        // motion that follows it.
        range.Play(aid == "slow motion" ? 3.5f : 0.5f);
        int ends = 0;
        Focus.CameraLook(Dummy.Ahead(20).Owner, CameraFocusStyle.LINEAR, fendAction: () => ends++, duration: 1);
        Assert.Equal(2.4f, range.Until(() => ends == 1), 0.4f);
        range.Play(1.5f);
        // This includes normal speed, so the slow motion has been ended and not merely
        // interrupted.
        Assert.True(HasView(range));
        Assert.Equal((false, GameCameraController.NormalFov), (range.Gun.isAimed, range.Fov));
        range.Shoot();
        Assert.Single(range.Shots);
    }

    [Fact]
    public void A_target_that_is_gone_ends_its_shot()
    {
        using var range = new ShootingRange();
        int ends = 0;
        var target = new SceneObject("target") { Position = new(20, 0, 0) };
        Focus.CameraLook(target, CameraFocusStyle.LINEAR, isPauseForEvent: true, fendAction: () => ends++);
        range.Play(2);
        // Shows that the camera had really reached the target before it is destroyed.
        Assert.InRange(Vector3.Distance(Eye.Position, target.Position), 3, 12);
        target.Destroy();
        // Nobody clicks here: losing the target has to end even a shot that waits for the player.
        // The next request names a target already gone and must end as well.
        range.Until(() => ends == 1, within: 2);
        Focus.CameraLook(target, CameraFocusStyle.ROTATE, fendAction: () => ends++);
        range.Until(() => ends == 2, within: 3);
    }

    [Fact]
    public void His_walk_and_the_clock_wait_while_he_has_no_view()
    {
        using var run = new MissionRun(Script.Move("40,0,0", delay: 1) + Script.LongWait, Script.Goal(StgType.TTime, 60));
        run.Until(() => run.Hero.Owner.Position.X > 5);
        Fly(30, null, seconds: 2);
        run.Until(() => Flight.isPlaying);
        // Two steps let the walk and the clock come to rest before their values are taken.
        run.Step(2);
        var (place, clock) = (run.Hero.Owner.Position, GameMenu.INSTANCE!.gameInfomation.counter);
        run.Play(5);
        // Three phases of 2 s make 6 s, so after 5 s the flight still runs and the comparison is
        // made within it.
        Assert.True(Flight.isPlaying);
        Assert.Equal((place, clock), (run.Hero.Owner.Position, GameMenu.INSTANCE!.gameInfomation.counter));
        Assert.Equal(4, run.Until(() => run.Hero.Owner.Position.X > 39), 1.2);
        Assert.True(HasView(run));
    }

    [Fact]
    public void A_stopped_node_gives_the_view_back()
    {
        using var range = new ShootingRange(events: Script.Item("Graph", blocks: false, delay: 3), files: GraphRun.Graph(Route));
        range.Until(() => Flight.isPlaying);
        range.Play(1);
        // Stopped in the middle of the flight, the node must undo the takeover itself, since the
        // flight's normal end never comes.
        GraphRun.Node("flight").ForceStop();
        range.Play(0.5f);
        Assert.True(HasView(range));
    }

    // The whole view lasts 7 s: the flight 4 s and two shots, the last of which waits for a click.
    [Theory]
    [InlineData("die", 0.1f)]
    [InlineData("die", 1.5f)]
    [InlineData("die", 3.2f)]
    [InlineData("die", 4.3f)]
    [InlineData("die", 5)]
    [InlineData("die", 9)]
    [InlineData("quit", 0.1f)]
    [InlineData("quit", 2)]
    [InlineData("quit", 4.3f)]
    [InlineData("quit", 9)]
    [InlineData("win", 2)]
    [InlineData("win", 9)]
    public void However_the_mission_ends_in_a_view_its_result_comes_and_the_next_one_is_normal(string how, float after)
    {
        using var run = new MissionRun();
        // Three phases of 1.3 s give the 4 s of the flight. The times in the cases fall into its
        // phases, into the shots and, at 9, into the wait for the click.
        Fly(30, null, seconds: 1.3f);
        Focus.CameraLook(run.Hero.Owner, CameraFocusStyle.LINEAR, duration: 1);
        Focus.CameraLook(run.Hero.Owner, CameraFocusStyle.ROTATE, isPauseForEvent: true, screenEffect: CEffect.ScreenNoise1,
            duration: 1);
        run.Play(after);
        if (how == "die") run.Hero.Hit(9999, isRight: true);
        else if (how == "win") run.Hero.MissionCompleted();
        else run.GiveUp();
        run.Until(() => GameMenu.INSTANCE!.endMenu.Owner.Active, within: 6);
        // The result has to stop both views, including those still in the queue, and only a win
        // counts as complete.
        Assert.Equal((how == "win", false, false), (Constants.IsMissionComplete, Flight.isPlaying, Focus.isPlaying));
        Assert.True(run.Rig.sceneCamera.On && Time.Speed == 1);

        // Plays on into a second mission, where anything left over from the broken view would show
        // as a missing control, a wrong speed or a dead trigger.
        Trial.ReturnToMenu(run);
        MissionRun.Choice().Start(["M629"]);
        run.Until(() => Trial.HasBegun);
        run.Play(2);
        Assert.True(HasView(run));
        run.Tap(Key.MouseLeft);
        run.Step(2);
        // Five rounds left prove that the click reached the new weapon as a shot.
        Assert.Equal(5, run.Weapon.currentClipBullet);
    }
}
