namespace Linxi.Host;

/// <summary>Fades the lens flare of its object, if there is one.</summary>
public sealed class TweenProFlareAlpha : FloatTween
{
    public TweenProFlareAlpha() => from = to = 1;

    public LensFlare? flare => field ??= Owner.Get<LensFlare>();
    public override float Value { get => flare?.Color.A ?? 0; set => flare?.Color.A = value; }

    public static TweenProFlareAlpha Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenProFlareAlpha>(go, duration, alpha);

    protected override float Interpolate(float factor) => base.Interpolate(Math.Clamp(factor, 0, 1));
}
