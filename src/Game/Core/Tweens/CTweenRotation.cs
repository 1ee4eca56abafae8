namespace Linxi.Game;

/// <summary>Rotates its object between two sets of Euler angles, or through a list of them.</summary>
public sealed class CTweenRotation : AbsTween
{
    public Vector3 fromV3, toV3;
    public bool isBigAngle;

    protected override void setInterval(float p, float timePercent)
    {
        if (!isMultiPointTween) SetRotation(SLerp(fromV3, toV3, LerpFactor(p, timePercent), isBigAngle));
        else if (SegmentAt(DirectionList, p) is var (from, to, t)) SetRotation(SLerp(from, to, t));
    }
}
