/*
 * Fights "duanwuboss", whose nodes snarl, stamp, throw rocks and walk. The tests check the drain
 * on the hero, how damage can break off an act, the states of a rock in the hand and in the air,
 * and acts with nothing to do. Begin starts the node called "first", the others follow by their
 * "next" names, and IsCalm tells whether an act has cleared up after itself.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class DumplingTests
{
    /// <summary>
    /// Both acts must run the same course: three seconds that take about 30 of the hero's 100
    /// points, a drain of roughly 10 a second.
    /// </summary>
    [Theory]
    [InlineData("""<DuanWuSnarlNode name="first" duration="3" next="after"/>""")]
    [InlineData("""<DuanWuStampNode name="first" duration="3" next="after"/>""")]
    public void His_roar_and_his_stamp_drain_the_hero_and_clear_up_behind_them(string node)
    {
        using var run = Begin(node + """<ZombieCleanNode name="after"/>""", "duanwuboss");
        run.Until(() => run.Rig.cameraShake.On, within: 5);
        run.Until(() => Node("after").isActive, within: 5);
        Assert.Equal(70, run.Hero.hp, 2f);
        run.Until(run.IsCalm, within: 1);
    }

    [Fact]
    public void Enough_damage_stops_his_stamp()
    {
        // The first node starts "stamp" and "cut" side by side. When he has lost 250, "cut" leads
        // to a node that stops the stamp by its name and sends him walking.
        using var run = Begin("""
            <SelectNode name="first" next="stamp|cut"/>
            <DuanWuStampNode name="stamp" duration="20" next="never"/>
            <EndNode name="never"/>
            <BossHpCutNode name="cut" hpAmount="250" next="stop"/> <ForceStopNode name="stop" stopNodes="stamp" next="walk"/>
            <DuanWuMoveNode name="walk" bossPosition="60 0 0" next="after"/> <ZombieCleanNode name="after"/>
            """, "duanwuboss");
        run.Until(() => run.Rig.cameraShake.On, within: 5);
        Boss.Shoot(Fight.Trunk, 9999);
        // If the limit of 170 for one shot that DoctorTests shows holds here too, one shot would
        // fall short of 250, while two make 340.
        Boss.Shoot(Fight.Trunk, 9999);
        run.Until(run.IsCalm, within: 1);
        run.Until(() => Node("after").isActive, within: 12);
        // An act that is stopped by force must not pass control to its own successor.
        Assert.False(Node("never").isActive);
    }

    [Fact]
    public void His_rocks_can_be_shot_in_the_air_and_one_that_he_still_holds_goes_with_him()
    {
        using var run =
            Begin("""<DuanWuThrowNode name="first" throwInterval="2" throwDamage="12" attackCount="3"/>""", "duanwuboss", at: 60);
        run.Until(() => run.Hero.hp < 100, within: 8);
        // The first rock hits for 12. The hero must still have 88 at the end, as the second is
        // shot down and the third never leaves the hand.
        Assert.Equal(88, run.Hero.hp);
        // Both patterns want exactly one rock in the scene. One that can be hit is in the air, and
        // one that cannot is still held.
        run.Until(() => Scene.All<GameItemBossRock>() is [{ CanbeHit: true }], within: 4);
        Scene.All<GameItemBossRock>()[0].Hit(1, 1, Vector3.UnitX, Vector3.Zero, isHitByBullet: true);
        run.Until(() => Scene.All<GameItemBossRock>() is [{ CanbeHit: false }], within: 4);
        Boss.KillBoss();
        run.Play(0.5f);
        Assert.Empty(Scene.All<GameItemBossRock>());
        Assert.Equal(88, run.Hero.hp);
    }

    [Fact]
    public void An_act_with_a_count_of_0_finishes_at_once()
    {
        using var run = Begin("""
            <DuanWuSnarlNode name="first" snarlCount="0" next="stamp"/>
            <DuanWuStampNode name="stamp" stampCount="0" next="throw"/>
            <DuanWuThrowNode name="throw" attackCount="0" next="after"/> <ZombieCleanNode name="after"/>
            """, "duanwuboss");
        // Three acts in a row get half a second in all, so none of them may play even one round or
        // wait for an animation.
        run.Until(() => Node("after").isActive, within: 0.5f);
    }
}
