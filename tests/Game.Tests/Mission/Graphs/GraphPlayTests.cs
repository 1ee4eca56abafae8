/*
 * Runs graphs inside a real mission and checks what their nodes do to zombies, hero, view and
 * scenery. Playing, from GraphRun, starts a mission with the given nodes and, where needed, script
 * items, and Node looks a node up by its name. The tests then let time pass with Until or Play,
 * where Until also gives the time it took. Zombies are followed through the static
 * StgZombieBornDealer, which holds the living ones and answers how many remain and whether the
 * last event has come.
 */
using static Linxi.Game.Tests.GraphRun;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>Graphs that a stage script starts in a real mission.</summary>
public sealed class GraphPlayTests
{
    /// <summary>
    /// A loop of three rounds: the wave waits until its zombies are dead, "count" raises round by
    /// one, and "more" leads back while round is below 4. With round at 1, 2 and 3 the wave comes
    /// again or for the first time, and at 4 the mission is won.
    /// </summary>
    const string Rounds = """
        <Variable id="round" number="1"/>
        <ZombieBornNode name="wave" isStartHere="true" KillAllToNext="true" isSetDiff="true" hpAddValue="$round" next="count">
          <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="2" gap="0.2" at="35 0.3 0" range="1"/>
        </ZombieBornNode>
        <ActionNode name="count" next="more"> <SetFloatExpression valueA="$round" stringValue="round+1"/> </ActionNode>
        <ConditionNode name="more" next="wave" otherwise="won"> <Compare a="$round" is="Less" b="4"/> </ConditionNode>
        <EndNode name="won"/>
        """;

    static List<ZombieAbs> Zombies => StgZombieBornDealer.zombies;

    /// <summary>
    /// Also true of a node that has not begun yet, so a caller must know that it has started. A
    /// node that cannot be found gives false.
    /// </summary>
    static bool IsOver(string name) => Node(name) is { isActive: false };

    [Fact]
    public void Rounds_grow_harder_by_a_formula_until_the_mission_is_won()
    {
        using var run = Playing(Rounds);
        int deaths = 0;
        StgZombieBornDealer.zombieDieAct += _ => deaths++;
        for (int round = 1; round <= 3; round++)
        {
            run.Until(() => Zombies.Count == 2);
            // The variable scales the health, so the rounds expect 100, 200 and 300.
            Assert.All(Zombies, zombie => Assert.Equal(100 * round, zombie.hp));
            // False in the third round too, because whether another wave follows is decided after
            // the kills.
            Assert.False(StgZombieBornDealer.IsLastZombieEvent());
            // Killing can change the list of the living, so the loop goes over a copy.
            Zombies.ToList().ForEach(zombie => zombie.Kill());
            run.Until(() => Zombies.Count == 0);
            Assert.Equal(Time.Real, StgZombieBornDealer.lastDieTime, 0.1);
        }
        Assert.True(run.PlayToEnd(within: 5));
        // Three rounds of two zombies each.
        Assert.Equal(6, deaths);
    }

    [Fact]
    public void Waves_without_a_kill_come_in_turn_and_stopping_their_node_calls_off_the_rest()
    {
        const string Wave =
            """<ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="2" gap="1" delay="1" at="35 0.3 0"/>""";
        using var run = Playing($"""
            <ZombieBornNode name="waves" isStartHere="true" next="after">{Wave}{Wave}</ZombieBornNode>
            <ZombieCleanNode name="after"/>
            """);
        // The first wave's two zombies are out after its delay of 1 and its gap of 1.
        Assert.Equal(2, run.Until(() => Zombies.Count == 2), 1.1);
        run.Play(1.5f);
        // The second wave waited for the first to finish, so just one of its two has come, and the
        // node after it has not begun.
        Assert.Equal((3, false), (Zombies.Count, Node("after").isActive));
        Node("waves").ForceStop();
        run.Play(3);
        // The fourth zombie is called off and no longer counted: the three that remain are the
        // three alive.
        Assert.Equal((3, 3), (Zombies.Count, StgZombieBornDealer.WaveZombieRemain()));
    }

    [Fact]
    public void An_ambush_starts_anew_when_he_returns_and_those_who_had_not_appeared_yet_do_not_come()
    {
        using var run = Playing("""
            <ZombieBornNode name="ambush" isStartHere="true" isTrigger="true" KillAllToNext="true" triggerInterval="2" next="won">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="3" gap="6" at="60 0.3 0"/>
            </ZombieBornNode>
            <ZombieCleanNode name="beside" isStartHere="true" delayTime="99"/> <EndNode name="won"/>
            """);
        run.Until(() => Zombies.Count == 1);
        // He leaves the trigger for x = 30 and comes back to 0, staying longer at each place than
        // the trigger interval of 2. His agent is switched off so that his position can be set
        // directly.
        foreach (float x in new[] { 30f, 0 })
        {
            (run.Hero.agent.On, run.Hero.Owner.Position) = (false, new Vector3(x, 0, 0));
            run.Play(2.5f);
        }
        // Two are alive, one from each start. The four remaining are these two and the two still
        // to come from the second start, while those of the first start are no longer counted.
        Assert.Equal((2, 4), (Zombies.Count, StgZombieBornDealer.WaveZombieRemain()));
        // The kill is part of the condition, so it is repeated and also reaches the zombies that
        // appear later, 6 seconds apart.
        run.Until(() =>
        {
            Zombies.ToList().ForEach(zombie => zombie.Kill());
            return run.Hero.isLoaded;
        });
        Assert.True(Constants.IsMissionComplete);
    }

