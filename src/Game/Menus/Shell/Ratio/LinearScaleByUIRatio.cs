namespace Linxi.Game;

/// <summary>Interpolates its object's scale between the aspect ratios 3:2, 16:9 and 2.2:1.</summary>
public sealed class LinearScaleByUIRatio : ByUIRatio
{
    const float minValue = 1.5f, maxValue = 2.2f;

    public Vector3 scaleMin = new(0.8f), scaleMiddle = Vector3.One, scaleMax = Vector3.One;

    protected override void Adapt() => Owner.LocalScale = Screen.Aspect < OriginRatio
        ? Vector3.Lerp(scaleMin, scaleMiddle, Position(minValue, OriginRatio))
        : Vector3.Lerp(scaleMiddle, scaleMax, Position(OriginRatio, maxValue));

    static float Position(float from, float to) => Math.Clamp((Screen.Aspect - from) / (to - from), 0, 1);
}
