/*
 * Pins down in which step nodes of a logic graph begin, run and end. The tests build graphs in
 * code from Probe nodes, which count their starts and updates, last a given number of steps and
 * can run an action. Probe.Show starts the graph and returns it with a function that tells how
 * often it has ended, and run.Step then moves it on step by step. Nearly all numbers here are
 * exact, so a change in the order of work within a step shows at once.
 */
namespace Linxi.Game.Tests;

/// <summary>The run rules of logic graphs, step by step.</summary>
public sealed class LogicRootTests
{
    /// <summary>
    /// For probes that shall not finish by themselves during a test.
    /// </summary>
    const int Ever = int.MaxValue;

    [Fact]
    public void A_node_acts_a_step_after_it_began_and_the_graph_ends_once_when_none_is_left()
    {
        using var run = new GameRun();
        // The second node is listed twice as a follower, yet it must start once.
        Probe second = new(lasts: 2), first = new() { isStartHere = true, next = [second, second] };
        var (graph, ends) = Probe.Show(first, second);
        run.Step();
        Assert.Equal((1, 0), (first.Starts, second.Starts));
        run.Step();
        Assert.Equal((1, 0), (second.Starts, second.Updates));
        run.Step(2);
        // Both updates are done, but the graph notices a step later that no node is left.
        Assert.Equal((2, 0), (second.Updates, ends()));
        run.Step();
        // Finishing a graph that has already ended must not count as a second end.
        graph.Finish();
        run.Step(3);
        Assert.Equal((1, 1), (ends(), second.Starts));
    }

    [Fact]
    public void A_delay_runs_on_game_time()
    {
        using var run = new GameRun();
        var late = new Probe { isStartHere = true, delayTime = 0.5f };
        Probe.Show(late);
        Time.Scale = 0.5f;
        // At half speed a delay of 0.5 takes 1 second.
        Assert.Equal(1, run.Until(() => late.Starts > 0), 0.06);
    }

    [Fact]
    public void A_node_that_begins_again_in_the_step_in_which_it_finished_runs_again()
    {
        using var run = new GameRun();
        var loop = new Probe { isStartHere = true };
        loop.next = [loop];
        Probe.Show(loop);
        run.Step(5);
        // One start per step: the node finishes and begins itself again without losing a step or
        // being dropped.
        Assert.Equal(5, loop.Starts);
    }

    [Fact]
    public void A_node_that_is_stopped_before_its_first_step_does_not_keep_the_graph_running()
    {
        using var run = new GameRun();
        var queued = new Probe(Ever);
        Probe first = new() { isStartHere = true, next = [queued] };
        // Stops the queued node in the same step in which the first node has lined it up, before
        // it can start.
        Probe stopper = new() { isStartHere = true, Acts = queued.ForceStop };
        var (_, ends) = Probe.Show(first, stopper, queued);
        run.Step(3);
        Assert.Equal((0, 1), (queued.Starts, ends()));
    }

    [Fact]
    public void A_graph_that_only_waits_for_the_hero_ends()
    {
        using var run = new GameRun();
        // Nothing else is active, so waiting for the hero alone does not keep a graph alive.
        var (_, ends) = Probe.Show(new ZombieBornNode { isTrigger = true, isStartHere = true });
        run.Step(2);
        Assert.Equal(1, ends());
    }

    [Fact]
    public void A_force_stop_node_holds_its_targets_down_until_its_delay_has_passed()
    {
        using var run = new GameRun();
        var target = new Probe(lasts: 1);
        var beginner = new Probe { isStartHere = true, next = [target] };
        // The beginner also leads to itself, so it tries to start the target again and again while
        // the stop node holds it down.
        beginner.next.Add(beginner);
        Probe.Show(beginner, target, new ForceStopNode { isStartHere = true, delayTime = 0.5f, stopNodes = [target] });
        run.Play(0.4f);
        Assert.Equal(0, target.Starts);
        run.Play(0.4f);
        // After 0.8 seconds the delay of 0.5 is over, and the target has had about 0.3 seconds for
        // its starts.
        Assert.InRange(target.Starts, 1, 30);
    }

