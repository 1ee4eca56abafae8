using static Linxi.Game.Tests.BossFight;

namespace Linxi.Game.Tests;

/// <summary>Whatever a boss is doing, he can be killed and stopped in the middle of it.</summary>
public sealed class BossActTests
{
    const string Stand = """<DoctorStandNode name="first" HpCutPercent="1" startCallInterval="{0}" startTelecontrolInterval="{1}" startLaughInterval="{2}"/>""";

    const string Leaping = """
        <PrisonBossMoveNode name="first">
          <ZombiePath/> <Point id="a" at="30 0 0" to="b jump"/> <Point id="b" at="60 0 0" to="c"/> <Point id="c" at="62 0 0"/>
        </PrisonBossMoveNode>
        """;

    /// <summary>Each thing that each of them does, and moments within it.</summary>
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
            Add("prisonboss", """<PrisonBossAttackNode name="first"> <ZombiePath/> <Point id="a" at="40 0 0"/> </PrisonBossAttackNode>""", 1, 2.8f, 3.5f, 6, 8.5f);
            Add("werewolf", Leaping.Replace("PrisonBossMoveNode", "WereWolfMoveOnPointNode"), 0.5f, 1.2f);
            Add("werewolf", """<WereWolfMoveToHeroNode name="first" attackCount="9"/>""", 0.5f, 3, 3.6f);
            Add("chineseboss", """<ChineseBossMoveNode name="first" bossPosition="90 0 0"/>""", 1);
            Add("chineseboss", """<ChineseBossCallNode name="first"/>""", 1);
            Add("chineseboss", """<ChineseBossFrenzyNode name="first"/>""", 0.5f, 1.5f);
            Add("chineseboss", """<ChineseBossAttackNode name="first"/>""", 1, 6);
            Add("duanwuboss", """<DuanWuAttackNode name="first" moveSpeed="9"/>""", 1, 6);
            Add("duanwuboss", """<DuanWuSnarlNode name="first"/>""", 1, 2.5f, 4);
            Add("duanwuboss", """<DuanWuStampNode name="first"/>""", 1, 2.5f, 4);
            Add("duanwuboss", """<DuanWuThrowNode name="first" attackCount="9"/>""", 0.4f, 0.7f, 1.5f);
            Add("BossFirehose", """<FirehoseBossAttackNode name="first" attackCount="9"/>""", 1, 5);
            Add("BossFirehose", """<FirehoseBossSnarlNode name="first"/>""", 1, 3);
            Add("BossFirehose", """<FirehoseBossThrowNode name="first"/>""", 0.5f);
            Add("jiayeziboss", Leaping.Replace("PrisonBossMoveNode", "JiayeziMoveNode"), 1.5f, 2.5f);
            Add("jiayeziboss", """<JiayeziAttackNode name="first" attackCount="9"> <ZombiePath/> <Point id="a" at="12 0 0"/> </JiayeziAttackNode>""", 1, 5);
            Add("jiayeziboss", """<JiayeziTransportNode name="first" transportTime="2"/>""", 0.1f);
            return moments;

            void Add(string boss, string node, params float[] seconds)
            {
                foreach (float second in seconds)
                    moments.Add(boss, node, second);
            }
        }
    }

    [Theory, MemberData(nameof(Moments))]
    public void His_death_ends_the_fight_and_leaves_nothing_behind(string behaviour, string node, float second)
    {
        using var run = Begin(node, behaviour);
        var boss = Boss;
        run.Play(second);
        run.Hero.hp = 100;
        boss.KillBoss();
        run.Step(2);
        run.Until(run.IsCalm, within: CameraTakeover.IsRunning ? 8 : 1);
        Assert.True(boss.isDead);
        Assert.False(BossHpUI.INSTANCE!.Owner.Active);
        if (boss is ZombieEventBoss) Node("first").ForceStop();
        Assert.True(run.PlayToEnd(within: 12));
    }

    [Theory, MemberData(nameof(Moments))]
    public void His_node_can_be_stopped_and_he_does_what_the_next_one_asks(string behaviour, string node, float second)
    {
        string walk = behaviour switch
        {
            "BossButcher" => """<ButcherMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            "werewolf" => """<WereWolfMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            "chineseboss" => """<ChineseBossMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            "duanwuboss" => """<DuanWuMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            "BossFirehose" => """<FirehoseBossMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            "jiayeziboss" => """
                <JiayeziMoveNode name="walk" isStartHere="true" delayTime="10" startAtLastPosition="true" maxSpeed="20" next="there">
                  <ZombiePath/> <Point id="a" at="60 0 0"/>
                </JiayeziMoveNode>
                """,
            "doctorboss" => """<DoctorMoveNode name="walk" isStartHere="true" delayTime="10" bossPosition="60 0 0" next="there"/>""",
            _ => """
                <PrisonBossMoveNode name="walk" isStartHere="true" delayTime="10" startAtLastPosition="true" next="there">
                  <ZombiePath/> <Point id="a" at="60 0 0"/>
                </PrisonBossMoveNode>
                """,
        };
        using var run = Begin(node.Replace("name=\"first\"", "name=\"first\" next=\"wait\"")
            + $"""<ZombieCleanNode name="wait"/> {walk} <EndNode name="there"/>""", behaviour);
        run.Play(second);
        run.Hero.hp = 100;
        Node("first").ForceStop();
        run.Play(2.5f);
        if (Node("first") is not (BossEntranceNode or BossPathNode<ZombiePrisonBoss>)) Assert.True(run.IsCalm());
        Assert.False(Node("first").isActive || Node("wait").isActive);
        Assert.True(run.PlayToEnd(within: 25));
        Assert.InRange(Boss.Owner.Position.X, 40, 66);
    }

    [Theory]
    [InlineData("bossbutcher", "nearattack", "AnimationNearAttackEnd", 2)]
    [InlineData("bossbutcher", "THROW", "ThrowOutLeftBlade", 1)]
    [InlineData("bossbutcher", "THROW", "ThrowOutRightBlade", 1)]
    [InlineData("bossbutcher", "PICKUP", "PickupBlades", 1)]
    [InlineData("bossbutcher", "snarlAttackStart", "AnimatorEventSnarlStart", 2)]
    [InlineData("prisonboss", "throw", "AnimatorEventThrowObjectRun", 2)]
    [InlineData("prisonboss", "throw", "AnimatorEventThrowEnd", 3)]
    [InlineData("prisonboss", "snarl", "AnimatorEventSnarl", 3)]
    [InlineData("doctorBoss", "pain", "AnimatorEventPainEnd", 3)]
    [InlineData("doctorBoss", "attack", "AnimatorEventAttackEnd", 2)]
    public void Each_clip_has_the_event_that_his_act_waits_for(string machine, string state, string call, float within)
    {
        using var run = new GameRun();
        var states = Assets.Get<AnimationStateMachine>("bundles/anicontrol/" + machine)!.States;
        Assert.Contains(states[state].EventsByClip.SelectMany(events => events), found => found.Call == call && found.At <= within);
    }
}
