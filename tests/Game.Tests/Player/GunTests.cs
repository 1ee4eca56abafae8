/*
 * Fires single weapons on a ShootingRange and checks rate, reload, aim, spread, recoil and weapon
 * changes. Time is counted in steps of a sixtieth of a second: Shots records the step of each
 * shot, and Until returns the seconds that it waited. Send, Tap and Touch take a step of their
 * own, whereas Input.Post only queues an event for the next one, which is how two inputs are
 * brought into one step.
 */
using static Linxi.Game.GameWeaponGun;

namespace Linxi.Game.Tests;

public sealed class GunTests
{
    [Fact]
    public void A_click_fires_flashes_and_hits_within_its_own_step_after_the_turn_of_that_step()
    {
        using var range = new ShootingRange();
        var dummy = Dummy.Ahead(10);
        // Turns the view 90 degrees away from the dummy, so that a shot fired before the turn back
        // would miss.
        range.Send(InputEvent.MouseMoved(new(-1500, 0)));

        // Queued without a step, so the turn back and the click of the next line arrive together.
        Input.Post(InputEvent.MouseMoved(new(1500, 0)));
        range.Tap(Key.MouseLeft);

        Assert.Single(dummy.Hits);
        Assert.Equal((5, 95), range.Rounds);
        Assert.True(range.Gun.Owner.GetBelow<Light>()!.IsRunning);
        Assert.True(range.Gun.Owner.GetBelow<MuzzleFlash>()!.Owner.GetBelow<Renderer>()!.IsRunning);
        range.Play(1);
        Assert.Single(range.Shots);
    }

    [Fact]
    public void A_held_trigger_fires_every_six_steps_reloads_and_fires_on_until_all_is_spent()
    {
        // Rounds is the clip and then all that is left, the clip included: 10 shots leave (0, 15),
        // and the reload makes (15, 15).
        using var range = new ShootingRange("AK47") { Rounds = (10, 25) };
        range.Press(Key.MouseLeft);
        range.Until(() => range.Shots.Count == 10);
        // Ten shots enclose nine gaps of six steps.
        Assert.Equal(9 * 6, range.Shots[^1] - range.Shots[0]);
        Assert.Equal(State.RELOAD, range.Gun.state);

        // The rounds arrive at nine tenths of the 2.3 seconds, 2.07, and firing goes on after the
        // last tenth, 0.23.
        Assert.Equal(0.9f * 2.3f, range.Until(() => range.Rounds == (15, 15)), 0.04f);
        Assert.Equal(0.1f * 2.3f, range.Until(() => range.Shots.Count == 11), 0.05f);
        range.Play(3);
        Assert.Equal((25, (0, 0), State.IDLE), (range.Shots.Count, range.Rounds, range.Gun.state));

        range.Release(Key.MouseLeft);
        // The sound of an empty gun needs a new press, hence the release before it.
        range.Press(Key.MouseLeft);
        Assert.True(ShootingRange.IsHeard("Gun/block"));
    }

    [Fact]
    public void Slow_motion_halves_the_rate_of_fire_at_most_and_leaves_the_reload_its_time()
    {
        using var range = new ShootingRange("AK47") { Rounds = (3, 40) };
        GameSlowMotion.INSTANCE.Slow("test", 0.25f, 100, 0.01f);
        range.Play(0.1f);
        range.Press(Key.MouseLeft);
        range.Until(() => range.Shots.Count == 3);

        // Three shots enclose two gaps. At a quarter of the speed each would last 24 steps instead
        // of 6, but the limit keeps it at 12.
        Assert.Equal(2 * 12, range.Shots[^1] - range.Shots[0]);
        Assert.True(ShootingRange.IsHeard("Gun/Special/shoot_slowmotion"));
        range.Play(2.3f / 2);
        // Half of 2.3 real seconds must bring the clip to its middle, slow motion or not.
        Assert.Equal(0.5f, range.Gun.Owner.Get<ClipPlayer>()!["RELOAD"].NormalizedTime, 0.03f);
    }

    [Fact]
    public void Aiming_zooms_and_does_not_end_a_burst()
    {
        using var range = new ShootingRange("AK47");
        range.Press(Key.MouseLeft);
        range.Aim();
        int shots = range.Shots.Count;
        range.Play(0.5f);

        // Half a second is 30 steps, which at six a shot gives five more shots.
        Assert.Equal(shots + 5, range.Shots.Count);
        Assert.Equal(34.24f, range.Fov, 0.01f);
        Assert.Equal(range.Fov, range.Rig.effectCamera.FieldOfView);
        Assert.False(range.Gun.aimPoint!.IsRunning);

        // A reload ends the aim and restores the view of 45 degrees.
        range.Tap(Key.R);
        range.Play(0.5f);
        Assert.Equal((false, 45), (range.Gun.isAimed, range.Fov));
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(0.95f, true)]
    public void The_aim_is_allowed_only_at_the_end_of_a_reload(float progress, bool isAimed)
    {
        using var range = new ShootingRange { Rounds = (1, 50) };
        range.Tap(Key.R);
        // The reload takes 1.9 seconds. Halfway the clip still holds 1 and the aim is refused; at
        // 0.95 it has its 6 and the aim is granted.
        range.Play(1.9f * progress);
        range.Tap(Key.MouseRight);
        Assert.Equal((isAimed, isAimed ? 6 : 1), (range.Gun.isAimed, range.Rounds.Clip));
    }

