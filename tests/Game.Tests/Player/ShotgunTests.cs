/*
 * Checks how shotguns spread, kill and reload by playing them in a simulated range. A test builds
 * a `ShootingRange` with a weapon and rounds, sends keys, lets simulated time run with `Play` or
 * `Until`, then reads the hits, rounds and gun state. `Until` returns the time it waited, so its
 * result can be compared with seconds. The second number of `Rounds` includes what is in the clip.
 */
using static Linxi.Game.GameWeaponGun;

namespace Linxi.Game.Tests;

public sealed class ShotgunTests
{
    [Theory]
    [InlineData(20, 1)]
    [InlineData(39, 0.5f)]
    [InlineData(55, 0)]
    public void Ten_pellets_deal_half_damage_each_with_falloff_beyond_25(float distance, float damageFraction)
    {
        using var range = new ShootingRange("Xmas1300");
        Scene.Find("floor")!.Active = false;
        var dummy = Dummy.Ahead(distance);
        range.Shoot();
        Assert.Equal(10, dummy.Hits.Count);
        // Dividing by half of `baseDmg` turns each hit into the falloff factor alone. At 55 all
        // ten pellets still register as hits, with zero damage.
        Assert.All(dummy.Hits, hit => Assert.Equal(damageFraction, hit.Dmg / (range.Gun.Stats.baseDmg / 2), 0.03f));
    }

    [Fact]
    public void A_volley_into_a_head_is_one_kill_and_one_head_shot()
    {
        using var range = new ShootingRange("Xmas1300");
        int reported = 0;
        StgZombieBornDealer.zombieHeadShotAct += () => reported++;
        Dummy.Ahead(8, "EnemyHead", hp: 1);
        range.Shoot();
        Assert.Equal((1, 1, 1), (reported, StgZombieBornDealer.normalKillCount, Profile.pistolHeadshotCount));
    }

    [Theory]
    [InlineData(48, 6)]
    [InlineData(4, 4)]
    public void Shells_go_in_one_by_one_until_the_clip_is_full_or_the_ammunition_spent(int carried, int loaded)
    {
        using var range = new ShootingRange("Xmas1300") { Rounds = (2, carried) };
        range.Tap(Key.R);
        range.Until(() => range.Rounds.Clip == 3);
        // Timing starts at the third shell, so the lead-in of the reload stays out of the 0.55 s
        // measured for one shell.
        Assert.Equal(0.55f, range.Until(() => range.Rounds.Clip == 4), 0.03f);
        range.Until(() => range.Gun.state == State.IDLE);
        Assert.Equal((loaded, carried), range.Rounds);
    }

    [Fact]
    public void The_shortest_click_on_an_empty_clip_reloads_it()
    {
        using var range = new ShootingRange("Xmas1300") { Rounds = (0, 48) };
        range.Tap(Key.MouseLeft);
        range.Until(() => range.Rounds.Clip == 6, within: 6);
    }

    [Fact]
    public void A_press_interrupts_the_reload_but_a_held_trigger_waits_for_its_end()
    {
        using var range = new ShootingRange("Xmas1300") { Rounds = (1, 48) };
        range.Press(Key.MouseLeft);
        Assert.Equal(0.5f / 0.8f, range.Until(() => range.Gun.state == State.RELOAD), 0.03f);
        range.Until(() => range.Shots.Count == 2);
        // The clip was filled before the held trigger fired again: 6 - 1 = 5, and 48 less two
        // shots is 46.
        Assert.Equal((5, 46), range.Rounds);

        range.Release(Key.MouseLeft);
        range.Rounds = (0, 40);
        range.Tap(Key.R);
        range.Until(() => range.Rounds.Clip == 2);
        range.Shoot();
        // The press cuts the reload at two shells and fires one: 2 - 1 = 1 and 40 - 1 = 39. IDLE
        // shows that loading does not resume.
        Assert.Equal(((1, 39), State.IDLE), (range.Rounds, range.Gun.state));
    }

    [Fact]
    public void A_magazine_shotgun_neither_aims_nor_reaches_55_and_reloads_the_whole_clip()
    {
        using var range = new ShootingRange("AK47", files: ("bundles/AK47/AK47_Type.txt", "shotgun2\r\n")) { Rounds = (1, 100) };
        Scene.Find("floor")!.Active = false;
        var dummy = Dummy.Ahead(55);
        range.Controls.ClickAim();
        range.Tap(Key.MouseLeft);
        // Collected right after the shot, while the pellets are in flight. All ten share one
        // target position.
        var pellets = Scene.All<GunBulletShotgun>();
        range.Play(1);

        Assert.Equal((10, 1), (pellets.Count, pellets.DistinctBy(pellet => pellet.targetPos).Count()));
        Assert.Equal((false, 0, State.IDLE), (range.Gun.isAimed, dummy.Hits.Count, range.Gun.state));
        range.Tap(Key.MouseLeft);
        range.Play(2.4f);
        Assert.Equal((30, 99), range.Rounds);
    }
}
