namespace Linxi.Host;

public abstract partial class UITweener
{
    public enum Method
    {
        Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut, BackIn, BackOut, BackInOut, ExponentialOut, DampIn, DampOut,
    }

    public Method method = Method.Linear;
    public bool steeperCurves;
    public float BackOverShoot = 0.75f;
    public float dampLog = 2;
    public float dampShakTimes = 2;

    float Ease(float v) => method switch
    {
        Method.EaseIn => SineIn(v),
        Method.EaseOut => 1 - SineIn(1 - v),
        Method.EaseInOut => SineInOut(v),
        Method.BounceIn => Bounce(v),
        Method.BounceOut => 1 - Bounce(1 - v),
        Method.BackIn => Back(v),
        Method.BackOut => 1 - Back(1 - v),
        Method.BackInOut => v < 0.5f ? Back(2 * v) / 2 : 1 - Back(2 - 2 * v) / 2,
        Method.ExponentialOut => v == 1 ? 1 : 1 - ExponentialDecay(v),
        Method.DampIn => v == 1 ? 1 : ExponentialDecay(1 - v) * Oscillation(v),
        Method.DampOut => 1 - ExponentialDecay(v) * Oscillation(v),
        _ => v,
    };

    float SineIn(float v)
    {
        float eased = 1 - MathF.Sin(MathF.PI / 2 * (1 - v));
        return steeperCurves ? Square(eased) : eased;
    }

    float SineInOut(float v)
    {
        float eased = v - MathF.Sin(MathF.Tau * v) / MathF.Tau;
        if (!steeperCurves) return eased;
        float centred = 2 * eased - 1;
        return 0.5f + 0.5f * MathF.CopySign(1 - Square(1 - Math.Abs(centred)), centred);
    }

    float Back(float v) => v * v * ((BackOverShoot + 1) * v - BackOverShoot);

    float ExponentialDecay(float v) => MathF.Pow(dampLog, -10 * v);

    float Oscillation(float v) => MathF.Cos(MathF.Tau * dampShakTimes * v);

    static float Bounce(float v) => v switch
    {
        < 0.363636f => 7.5685f * v * v,
        < 0.727272f => 7.5625f * Square(v - 0.545454f) + 0.75f,
        < 0.90909f => 7.5625f * Square(v - 0.818181f) + 0.9375f,
        _ => 7.5625f * Square(v - 0.9545454f) + 0.984375f,
    };

    static float Square(float x) => x * x;
}
