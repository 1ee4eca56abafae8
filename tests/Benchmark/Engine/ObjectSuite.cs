namespace Linxi.Benchmark;

sealed class ObjectSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(new EngineOptions());
        var sample = new SceneObject("sample") { Active = false };
        for (int i = 0; i < 20; i++)
            new SceneObject("part", sample).Add<Counter>();
        yield return Measurement.Of("copy, activate and destroy a template of 21 objects", () =>
        {
            var copy = sample.Copy();
            copy.Active = true;
            copy.DestroyNow();
        });

        for (int i = 0; i < 5000; i++)
        {
            var thing = new SceneObject("thing");
            for (int k = 0; k < 3; k++)
                thing.Add<Counter>();
        }
        yield return Measurement.Of("a step of 5,000 objects with three components each", Engine.Step, budget: 1);
    }

    sealed class Counter : Component
    {
        public int steps;

        protected override void Step() => steps++;
    }
}
