/*
 * Checks how the view answers the mouse, touches, blows, shakes, clips and the hero's death. Tests
 * of the look alone use a ShootingRange, while those in which a script moves the hero or the
 * camera use a MissionRun. The hero starts facing along x, which is a yaw of 90, so most expected
 * angles are written as 90 plus a turn. Send takes a step along with its event, so a view read
 * after it already shows the answer.
 */
namespace Linxi.Game.Tests;

public sealed class CameraTests
{
    static Vector3 View(ShootingRange range) => range.Rig.mainCameraTrans.Forward;

    [Theory]
    [InlineData(1, 30)]
    [InlineData(0, 15)]
    [InlineData(2, 45)]
    public void The_mouse_turns_the_view_wholly_in_its_own_step(float setting, float degrees)
    {
        using var range = new ShootingRange(before: () => Profile.sensitive = setting);
        range.Send(InputEvent.MouseMoved(new(500, 0)));
        // 500 counts turn by 15 degrees plus 15 for each unit of the setting: 15, 30 and 45 for 0,
        // 1 and 2.
        Assert.Equal(90 + degrees, View(range).Yaw, 0.05f);
        range.Play(1);
        // Nothing may trickle in later, as it would if the turn were smoothed.
        Assert.Equal(90 + degrees, View(range).Yaw, 0.05f);

        range.Send(InputEvent.MouseMoved(new(0, -500)));
        Assert.Equal(degrees, View(range).Pitch, 0.05f);
        // Hundreds of degrees in each of the three cases, so the view must stop at its limit of 60
        // upwards.
        range.Send(InputEvent.MouseMoved(new(0, 9000)));
        Assert.Equal(-60, View(range).Pitch, 0.01f);
    }

    [Fact]
    public void The_look_is_finer_in_a_zoom_and_dropped_while_it_is_locked_or_turned()
    {
        using var range = new ShootingRange("M21");
        range.Aim();
        range.Send(InputEvent.MouseMoved(new(500, 0)));
        // The turn shrinks with the field of view: 30 * 10.98 / 45 = 7.32 degrees instead of 30.
        Assert.Equal(90 + 30 * 10.98f / 45, View(range).Yaw, 0.05f);

        range.Rig.TurnTo(Vector3.Zero, 0.5f);
        // The 25 moves take less than the half second of the turn, so all of them fall within it
        // and must be dropped.
        for (int i = 0; i < 25; i++)
            range.Send(InputEvent.MouseMoved(new(500, 0)));
        range.Play(0.5f);
        range.Rig.canMove.Hold(range.Rig);
        range.Send(InputEvent.MouseMoved(new(500, 0)));
        Assert.Equal(90, View(range).Yaw, 0.01f);
    }

    /// <summary>
    /// A tenth of the drag counts in full, and the rest is a speed that adds at most 4, all times
    /// 1.2. 5 units give (0.5 + 2.5) * 1.2 = 3.6 degrees, and 100 give (10 + 4) * 1.2 = 16.8.
    /// </summary>
    [Theory]
    [InlineData(5, 0.6f * 5 * 1.2f)]
    [InlineData(100, (0.1f * 100 + 4) * 1.2f)]
    public void A_drag_on_the_pad_turns_partly_at_once_and_partly_by_a_capped_speed(float units, float degrees)
    {
        using var range = new ShootingRange();
        var crosshair = (GameAimPointNormal)range.Gun.aimPoint!;
        GameMenu.INSTANCE!.touchPadLeft.OnDrag(new Vector2(units / GameCameraTouchPad.DragFactor, 0));
        // Read before any step, since the crosshair closes again with time. 100 units open it to 1
        // + 0.5 * 10 / 20 = 1.25.
        Assert.Equal(1 + 0.5f * MathF.Sqrt(units) / 20, crosshair.arrowScale, 0.001f);
        range.Play(1);
        Assert.Equal(90 + degrees, View(range).Yaw, 0.01f);
    }

    [Fact]
    public void The_crosshair_sits_by_the_accuracy_and_closes_from_3_in_two_thirds_of_a_second()
    {
        using var range = new ShootingRange();
        var crosshair = (GameAimPointNormal)range.Gun.aimPoint!;
        Assert.All(crosshair.spriteTrans,
            arm => Assert.Equal((15, new Vector3(4.2f, 17, 1)), (arm.LocalPosition.Y, arm.LocalScale)));
        crosshair.Shoot(4);
        // The exact comparison can end the wait only because the scale stops at 1 and doesn't just
        // come near it.
        Assert.Equal(2 / 3f, range.Until(() => crosshair.arrowScale == 1), 0.03f);
    }

