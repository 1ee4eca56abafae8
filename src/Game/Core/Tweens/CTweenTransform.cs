/*
 * Blends position, rotation and scale between two live objects, with one factor for all three.
 * begin picks an angle and places the path; setInterval places it again when an end has moved,
 * then takes the position from it.
 */
namespace Linxi.Game;

/// <summary>Interpolates its object's transform between those of two others, which may move meanwhile.</summary>
public sealed class CTweenTransform : ArcTween
{
    const float MaxEndpointDrift = 0.1f;

    public SceneObject? fromT, toT;

    float angle;

    public override void begin()
    {
        base.begin();
        angle = Rng.Gameplay.Range(0f, 360f);
        if (fromT.Alive() is { } from && toT.Alive() is { } to) Calculate(from, to);
    }

    protected override void setInterval(float p, float timePercent)
    {
        if (fromT.Alive() is not { } from || toT.Alive() is not { } to) return;
        if (bezierLineType == BezierLineType.None || HasMoved(from, fromV3) || HasMoved(to, toV3)) Calculate(from, to);
        float t = LerpFactor(p, timePercent);
        Owner.LocalScale = Lerp(from.LocalScale, to.LocalScale, t);
        SetPosition(PointAt(t));
        SetRotation(SLerp(from.Rotation, to.Rotation, t));
    }

    /// <summary>
    /// Adds up the drift along the three axes, so 0.06 in x and 0.06 in y make 0.12, which exceeds
    /// the limit.
    /// </summary>
    static bool HasMoved(SceneObject end, Vector3 since) =>
        Vector3.Sum(Vector3.Abs(end.Position - since)) > MaxEndpointDrift;

    void Calculate(SceneObject from, SceneObject to)
    {
        fromV3 = from.Position;
        toV3 = to.Position;
        PlaceControlPoints(angle);
    }
}