    [Fact]
    public void A_switch_abandons_a_reload_and_the_weapon_comes_back_with_its_whole_equip()
    {
        using var range = new ShootingRange("M629,AK47") { Rounds = (1, 50) };
        range.Tap(Key.R);
        range.Play(1);
        range.Tap(Key.Q);
        // The second press falls into the change that the first began and has no effect, so the
        // hero ends with the AK47 and not with the M629 again.
        range.Tap(Key.Q);
        range.Play(3);
        Assert.Equal("AK47", range.Gun.weaponName);
        Assert.Single(Scene.All<GameAimPointNormal>());

        range.Send(InputEvent.Wheel(1));
        range.Until(() => range.Gun.weaponName == "M629");
        // The clip runs at 1.25 times its speed, so the wait is its length divided by that.
        float equip = range.Gun.Owner.Get<ClipPlayer>()!["EQUIP"].Length / 1.25f;
        Assert.Equal(equip, range.Until(() => range.Gun.state == State.IDLE), 0.04f);
        // The abandoned reload has added nothing to the clip.
        Assert.Equal((1, 50), range.Rounds);
    }

    [Theory]
    [InlineData("AK47")]
    [InlineData("M21")]
    [InlineData("Xmas1300")]
    public void A_pause_stops_the_fire_until_the_next_press(string weapon)
    {
        using var range = new ShootingRange(weapon);
        range.Press(Key.MouseLeft);
        range.Tap(Key.Escape);
        range.Play(2);
        range.Tap(Key.Escape);
        range.Play(2);
        Assert.False(Time.Stopped);
        // The trigger is not released at any point, so the one shot is from before the pause;
        // resuming alone must not fire again.
        Assert.Single(range.Shots);
    }

    [Fact]
    public void Hip_fire_has_the_spread_of_the_crosshair_and_aimed_fire_none()
    {
        using var range = new ShootingRange();
        ShootingRange.Plate(100, "none");
        float Spread()
        {
            // A fresh clip and three quiet seconds make each sample start with a closed crosshair
            // and no reload pending.
            range.Rounds = (6, 50);
            range.Play(3);
            return range.Scatter(100);
        }

        // The scatter varies from sample to sample, so the largest of twelve is taken to come near
        // the limit without passing it.
        Assert.InRange(Enumerable.Range(0, 12).Max(_ => Spread()), 0.003f, 0.00401f);
        range.Aim();
        Assert.Equal(0, Spread(), 0.00001f);
    }

    /// <summary>
    /// The M629 rises 100 / 55 * 1.2 = 2.18 degrees from the hip and half of that when aimed.
    /// </summary>
    [Theory]
    [InlineData("M629", false, 100f / 55 * 1.2f)]
    [InlineData("M629", true, 100f / 55 * 0.6f)]
    [InlineData("AK47", false, 100f / 80 * 0.5f)]
    [InlineData("Xmas1300", false, 100f / 45 * 0.5f)]
    [InlineData("M21", true, 100f / 40 * 0.25f)]
    public void Recoil_lifts_the_view_by_the_weapons_force_and_recovers(string weapon, bool aimed, float degrees)
    {
        using var range = new ShootingRange(weapon);
        if (aimed) range.Aim();
        range.Tap(Key.MouseLeft);
        // A negative pitch is a view upwards.
        Assert.Equal(-degrees, range.Rig.mainCameraTrans.Forward.Pitch, 0.01f);
        range.Play(1);
        Assert.Equal(0, range.Rig.mainCameraTrans.Forward.Pitch, 0.001f);
    }

    [Theory]
    [InlineData("M629")]
    [InlineData("AK47")]
    public void An_aimed_shot_kicks_the_gun_and_its_sights_are_back_for_the_next(string weapon)
    {
        using var range = new ShootingRange(weapon);
        range.Aim();
        var muzzle = range.Gun.Owner.Find("muzzle")!;
        // Measured in the gun's own space, so the recoil of the view doesn't count as a kick.
        var rest = range.Gun.Owner.ToLocal(muzzle.Position);
        float Kick() => Vector3.Distance(range.Gun.Owner.ToLocal(muzzle.Position), rest);

        range.Tap(Key.MouseLeft);
        Assert.InRange(Kick(), 0.02f, 0.2f);
        // Waits just until the next shot could be fired, when the sights must be true again.
        range.Play(range.Gun.fireInterval);
        Assert.Equal(0, Kick(), 0.002f);
    }

    [Fact]
    public void Ejected_cases_are_pooled()
    {
        using var range = new ShootingRange("AK47");
        range.Press(Key.MouseLeft);
        range.Play(2.8f);
        // 2.8 seconds at ten shots a second throw out up to 28 cases, yet no more than 12 objects
        // may exist for them.
        Assert.InRange(Scene.Roots.Count(root => root.Get<GameWeaponShell>() != null), 9, 12);
    }

    [Fact]
    public void A_finger_fires_with_a_tap_but_not_in_the_step_that_pauses()
    {
        using var range = new ShootingRange("M21");
        range.Send(InputEvent.Touch(InputKind.TouchDown, 1, Vector2.Zero));
        range.Touch("buttonFireObj");
        Assert.Single(range.Shots);
        // Gives the rifle time to be ready again, or the shot missing below would prove nothing
        // about the pause.
        range.Play(3);
        // Queued, so the pause and the touch of the button fall into the same step.
        Input.Post(InputEvent.Down(Key.Escape));
        range.Touch("buttonFireObj");
        range.Play(1);
        Assert.Equal((true, 1), (Time.Stopped, range.Shots.Count));
    }
}
