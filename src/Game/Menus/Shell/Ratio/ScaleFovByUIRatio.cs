namespace Linxi.Game;

/// <summary>
/// Fits a camera's field of view to the aspect ratio. Inversely, a narrow window still shows both sides of a street.
/// </summary>
public sealed class ScaleFovByUIRatio : ByUIRatio
{
    /// <summary>The field of view at 16:9, in degrees.</summary>
    public float fov = 60;

    public bool Inverse, CalcSin = true, CalcPow;
    public float pow = 1;

    protected override void Adapt()
    {
        float factor = CalcPow ? MathF.Pow(Wideness, pow) : Wideness;
        if (Inverse) factor = 1 / factor;
        Owner.Require<Camera>().FieldOfView = CalcSin
            ? 2 * Geometry.ToDegrees * MathF.Asin(Math.Min(factor * MathF.Sin(fov / 2 * Geometry.ToRadians), 1))
            : fov * factor;
    }
}
