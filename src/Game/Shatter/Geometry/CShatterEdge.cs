namespace Linxi.Game;

/// <summary>An edge between two points of a pattern. All tests ignore the height.</summary>
public sealed class CShatterEdge(CShatterPoint end, CShatterPoint start)
{
    const float Tolerance = 0.001f;

    public CShatterPoint point0 = start, point1 = end;

    /// <summary>The number of polygons in the current search that use this edge; also the mark of a flood fill.</summary>
    public int PolyEdgeCount;

    /// <summary>
    /// After <see cref="EdgeCrossType.PointOnEdge"/>, which end lies on the other edge: the other's first or second, or this
    /// edge's first or second.
    /// </summary>
    public int pointOnEdgeIndex { get; private set; }

    public static float Cross(Vector3 p, Vector3 q) => p.X * q.Z - p.Z * q.X;

    public static float Dot(Vector3 p, Vector3 q) => p.X * q.X + p.Z * q.Z;

    /// <summary>The sine of the angle between two vectors.</summary>
    public static float NormalizCross(Vector3 p, Vector3 q) => Cross(p.Normalized, q.Normalized);

    public static bool IsLow(Vector3 v) => Math.Abs(v.X) < Tolerance && Math.Abs(v.Z) < Tolerance;

    public CShatterPoint Other(CShatterPoint end) => end == point0 ? point1 : point0;

    public bool Has(int index) => point0.index == index || point1.index == index;

    public EdgeCrossType Cross(CShatterEdge other)
    {
        Vector3 a0 = point0.position, a1 = point1.position, b0 = other.point0.position, b1 = other.point1.position;
        Vector3 a = a1 - a0, b = b1 - b0;
        if (Math.Abs(NormalizCross(b, a)) <= Tolerance) return CrossParallel(a0, a1, b0, b1);

        // On which side of the other edge's line each end lies.
        float sideOfA0 = Cross(a0 - b0, b), sideOfA1 = Cross(a1 - b0, b);
        float sideOfB0 = Cross(b0 - a0, a), sideOfB1 = Cross(b1 - a0, a);
        if (sideOfA0 * sideOfA1 < 0 && sideOfB0 * sideOfB1 < 0) return EdgeCrossType.Intersect;
        if (IsLow(a0 - b0) || IsLow(a0 - b1) || IsLow(a1 - b0) || IsLow(a1 - b1)) return EdgeCrossType.PointOnPoint;

        if (Math.Abs(sideOfA0) <= Tolerance) return Touch(2, other, point0);
        if (Math.Abs(sideOfA1) <= Tolerance) return Touch(3, other, point1);
        if (Math.Abs(sideOfB0) <= Tolerance) return Touch(0, this, other.point0);
        if (Math.Abs(sideOfB1) <= Tolerance) return Touch(1, this, other.point1);
        return EdgeCrossType.Separate;
    }

    public bool RectangeContain(CShatterPoint p) =>
        p.position.X >= Math.Min(point0.position.X, point1.position.X)
        && p.position.X <= Math.Max(point0.position.X, point1.position.X)
        && p.position.Z >= Math.Min(point0.position.Z, point1.position.Z)
        && p.position.Z <= Math.Max(point0.position.Z, point1.position.Z);

    public bool EdgeNearPoint(Vector2 p, float distance) =>
        EdgeContainPoint(new CShatterPoint(new(p.X, 0, p.Y)), out _, distance);

    /// <summary>For picking: whether a point is near the first end (res 0), the edge (1) or the second end (2).</summary>
    public bool EdgeContainPoint(CShatterPoint p, out int res, float minDis)
    {
        Vector3 toFirst = p.position - point0.position, toSecond = p.position - point1.position;
        var along = point1.position - point0.position;
        if (along.X == 0) return PickOnAxis(toFirst.X, toFirst.Z, toSecond.Z, out res, minDis);
        if (along.Z == 0) return PickOnAxis(toFirst.Z, toFirst.X, toSecond.X, out res, minDis);

        bool isOnEdge = Dot(toFirst, toSecond) <= 0 && Math.Abs(Cross(toFirst, along.Normalized)) <= minDis;
        int? found = Math.Abs(toFirst.X) + Math.Abs(toFirst.Z) <= minDis / 2 ? 0
            : Math.Abs(toSecond.X) + Math.Abs(toSecond.Z) <= minDis / 2 ? 2
            : isOnEdge ? 1 : null;
        res = found ?? 0;
        return found != null;
    }

    // An edge along an axis is only picked by points exactly on its line.
    static bool PickOnAxis(float aside, float toFirst, float toSecond, out int res, float minDis)
    {
        int? found = aside != 0 ? null
            : toFirst * toSecond < 0 ? 1
            : Math.Abs(toFirst) <= minDis ? 0
            : Math.Abs(toSecond) <= minDis ? 2 : null;
        res = found ?? 0;
        return found != null;
    }

    static EdgeCrossType CrossParallel(Vector3 a0, Vector3 a1, Vector3 b0, Vector3 b1)
    {
        if (Math.Abs(NormalizCross(a0 - b0, a0 - b1)) > Tolerance) return EdgeCrossType.Parrel;
        if (IsLow(a0 - b0) && IsLow(a1 - b1) || IsLow(a0 - b1) && IsLow(a1 - b0)) return EdgeCrossType.SuperPosition;
        int axis = Math.Abs((b1 - b0).X) <= Tolerance ? 2 : 0;
        float lowA = Math.Min(a0[axis], a1[axis]), highA = Math.Max(a0[axis], a1[axis]);
        float lowB = Math.Min(b0[axis], b1[axis]), highB = Math.Max(b0[axis], b1[axis]);
        if (highA > lowB && lowA < highB) return EdgeCrossType.SuperPosition;
        return highA == lowB || lowA == highB ? EdgeCrossType.PointOnPoint : EdgeCrossType.Separate;
    }

    EdgeCrossType Touch(int which, CShatterEdge touched, CShatterPoint end)
    {
        pointOnEdgeIndex = which;
        return touched.RectangeContain(end) ? EdgeCrossType.PointOnEdge : EdgeCrossType.Separate;
    }

    public override string ToString() => $"{point0.index}-{point1.index}";
}
