namespace Linxi.Game;

/// <summary>The named curves under "Curves" by which screen effects keep their time.</summary>
public static class CCurveManager
{
    /// <summary>A curve that is missing is logged and reads 0 everywhere.</summary>
    public static Curve GetCurve(string name)
    {
        if (Assets.Get<Curve>(name) is { } curve) return curve;
        Log.Error("No Exit" + name);
        return new Curve();
    }
}
