namespace Linxi.Game;

/// <summary>Fits the view of an orthographic camera to the window's aspect ratio.</summary>
public sealed class ScaleCamSizeByUIRatio : ByUIRatio
{
    /// <summary>Half of the visible height at 16:9.</summary>
    public float size = 3;

    public bool Inverse, CalcPow;
    public float pow = 1;

    protected override void Adapt()
    {
        float wideness = CalcPow ? MathF.Pow(Wideness, pow) : Wideness;
        Owner.Require<Camera>().OrthographicHeight = 2 * (Inverse ? size / wideness : size * wideness);
    }
}