    [Fact]
    public void Handing_the_yaw_between_body_and_camera_never_moves_the_view()
    {
        using var range = new ShootingRange();
        range.Send(InputEvent.MouseMoved(new(500, 300)));
        var view = View(range);
        (Action Exchange, float Body)[] cases =
        [
            (range.Rig.ExchangeCameraAngleY180, 300),
            (range.Rig.ExchangeCameraAngleY, 120),
            (range.Rig.ExchangeCameraAngleYInverse, 0),
        ];
        // The order matters, because each exchange starts from what the last one left. The view is
        // at 90 + 30 = 120: the body first takes 120 + 180 = 300, then 120, then 0 with the camera
        // carrying the whole yaw.
        foreach (var (exchange, body) in cases)
        {
            exchange();
            Assert.Equal(body, range.Hero.Owner.Euler.Y, 0.05f);
            Assert.Equal(0, view.AngleTo(View(range)), 0.01f);
        }
    }

    [Fact]
    public void A_clip_moves_the_eye_beside_the_players_own_look_and_brings_it_back()
    {
        using var range = new ShootingRange();
        GameCameraAnimation.INSTANCE!.Play("LookRound");
        range.Play(1);
        // The clip adds about 52 degrees after a second. Once it has ended, only the 30 degrees of
        // the mouse may remain.
        Assert.Equal(90 + 52, View(range).Yaw, 3f);
        range.Send(InputEvent.MouseMoved(new(500, 0)));
        range.Play(3);
        Assert.Equal(90 + 30, View(range).Yaw, 0.1f);
    }

    [Fact]
    public void A_counted_shake_is_quiet_for_a_cycle_and_ends_at_rest()
    {
        using var range = new ShootingRange();
        var shake = range.Rig.cameraShake;
        shake.StartShake(0, 0.1f, 0, 0.1f, 10, 3);
        Assert.Equal(0.11f, range.Until(() => shake.Owner.LocalPosition != Vector3.Zero), 0.015f);
        // Counted from the first movement, not from StartShake, so the whole shake lasts about
        // half a second.
        Assert.Equal(0.4f, range.Until(() => !shake.On), 0.04f);
        // Exactly zero, or the eye would drift a little with each shake.
        Assert.Equal(Vector3.Zero, shake.Owner.LocalPosition);
    }

    /// <summary>
    /// The force loses 100 a step and each step turns by a sixtieth of it: four steps from 400 make
    /// 1000 / 60 = 16.7 degrees, and one step from -400 makes -6.7.
    /// </summary>
    [Theory]
    [InlineData(400, (400 + 300 + 200 + 100) / 60f)]
    [InlineData(-400, -400 / 60f)]
    public void A_blow_spins_the_view_for_a_few_steps_and_it_springs_back(float force, float degrees)
    {
        using var range = new ShootingRange();
        range.Rig.ApplyForce(new(0, force, 0));
        range.Step(force > 0 ? 4 : 1);
        // Dividing by the signed angle lets one range serve both directions. It allows a fifth
        // less, as the spring already pulls back.
        Assert.InRange((View(range).Yaw - 90) / degrees, 0.8f, 1);
        range.Play(2);
        Assert.Equal(90, View(range).Yaw, 0.001f);
    }

    [Fact]
    public void The_dead_hero_falls_to_the_ground_looking_away_from_the_blow()
    {
        using var range = new ShootingRange();
        range.Hero.Hit(1000, isRight: true);
        // The mouse of a dead hero must not turn the view, which the angle below would show.
        range.Send(InputEvent.MouseMoved(new(500, 500)));
        range.Play(5);
        Assert.Near(new(0, -2, -3), range.Rig.mainCameraTrans.LocalPosition, 0.01f);
        Assert.Equal(0, View(range).AngleTo(Vector3.UnitZ), 0.1f);
    }

    [Fact]
    public void The_script_goes_on_after_each_flight_of_the_camera()
    {
        // The same flight twice: the second can only start, and the mission only end, if the first
        // one hands the script on.
        using var run = new MissionRun(Script.Item("Views/TwoAlleys") + Script.Item("Views/TwoAlleys"));
        Assert.True(run.PlayToEnd(within: 30));
    }

    [Fact]
    public void The_head_gives_way_to_a_kerb_and_comes_to_rest()
    {
        using var run = new MissionRun(Script.Move("20,0,8", "<S>5</S>") + Script.LongWait);
        var head = Assert.Single(Scene.All<GameHeadBob>()).Owner;
        float lowest = 0;
        // The condition is called while the run goes on, so it also serves to record the deepest
        // dip on the way.
        run.Until(() =>
        {
            lowest = Math.Min(lowest, head.LocalPosition.Y);
            return run.Hero.Owner.Position.X > 19;
        });
        Assert.InRange(lowest, -0.2f, -0.05f);
        run.Play(1);
        Assert.Equal(0, head.LocalPosition.Y);
    }