    [Fact]
    public void An_ambush_that_lies_in_wait_is_still_to_come()
    {
        // A graph in which nothing but a trigger waits comes to its end, so the second node with
        // its long delay keeps this one running until the hero arrives.
        using var run = Playing("""
            <ZombieBornNode name="ambush" isStartHere="true" isTrigger="true" KillAllToNext="true" triggerPosition="60 0 0">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="80 0.3 0"/>
            </ZombieBornNode>
            <ZombieCleanNode name="beside" isStartHere="true" delayTime="99"/>
            """);
        run.Play(1);
        Assert.False(StgZombieBornDealer.IsLastZombieEvent());
        (run.Hero.agent.On, run.Hero.Owner.Position) = (false, new Vector3(60, 0, 0));
        run.Until(() => Zombies.Count == 1);
        // Once the waiting zombie is out, nothing more is to come, and the answer turns to true.
        Assert.True(StgZombieBornDealer.IsLastZombieEvent());
    }

    [Fact]
    public void A_spawn_node_without_zombies_finishes()
    {
        // With KillAllToNext and no wave there is nobody to kill, so the node must go on by itself
        // or the mission would never end.
        using var run = Playing("""
            <ZombieBornNode name="none" isStartHere="true" KillAllToNext="true" next="won"/> <EndNode name="won"/>
            """);
        Assert.True(run.PlayToEnd(within: 5));
    }

    [Fact]
    public void He_walks_as_near_as_he_can_and_then_looks_where_he_is_told()
    {
        using var run = Playing("""
            <HeroMoveNode name="walk" isStartHere="true" delayTime="0.5" heroMovePosition="12 0 400" isRun="true" next="look"/>
            <HeroRotateNode name="look" lookTarget="-20 9 -30" next="wait"/>
            <ZombieBornNode name="wait" isTrigger="true" triggerPosition="900 0 0"/>
            """);
        // Switched off during the node's delay, so the walk has to begin with the agent off.
        run.Hero.agent.On = false;
        run.Until(() => Node("look").isActive);
        // The goal is 400 away, but the walk ends where he can get no nearer, and this must count
        // as arriving.
        Assert.InRange(run.Hero.Owner.Position.Length(), 8, 60);
        Assert.True(GameMenu.INSTANCE!.gameController.canControlItem.IsOpen);
        run.Play(1);
        var camera = run.Rig.mainCameraTrans;
        Assert.Near(Vector3.Normalize(new Vector3(-20, 9, -30) - camera.Position), camera.Forward, 0.02f);
    }

    [Fact]
    public void A_dash_gives_back_the_controls_at_its_end_and_when_it_is_stopped()
    {
        using var run = Playing("""
            <HeroSpecialMoveNode name="dash" isStartHere="true" heroMovePosition="20 0 0" next="return"/>
            <HeroSpecialMoveNode name="return" heroMovePosition="0 0 0"/>
            """);
        var controls = GameMenu.INSTANCE!.gameController.canControl;
        run.Until(() => !controls.IsOpen);
        // The dash takes about 2 seconds and then opens the controls by itself.
        Assert.Equal(2, run.Until(() => controls.IsOpen), 0.1);
        Assert.Equal(20, run.Hero.Owner.Position.X, 0.5);
        run.Until(() => !controls.IsOpen);
        run.Play(0.5f);
        Node("return").ForceStop();
        // Checked without a step in between, so stopping the node must give back controls,
        // movement and agent at once.
        Assert.Equal((true, true, true), (controls.IsOpen, run.Rig.canMove.IsOpen, run.Hero.agent.On));
        run.Play(1);
        Assert.NotEqual(CEffect.HeroRun, ScreenEffect.INSTANCE!.PeekEffect);
    }

    [Theory]
    [InlineData("HeroMoveNode", "isRun=\"true\"")]
    [InlineData("HeroSpecialMoveNode", "")]
    public void The_end_of_a_graph_gives_the_hero_back(string node, string more)
    {
        using var run = Playing($"<{node} name=\"move\" isStartHere=\"true\" heroMovePosition=\"90 0 0\" {more}/>");
        var controls = GameMenu.INSTANCE!.gameController;
        run.Until(() => !controls.canControl.IsOpen);
        run.Play(0.5f);
        // The graph is ended in the middle of the move, so the node does not reach its own end and
        // must still free the hero.
        Scene.All<LogicRoot>().Single().Finish();
        run.Until(() => controls.canControl.IsOpen && controls.canControlItem.IsOpen && run.Rig.canMove.IsOpen, within: 1);
        Assert.False(run.Weapon.isRunning);
    }

