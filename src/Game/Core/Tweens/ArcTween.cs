namespace Linxi.Game;

/// <summary>Base of the tweens that move an object in a straight line or along a cubic Bézier curve.</summary>
public abstract class ArcTween : AbsTween
{
    public Vector3 fromV3, toV3;
    public BezierLineType bezierLineType;
    public Vector3 BezierPoint1, BezierPoint2;
    public Vector3 BezierUp = Vector3.UnitY;

    /// <summary>The fraction of the line from start to end at which each control point is placed.</summary>
    public float BezierLength1 = 0.4f, BezierLength2 = 0.6f;

    /// <summary>The distance of each control point from that line.</summary>
    public float BezierRadius1 = 4, BezierRadius2 = 4;

    /// <param name="angle">Degrees by which a random arc is rotated about the line from start to end.</param>
    protected void PlaceControlPoints(float angle)
    {
        if (bezierLineType is not (BezierLineType.Random or BezierLineType.Plane)) return;
        bool isRandom = bezierLineType == BezierLineType.Random;
        var line = toV3 - fromV3;
        var side = isRandom
            ? Quaternion.CreateFromAxisAngle(line.Normalized, angle * Geometry.ToRadians).Rotate(Vector3.UnitY)
            : Vector3.Cross(BezierUp, line).Normalized;
        BezierPoint1 = fromV3 + line * Math.Clamp(BezierLength1, 0, 1) + side * BezierRadius1;
        BezierPoint2 = fromV3 + line * Math.Clamp(BezierLength2, 0, 1) + (isRandom ? -side : side) * BezierRadius2;
    }

    /// <summary>
    /// Evaluates the curve. It leaves the start towards the second control point and reaches the end from the first.
    /// </summary>
    protected Vector3 PointAt(float p)
    {
        if (bezierLineType == BezierLineType.None) return Lerp(fromV3, toV3, p);
        float q = 1 - p;
        return q * q * q * fromV3 + 3 * p * q * q * BezierPoint2 + 3 * p * p * q * BezierPoint1 + p * p * p * toV3;
    }
}

/// <summary>How the control points of an arc are placed.</summary>
public enum BezierLineType
{
    /// <summary>No control points: a straight line.</summary>
    None,

    /// <summary>The control points lie on opposite sides of the line, in a random plane.</summary>
    Random,

    /// <summary>Both control points lie on one side, perpendicular to the line and <see cref="ArcTween.BezierUp"/>.</summary>
    Plane,

    /// <summary>The control points stay where they were set.</summary>
    Constant,
}
