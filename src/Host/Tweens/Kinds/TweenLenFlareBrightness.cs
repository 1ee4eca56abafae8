namespace Linxi.Host;

/// <summary>Brightens or dims the lens flare of its object.</summary>
public sealed class TweenLenFlareBrightness : FloatTween
{
    public TweenLenFlareBrightness() => from = to = 1;

    public LensFlare flare => field ??= Owner.Require<LensFlare>();
    public override float Value { get => flare.Brightness; set => flare.Brightness = value; }

    public static TweenLenFlareBrightness Begin(SceneObject go, float duration, float brightness) =>
        Begin<TweenLenFlareBrightness>(go, duration, brightness);

    protected override float Interpolate(float factor) => base.Interpolate(Math.Clamp(factor, 0, 1));
}
