/*
 * Keeps the effect's shader values in amp and sends them to the material in each Update. While
 * Showing, the entry in amp.W climbs to 1 in a second and the grain settles; only after that does
 * the beat's ring start to move. The blur pulses in both states.
 */
namespace Linxi.Game;

/// <summary>Grain and a beating zoom blur, for the damage boost.</summary>
public sealed class ScreenNoise1Effect(Material material) : AbsEffect(CEffect.ScreenNoise1, material)
{
    const string Amp = "_Amp";
    const float LoopTime = 0.5f, BeatLoopTime = 1.1f, BeatReach = 17, OutOfSight = 19;

    readonly Curve blurCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve beatCurv = CCurveManager.GetCurve("fx_noise1_beat");

    // Grain, blur, the radius of the beat's ring, and how far the effect has come in.
    Vector4 amp;
    float time, beatTime, enteredAtFade;

    public override void OnStart()
    {
        (state, amp.X, amp.W) = (EffectState.Showing, 0, 0);
        mat.SetVector(Amp, amp);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        if (state == EffectState.Showing)
        {
            time = Looped(time + deltaTime * subEnterTimeScale, LoopTime);
            if (amp.W + deltaTime > 1) state = EffectState.Show;
            amp.W = Math.Min(amp.W + deltaTime, 1);
            // The grain starts strong and calms down: 1.5 at the start, 1.25 halfway, 1 when fully
            // in.
            amp.X = 1.5f - 0.5f * amp.W;
        }
        else
        {
            time = Looped(time + deltaTime, LoopTime);
            beatTime = Looped(beatTime + deltaTime, BeatLoopTime);
            amp.Z = beatCurv.Evaluate(beatTime / BeatLoopTime) * BeatReach;
        }
        amp.Y = blurCurve.Evaluate(time / LoopTime) * 0.05f + 0.05f;
        mat.SetVector("_Ran", new(Rng.Looks.Value, Rng.Looks.Value, 1, 1));
        mat.SetVector(Amp, amp);
    }

    /// <summary>
    /// The entry is frozen here and passed on unchanged during the fade, while grain and blur
    /// shrink to 0.
    /// </summary>
    public override void OnFadeOutStart() => enteredAtFade = mat.GetVector(Amp).W;

    public override void OnFadeOutUpdate(float t) =>
        mat.SetVector(Amp, new((1 - t) * amp.X, (1 - t) * amp.Y, float.Lerp(OutOfSight, amp.Z, t), enteredAtFade));

    /// <summary>
    /// The overshoot is dropped: 0.49 + 0.03 passes 0.5 and restarts at 0, not at 0.02.
    /// </summary>
    static float Looped(float time, float length) => time > length ? 0 : time;
}
