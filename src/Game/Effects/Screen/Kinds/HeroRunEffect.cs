/*
 * Drives two material values from one clock. Update raises both over 0.2 seconds and then stops
 * writing. OnFadeOutStart has to run before OnFadeOutUpdate, which scales down the values stored
 * there.
 */
namespace Linxi.Game;

/// <summary>The hero's dash: streaks rush outwards, and the colours drain.</summary>
public sealed class HeroRunEffect(Material material) : AbsEffect(CEffect.HeroRun, material)
{
    const string Amp = "_Amp", Drain = "_Color";
    const float Seconds = 0.2f, FullAmp = 0.8f;

    float time, ampAtFade, drainAtFade;

    public override void OnStart()
    {
        var (width, height) = ScreenEffect.Cells;
        mat.SetVector("_SizeData", new(width / 2, height / 2, 0, 0));
        state = EffectState.Showing;
        time = 0;
        Write(0, 0);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state != EffectState.Showing) return;
        // The cap makes the equality below hold and the last write exact. Half way, at 0.1, amp is
        // 0.4 and drain 0.5.
        time = Math.Min(time + deltaTime * subEnterTimeScale, Seconds);
        if (time == Seconds) state = EffectState.Show;
        Write(time / Seconds * FullAmp, time / Seconds);
    }

    public override void OnFadeOutStart()
    {
        // Read back from the material, so a fade that interrupts the rise starts from the values
        // reached.
        ampAtFade = mat.GetFloat(Amp);
        drainAtFade = mat.GetFloat(Drain);
    }

    public override void OnFadeOutUpdate(float t) => Write((1 - t) * ampAtFade, (1 - t) * drainAtFade);

    void Write(float amp, float drain)
    {
        mat.SetFloat(Amp, amp);
        mat.SetFloat(Drain, drain);
    }
}