    [Fact]
    public void A_talk_that_is_begun_again_is_heard_to_its_own_end()
    {
        using var run = Playing("""
            <ConversationNode name="talk" isStartHere="true">
              <Say who="talk_survivor" words="Town_00_07_talk1"/> <Say who="talk_survivor" words="Town_00_07_talk2"/>
            </ConversationNode>
            <ForceStopNode name="break" isStartHere="true" delayTime="0.5" stopNodes="talk" next="again"/>
            <ActionNode name="again" next="talk"/>
            """);
        run.Until(() => Node("again").isActive);
        // Lets the talk begin again first, because IsOver would also be true of the talk that was
        // stopped.
        run.Step(3);
        // Measured from the second beginning. If the first talk's end still counted, the time
        // would be shorter.
        Assert.Equal(3.5, run.Until(() => IsOver("talk")), 0.3);
    }

    [Fact]
    public void A_death_in_a_dash_leads_to_the_result()
    {
        using var run = Playing("""<HeroSpecialMoveNode name="dash" isStartHere="true" heroMovePosition="20 0 0"/>""");
        run.Until(() => !run.Rig.canMove.IsOpen);
        // Waiting for the closed movement makes sure that he dies during the dash. The mission
        // must then end as lost instead of hanging on the unfinished node.
        run.Hero.Hit(9999, isRight: true);
        Assert.False(run.PlayToEnd(within: 10));
        Assert.True(IsOver("dash"));
    }

    [Fact]
    public void A_scene_gives_bullets_places_things_breaks_glass_talks_gives_up_the_barricade_and_changes_the_goal()
    {
        // The nodes form one chain, so the win at the end shows that every node finished and
        // passed control on.
        using var run = Playing("""
            <AddBulletNode name="bullets" isStartHere="true" delayTime="1" addBulletAmount="2.9" next="box"/>
            <PrefabBornNode name="box" prefabName="Item/OilBox" behaviour="250,12" prefabPosition="30 0 0" next="glass"/>
            <BreakGlassNode name="glass" triggerPosition="14 0 0" range="5" next="talk"/>
            <ConversationNode name="talk" next="wall"> <Say who="talk_survivor" words="Town_00_07_talk1"/> </ConversationNode>
            <ZombieTargetRemoveNode name="wall" triggerPosition="20.5 0 0" range="2" next="hard"/>
            <SetHeroHpNode name="hard" HpScale="2" next="goal"/>
            <GoalLineNode name="goal" showWord="Town_00_08" next="won"/>
            <EndNode name="won"/>
            """, Item("Barricade", "340", "20.5,0,0") + Item("ShopWindow", "", "14,0,0", blocks: false));
        int bullets = run.Weapon.currentBullet;
        Assert.True(ZombieTarget.isExist);
        Assert.Contains(Scene.All<CShatterTool>(), pane => !pane.isAllRemoved);
        Assert.True(run.PlayToEnd(within: 6));
        // An amount of 2.9 gives two bullets, as the fraction is dropped.
        Assert.Equal((bullets + 2, false, 2f), (run.Weapon.currentBullet, ZombieTarget.isExist, run.Hero.heroHPScale));
        Assert.Equal("Town_00_08", GameMenu.INSTANCE!.gameInfomation.label.Word);
        Assert.Single(Scene.All<GameItemOilBox>());
        // The node breaks glass within 5 of x = 14, so no whole pane may be left nearer than 19.
        Assert.DoesNotContain(Scene.All<CShatterTool>(), pane => !pane.isAllRemoved && pane.Owner.Position.Length() < 19);
    }

    [Fact]
    public void A_guard_takes_his_post_and_leaves_it_only_while_nobody_looks()
    {
        // The post lies in front of the hero as he first stands, so the guard cannot come until
        // the view turns away. Later he may leave only under the same condition.
        using var run = Playing("""
            <PrefabBornNode name="guard" isStartHere="true" prefabName="Item/Ship/Guard" prefabPosition="20 0 4" comesUnseen="true"/>
            """);
        run.Hero.heroHPScale = 100;
        run.Play(5);
        Assert.Empty(Zombies);
        run.Rig.TurnTowards(-Vector3.UnitX);
        run.Until(() => Zombies.Count == 1, within: 2);
        run.Rig.TurnTowards(Vector3.UnitX);
        run.Play(40);
        Assert.Single(Zombies);
        run.Rig.TurnTowards(-Vector3.UnitX);
        run.Until(() => Zombies.Count == 0, within: 2);
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData("false", false)]
    public void A_barricade_breaks_only_when_it_is_given_up(string isGivenUp, bool breaks)
    {
        using var run = Playing($"""
            <ZombieTargetRemoveNode name="wall" isStartHere="true" triggerPosition="20.5 0 0" range="2" isGivenUp="{isGivenUp}"/>
            """, Item("Barricade", "340", "20.5,0,0"));
        run.Until(() => IsOver("wall"));
        Assert.False(ZombieTarget.isExist);
        // The barricade stops being a target in both cases. Its dust tells whether it really
        // broke.
        Assert.Equal(breaks, Scene.All<ParticleSystem>().Any(dust => dust.Path == Assets.Get<ParticleEffect>("Item/Barricade")));
    }
}
