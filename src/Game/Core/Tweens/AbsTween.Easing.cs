/*
 * Maps the fraction of a tween's time to an eased value. doUpdate calls InterValue with the easing
 * in force and hands the result to setInterval, which interpolates with it. The private helpers
 * supply single curves, and the switch mirrors or halves them into the in, out and in-out forms.
 * The public parameters are read at each evaluation, so changing one affects a running tween.
 * Results may leave the range 0 to 1, as with the back and elastic easings.
 */
using static System.MathF;

namespace Linxi.Game;

// The easing functions and their parameters.
public abstract partial class AbsTween
{
    const float Overshoot = 1.70158f;
    const float DefaultElasticPeriod = 0.3f;
    const float NoiseAmplitude = 0.1f;

    /// <summary>
    /// With 2, a fraction of 0.25 gives 0.0625 for EASE_IN and 0.5 for EASE_OUT.
    /// </summary>
    public float easePower = 2;

    /// <summary>The period of the elastic easings.</summary>
    public float elasticRadius = DefaultElasticPeriod;

    /// <summary>The base of the decay in the elastic, exponential and damped easings.</summary>
    public float dampLog = 2;
    public float dampMaxDis = 1;
    /// <summary>
    /// Full oscillations over the run. A whole number brings the DAMP_SELF easings back to 0 at the
    /// end.
    /// </summary>
    public float dampShakTimes;

    /// <summary>
    /// Four arcs of equal curvature that meet at 1, each with a higher low point: 0.5 falls in the
    /// second and gives about 0.766.
    /// </summary>
    public static float BounceTime(float time)
    {
        return time switch
        {
            < 1 / 2.75f => Parabola(0, 0),
            < 2 / 2.75f => Parabola(1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => Parabola(2.25f / 2.75f, 0.9375f),
            _ => Parabola(2.625f / 2.75f, 0.984375f),
        };

        float Parabola(float centre, float lowest) => 7.5625f * (time - centre) * (time - centre) + lowest;
    }

    public float InterValue(CTweenFunction fun, float percent)
    {
        float p = percent;
        float q = 1 - p;
        float s = 2 * p;
        // The elastic ends are returned exactly because the decay leaves a remainder there. In-out
        // forms run each half on s, which goes from 0 to 2.
        return fun switch
        {
            CTweenFunction.LINEAR => p,
            CTweenFunction.EASE_IN => Pow(p, easePower),
            CTweenFunction.EASE_OUT => Pow(p, 1 / easePower),
            CTweenFunction.EASE_INOUT => s <= 1 ? 0.5f * Pow(s, easePower) : 1 - 0.5f * Pow(2 - s, easePower),
            CTweenFunction.EASE_SINE_IN => 1 - Cos(p * PI / 2),
            CTweenFunction.EASE_SINE_OUT => Cos(q * PI / 2),
            CTweenFunction.EASE_SINE_IN_OUT => 0.5f * (Sin((s - 1) * PI / 2) + 1),
            CTweenFunction.ELASTIC_IN or CTweenFunction.ELASTIC_OUT or CTweenFunction.ELASTIC_IN_OUT when p is 0 or 1 => p,
            CTweenFunction.ELASTIC_IN => -Elastic(-q),
            CTweenFunction.ELASTIC_OUT => Elastic(p) + 1,
            CTweenFunction.ELASTIC_IN_OUT => s < 1 ? -0.5f * Elastic(s - 1) : 0.5f * Elastic(s - 1) + 1,
            CTweenFunction.BOUNCE_IN => BounceTime(p),
            CTweenFunction.BOUNCE_OUT => 1 - BounceTime(q),
            CTweenFunction.BOUNCE_IN_OUT => s < 1 ? 0.5f * (1 - BounceTime(1 - s)) : 0.5f * BounceTime(s - 1) + 0.5f,
            CTweenFunction.BACK_IN => Back(p),
            CTweenFunction.BACK_OUT => 1 - Back(q),
            CTweenFunction.BACK_IN_OUT => s < 1 ? 0.5f * Back(s) : 1 - 0.5f * Back(2 - s),
            CTweenFunction.EXPONENTIAL_IN => ExponentialIn(p),
            CTweenFunction.EXPONENTIAL_OUT => ExponentialOut(p),
            CTweenFunction.EXPONENTIAL_IN_OUT => s < 1 ? 0.5f * ExponentialIn(s) : 0.5f * (1 + ExponentialOut(s - 1)),
            CTweenFunction.DAMP_OUT => p == 1 ? 1 : 1 - Decay(p) * Cos(dampShakTimes * p * Tau),
            CTweenFunction.DAMP_IN => p == 0 ? 0 : Decay(q) * Cos(dampShakTimes * p * Tau),
            CTweenFunction.DAMP_SELF_IN => dampMaxDis * Decay(q) * Sin(dampShakTimes * p * Tau),
            CTweenFunction.DAMP_SELF_OUT => dampMaxDis * Decay(p) * Sin(dampShakTimes * p * Tau),
            CTweenFunction.Noise_IN => p + p * Noise(),
            CTweenFunction.Noise_IN_OUT => p + (1 - 2 * Abs(0.5f - p)) * Noise(),
            CTweenFunction.Noise_OUT => p + q * Noise(),
            _ => 0,
        };
    }

    /// <summary>
    /// Dips below 0 before rising to 1: 0.5 gives about -0.088.
    /// </summary>
    static float Back(float x) => x * x * ((Overshoot + 1) * x - Overshoot);

    static float Noise() => Rng.Gameplay.Range(-NoiseAmplitude, NoiseAmplitude);

    float Decay(float x) => Pow(dampLog, -10 * x);

    /// <summary>
    /// With dampLog at 2 the decay starts near 0.00098, which the subtraction cancels almost
    /// entirely.
    /// </summary>
    float ExponentialIn(float x) => x == 0 ? 0 : Decay(1 - x) - 0.001f;

    float ExponentialOut(float x) => x == 1 ? 1 : 1 - Decay(x);

    /// <summary>A sine wave that decays to both sides of 0.</summary>
    float Elastic(float x)
    {
        // A period of 0 would divide by zero below. The replacement, 0.45, stays in the field.
        if (elasticRadius <= 0) elasticRadius = DefaultElasticPeriod * 1.5f;
        return Decay(Abs(x)) * Sin((x - elasticRadius / 4) * Tau / elasticRadius);
    }
}
