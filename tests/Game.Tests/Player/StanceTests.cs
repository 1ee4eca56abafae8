/*
 * Plays the situations that lower the weapon or close the controls: runs, walks, switches,
 * injections, scripted looks and death. Scripted events from `Script` move the hero while the test
 * sends keys at a chosen moment, mostly in the short gap while the weapon is coming back up.
 * `canControl` tells whether the player may act, and `AssertArmed` is the common final check that
 * everything was returned.
 */
namespace Linxi.Game.Tests;

/// <summary>Whatever takes the weapon out of the player's hands has to give it back.</summary>
public sealed class StanceTests
{
    /// <summary>
    /// With 1 the move is a run, which lowers the weapon; with 0 it is a walk.
    /// </summary>
    const string Running = "<R>1</R>";

    /// <summary>
    /// The player is armed if the crosshair runs, the view is not zoomed and one press gives
    /// exactly one shot. The check itself spends a round, so count shots before or after it with
    /// that in mind.
    /// </summary>
    static void AssertArmed(ShootingRange range)
    {
        Assert.True(range.Gun.aimPoint!.IsRunning);
        Assert.Equal(45, range.Fov, 0.01f);
        int before = range.Shots.Count;
        range.Shoot();
        Assert.Equal(before + 1, range.Shots.Count);
    }

    static ShootingRange WithInjection(string events = "") => new(events: events, before: () => ShootingRange.Carry("inject"));

