/*
 * Plays five stages in a fixed order, kept in stage. Update adds game time to the shared clock and
 * calls the method of the current stage, which writes its own material. At its end that method
 * calls Begin, which sets the next stage, zeroes the clock and points mat at the material to show.
 * The steady stage has no end of its own: it passes time to bands until OnStart begins again.
 */
namespace Linxi.Game;

/// <summary>
/// A visor that boots: a line opens, static in steps, a flash, and then a green image with torn bands. It runs on game time.
/// </summary>
public sealed class BGunEffect : AbsEffect
{
    const float LineSeconds = 0.2f, StaticSeconds = 0.0625f, FlashSeconds = 0.5f, FirstLight = 0.7f, LightRate = 0.2f;
    const int StaticSteps = 4;

    readonly Material line, noise, flash, sight;
    readonly TornBands bands;

    enum Stage { Line, Static, Flash, Light, Steady }

    Stage stage;
    int noiseIndex;
    float time;

    public BGunEffect(Material line, Material noise, Material flash, Material sight) : base(CEffect.BGun, line)
    {
        // The base's mat is kept as line, because Begin later points mat at the other materials.
        this.line = mat;
        this.noise = new(noise);
        this.flash = new(flash);
        this.sight = new(sight);
        bands = new(this.sight, () => Rng.Cosmetic.Range(-0.08f, 0.08f));
    }

    public override IEnumerable<Material> Materials => [line, noise, flash, sight];

    public override IEnumerable<(string Name, Action Run)> DebugActions =>
        [.. base.DebugActions, ("Dither", bands.Dither), ("Hit", bands.Hit)];

    public override void OnStart()
    {
        Begin(Stage.Line, line);
        noiseIndex = 0;
        bands.Restart();
        flash.SetFloat("_Light", FirstLight);
        sight.SetFloat("_Control", 1);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        time += Time.Delta;
        switch (stage)
        {
            case Stage.Line: OpenLine(); break;
            case Stage.Static: StepStatic(); break;
            case Stage.Flash: Flash(); break;
            case Stage.Light: Brighten(); break;
            default: bands.Update(Time.Delta); break;
        }
    }

    public override void OnFadeOutUpdate(float t) => sight.SetFloat("_Control", 1 - t);

    void Begin(Stage next, Material shown)
    {
        stage = next;
        time = 0;
        mat = shown;
    }

    void OpenLine()
    {
        line.SetFloat("_T", 2 * time);
        line.SetFloat("_Amp", 0.8f - time);
        if (time > LineSeconds) Begin(Stage.Static, noise);
    }

    void StepStatic()
    {
        // The clock restarts at each step, so a long frame gives one step only. _Step takes 0,
        // 0.25, 0.5 and 0.75, and the fifth tick starts the flash.
        if (time <= StaticSeconds) return;
        time = 0;
        if (noiseIndex < StaticSteps) noise.SetFloat("_Step", (float)noiseIndex++ / StaticSteps);
        else Begin(Stage.Flash, flash);
    }

    void Flash()
    {
        float phase = time / FlashSeconds;
        // Rises from 0.2 to 1 at phase 0.44, then falls to 0 at phase 1.
        flash.SetFloat("_T", phase > 1 ? 0 : 1 - Math.Abs(1.8f * phase - 0.8f));
        if (phase > 1) Begin(Stage.Light, flash);
    }

    void Brighten()
    {
        // Going from 0.7 to 1 takes 1.5 seconds. The cap makes the test for exactly 1 succeed.
        float light = Math.Min(FirstLight + LightRate * time, 1);
        flash.SetFloat("_Light", light);
        if (light == 1) Begin(Stage.Steady, sight);
    }
}
