/*
 * Joins two linear ranges that both give scaleMiddle at 16:9, so the scale doesn't jump there.
 */
namespace Linxi.Game;

/// <summary>Interpolates its object's scale between the aspect ratios 3:2, 16:9 and 2.2:1.</summary>
public sealed class LinearScaleByUIRatio : ByUIRatio
{
    const float MinValue = 1.5f, MaxValue = 2.2f;

    public Vector3 scaleMin = new(0.8f), scaleMiddle = Vector3.One, scaleMax = Vector3.One;

    protected override void Adapt() => Owner.LocalScale = Screen.Aspect < OriginRatio
        ? Vector3.Lerp(scaleMin, scaleMiddle, Position(MinValue, OriginRatio))
        : Vector3.Lerp(scaleMiddle, scaleMax, Position(OriginRatio, MaxValue));

    /// <summary>
    /// Clamping keeps scaleMin below 1.5 and scaleMax above 2.2. At 1.6, the lower range gives
    /// about 0.36.
    /// </summary>
    static float Position(float from, float to) => Math.Clamp((Screen.Aspect - from) / (to - from), 0, 1);
}
