namespace Linxi.Game;

/// <summary>The animation curves of the screen effects, from "Curves".</summary>
public static class CCurveManager
{
    /// <summary>Returns a curve by name. A missing one is logged and evaluates to 0.</summary>
    public static Curve GetCurve(string name)
    {
        if (Assets.Get<Curve>(name) is { } curve) return curve;
        Log.Error("No Exit" + name);
        return new Curve();
    }

    /// <summary>
    /// Clamps the keys into the unit square, the first at 0 and the last at 1. Returns whether that changed any.
    /// </summary>
    public static bool Align(ref Curve curve)
    {
        Keyframe[] keys = [.. curve.Keys.Select(static key =>
            key with { Time = Math.Clamp(key.Time, 0, 1), Value = Math.Clamp(key.Value, 0, 1) })];
        keys[0] = keys[0] with { Time = 0 };
        if (keys.Length > 1) keys[^1] = keys[^1] with { Time = 1 };
        if (keys.SequenceEqual(curve.Keys)) return false;
        curve = new Curve(keys);
        return true;
    }
}