    [Fact]
    public void A_node_that_fails_is_reported_and_the_graph_goes_on()
    {
        using var run = new GameRun { ExpectsErrors = true };
        var after = new Probe();
        Action fail = () => throw new InvalidOperationException("broken");
        // The probe would run for ever, so its follower can start only if the failure ends the
        // node and still passes control on.
        Probe.Show(new Probe(Ever) { isStartHere = true, next = [after], Acts = fail }, after);
        run.Step(2);
        Assert.Equal(1, after.Starts);
        Assert.Contains("broken", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_select_node_waits_for_all_that_lead_to_it_and_takes_its_ways_in_turn()
    {
        using var run = new GameRun();
        Probe[] ways = [new(), new(), new()];
        var select = new SelectNode { outType = SelectNode.OUT.EveryWayGo, next = [.. ways] };
        Probe quick = new() { isStartHere = true, next = [select] }, slow = new(lasts: 9) { isStartHere = true, next = [select] };
        var (graph, _) = Probe.Show([quick, slow, select, .. ways]);
        run.Step(9);
        // The quick node has long arrived, but the slow one is not done, so the select node must
        // still wait.
        Assert.False(select.isActive);
        run.Step(3);
        Assert.Equal([1, 0, 0], ways.Select(way => way.Starts));

        for (int round = 0; round < 4; round++)
        {
            graph.Begin();
            run.Step(14);
        }
        // Five runs in all over three ways give 2, 2 and 1. This holds only if the turn is kept
        // when the graph begins anew.
        Assert.Equal([2, 2, 1], ways.Select(way => way.Starts));
    }

    [Fact]
    public void Weights_decide_how_often_a_way_is_taken()
    {
        using var run = new GameRun();
        Probe[] ways = [new(), new(), new()];
        // Every way leads back here, and OR lets one arrival be enough. A node that waited for all
        // three ways would stand still after the first choice.
        var select = new SelectNode
        {
            isStartHere = true, inType = SelectNode.IN.OR, outType = SelectNode.OUT.Weighted,
            weight = [0, 1, 3], next = [.. ways],
        };
        foreach (var way in ways)
            way.next = [select];
        Probe.Show([select, .. ways]);
        run.Step(2000);
        Assert.InRange(ways[0].Starts, 0, 15);
        // Weights of 3 to 1 should give a ratio of 3. The tolerance is there because the ways are
        // drawn at random.
        Assert.Equal(3, ways[2].Starts / (float)ways[1].Starts, 0.6);
    }

    [Fact]
    public void Bosses_ask_what_follows_pause_the_graph_and_use_its_edges_again()
    {
        using var run = new GameRun();
        var end = new EndNode();
        var running = new Probe(Ever) { isStartHere = true, next = [end] };
        var (graph, _) = Probe.Show(running, end);
        run.Step(2);
        // The question is about the exact type, so the base type LogicNode gives false although an
        // EndNode follows.
        Assert.Equal((true, false), (graph.IsNextType(typeof(EndNode)), graph.IsNextType(typeof(LogicNode))));
        graph.Stop();
        run.Step(5);
        // The one update from before the pause is all there is, as the five steps did not reach
        // the node.
        Assert.Equal(1, running.Updates);
        graph.Resume();
        run.Step();
        Assert.Equal(2, running.Updates);

        // Freed edges are kept for use again. Freeing one twice must not store it twice, or two
        // owners would share it, and its link must be cleared before it is handed out.
        var edge = graph.GetConnection();
        edge.next = edge;
        graph.FreeConnection(edge);
        graph.FreeConnection(edge);
        Assert.Same(edge, graph.GetConnection());
        Assert.Null(edge.next);
        Assert.NotSame(edge, graph.GetConnection());
        graph.FreeAllConnection();
        // After all edges are freed at once, two requests must still give two different ones.
        Assert.NotSame(graph.GetConnection(), graph.GetConnection());
    }
}
