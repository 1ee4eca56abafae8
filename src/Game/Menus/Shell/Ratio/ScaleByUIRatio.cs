/*
 * Multiplies the relative aspect ratio by a factor for each chosen axis, then raises it to a
 * power.
 */
namespace Linxi.Game;

/// <summary>Scales its object with the window's aspect ratio, or inversely.</summary>
public sealed class ScaleByUIRatio : ByUIRatio
{
    public bool IsScaleX = true, IsScaleY = true, Inverse;
    public float scaleX = 1, scaleY = 1, pow = 1;

    protected override void Adapt()
    {
        float wideness = Inverse ? 1 / Wideness : Wideness;
        // The power applies to scaleX too: 2 with pow 2 gives 4 at 16:9.
        float x = IsScaleX ? MathF.Pow(scaleX * wideness, pow) : OwnScale.X;
        float y = IsScaleY ? MathF.Pow(scaleY * wideness, pow) : OwnScale.Y;
        Owner.LocalScale = new(x, y, x);
    }
}
