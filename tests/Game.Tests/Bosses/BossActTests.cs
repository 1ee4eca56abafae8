/*
 * Plays fights and interrupts the acts of the bosses by death, a forced stop, heavy damage,
 * another node or the loss of the mission. Begin starts a graph in which the node under test is
 * named first, the run is played up to the chosen moment, and after the interruption the tests
 * wait for calm, silence or the next node. Moments feeds both the test of death and that of the
 * forced stop. UnhurtMoments feeds only the latter, since a boss whom nothing can hurt cannot be
 * killed at that moment.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

/// <summary>Whatever a boss is doing, he can be killed and stopped in the middle of it.</summary>
public sealed class BossActTests
{
    /// <summary>
    /// The three intervals are filled in by string.Format. Moments sets one of them to 0 and the
    /// others to 9, so that the act under test starts at once and the others stay out of its way.
    /// </summary>
    const string Stand = """
        <DoctorStandNode name="first" HpCutPercent="1"
                         startCallInterval="{0}" startTelecontrolInterval="{1}" startLaughInterval="{2}"/>
        """;

    /// <summary>
    /// A leap of 30 from a to b and then a short step of 2 to c, so that moments can fall before,
    /// within and after the leap. Other bosses reuse the path by replacing the node's name, which
    /// changes the opening and the closing tag alike.
    /// </summary>
    const string Leaping = """
        <PrisonBossMoveNode name="first">
          <ZombiePath/> <Point id="a" at="30 0 0" to="b jump"/> <Point id="b" at="60 0 0" to="c"/> <Point id="c" at="62 0 0"/>
        </PrisonBossMoveNode>
        """;

    /// <summary>The nodes by which bosses walk to a place, except for those who follow paths.</summary>
    static readonly Dictionary<string, string> walks = new()
    {
        ["BossButcher"] = "ButcherMoveNode", ["doctorboss"] = "DoctorMoveNode", ["werewolf"] = "WereWolfMoveNode",
        ["chineseboss"] = "ChineseBossMoveNode", ["duanwuboss"] = "DuanWuMoveNode", ["BossFirehose"] = "FirehoseBossMoveNode",
    };

    /// <summary>Some moments within each act of each boss.</summary>
    public static TheoryData<string, string, float> Moments
    {
        get
        {
            var moments = new TheoryData<string, string, float>();
            Add("BossButcher", """<ButcherMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("BossButcher", """<ButcherAttackNode name="first"/>""", 1, 5.5f, 6.4f);
            Add("BossButcher", """<ButcherFollowThrowNode name="first" maxThrowDist="28"/>""", 0.5f, 2.7f, 3.5f, 4.8f);
            Add("BossButcher", """<ButcherSnarlNode name="first"/>""", 1, 2.6f, 4);
            Add("BossButcher", """<ButcherBigNode name="first"/>""", 1);
            Add("BossButcher", """<BossEntranceNode name="first" showWord="boss_butcher_name"/>""", 0.2f, 2);
            Add("doctorboss", string.Format(Stand, 0, 9, 9), 1, 3);
            Add("doctorboss", string.Format(Stand, 9, 0, 9), 1);
            Add("doctorboss", string.Format(Stand, 9, 9, 0), 1);
            Add("doctorboss", """<DoctorMoveToHeroNode name="first"/>""", 3, 7);
            Add("prisonboss", Leaping, 0.5f, 1.5f, 2.5f);
            Add("prisonboss", """
                <PrisonBossAttackNode name="first"> <ZombiePath/> <Point id="a" at="40 0 0"/> </PrisonBossAttackNode>
                """, 1, 2.8f, 3.5f, 6, 8.5f);
            Add("werewolf", """<WereWolfMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("werewolf", Leaping.Replace("PrisonBossMoveNode", "WereWolfMoveOnPointNode"), 0.5f, 1.2f);
            Add("werewolf", """<WereWolfMoveToHeroNode name="first" attackCount="9"/>""", 0.5f, 3, 3.6f);
            Add("chineseboss", """<ChineseBossMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("chineseboss", """<ChineseBossCallNode name="first"/>""", 1);
            Add("chineseboss", """<ChineseBossFrenzyNode name="first"/>""", 0.5f, 1.5f);
            Add("chineseboss", """<ChineseBossAttackNode name="first"/>""", 1, 6);
            Add("duanwuboss", """<DuanWuMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("duanwuboss", """<DuanWuAttackNode name="first" moveSpeed="9"/>""", 1, 6);
            Add("duanwuboss", """<DuanWuSnarlNode name="first"/>""", 1, 2.5f, 4);
            Add("duanwuboss", """<DuanWuStampNode name="first"/>""", 1, 2.5f, 4);
            Add("duanwuboss", """<DuanWuThrowNode name="first" attackCount="9"/>""", 0.4f, 0.7f, 1.5f);
            Add("BossFirehose", """<FirehoseBossMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("BossFirehose", """<FirehoseBossAttackNode name="first" attackCount="9"/>""", 1, 5);
            Add("BossFirehose", """<FirehoseBossSnarlNode name="first"/>""", 1, 3);
            Add("BossFirehose", """<FirehoseBossThrowNode name="first"/>""", 0.5f);
            Add("jiayeziboss", Leaping.Replace("PrisonBossMoveNode", "JiayeziMoveNode"), 1.5f, 2.5f);
            Add("jiayeziboss", """
                <JiayeziAttackNode name="first" attackCount="9"> <ZombiePath/> <Point id="a" at="12 0 0"/> </JiayeziAttackNode>
                """, 1, 5);
            Add("jiayeziboss", """<JiayeziTransportNode name="first" transportTime="2"/>""", 0.1f);
            return moments;

            // Makes a row of its own for each second, so every moment is tested in a fresh fight.
            // The call with 1, 5.5 and 6.4 gives three rows with the same node.
            void Add(string boss, string node, params float[] seconds)
            {
                foreach (float second in seconds)
                    moments.Add(boss, node, second);
            }
        }
    }

    /// <summary>Moments in which nothing can hurt the boss.</summary>
    public static TheoryData<string, string, float> UnhurtMoments => new()
    {
        { "doctorboss", """<DoctorMoveNode name="first" bossPosition="90 0 0"/>""", 1 },
        { "doctorboss", """<DoctorMoveToHeroNode name="first"/>""", 1 },
        { "werewolf", """<WereWolfSnarlNode name="first" vampDuration="9" vampDamage="5"/>""", 0.5f },
        { "werewolf", """<WereWolfSnarlNode name="first" vampDuration="9" vampDamage="5"/>""", 3 },
        { "jiayeziboss", """<JiayeziTransportNode name="first" transportTime="1"/>""", 1 },
    };

    [Theory, MemberData(nameof(Moments))]
    public void His_death_ends_the_fight_and_leaves_nothing_behind(string behaviour, string node, float second)
    {
        using var run = Begin(node, behaviour);
        var boss = Boss;
        run.Play(second);
        // Puts the hero back at the 100 he starts with, whatever the act has taken from him up to
        // this moment, so that his health does not depend on the row.
        run.Hero.hp = 100;
        boss.KillBoss();
        run.Step(2);
        // A camera takeover that is still running gets 8 seconds to finish. Without one, all must
        // be calm within a second of his death.
        run.Until(run.IsCalm, within: CameraTakeover.IsRunning ? 8 : 1);
        Assert.True(boss.isDead);
        Assert.False(BossHpUI.INSTANCE!.Owner.Active);
        // With this kind of boss the test stops the node itself before it waits for the end of the
        // graph.
        if (boss is ZombieEventBoss) Node("first").ForceStop();
        Assert.True(run.PlayToEnd(within: 12));
    }

    [Theory, MemberData(nameof(Moments)), MemberData(nameof(UnhurtMoments))]
    public void His_node_can_be_stopped_and_he_does_what_the_next_one_asks(string behaviour, string node, float second)
    {
        // The walk is a second start of the graph with a delay of 10 seconds, so it does not
        // depend on the node under test. Even the latest stop, at 8.5 seconds, comes before it
        // begins.
        const string Rest = "name=\"walk\" isStartHere=\"true\" delayTime=\"10\" next=\"there\"";
        // Used only for bosses without an entry in walks, who are sent along a path. Its single
        // point is reached because startAtLastPosition makes the path begin where the boss is.
        string path = behaviour == "prisonboss" ? "PrisonBossMoveNode" : "JiayeziMoveNode";
        string walk = walks.TryGetValue(behaviour, out string? kind)
            ? $"""<{kind} {Rest} bossPosition="60 0 0"/>"""
            : $"""<{path} {Rest} startAtLastPosition="true"> <ZombiePath/> <Point id="a" at="60 0 0"/> </{path}>""";
        // The node under test gets a successor named wait. That shows later whether a forced stop
        // wrongly passes control on as a normal finish would.
        using var run = Begin(node.Replace("name=\"first\"", "name=\"first\" next=\"wait\"")
            + $"""<ZombieCleanNode name="wait"/> {walk} <EndNode name="there"/>""", behaviour);
        run.Play(second);
        run.Hero.hp = 100;
        Node("first").ForceStop();
        run.Play(2.5f);
        // The check falls before the delayed walk can disturb it: the doctorboss, for example, is
        // stopped at 7 seconds at the latest and checked at 9.5, while the walk begins at 10.
        if (Node("first") is not (BossEntranceNode or BossPathNode<ZombiePrisonBoss>)) Assert.True(run.IsCalm());
        Assert.False(Node("first").isActive || Node("wait").isActive);
        Assert.True(run.PlayToEnd(within: 25));
        // The walk aims at x = 60. The range allows him to stop up to 20 short of it or 8 beyond,
        // but not to stay where the stopped node left him far away.
        Assert.InRange(Boss.Owner.Position.X, 40, 68);
    }

    [Theory]
    [InlineData("BossFirehose", """<FirehoseBossSnarlNode name="first" duration="20" breakHpPercent="0.3" next="then"/>""")]
    [InlineData("BossFirehose", """<FirehoseBossAttackNode name="first" breakHpPercent="0.3" next="then"/>""")]
    [InlineData("doctorboss", """<DoctorMoveToHeroNode name="first" breakHpPercent="0.3" next="then"/>""")]
    public void Enough_damage_makes_him_break_off_but_cannot_kill_him_before_his_next_act(string behaviour, string node)
    {
        using var run = Begin(node + """<ZombieCleanNode name="then"/>""", behaviour);
        // Three seconds are needed because the doctorboss cannot be hurt one second into this
        // node, as UnhurtMoments states.
        run.Play(3);
        Boss.KillBoss();
        run.Until(() => Node("then").isActive, within: 0.1f);
        // The second deadly blow falls between two acts. It must take nothing: the first was cut
        // off at the node's 0.3, which leaves 0.7, and he deflects hits until another act begins.
        Boss.KillBoss();
        Assert.Equal((0.7f, true), (Boss.BossHpPercent(), Boss.DeflectsHits));
        run.Until(run.IsQuiet, within: 0.5f);
    }

    [Fact]
    public void He_breaks_off_only_where_his_leap_ends()
    {
        using var run = Begin("""
            <PrisonBossAttackNode name="first" breakHpPercent="0.3" next="then">
              <ZombiePath/> <Point id="a" at="30 0 0" to="b jump"/> <Point id="b" at="60 0 0"/>
            </PrisonBossAttackNode>
            <ZombieCleanNode name="then"/>
            """, "prisonboss");
        // He is now in the middle of the leap from 30 to 60. The damage is enough to end the act,
        // yet the node has to stay active until he lands, or he would be left hanging between the
        // points.
        run.Play(1.5f);
        Boss.KillBoss();
        Assert.True(Node("first").isActive);
        run.Until(() => Node("then").isActive, within: 4);
        // He has landed exactly on b, and the blow struck in the air has cost him no more than the
        // 0.3 at which the act breaks off.
        Assert.Equal((60, 0.7f), (Boss.Owner.Position.X, Boss.BossHpPercent()));
    }

    /// <summary>
    /// The durations of 20 seconds outlast the whole test, which takes 7 at most: 5 to the first
    /// sound, 0.5 of play and 1.5 to fall silent. So silence cannot come from an act that ended by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("BossButcher", """<ButcherSnarlNode name="first" duration="20"/>""")]
    [InlineData("werewolf", """<WereWolfSnarlNode name="first" vampDuration="20" vampDamage="5"/>""")]
    [InlineData("duanwuboss", """<DuanWuStampNode name="first" duration="20"/>""")]
    [InlineData("BossFirehose", """<FirehoseBossSnarlNode name="first" duration="20"/>""")]
    [InlineData("doctorboss",
        """<DoctorStandNode name="first" HpCutPercent="1" startTelecontrolInterval="0" telecontrolDuration="20"/>""")]
    public void A_boss_falls_silent_when_the_mission_is_lost(string behaviour, string node)
    {
        using var run = Begin(node, behaviour);
        run.Until(() => !run.IsQuiet(), within: 5);
        run.Play(0.5f);
        run.Hero.MissionFailed();
        run.Until(run.IsQuiet, within: 1.5f);
    }

    [Fact]
    public void What_another_node_cuts_short_leads_nowhere()
    {
        // The second move starts after 2 seconds and takes the boss over while he is still on his
        // way to 90. The first node must then be inactive without having started its successor,
        // since its own goal was not reached.
        using var run = Begin("""
            <ButcherMoveNode name="first" bossPosition="90 0 0" next="never"/> <ZombieCleanNode name="never"/>
            <ButcherMoveNode name="other" isStartHere="true" delayTime="2" bossPosition="20 0 0" next="there"/>
            <ZombieCleanNode name="there"/>
            """);
        run.Play(2.5f);
        Assert.Equal((false, true), (Node("first").isActive, Node("other").isActive));
        run.Until(() => Node("there").isActive, within: 10);
        Assert.False(Node("never").isActive);
    }

    [Fact]
    public void He_turns_to_the_hero_while_he_stands()
    {
        using var run = Begin("""<ZombieCleanNode name="first"/>""", "chineseboss");
        // Turns him to positive x, away from the hero. After 1.5 seconds he has to face the other
        // way, with a forward x of -1.
        Boss.Owner.Rotation = Quaternion.LookRotation(Vector3.UnitX);
        run.Play(1.5f);
        Assert.Equal(-1, Boss.Owner.Forward.X, 0.01f);
    }
}
