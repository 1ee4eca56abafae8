/*
 * Plays fights with the boss that Begin sets up as "prisonboss", and checks the curve of his leap
 * by itself. A fight test describes its course as a small graph of nodes in XML, hands it to Begin
 * and then moves the game on with Until and Play until something can be asserted. Node and Boss
 * refer to the fight that is running, so they are of use only after Begin. The leap test needs no
 * fight, since it works on a Leap built from fixed numbers.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class ConvictTests
{
    /// <summary>
    /// The expected durations below rest on LeapSpeed and MinLeapSeconds, so changing either means
    /// working them out again.
    /// </summary>
    static readonly PathGait gait =
        new(15, 20, LeapSpeed: 60, MinLeapSeconds: 1.5f, MaxLeapSeconds: 10, -40, -150, LightPart: 0.65f, LandingLead: 0.45f);

    /// <summary>
    /// A way of 300 at a speed of 60 takes 5 seconds. The three shorter ways would take less than
    /// one second and are held at the minimum of 1.5.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 1.5f)]
    [InlineData(300, 0, 5)]
    [InlineData(0, 20, 1.5f)]
    [InlineData(40, -12, 1.5f)]
    public void A_leap_rises_slowly_drops_heavily_and_lands_where_it_should(float far, float high, float seconds)
    {
        var to = new Vector3(far, high, 0);
        var leap = new Leap(Vector3.Zero, to, gait);
        Assert.Equal(seconds, leap.Seconds, 0.001f);
        Assert.Near(to, leap.At(leap.Seconds), 0.001f);
        // Just before the end he must already be close to the goal, which rules out a curve that
        // is merely snapped into place at its last moment.
        Assert.Near(to, leap.At(leap.Seconds - 0.0001f), 0.05f);
        // With 60% of the time gone he is still more than 3 above the higher end of the leap, so
        // the drop has to happen in the short rest.
        Assert.True(leap.At(0.6f * seconds).Y > Math.Max(high, 0) + 3);
    }

    [Fact]
    public void Killed_on_a_roof_he_falls_into_the_street()
    {
        using var run = Begin("""
            <PrisonBossMoveNode name="first" next="wait">
              <ZombiePath/> <Point id="a" at="44 12 11.6" to="b jump"/> <Point id="b" at="64.5 12 -11.6"/>
            </PrisonBossMoveNode>
            <ZombieCleanNode name="wait"/>
            """, "prisonboss");
        // The node "wait" follows the move, so once it is active the leap is over and he stands on
        // the second roof, at a height of 12.
        run.Until(() => Node("wait").isActive, within: 6);
        var convict = Boss;
        Assert.Equal(12, convict.Owner.Position.Y, 0.5f);
        convict.Owner.Rotation = Quaternion.LookRotation(Vector3.UnitZ);
        convict.KillBoss();
        // From a height of 12 he must be down at street level, about 0, within 1.2 seconds.
        run.Play(1.2f);
        Assert.InRange(convict.Owner.Position.Y, -0.1f, 0.4f);
    }

    [Fact]
    public void Masonry_can_be_shot_once_it_is_in_the_air_and_the_first_that_hits_knocks_the_hero_down()
    {
        using var run = Begin("""
            <PrefabBornNode name="first" prefabName="Item/HeroFall" prefabPosition="4 0 0" next="throws"/>
            <PrisonBossAttackNode name="throws" attackCount="3" dmg="10">
              <ZombiePath/> <Point id="a" at="60 0 0"/>
            </PrisonBossAttackNode>
            """, "prisonboss");
        run.Until(() => Scene.All<GameItemBossBreak>().Count > 0, within: 5);
        var brick = Scene.All<GameItemBossBreak>()[0];
        // The piece still has a parent here, so this shot must do nothing. The same shot works
        // once the parent is null, which is how the tests tell a piece in flight.
        Shoot(brick);
        Assert.False(brick.isExploded);
        run.Until(() => brick.Owner.Parent == null, within: 2);
        Shoot(brick);
        Assert.True(brick.isExploded);

        // Of three throws the first was shot down. The second makes the hero fall and costs 10,
        // which leaves 90, and the third takes him below that.
        run.Until(() => HeroFall.IsFalling, within: 12);
        Assert.Equal(90, run.Hero.hp);
        run.Until(() => run.Hero.hp < 90, within: 12);
        run.Play(0.2f);
        Assert.Empty(Scene.All<GameItemHeroFall>());
    }

    /// <summary>
    /// Strikes the piece directly at its own position and marks the hit as a bullet's, so that no
    /// test has to aim a gun.
    /// </summary>
    static void Shoot(GameItemBossBreak brick) => brick.Hit(1, 1, Vector3.UnitX, brick.Owner.Position, isHitByBullet: true);

    [Fact]
    public void His_death_takes_the_masonry_out_of_the_air()
    {
        using var run = Begin("""
            <PrisonBossAttackNode name="first" attackCount="1"> <ZombiePath/> <Point id="a" at="60 0 0"/> </PrisonBossAttackNode>
            """, "prisonboss", at: 60);
        // The pattern wants exactly one piece, and that one already without a parent, so he dies
        // while it is on its way.
        run.Until(() => Scene.All<GameItemBossBreak>() is [{ Owner.Parent: null }], within: 6);
        Boss.KillBoss();
        run.Play(2);
        Assert.Equal(100, run.Hero.hp);
    }
}
