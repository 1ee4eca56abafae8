/*
 * Writes the owner's local scale at each interval, blending from fromV3 to toV3 by the factor
 * LerpFactor returns.
 */
namespace Linxi.Game;

/// <summary>Changes its object's local scale.</summary>
public sealed class CTweenScale : AbsTween
{
    public Vector3 fromV3 = Vector3.One, toV3 = Vector3.One;

    protected override bool EasesRoundTrip => true;

    protected override void setInterval(float p, float timePercent) =>
        Owner.LocalScale = Lerp(fromV3, toV3, LerpFactor(p, timePercent));
}
