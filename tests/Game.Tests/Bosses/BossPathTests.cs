/*
 * Sends bosses along paths written as points whose "to" names the next ones, and checks where they
 * stop, pause or are cut off. Most tests run a path node until its successor is active and then
 * compare positions. Edges between points come from a store in the graph's root and go back there,
 * so one of the tests follows a single edge through its return and reuse.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

/// <summary>The paths on which bosses move over roofs and walls.</summary>
public sealed class BossPathTests
{
    [Theory]
    [InlineData("""<Point id="a" at="60 0 0"/>""", 30)]
    [InlineData("""<Point id="a" at="40 0 0" to="b"/> <Point id="b" at="40 0 0" to="c"/> <Point id="c" at="44 0 0"/>""", 44)]
    [InlineData("""<Point id="a" at="40 0 0" to="b"/> <Point id="b" at="40 0 0"/>""", 40)]
    public void A_path_of_one_point_and_steps_of_no_length_hold_nobody_up(string points, float end)
    {
        using var run = Begin($"""
            <PrisonBossMoveNode name="first" next="after"> <ZombiePath/> {points} </PrisonBossMoveNode>
            <ZombieCleanNode name="after"/>
            """, "prisonboss");
        // A path of one point has no edge to walk, so he stays at his start, x = 30. In the second
        // row the step from a to b has no length and is passed at once, and he ends at c, x = 44.
        run.Until(() => Node("after").isActive, within: 2);
        Assert.Equal(end, Boss.Owner.Position.X, 0.1f);
    }

    [Fact]
    public void He_pauses_on_his_way_and_takes_another_one_the_next_time()
    {
        using var run = Begin("""
            <PrisonBossMoveNode name="first" next="returns">
              <ZombiePath stopPercent="1" distanceAddAmount="9"/>
              <Point id="a" at="40 0 0" to="b|c"/> <Point id="b" at="50 0 4" to="d"/> <Point id="c" at="50 0 -5" to="d"/>
              <Point id="d" at="60 0 0"/>
            </PrisonBossMoveNode>
            <PrisonBossMoveNode name="returns" startAtLastPosition="true" next="first"> <ZombiePath/> <Point id="e" at="45 0 0"/> </PrisonBossMoveNode>
            """, "prisonboss");
        // From a the way forks to b and c. The expected turns are b, c and b again, so each round
        // takes the branch that the last one did not. Heights are left out of the comparison.
        foreach (var turn in new Vector3[] { new(50, 0, 4), new(50, 0, -5), new(50, 0, 4) })
        {
            run.Until(() => Vector3.Distance(Boss.Owner.Position.Flat, turn) < 0.1f, within: 12);
            // With a stopPercent of 1 he rests at the fork's end, and 0.8 seconds later he must
            // not have moved on.
            run.Play(0.8f);
            Assert.Near(turn, Boss.Owner.Position.Flat, 0.1f);
            run.Until(() => Node("returns").isActive, within: 6);
        }
    }

    [Fact]
    public void An_abandoned_path_gives_its_edges_back_and_they_forget_what_they_were()
    {
        using var run = Begin("""
            <WereWolfMoveOnPointNode name="first">
              <ZombiePath/> <Point id="a" at="30 0 0" to="b jump"/> <Point id="b" at="60 0 0" kind="Dest"/>
            </WereWolfMoveOnPointNode>
            """, "werewolf");
        run.Play(0.5f);
        var edge = Node("first").Owner.Require<ZombiePath>().currentConnection!;
        Assert.True(edge.isJump && edge.isStopOnEnd);
        Node("first").ForceStop();
        // The store hands out the very edge that was just given back, so its state can be read. If
        // the jump, the stop or the target were kept, the next path to use the edge would inherit
        // them.
        Assert.Same(edge, Node("first").root.GetConnection());
        Assert.Equal((false, false, null), (edge.isJump, edge.isStopOnEnd, edge.to));
    }

    [Fact]
    public void Killed_at_the_foot_of_a_wall_he_is_upright_again()
    {
        using var run = Begin("""<ZombieCleanNode name="first"/>""", "prisonboss");
        var convict = Boss;
        // Tilts him by 70 degrees, as on a wall. His death has to set him upright within 0.3
        // seconds without shifting him from x = 30.
        convict.Owner.Rotation = Quaternion.FromEuler(0, 90, 70);
        convict.KillBoss();
        run.Play(0.3f);
        Assert.Near(Vector3.UnitY, convict.Owner.Up, 0.01f);
        Assert.Equal(30, convict.Owner.Position.X, 0.2f);
    }
}
