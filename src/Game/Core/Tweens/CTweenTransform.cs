namespace Linxi.Game;

/// <summary>Takes its object from the pose of one object to that of another, and follows the two when they move.</summary>
public sealed class CTweenTransform : ArcTween
{
    const float MoveThatBendsTheArcAnew = 0.1f;

    public SceneObject? fromT, toT;

    float angle;

    public override void begin()
    {
        base.begin();
        angle = Rng.Play.Range(0f, 360f);
        if (fromT.Alive() is { } from && toT.Alive() is { } to) Calculate(from, to);
    }

    protected override void setInterval(float p, float timePercent)
    {
        if (fromT.Alive() is not { } from || toT.Alive() is not { } to) return;
        if (bezierLineType == BezierLineType.None || HasMoved(from, fromV3) || HasMoved(to, toV3)) Calculate(from, to);
        float along = Along(p, timePercent);
        Owner.LocalScale = Lerp(from.LocalScale, to.LocalScale, along);
        SetPosition(PointAt(along));
        SetRotation(SLerp(from.Rotation, to.Rotation, along));
    }

    static bool HasMoved(SceneObject end, Vector3 since) =>
        Vector3.Sum(Vector3.Abs(end.Position - since)) > MoveThatBendsTheArcAnew;

    void Calculate(SceneObject from, SceneObject to)
    {
        fromV3 = from.Position;
        toV3 = to.Position;
        PlaceControlPoints(angle);
    }
}
