namespace Linxi.Game;

/// <summary>Moves its object: in a straight line, along an arc, or through a list of points.</summary>
public sealed class CTweenPosition : ArcTween
{
    public override void begin()
    {
        base.begin();
        PlaceControlPoints(bezierLineType == BezierLineType.Random ? Rng.Gameplay.Range(0, 360) : 0);
    }

    protected override void setInterval(float p, float timePercent)
    {
        if (!isMultiPointTween) SetPosition(PointAt(LerpFactor(p, timePercent)));
        else if (SegmentAt(PositionList, p) is var (from, to, t)) SetPosition(Lerp(from, to, t));
    }
}
