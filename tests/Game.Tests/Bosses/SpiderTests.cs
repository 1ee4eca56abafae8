/*
 * Fights "jiayeziboss", which can vanish, strike from a path on the ground or below a ceiling, and
 * pounce. Paths are given as points inside a node, and the tests compare the end of a path with
 * where the boss really stands when it strikes. Spider casts the shared Boss to the class that
 * knows whether it can be seen. Tests that look at it two seconds after its death take it from
 * Scene.All instead.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class SpiderTests
{
    static ZombieJiayeziBoss Spider => (ZombieJiayeziBoss)Boss;

    [Fact]
    public void Unseen_at_first_it_can_vanish_and_comes_back_elsewhere()
    {
        using var run = Begin("""
            <JiayeziTransportNode name="first" delayTime="1" destPosition="50 0 2" destRotation="0 90 0" transportTime="1"
                                  next="after"/>
            <ZombieCleanNode name="after"/>
            """, "jiayeziboss");
        Assert.False(Spider.IsSeen);
        // The delay of one second is when it first shows itself. It must then go from seen to
        // unseen and back, so the waits have to stay in this order.
        run.Until(() => Spider.IsSeen, within: 1.2f);
        run.Until(() => !Spider.IsSeen, within: 1);
        run.Until(() => Node("after").isActive, within: 2);
        Assert.True(Spider.IsSeen);
        Assert.Near(new Vector3(50, 0, 2), Spider.Owner.Position, 0.1f);
        run.Until(run.IsCalm, within: 0.5f);
    }

    [Fact]
    public void Killed_while_it_vanishes_it_stays_to_be_seen()
    {
        // A transport of 9 seconds leaves it no chance to reappear by itself within the 2 seconds
        // below, so its death must make it visible.
        using var run = Begin("""<JiayeziTransportNode name="first" transportTime="9"/>""", "jiayeziboss");
        run.Until(() => Spider.IsSeen, within: 1);
        Spider.KillBoss();
        run.Play(2);
        Assert.True(Scene.All<ZombieJiayeziBoss>()[0].IsSeen);
        Assert.True(run.IsCalm());
    }

    [Fact]
    public void From_the_end_of_its_way_it_closes_in_and_strikes()
    {
        // The path ends 18 away, but the strike comes from 3 to 5.5, so it has to leave the path
        // behind and walk on. Two strikes of 5 leave 95 and then 90.
        using var run = Begin("""
            <JiayeziAttackNode name="first" attackCount="2" attackInterval="2" attackDmg="5" next="after">
              <ZombiePath/> <Point id="a" at="24 0 0" to="b"/> <Point id="b" at="18 0 0"/>
            </JiayeziAttackNode>
            <ZombieCleanNode name="after"/>
            """, "jiayeziboss");
        run.Until(() => run.Hero.hp < 100, within: 12);
        Assert.Equal(95, run.Hero.hp);
        Assert.InRange(Spider.VictimDistance, 3, 5.5f);
        run.Until(() => Node("after").isActive, within: 8);
        Assert.Equal(90, run.Hero.hp);
        Spider.KillBoss();
        Assert.True(run.PlayToEnd(within: 12));
    }

    [Fact]
    public void Below_a_ceiling_it_hangs_strikes_from_there_and_drops_dead()
    {
        // The normals point down, which makes the points places on a ceiling at a height of 6.
        using var run = Begin("""
            <JiayeziAttackNode name="first" attackDmg="5" next="after">
              <ZombiePath pointHaveNormal="true"/>
              <Point id="a" at="14 6 0" normal="0 -1 0" isVertical="false" to="b"/>
              <Point id="b" at="8 6 0" normal="0 -1 0" isVertical="false"/>
            </JiayeziAttackNode>
            <ZombieCleanNode name="after"/>
            """, "jiayeziboss");
        run.Until(() => run.Hero.hp < 100, within: 12);
        // Unlike on the ground it stays at the last point of its path and strikes from there, with
        // its own up direction pointing down.
        Assert.Near(new Vector3(8, 6, 0), Spider.Owner.Position, 0.1f);
        Assert.Near(-Vector3.UnitY, Spider.Owner.Up, 0.05f);
        Spider.KillBoss();
        run.Play(2);
        // Dead, it must let go and lie near height 0.
        Assert.InRange(Scene.All<ZombieJiayeziBoss>()[0].Owner.Position.Y, -0.1f, 0.4f);
    }

    [Fact]
    public void It_pounces_on_the_hero_and_knocks_him_down_once()
    {
        // The first node brings CustomHeroMove into the scene. The wait below reads its INSTANCE
        // without a null check, so that node has to come before the pounce.
        using var run = Begin("""
            <PrefabBornNode name="first" prefabName="Item/CustomHeroMove" next="pounce"/>
            <JiayeziMoveNode name="pounce" next="after">
              <ZombiePath/> <Point id="a" at="24 0 0" to="b jump"/> <Point id="b" at="4 0 0"/>
            </JiayeziMoveNode>
            <ZombieCleanNode name="after"/>
            """, "jiayeziboss");
        run.Until(() => CustomHeroMove.INSTANCE!.state == CustomHeroMove.STATE.HeroFall, within: 4);
        run.Play(2);
        // Two seconds after the fall the hero is back in HeroArrived, so the same pounce has not
        // thrown him down again.
        Assert.Equal(CustomHeroMove.STATE.HeroArrived, CustomHeroMove.INSTANCE!.state);
    }
}
