/*
 * Fights "chineseboss", who calls walkers, attacks, and goes into a frenzy that changes his reach.
 * Each test begins a graph of his nodes and follows it by asking which node is active. The hero's
 * health then shows how many strikes have landed, and the zombies of the fight show what a call
 * has brought. The last test follows his death into the score and into the rest of the graph.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class MandarinTests
{
    static List<ZombieAbs> Called => [.. Fight.Zombies.Where(zombie => zombie is not ZombieBoss)];

    [Fact]
    public void Those_whom_he_calls_come_enraged_and_a_new_call_drops_who_has_not_come()
    {
        // The first call would need some nine seconds for its nine walkers. The second takes over
        // early, so of the ten in both waves only 2 to 5 may ever be there.
        using var run = Begin("""
            <ChineseBossCallNode name="first" next="again">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="9" gap="1" at="60 0 0"/>
            </ChineseBossCallNode>
            <ChineseBossCallNode name="again" delayTime="1.5" next="wait">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="64 0 0"/>
            </ChineseBossCallNode>
            <ZombieCleanNode name="wait"/>
            """, "chineseboss");
        run.Until(() => Called.Count > 0, within: 3);
        // Checked on the first walker as soon as it appears, so the speed cannot come from a later
        // enraging.
        Assert.True(Called[0].desireSpeed > 1.5f);
        run.Until(() => Node("wait").isActive, within: 5);
        run.Play(4);
        Assert.InRange(Called.Count, 2, 5);
        Assert.False(Boss.IsRaisingZombies);
    }

    [Fact]
    public void In_his_frenzy_the_talisman_falls_and_he_reaches_farther()
    {
        // Strikes of 7 make the course readable: one leaves 93, and the two after the frenzy leave
        // 79. In the last attack his moveSpeed is 0, so he has to reach the hero from where he
        // stands.
        using var run = Begin("""
            <ChineseBossAttackNode name="first" attackCount="1" dmg="7" next="frenzy"/>
            <ChineseBossFrenzyNode name="frenzy" next="more"/>
            <ChineseBossAttackNode name="more" moveSpeed="0" attackCount="2" next="after"/> <ZombieCleanNode name="after"/>
            """, "chineseboss");
        run.Until(() => Node("frenzy").isActive, within: 12);
        Assert.Equal(93, run.Hero.hp);
        Assert.InRange(Boss.VictimDistance, 3, 5.6f);
        run.Until(() => Node("more").isActive, within: 4);
        // The talisman may be gone from the scene or merely inactive, and both count as fallen.
        Assert.False(Scene.Find("fuzhou")?.Active ?? false);
        run.Until(() => Node("after").isActive, within: 12);
        Assert.Equal(79, run.Hero.hp);
    }

    [Fact]
    public void His_death_pays_and_lets_the_graph_go_on()
    {
        // The score of 40.9 must arrive as 40, so the fraction is dropped and not rounded up.
        using var run = Begin("""
            <SetBossPowerNode name="first" bossHp="600" bossScore="40.9" bossSize="0" next="strike|gone"/>
            <ChineseBossAttackNode name="strike" next="never"/> <EndNode name="never"/> <OnBossDieNode name="gone" next="late"/>
            <ChineseBossAttackNode name="late"/>
            """, "chineseboss");
        run.Play(1);
        Boss.KillBoss();
        run.Play(1);
        Assert.Equal((40, 1), (StgZombieBornDealer.actScore, StgZombieBornDealer.specialKillCount));
        Assert.Null(LogicRoot.bossInstance);
        // After his death the graph even enters an attack node that has no boss left, while the
        // attack he died in must not go on to its successor.
        Assert.True(Node("late").isActive);
        Assert.False(Node("never").isActive);
    }
}
