/*
 * Measures four background tasks apart from a mission: a logic graph, a parsed formula, a flock of
 * crows and a path search. Each block of Measure begins and disposes a headless run of its own.
 * Loop supplies the XML of the graph, which the run receives as a file for Spawn to load, and Grid
 * builds the points for the search.
 */
using Linxi.Bot;

namespace Linxi.Benchmark;

/// <summary>
/// Things that run beside a fight: logic graphs, crows and searches on paths. None of it may make garbage in a step.
/// </summary>
sealed class SetPieceSuite : ISuite
{
    const int Loops = 20, Side = 10;

    /// <summary>Three nodes: a count and its condition, begun again and again, and a timer.</summary>
    static string Loop(int i) => $"""
        <Variable id="n{i}"/>
        <ActionNode name="count{i}" isStartHere="true" next="more{i}">
          <SetFloatExpression valueA="$n{i}" stringValue="(n{i}+1)%1000"/>
        </ActionNode>
        <ConditionNode name="more{i}" next="count{i}"> <Compare a="$n{i}" is="Less" b="2000"/> </ConditionNode>
        <ActionNode name="timer{i}" isStartHere="true" delayTime="99999"/>
        """;

    public IEnumerable<Measurement> Measure()
    {
        // Twenty copies of three nodes make the 60. The counter wraps at 1000 and so stays below
        // the 2000 of the condition, which keeps each loop running.
        string graph = $"<LogicRoot>{string.Concat(Enumerable.Range(0, Loops).Select(Loop))}</LogicRoot>";
        using (new HeadlessRun(HeadlessGame.Options(), ("Prefabs/Test/Graph.xml", graph)))
        {
            PrefabResources.Spawn("Test/Graph")!.Require<LogicRoot>().Show();
            yield return Measurement.Of("a step of a running graph of 60 nodes", Engine.Step, budget: 0.02, iterations: 3000);
            // The lookup below answers 3 for round, and being static it captures nothing that
            // would need an allocation.
            var formula = MathParser.Parse("(0.8+round*0.2)#2@(round-1)^2")!;
            yield return Measurement.Of("a parsed formula", () => formula.Calculate(static _ => 3));
        }

        using (var run = new HeadlessRun(HeadlessGame.Options()))
        {
            var level = Bundles.Load("_SceneCity01Night");
            run.Until(() => level.IsDone);
            var crows = level.Result!.Get<Template>("City01Crows")!.Copy();
            crows.Active = true;
            // A step is so short that the just-in-time compiler needs thousands of them.
            run.Play(300);
            yield return Measurement.Of("a step of 20 crows", Engine.Step, budget: 0.1, iterations: 3000);
        }

        using (new HeadlessRun(HeadlessGame.Options()))
        {
            var path = Grid();
            // The searches share one list, so the measurement doesn't count a new one each time.
            List<int> found = [];
            yield return Measurement.Of("a search among 100 points, from corner to corner",
                () => path.SearchPath(0, path.positionCount - 1, found, isType: false), budget: 0.3);
        }
    }

    static ZombiePath Grid()
    {
        var path = new SceneObject("path").Add(new ZombiePath { isDoubleDirection = true, distanceRandomize = 0.2f });
        for (int i = 0; i < Side * Side; i++)
        {
            var node = path.AddNode(new(i % Side * 5, 0, i / Side * 5));
            // Each point is joined to the one before it in its row and to the one in the row
            // before: 0 has neither, 10 joins only 0, and 11 joins 10 and 1.
            if (i % Side > 0) path.Connect(path.nodeList[i - 1].uid, node.uid);
            if (i >= Side) path.Connect(path.nodeList[i - Side].uid, node.uid);
        }
        path.RebuildMap();
        return path;
    }
}
