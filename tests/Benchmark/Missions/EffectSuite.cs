/*
 * Compares drawn frames of one street with and without effects, then measures two more cases in
 * runs of their own. Measure takes the plain street as its base. Hot air, darkness and glow share
 * one effect stack and scene, so each is switched off again before the next is measured. Roar
 * fills the street with bodies and keeps a screen effect and dust going; Step has no display, as
 * it times only the simulation of fog and water.
 */
namespace Linxi.Benchmark;

/// <summary>The cost of screen and world effects in a frame of the street, and in a step.</summary>
sealed class EffectSuite : ISuite
{
    const int Frames = 40, Bodies = 15, Particles = 200;

    // The least at which a mission may be drawn. There it has to keep its sixty frames a second with any effect that play brings.
    const float Scale = 0.75f;

    /// <summary>
    /// These are held to the fixed limit of sixty frames a second; a kind that isn't listed is only
    /// compared with the plain street.
    /// </summary>
    static readonly CEffect[] pushedInPlay =
    [
        CEffect.SingleDark, CEffect.AimHigh, CEffect.Slomo3, CEffect.ScreenNoise1, CEffect.ShieldAdvance, CEffect.ScreenBlur0,
        CEffect.HeroRun, CEffect.BossBomb, CEffect.LookAnother, CEffect.DumpicateNoEffect,
    ];

    public IEnumerable<Measurement> Measure()
    {
        using (var run = new HeadlessRun(GameSetup.Options()))
        {
            using var display = new Display();
            RenderScale.Fix(Scale);
            var panel = OpenStreet(run, display);
            var stack = panel.screenEffect;
            void Do(string action) => panel.Actions.First(button => button.Name == action).Run();

            // The burning car bends the air in this view.
            stack.DisableAirEffect();
            double plain = display.Measure("").Value;
            // At 10 ms for the plain street, a factor of 1.15 allows 11.5 ms, so the limit follows
            // the speed of the machine.
            Measurement Beside(string what, double factor) => display.Measure(what, plain * factor);
            yield return display.Measure("the street, plain");
            stack.EnableAirEffect();
            yield return Beside("hot air in view", 1.15);
            stack.DisableAirEffect();
            Do("Darkness");
            run.Play(1.5f);
            yield return Beside("the street in darkness", 1.1);
            // The same button ends the darkness, and the street gets time to brighten before the
            // glow is measured.
            Do("Darkness");
            run.Play(1.5f);
            stack.EnableBloom();
            yield return Beside("glow", 1.4);
            stack.DisableBloom();
            foreach (var kind in Enum.GetValues<CEffect>())
            {
                stack.ChangeEffect(kind);
                run.Play(1);
                string what = $"the effect {kind}";
                yield return pushedInPlay.Contains(kind) ? display.Measure(what, Display.SixtyFps) : Beside(what, 1.5);
            }
        }
        yield return Roar();
        yield return Step();
    }

    static WorldEffectPanel OpenStreet(HeadlessRun run, Display display)
    {
        new ScenePreview { Scene = "_effects" }.Open();
        run.Step(3);
        display.Settle(frames: 1);
        return Scene.All<WorldEffectPanel>().Single();
    }

    static Measurement Roar()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        using var display = new Display();
        var panel = OpenStreet(run, display);
        // The copies form three rows of five: i / 5 * 2 gives x offsets of 0, 2 and 4, and i % 5 -
        // 2 gives z offsets from -2 to 2. Copy 7 stands at (2, 0, 0) from the first body.
        for (int i = 0; i < Bodies; i++)
            panel.body.Copy(null, panel.body.Position + new Vector3(i / 5 * 2, 0, i % 5 - 2));
        display.Settle(3 * Frames);
        panel.screenEffect.PushEffect(CEffect.ScreenNoise1);
        panel.screenEffect.PlayBossFaceAirEffect(duration: 600);
        return Measurement.Of($"a roar at {Bodies} zombies, at the scale it finds", () =>
        {
            // A new burst on each sixtieth step keeps dust coming while the frames are measured.
            if (Time.Steps % 60 == 0) panel.dust.Burst();
            display.Frame();
        }, Display.ThirtyFps, Frames);
    }

    static Measurement Step()
    {
        using var run = new HeadlessRun(GameSetup.Options());
        var emitter = new SceneObject("emitter");
        var fog = emitter.Add(new MeshFogControl
        {
            mat = Assets.Get<Material>("Fog/Dust")!, isEnableBurst = true, maxNum = Particles, liftTime = 1000,
            gradient = new((0, Color.White), (1, Color.Clear)),
        });
        var pool = new SceneObject("pool");
        pool.Add<MeshRenderer>();
        var water = pool.Add(new Wave { width = 32, height = 32, isEnergyLoss = false });
        run.Step(2);
        fog.Burst();
        water.AffectPoints(16, 16, -1);
        return Measurement.Of($"a step with {Particles} particles of fog and ripples on 32 x 32 cells", Engine.Step, budget: 0.3);
    }
}
