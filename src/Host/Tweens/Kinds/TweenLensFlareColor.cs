namespace Linxi.Host;

/// <summary>Colours the lens flare of its object.</summary>
public sealed class TweenLensFlareColor : ColorTween
{
    public LensFlare flare => field ??= Owner.Require<LensFlare>();
    public override Color Value { get => flare.Color; set => flare.Color = value; }

    public static TweenLensFlareColor Begin(SceneObject go, float duration, Color color) =>
        Begin<TweenLensFlareColor>(go, duration, color);

    protected override Color Interpolate(float factor) => base.Interpolate(Math.Clamp(factor, 0, 1));
}
