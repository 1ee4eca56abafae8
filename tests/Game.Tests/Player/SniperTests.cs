/*
 * Checks the sniper rifle's scope: entering, zooming and leaving it, and what a shot does
 * meanwhile. The tests play a `ShootingRange` and compare three signs of the scope, which have to
 * change together: the field of view (45 without it), the visibility of the gun model and the
 * screen effect. Input comes as keys, wheel notches and touches, because each can change the zoom
 * or the aim by its own way.
 */
namespace Linxi.Game.Tests;

public sealed class SniperTests
{
    static bool ShowsModel(ShootingRange range) => range.Gun.Owner.Find("gun")!.ActiveInScene;

    [Fact]
    public void The_first_aim_shows_the_scope_at_full_zoom_and_leaving_it_is_at_once()
    {
        using var range = new ShootingRange("M21");
        Assert.Equal(CEffect.NoEffect, ScreenEffect.INSTANCE!.PeekEffect);
        range.Aim();
        Assert.Equal(10.98f, range.Fov, 0.01f);
        Assert.Equal((false, CEffect.AimHigh), (ShowsModel(range), ScreenEffect.INSTANCE.PeekEffect));
        Assert.Equal("4.0X", Scene.All<GameScopeRegulator>().Single().zoomRateLabel.Text);

        range.Shoot();
        range.Tap(Key.MouseRight);
        // Read straight after the click with no time played, so any gradual zoom back to 45 would
        // fail here.
        Assert.Equal((45, true, CEffect.NoEffect), (range.Fov, ShowsModel(range), ScreenEffect.INSTANCE.PeekEffect));
    }

    [Theory]
    [InlineData("""<Object template="Effect/MuzzleFlash"/>""")]
    [InlineData("""
        <Object> <MuzzleFlashParticles particles="."/> <ParticleSystem path="Muzzle/Sniper" playWhenEnabled="false"/> </Object>
        """)]
    public void The_flash_of_a_shot_through_the_scope_does_not_wait_for_the_model_to_come_back(string flash)
    {
        using var range = new ShootingRange("M21", files: ("bundles/M21/M21_Muzzle.xml", flash));
        var flame = range.Gun.Owner.GetBelow<MuzzleFlash>()!.Owner.GetBelow<Renderer>()!;
        // A particle flash counts as burning while particles live, any other renderer while it
        // runs.
        bool Burns() => flame is ParticleSystem particles ? particles.IsAlive : flame.IsRunning;
        range.Press(Key.MouseLeft);
        // Proves that this flash can burn at all; otherwise the final check for no flame would
        // pass for nothing.
        Assert.True(Burns());
        range.Release(Key.MouseLeft);

        range.Aim();
        range.Play(1);
        range.Shoot();
        range.Press(Key.MouseRight);
        // The second shot was fired while the model was hidden. Its flash must not start when the
        // model reappears.
        Assert.Equal((2, true, false), (range.Shots.Count, ShowsModel(range), Burns()));
    }

    [Fact]
    public void The_wheel_zooms_but_neither_leaves_the_scope_nor_changes_the_weapon()
    {
        using var range = new ShootingRange("M21,M629");
        range.Aim();
        // Enough notches to run into the lower zoom limit of 1.3. The second weapon is carried so
        // that a wrong switch would show.
        for (int i = 0; i < 15; i++)
            range.Send(InputEvent.Wheel(-1));
        range.Play(3);
        Assert.Equal(("M21", true), (range.Gun.weaponName, range.Gun.isAimed));
        Assert.Equal(GameCameraController.FovAt(1.3f), range.Fov, 0.01f);
    }

    [Fact]
    public void A_finger_that_drags_the_dial_to_its_bottom_leaves_the_scope()
    {
        using var range = new ShootingRange("M21");
        range.Aim();
        // The knob lies right of the centre by 340/640 of the screen height, at 0.7 of the height.
        // Subtracting 0.45 takes it to 0.25, the dial's bottom.
        var knob = new Vector2(Screen.Width / 2f + 340f / 640 * Screen.Height, Screen.Height * 0.7f);
        range.Send(InputEvent.Touch(InputKind.TouchDown, 1, knob));
        range.Send(InputEvent.Touch(InputKind.TouchMoved, 1, knob - Vector2.UnitY * Screen.Height * 0.45f));
        range.Step();
        Assert.Equal((false, 45), (range.Gun.isAimed, range.Fov));

        range.Send(InputEvent.Touch(InputKind.TouchUp, 1, knob));
        range.Aim();
        // A new aim starts at full zoom again and does not keep the low zoom where the finger left
        // it.
        Assert.Equal(10.98f, range.Fov, 0.01f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_of_a_mission_leaves_the_scope(bool won)
    {
        using var range = new ShootingRange("M21");
        range.Aim();
        if (won) range.Hero.MissionCompleted();
        else range.Hero.Hit(1000, isRight: true);
        range.Play(1.5f);
        Assert.Equal((45, false), (range.Fov, range.Gun.scope!.IsRunning));
    }

    [Fact]
    public void In_slow_motion_an_aimed_shot_arrives_four_times_sooner()
    {
        using var range = new ShootingRange("M21");
        var dummy = Dummy.Ahead(60);
        range.Aim();
        GameSlowMotion.INSTANCE.Slow("test", 0.05f, 100, 0.01f);
        range.Play(0.1f);
        range.Tap(Key.MouseLeft);
        // 60 / 4000 is 0.015 s of game time, or 0.3 s at speed 0.05. A bullet four times slower
        // would need 1.2 s.
        Assert.Equal(60 / 4000f / 0.05f, range.Until(() => dummy.Hits.Count > 0), 0.04f);
    }

    [Fact]
    public void The_hero_curses_the_fifth_shot_into_a_wall_and_then_every_eighth()
    {
        using var range = new ShootingRange("M21");
        ShootingRange.Plate(20, "SceneCollider");
        // The query is lazy: the shots are fired only when `ToList` runs it, in order from 1 to
        // 14. Refilling the rounds before each shot keeps a reload from getting in between.
        var cursed = Enumerable.Range(1, 14).Where(_ =>
        {
            range.Rounds = (10, 50);
            range.Play(1);
            range.Tap(Key.MouseLeft);
            return ShootingRange.IsHeard("Hero/shit");
        });
        // The first curse comes at shot 5, the next at 5 + 8 = 13.
        Assert.Equal([5, 13], cursed.ToList());
    }

    [Fact]
    public void After_a_win_a_finger_cannot_bring_the_scope_back_behind_the_result()
    {
        using var range = new ShootingRange("M21");
        range.Hero.MissionCompleted();
        range.PlayToEnd();
        // The button for aiming is touched once the mission is over, and must do nothing.
        range.Touch("buttonAimObj");
        Assert.False(range.Gun.isAimed);
    }
}
