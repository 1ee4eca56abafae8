namespace Linxi.Game;

/// <summary>Moves its object: straight, along an arc, or through a list of points.</summary>
public sealed class CTweenPosition : ArcTween
{
    public override void begin()
    {
        base.begin();
        PlaceControlPoints(bezierLineType == BezierLineType.Random ? Rng.Play.Range(0, 360) : 0);
    }

    protected override void setInterval(float p, float timePercent)
    {
        if (!isMultiPointTween) SetPosition(PointAt(Along(p, timePercent)));
        else if (Between(PositionList, p) is var (from, to, share)) SetPosition(Lerp(from, to, share));
    }
}
