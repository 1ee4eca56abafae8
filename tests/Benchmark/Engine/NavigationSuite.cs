namespace Linxi.Benchmark;

sealed class NavigationSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(new EngineOptions());
        FloorPlan.BuildDoorway();
        for (int i = 0; i < 100; i++)
        {
            var agent = new SceneObject("agent") { Position = new(20 + i % 10 * 2, 0, 11 + i / 10 * 2) }.Add<NavAgent>();
            agent.Destination = new(80, 0, 21);
        }
        yield return Measurement.Of("a step of 100 agents crowding at a door", Engine.Step, budget: 1);
        yield return Measurement.Of("a path through that door, across 1,700 triangles",
            () => Navigation.Path(new(2, 0, 2), new(80, 0, 2)));
    }
}