    [Fact]
    public void A_camera_chases_its_target_in_slow_motion_and_gives_the_view_back_when_it_is_gone()
    {
        using var run = new MissionRun();
        var target = new SceneObject("target") { Position = new(30, 3, 0) };
        var own = run.Rig.sceneCamera;
        var chase = CameraFollowEffect.Create(target, scale: 0.5f, speed: 10)!;
        // While one chase lives, a second gets null.
        Assert.Null(CameraFollowEffect.Create(target, scale: 0.5f, speed: 10));
        run.Play(1);
        Assert.Equal((0.5f, false), (Time.Scale, own.On));
        // A second at half speed is half a second for the chase, which at speed 10 covers 5.
        Assert.Equal(5, chase.Owner.Position.X, 0.5f);

        target.Destroy();
        run.Play(0.5f);
        Assert.Equal((1f, true, true), (Time.Scale, own.On, chase.IsDestroyed));
        Assert.True(run.Weapon.On);
    }

    [Fact]
    public void The_view_falls_and_gets_up_is_thrown_back_and_returns()
    {
        using var range = new ShootingRange();
        // The position is copied as a value while eye stays the moving object, so rest remains the
        // place to return to.
        var (eye, rest) = (range.Rig.mainCameraTrans, range.Rig.mainCameraTrans.Position);
        range.Rig.TweenParentBackward(2, 0.2f);
        range.Play(0.2f);
        // The first 0.2 seconds carry the eye 2 back; the 0.4 seconds after that bring it home.
        Assert.Near(rest - eye.Forward * 2, eye.Position, 0.1f);
        range.Play(0.4f);
        Assert.Near(rest, eye.Position, 0.01f);

        range.Rig.TweenToGround(eye.Right);
        range.Play(1.5f);
        Assert.InRange(rest.Y - eye.Position.Y, 1.9f, 2.2f);
        range.Rig.TweenToUp();
        range.Play(2.2f);
        Assert.Near(rest, eye.Position, 0.01f);
        Assert.Equal(90, View(range).Yaw, 0.1f);
        range.Send(InputEvent.MouseMoved(new(500, 0)));
        // The mouse must have its full effect again after getting up: 90 + 30.
        Assert.Equal(120, View(range).Yaw, 0.1f);
    }

    [Fact]
    public void The_view_of_the_dead_stays_before_a_wall_behind_him()
    {
        using var range = new ShootingRange();
        var wall = ShootingRange.Plate(-2.5f, "SceneCollider");
        wall.Layer = Layers.Named("Scene");
        range.Step();
        range.Rig.TweenToGround(Vector3.UnitX);
        range.Play(1.5f);
        // Without the wall the eye would fall 3 back, past the wall at -2.5.
        Assert.InRange(range.Rig.mainCameraTrans.Position.X, -1.3f, -0.5f);
    }

    [Fact]
    public void A_drag_turns_the_body_after_a_change_of_rotation()
    {
        using var range = new ShootingRange();
        range.Rig.ChangeHorizontalRotation();
        range.Rig.OnCameraTouchMove(new Vector2(100, 0));
        // Read after the drag, so the part that turns at once is left out and only the capped 4 *
        // 1.2 = 4.8 degrees remain.
        float before = range.Hero.Owner.Euler.Y;
        range.Play(1);
        Assert.Equal(4 * 1.2f, range.Hero.Owner.Euler.Y - before, 0.01f);
    }

    [Fact]
    public void A_stick_walks_the_hero_where_a_thumb_pushes_it()
    {
        using var run = new MissionRun(Script.Item("SetPieces") + Script.LongWait);
        run.Play(0.5f);
        // The interface has its origin in the middle, so this is 200 from the left edge and 300
        // from the bottom.
        var thumb = new Vector2(200 - UICamera.Width / 2, 300 - UICamera.Height / 2);
        run.Send(InputEvent.Touch(InputKind.TouchDown, 1, UICamera.ToPixels(thumb)));
        run.Play(0.2f);
        // A thumb that only rests on the stick must not walk the hero.
        Assert.Equal(0, run.Hero.Owner.Position.X, 0.01f);
        run.Send(InputEvent.Touch(InputKind.TouchMoved, 1, UICamera.ToPixels(thumb + new Vector2(0, 60))));
        // Max calls the lambda 30 times, and each call takes a step of the game, so this walks for
        // half a second and keeps the widest sway.
        float sway = Enumerable.Range(0, 30).Max(_ =>
        {
            run.Step();
            return run.Rig.gunBob.Owner.LocalPosition.Length();
        });
        Assert.Equal(3, run.Hero.Owner.Position.X, 0.2f);
        Assert.True(sway > 0.02f, "the weapon doesn't bob");
        run.Send(InputEvent.Touch(InputKind.TouchUp, 1, UICamera.ToPixels(thumb + new Vector2(0, 60))));
        run.Play(0.5f);
        // Still 3, so lifting the thumb stops the hero at once.
        Assert.Equal(3, run.Hero.Owner.Position.X, 0.2f);
    }
}
