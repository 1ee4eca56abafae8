namespace Linxi.Game;

/// <summary>The animation curves of the screen effects, from "Curves".</summary>
public static class CCurveManager
{
    /// <summary>A missing curve is logged and evaluates to 0.</summary>
    public static Curve GetCurve(string name)
    {
        if (Assets.Get<Curve>(name) is { } curve) return curve;
        Log.Error("No Exit" + name);
        return new Curve();
    }
}
