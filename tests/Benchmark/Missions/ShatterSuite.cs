/*
 * Measures what breaking glass costs: the first break in the process, later breaks, the building
 * of a window and of patterns, and the pieces while they fly, land and lie frozen. One mission
 * runs through the whole iterator, so the measurements share its scene and their order matters.
 * Place puts a window into the scene, and Break and Landing time what follows when it loses its
 * polygons. Between the stages the suite waits until the pieces of the last one are gone or at
 * rest. Recolour comes last and uses objects of its own.
 */
using System.Diagnostics;

namespace Linxi.Benchmark;

sealed class ShatterSuite : ISuite
{
    /// <summary>
    /// Rounds and the step counts are kept low because the scene changes while it is measured:
    /// pieces fall, land and vanish.
    /// </summary>
    const int Combined = 200, Rounds = 30, StepsInTheAir = 60, StepsFrozen = 20;
    static readonly Vector3 Doorway = new(26.2f, 0.3f, 11.1f);

    public IEnumerable<Measurement> Measure()
    {
        using var run = new MissionRun(Script.Item("ShopWindow", at: "60,0,0") + Script.LongWait);

        // Steps and shots have been heard by then, but nothing has broken in this process yet: this is what a player sees.
        AudioManager.INSTANCE.PlayAt("Effect/box_broken", Doorway);
        yield return new("the first shop window that breaks, and the step with it", Break(), Bytes: null, Budget: 4);
        // Sorted, so that the middle one can be read by its index: with 30 rounds breaks[15], the
        // upper of the two middle values.
        var breaks = Enumerable.Range(0, Rounds).Select(_ => Break()).Order().ToList();
        yield return new("the same later on", breaks[Rounds / 2], Bytes: null, Budget: 4);

        var pattern = Assets.Get<ShatterPattern>("ShopWindow")!;
        yield return Measurement.Of("build an intact shop window from its pattern", budget: 2, action: () =>
        {
            var graph = new PatternGraph(pattern);
            new CShatterArith(pattern).CreateRemainMesh(graph.runTimePoly, graph).ToMesh(Color.White);
        });
        var drawings = Assets.Files.Where(file => file.Extension == ".pattern").ToList();
        yield return Measurement.Of("work out all patterns", budget: 10_000, iterations: 1, action: () =>
            drawings.ForEach(file => PatternTool.Precalculate(ShatterPattern.ReadDrawing(file)).ToBytes()));

        // Has to be taken before the four windows exist, as it is subtracted from the step with
        // the frozen pieces further down.
        double before = Measurement.Of("", Engine.Step, iterations: StepsFrozen).Value;
        // At a height of 80 the pieces have a long way to fall, so they stay in the air while the
        // steps are timed.
        var windows = Enumerable.Range(0, 4).Select(i => Place(new Vector3(10 + 10 * i, 80, 0))).ToList();
        windows.ForEach(window => window.RemoveAllPoly());
        int pieces = Scene.All<WallBreak>().Count;
        yield return Measurement.Of($"a step with {pieces} pieces in the air", Engine.Step, budget: 3, StepsInTheAir);
        // Landing breaks four windows of its own, so the pieces from above must be gone first.
        run.Until(() => Scene.All<WallBreak>().Count == 0);
        yield return new("the same while as many land on the street", Landing(), Bytes: null, Budget: 3);
        // A piece counts as at rest when its body no longer runs, or when it has no body at all.
        run.Until(() => Scene.All<WallBreak>().TrueForAll(piece => piece.Owner.Get<RigidBody>() is not { IsRunning: true }));
        double frozen = Measurement.Of("", Engine.Step, iterations: StepsFrozen).Value;
        yield return new("what they add to a step once they lie frozen", frozen - before, Bytes: null, Budget: 0.2);
        yield return Recolour();
    }

    static CShatterTool Place(Vector3 position)
    {
        var item = PrefabResources.Get("Item/ShopWindow")!.Copy(null, position);
        item.Active = true;
        Engine.Step();
        return item.GetBelow<CShatterTool>()!;
    }

    static double Break()
    {
        // Placing the window takes a step of its own, so it happens before the clock starts.
        var window = Place(Doorway);
        long start = Stopwatch.GetTimestamp();
        window.RemoveAllPoly();
        Engine.Step();
        double taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // The clock has been read by now. The window is cleared away so that the next round finds
        // the doorway empty.
        window.DoDestroy();
        window.Owner.Root.Destroy();
        Engine.Step();
        return taken;
    }

    /// <summary>The median step of the second after four windows have broken.</summary>
    static double Landing()
    {
        var windows = Enumerable.Range(0, 4).Select(i => Place(new Vector3(10 + 10 * i, 0, 0))).ToList();
        windows.ForEach(window => window.RemoveAllPoly());
        List<double> steps = [];
        for (int step = 0; step < Time.StepsPerSecond; step++)
        {
            long start = Stopwatch.GetTimestamp();
            Engine.Step();
            steps.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return steps.Order().ElementAt(steps.Count / 2);
    }

    static Measurement Recolour()
    {
        var baker = new SceneObject("baker").Add<GroupMeshBaker>();
        var mesh = Shapes.Quad();
        var white = new Mesh(mesh.Positions, mesh.Triangles) { Uvs = mesh.Uvs, Colors = new Vector4[4] };
        SceneObject[] puffs = [.. Enumerable.Range(0, Combined).Select(_ => new SceneObject("puff"))];
        foreach (var puff in puffs)
            puff.Add(new MeshRenderer { Mesh = white });
        baker.AddDeleteObject(puffs, null);
        // One array serves all rounds, so the measured garbage isn't that of the benchmark itself.
        // It holds a colour for each of the quad's four corners.
        var colors = new Vector4[4];
        return Measurement.Of($"move and recolour {Combined} combined objects", budget: 0.5, action: () =>
        {
            foreach (var puff in puffs)
            {
                puff.LocalPosition += Vector3.UnitY;
                Array.Fill(colors, new Vector4(puff.LocalPosition.Y % 1));
                baker.ChangeMeshColor(puff, colors);
            }
        });
    }
}
