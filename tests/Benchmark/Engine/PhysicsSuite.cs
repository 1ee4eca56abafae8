namespace Linxi.Benchmark;

sealed class PhysicsSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(new EngineOptions());
        var rng = new Rng(1);
        new SceneObject("ground").Add(new MeshCollider { Mesh = Hills(cells: 100, rng) });
        var crowd = Enumerable.Range(0, 40).Select(_ => Character(rng)).ToArray();
        var aims = Enumerable.Range(0, 1000).Select(_ => new Vector3(rng.Range(-0.5f, 0.5f), rng.Range(-0.2f, 0), 1)).ToArray();

        void Walk()
        {
            foreach (var character in crowd)
                character.LocalEuler += new Vector3(0, 1, 0);
            Engine.Step();
        }

        void Shoot()
        {
            Walk();
            foreach (var aim in aims)
                Physics.Raycast(new(50, 3.3f, 0), aim, 1000, LayerMask.All);
        }

        yield return Measurement.Of("1,000 rays at 20,000 triangles and 40 characters of 10 colliders", Shoot, budget: 4);

        var balls = Enumerable.Range(0, 10).Select(_ => Character(rng, limbs: 1).Add<RigidBody>()).ToArray();
        yield return Measurement.Of("a step with 10 bodies bouncing through that crowd", budget: 1, action: () =>
        {
            if (Time.Steps % 60 == 0) Array.ForEach(balls, static ball => ball.Velocity = new(0, 5, 0));
            Walk();
        });
    }

    static SceneObject Character(Rng rng, int limbs = 10)
    {
        var character = new SceneObject("character") { Position = new(rng.Range(35f, 65), 0.5f, rng.Range(8f, 50)) };
        for (int i = 0; i < limbs; i++)
        {
            var limb = new SceneObject("limb", character) { LocalPosition = new(rng.Range(-0.5f, 0.5f), 0.5f + i * 0.3f, 0) };
            limb.Add(new CapsuleCollider { Radius = 0.2f, Height = 0.9f });
        }
        return character;
    }

    static Mesh Hills(int cells, Rng rng)
    {
        int row = cells + 1;
        var points = Enumerable.Range(0, row * row).Select(i => new Vector3(i % row, rng.Range(0, 0.2f), i / row));
        var indices = Enumerable.Range(0, cells * cells).Select(i => i / cells * row + i % cells);
        return new Mesh([.. points], [.. indices.SelectMany(i => new[] { i, i + row, i + row + 1, i, i + row + 1, i + 1 })]);
    }
}
