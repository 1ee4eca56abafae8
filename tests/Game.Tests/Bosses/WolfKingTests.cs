/*
 * Fights "werewolf", who howls to heal himself, bites survivors and can be given a floor below
 * which his health does not fall. Several tests first bring his health to a known share, then let
 * a node act and compare BossHpPercent with numbers from the graph. Others follow the survivors in
 * ZombieTarget.targets, or check that moon and darkness are gone once a howl ends. One test starts
 * no fight and only loads the levels in which he needs the night.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class WolfKingTests
{
    static ZombieWereWolf Wolf => (ZombieWereWolf)Boss;

    /// <summary>
    /// The first row is a howl without drain or growth, the second has both, so healing is checked
    /// with and without them.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(20, 1.5f)]
    public void Nothing_hurts_him_while_he_howls_and_he_heals_grows_and_drains_the_hero(float damage, float size)
    {
        using var run = Begin($"""
            <WereWolfSnarlNode name="first" delayTime="1" vampDuration="4" vampDestPercent="0.8" vampSize="{size}"
                               vampDamage="{damage}" next="after"/>
            <ZombieCleanNode name="after"/>
            """, "werewolf");
        var wolf = Wolf;
        // Halves his health and keeps the result, as a howl can only be seen to heal when
        // something is missing.
        float half = wolf.hp /= 2;
        run.Until(() => wolf.snarlCount == 1, within: 3);
        run.Play(2);
        Assert.False(run.IsCalm());
        // He heals from 0.5 to 0.8 of his health, which is 1.6 times the half. Midway through the
        // four seconds he should be near 1.3 times, so the range also rules out healing in one
        // jump.
        Assert.InRange(wolf.hp, 1.1f * half, 1.5f * half);
        float before = wolf.hp;
        // The health is read again right before the shot, because it is still rising, and no time
        // passes between the two checks.
        wolf.Shoot(Fight.Trunk, 500);
        Assert.Equal(before, wolf.hp);
        run.Until(() => Node("after").isActive, within: 5);
        Assert.Equal((0.8f, size), (wolf.BossHpPercent(), wolf.Scale));
        // The drain is the total for the whole howl and not an amount per second: 20 leaves 80.
        Assert.Equal(100 - damage, run.Hero.hp, 1f);
        run.Until(run.IsCalm, within: 2);
        Assert.Empty(Scene.All<WolfMoon>());
    }

    [Theory]
    [InlineData("Ship01")]
    [InlineData("Ship01Dark")]
    [InlineData("Ship01Dawn")]
    public void His_howl_finds_a_level_that_can_sink_into_night(string level)
    {
        using var run = new GameRun();
        // The scene lies in a bundle of its own, which must be loaded before the scene can be.
        Bundles.Load("_Scene" + level);
        run.LoadScene(level);
        Assert.NotNull(DarkenScene.INSTANCE);
    }

    [Fact]
    public void Killed_while_he_howls_or_stopped_then_he_takes_moon_and_darkness_along()
    {
        using var run = Begin("""
            <WereWolfSnarlNode name="first" vampDuration="9" vampDamage="5" next="after"/> <ZombieCleanNode name="after"/>
            """, "werewolf");
        run.Until(() => Wolf.snarlCount == 1, within: 3);
        run.Play(1);
        // Stopped after about a second of nine, the howl has to take back its own effects, as its
        // normal end is never reached.
        Node("first").ForceStop();
        run.Play(1.5f);
        Assert.True(run.IsCalm());
        Assert.Empty(Scene.All<WolfMoon>());
        // A level without a DarkenScene counts as not darkened, hence the fallback to NULL.
        Assert.Equal(DarkenScene.STATE.NULL, DarkenScene.INSTANCE?.currentState ?? DarkenScene.STATE.NULL);
        // His immunity must end with the stopped howl, so an ordinary shot hurts him again.
        Wolf.Shoot(Fight.Trunk, 99);
        Assert.True(Wolf.BossHpPercent() < 1);
    }

    [Fact]
    public void He_keeps_to_his_floor_for_a_while_and_even_hits_from_before_bring_the_next_scene()
    {
        // The node waits for a loss of 0.4 but also sets a floor of 0.6. After an early loss of
        // 0.2 only another 0.2 can follow, so it can finish only if it counts from full health and
        // not from its own start.
        using var run = Begin("""
            <ActionNode name="first" delayTime="0.5" next="cut"/>
            <BossHpCutNode name="cut" isPercent="true" hpPercent="0.4" isMinHpSet="true" minHpPercent="0.6" minHpRemoveDelay="2"
                           next="after"/>
            <ZombieCleanNode name="after"/>
            """, "werewolf");
        var wolf = Wolf;
        // Falls within the half second before "cut" begins, which makes it a hit from before.
        wolf.Shoot(Fight.Trunk, 0.2f * wolf.totalHp);
        run.Play(1);
        wolf.Shoot(Fight.Trunk, 99999);
        wolf.Shoot(Fight.Trunk, 99999);
        Assert.Equal(0.6f, wolf.BossHpPercent(), 0.001f);
        run.Step(3);
        Assert.True(Node("after").isActive);
        // The graph has moved on, but the floor stays for another 2 seconds, so this shot must
        // take nothing.
        wolf.Shoot(Fight.Trunk, 99999);
        Assert.Equal(0.6f, wolf.BossHpPercent(), 0.001f);
        // A little more than the minHpRemoveDelay of 2, after which nothing holds him and one shot
        // brings him to 0.
        run.Play(2.2f);
        wolf.Shoot(Fight.Trunk, 99999);
        Assert.Equal(0, wolf.hp);
    }

    [Fact]
    public void He_bites_the_survivor_and_his_arrow_shows_through_walls()
    {
        using var run = Begin("""
            <PrefabBornNode name="first" prefabName="Item/ZombieTargetPersonPistol" behaviour="200,1,0.5,20"
                            prefabPosition="30 0 0" next="bite"/>
            <WereWolfMoveToNpcNode name="bite" isBite="true" attackCount="2" dmg="40" next="away"/>
            <WereWolfMoveNode name="away" bossPosition="116 0 2" next="after"/> <ZombieCleanNode name="after"/>
            """, "werewolf", at: 60);
        run.Until(() => Node("away").isActive, within: 15);
        // The survivor begins with 200, the first number of its behaviour, and two bites of 40
        // leave 120.
        Assert.Equal(120, ZombieTarget.targets.Single().blood, 1f);
        Assert.Equal(100, run.Hero.hp);
        run.Until(() => Node("after").isActive, within: 15);
        // The view is turned round first, so that the arrow is checked for a wolf standing far off
        // at 116.
        run.Rig.TurnTo(new Vector3(0, 180, 0), 0.1f);
        run.Play(0.5f);
        // Single also fails when a second arrow is running, so he must have exactly one.
        var arrow = GameMenu.INSTANCE!.Owner.GetAllBelow<GameMenuEnemyDirectionView>().Single(view => view.IsRunning);
        Assert.Equal(("wolf_dir", 1), (arrow.sprite.Image, arrow.sprite.Alpha));
    }

    [Fact]
    public void Of_two_survivors_he_hunts_one_and_lets_be_once_that_one_is_gone()
    {
        using var run = Begin("""
            <PrefabBornNode name="first" prefabName="Item/ZombieTargetPersonPistol" behaviour="200,1,0.5,20"
                            prefabPosition="44 0 4" next="second"/>
            <PrefabBornNode name="second" prefabName="Item/ZombieTargetPersonPistol" behaviour="200,1,0.5,20"
                            prefabPosition="30 0 -4" next="bite"/>
            <WereWolfMoveToNpcNode name="bite" isBite="true" attackCount="9" dmg="10" next="after"/>
            <ZombieCleanNode name="after"/>
            """, "werewolf", at: 60);
        // Waits until the first of the two has been bitten. That one becomes the chosen prey, and
        // the other must keep its 200 to the end.
        run.Until(() => ZombieTarget.targets is [{ blood: < 200 }, _], within: 12);
        var (near, far) = (ZombieTarget.targets[0], ZombieTarget.targets[1]);
        // Puts him right beside the other survivor, where a hunter that picks the nearest one
        // again would change its prey.
        Wolf.Owner.Position = far.Owner.Position;
        // Bites cost 10, so less than 190 means that the first survivor was bitten at least once
        // more.
        run.Until(() => near.blood < 190, within: 8);
        Assert.Equal(200, far.blood);
        // The prey is taken off the list as well as destroyed, and the node must then end at once,
        // although most of its nine attacks are still open.
        ZombieTarget.targets.Remove(near);
        near.Owner.DestroyNow();
        run.Until(() => Node("after").isActive, within: 0.5f);
        Assert.Equal((100, 200), (run.Hero.hp, far.blood));
    }

    [Fact]
    public void A_howl_of_no_length_heals_him_at_once()
    {
        // No vampDuration is given, so there is no time to spread the healing over, and health and
        // size must still reach their goals.
        using var run = Begin("""
            <WereWolfSnarlNode name="first" delayTime="0.5" vampDestPercent="0.8" vampSize="1.2" vampDamage="3" next="after"/>
            <ZombieCleanNode name="after"/>
            """, "werewolf");
        Wolf.hp /= 2;
        run.Until(() => Node("after").isActive, within: 4);
        Assert.Equal((0.8f, 1.2f), (Wolf.BossHpPercent(), Wolf.Scale));
        run.Until(run.IsCalm, within: 1);
    }

    [Fact]
    public void Who_stops_waiting_for_his_losses_lifts_his_floor_too()
    {
        using var run = Begin("""
            <BossHpCutNode name="first" isPercent="true" hpPercent="0.9" isMinHpSet="true" minHpPercent="0.6"
                           minHpRemoveDelay="0.5"/>
            """, "werewolf");
        run.Play(0.2f);
        // Stops the node while it still waits for losses. Its floor must hold for the shot that
        // follows, and then vanish after the delay of 0.5 seconds instead of staying for good.
        Node("first").ForceStop();
        Wolf.Shoot(Fight.Trunk, 99999);
        Assert.Equal(0.6f, Wolf.BossHpPercent(), 0.001f);
        run.Play(0.6f);
        Wolf.Shoot(Fight.Trunk, 99999);
        Assert.Equal(0, Wolf.hp);
    }
}
