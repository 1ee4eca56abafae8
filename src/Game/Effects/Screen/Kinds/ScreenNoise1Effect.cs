/*
 * Packs four animated values into amp and writes them as one vector. While the effect appears, W
 * climbs to 1 and the grain X settles; after that the ring Z pulses on its own clock. The blur Y
 * pulses in both phases. The fade scales values from amp without changing it.
 */
namespace Linxi.Game;

/// <summary>Film grain and a pulsing radial blur, for the damage boost.</summary>
public sealed class ScreenNoise1Effect(Material material) : AbsEffect(CEffect.ScreenNoise1, material)
{
    const string Amp = "_Amp";
    const float LoopTime = 0.5f, BeatLoopTime = 1.1f, MaxBeatRadius = 17, OffscreenRadius = 19;
    const float MaxGrain = 1.5f, Grain = 1, MinBlur = 0.05f, BlurPulse = 0.05f;

    readonly Curve blurCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve beatCurv = CCurveManager.GetCurve("fx_noise1_beat");

    // Grain, blur, the radius of the pulse's ring, and the progress of the fade-in.
    Vector4 amp;
    float time, beatTime, fadeInAtExit;

    public override void OnStart()
    {
        state = EffectState.Showing;
        amp.X = amp.W = 0;
        mat.SetVector(Amp, amp);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state == EffectState.Showing)
        {
            time = Looped(time + deltaTime * subEnterTimeScale, LoopTime);
            if (amp.W + deltaTime > 1) state = EffectState.Show;
            amp.W = Math.Min(amp.W + deltaTime, 1);
            // Grain starts near 1.5 and settles at 1; with W at 0.5 it is 1.25.
            amp.X = MaxGrain - (MaxGrain - Grain) * amp.W;
        }
        else
        {
            time = Looped(time + deltaTime, LoopTime);
            beatTime = Looped(beatTime + deltaTime, BeatLoopTime);
            amp.Z = beatCurv.Evaluate(beatTime / BeatLoopTime) * MaxBeatRadius;
        }
        // A curve value of 0 gives a blur of 0.05, and 1 gives 0.1.
        amp.Y = blurCurve.Evaluate(time / LoopTime) * BlurPulse + MinBlur;
        mat.SetVector("_Ran", new(Rng.Cosmetic.Value, Rng.Cosmetic.Value, 1, 1));
        mat.SetVector(Amp, amp);
    }

    public override void OnFadeOutStart() => fadeInAtExit = mat.GetVector(Amp).W;

    public override void OnFadeOutUpdate(float t) =>
        mat.SetVector(Amp, new((1 - t) * amp.X, (1 - t) * amp.Y, float.Lerp(OffscreenRadius, amp.Z, t), fadeInAtExit));

    /// <summary>
    /// Drops the remainder when a loop ends: 0.51 with a length of 0.5 gives 0. The result stays
    /// within the length, so the curves get a phase of at most 1.
    /// </summary>
    static float Looped(float time, float length) => time > length ? 0 : time;
}