    [Theory]
    [InlineData("M629")]
    [InlineData("Xmas1300")]
    [InlineData("M21")]
    public void A_walk_that_begins_while_the_weapon_comes_up_from_a_run_leaves_the_player_armed(string weapon)
    {
        // The walk starts 0.1 s after the run ends, while the weapon is still on its way up, so
        // two changes of stance overlap.
        string moves = Script.Move("8,0,0", Running, delay: 2) + Script.Item("EventDelay", "0.1")
            + Script.Move("10,0,0", "<R>0</R>");
        using var range = new ShootingRange(weapon, moves);
        range.Aim();
        range.Until(() => range.Gun.isRunning);
        range.Tap(Key.MouseLeft);
        // The run has ended the aim and hidden the crosshair, and a click during it fires nothing.
        Assert.Equal((0, false, false), (range.Shots.Count, range.Gun.isAimed, range.Gun.aimPoint!.IsRunning));

        range.Play(5);
        AssertArmed(range);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_trigger_held_while_the_weapon_comes_up_fires_as_soon_as_it_is_ready(bool fromInjection)
    {
        using var range = WithInjection(fromInjection ? "" : Script.Move("8,0,0", Running, delay: 1));
        if (fromInjection) range.Tap(Key.Digit1);
        // Covers both causes: a run sets `isRunning`, an injection makes the weapon unavailable.
        bool IsBusy() => range.Gun.isRunning || !range.Weapons.isWeaponAvailable;
        range.Until(IsBusy);
        range.Until(() => !IsBusy());
        range.Press(Key.MouseLeft);
        // The weapon is no longer busy but not ready either: the controls are still closed and the
        // press has to be remembered.
        Assert.Equal((false, 0), (range.Controls.canControl.IsOpen, range.Shots.Count));
        range.Until(() => range.Controls.canControl.IsOpen, within: 1);
        range.Step(3);
        Assert.Single(range.Shots);
    }

    [Fact]
    public void A_trigger_pulled_during_a_switch_fires_the_next_weapon()
    {
        using var range = new ShootingRange("M629,AK47");
        range.Tap(Key.Q);
        range.Press(Key.MouseLeft);
        range.Until(() => range.Shots.Count > 0, within: 2);
        // The press came while the first weapon was being put away, so the first shot must be the
        // second weapon's.
        Assert.Equal("AK47", range.Gun.weaponName);
    }

    [Theory]
    [InlineData("Xmas1300")]
    [InlineData("M21")]
    public void A_reload_goes_on_when_the_hero_arrives_from_a_walk(string weapon)
    {
        using var range = new ShootingRange(weapon, Script.Move("4,0,0", "<R>0</R><S>3</S>", delay: 1));
        range.Rounds = (1, 50);
        // The reload starts 1.5 units before the goal at 4, so that the arrival falls into it.
        range.Until(() => range.Hero.Owner.Position.X > 2.5f);
        range.Tap(Key.R);
        range.Until(() => range.Controls.canControlItem.IsOpen);
        // Still reloading with the old single round at the moment of arrival; the clip must then
        // fill without another key.
        Assert.Equal((GameWeaponGun.State.RELOAD, 1), (range.Gun.state, range.Rounds.Clip));
        range.Until(() => range.Rounds.Clip == range.Gun.clipCapacity);
    }

    [Fact]
    public void Arriving_from_a_walk_while_aiming_brings_the_crosshair_back()
    {
        using var range = new ShootingRange(events: Script.Move("12,0,0", "<R>0</R><S>3</S>"));
        range.Gun.AimClick();
        range.Play(7);
        AssertArmed(range);
    }

    [Fact]
    public void A_weapon_that_is_not_shown_gives_the_controls_back_at_once()
    {
        using var range = new ShootingRange("M629,AK47");
        // The second weapon is carried but not in hand. It has no raising movement to wait for, so
        // the controls open without a step of time, and its crosshair stays off.
        var stowed = range.Weapons.weapons[1];
        stowed.SetRun();
        stowed.ReleaseRun();
        Assert.True(range.Controls.canControl.IsOpen);
        Assert.False(stowed.aimPoint!.IsRunning);
    }

    [Fact]
    public void A_scripted_look_gives_the_weapon_back()
    {
        using var range = new ShootingRange(events: Script.Item("HeroLook", delay: 2));
        range.Until(() => !range.Controls.canControl.IsOpen);
        range.Play(5);
        AssertArmed(range);
    }

    [Fact]
    public void An_injection_slows_the_world_for_eighteen_seconds_and_shakes_the_view_each_time()
    {
        using var range = WithInjection();
        // The second round shows that shake, screen effect and heartbeat start again and are not
        // used up by the first.
        for (int use = 0; use < 2; use++)
        {
            range.Tap(Key.Digit1);
            // Slowing begins one second after the key: 0.3 + 0.7.
            Assert.Equal(0.3f + 0.7f, range.Until(() => Time.Speed < 1), 0.08f);
            range.Until(() => range.Rig.slowMotionShake.Owner.LocalPosition.Length() > 0.01f, within: 1.4f);
            range.Until(() => Time.Speed <= 0.05f);
            Assert.Equal((CEffect.Slomo3, true), (ScreenEffect.INSTANCE!.PeekEffect, ShootingRange.IsHeard("Effect/heartbeat")));

            range.Play(1);
            AssertArmed(range);
            // Part of the eighteen seconds has passed by now: 18 - 1.5 - 2 leaves 14.5 s until
            // full speed.
            Assert.Equal(18 - 1.5f - 2, range.Until(() => Time.Speed == 1), 0.08f);
            range.Play(5);
            Assert.Equal(CEffect.NoEffect, ScreenEffect.INSTANCE.PeekEffect);
            Assert.False(ShootingRange.IsHeard("Effect/heartbeat"));
        }
    }

    [Fact]
    public void A_run_right_after_using_the_injection_neither_loses_it_nor_the_controls()
    {
        using var range = WithInjection(Script.Move("8,0,0", Running, delay: 2));
        // The start of the scene plus the script's delay of 2 s gives the moment at which the run
        // begins.
        double runsAt = Time.Now - Time.InScene + 2;
        range.Until(() => Time.Now > runsAt - 0.15f);
        range.Tap(Key.Digit1);
        // The key comes 0.15 s before the run. The bounds show that the run was still ahead, and
        // that it came before the injection could slow the world.
        Assert.InRange(range.Until(() => range.Gun.isRunning), 0.01f, 0.29f);

        // The injection still works despite the run. The 22 s that follow outlast its eighteen.
        range.Until(() => Time.Speed <= 0.05f);
        range.Play(22);
        AssertArmed(range);
    }

    /// <summary>
    /// Both times lie before the slow motion sets in at about 1 s, so death meets an injection that
    /// is still being given.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.6f)]
    public void Death_breaks_an_injection_off(float after)
    {
        using var range = WithInjection();
        range.Tap(Key.Digit1);
        range.Play(after);
        range.Hero.Hit(1000, isRight: true);
        range.Play(2.9f);
        Assert.Equal((1, false, false), (Time.Scale, range.Gun.IsShown, range.Weapons.injection!.IsRunning));
    }

    [Fact]
    public void An_injection_that_ends_during_a_scripted_look_leaves_the_weapon_down_until_that_is_over()
    {
        using var range = WithInjection(Script.Item("HeroLook", delay: 2));
        range.Tap(Key.Digit1);
        range.Until(() => !range.Rig.canMove.IsOpen, within: 2);
        range.Until(() => range.Controls.canControl.IsOpen);
        // The look began during the injection. When the controls open, the view must be free too,
        // which shows that the injection's end alone did not open them.
        Assert.True(range.Rig.canMove.IsOpen);
        AssertArmed(range);
    }
}
