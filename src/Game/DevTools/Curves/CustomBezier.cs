namespace Linxi.Game;

/// <summary>
/// A smooth path through points. Its parameter runs from 0 to 1, of which each segment takes a share by its length.
/// </summary>
public sealed class CustomBezier(float minLen, float maxLen, float lengthPercent)
{
    const float MIN = 0.0001f, JumpTangent = 100;

    /// <summary>The limits of the handles' lengths, and their share of the shorter segment beside them.</summary>
    public float minLength = minLen, maxLength = maxLen, lengthPercent = lengthPercent;

    /// <summary>Whether the last point leads to the first, and whether the path honours <see cref="connectionStatus"/>.</summary>
    public bool isLoop, isSegmentBreak;

    List<Vector3> _assistList = [];
    Curve timeCurve = new(), indexCurve = new();

    public List<Vector3> positionlist { get; set; } = [];

    /// <summary>Whether each point is connected to the next.</summary>
    public List<bool> connectionStatus { get; set; } = [];

    /// <summary>Called with the index of the segment at every evaluation.</summary>
    public Action<int>? SetIndexAction { get; set; }

    /// <summary>Two handles for each point: one towards the segment before it, one towards the segment after it.</summary>
    public IReadOnlyList<Vector3> Handles => _assistList;

    public int SegmentCount => isLoop ? positionlist.Count : positionlist.Count - 1;

    /// <summary>Calculates the two handles of a point. On a straight run, they lie on the point itself.</summary>
    public static void CalculatePoint(Vector3 preNode, Vector3 currentNode, Vector3 nextNode, out Vector3 p0, out Vector3 p1,
        float fminLength, float fmaxLength, float flengthPercent)
    {
        p0 = p1 = currentNode;
        Vector3 a = currentNode - preNode, b = nextNode - currentNode;
        float shorter = Math.Min(a.Length(), b.Length());
        if (shorter * shorter <= MIN) return;
        (a, b) = (Vector3.Normalize(a), Vector3.Normalize(b));
        var up = Vector3.Cross(b, -a);
        if (up.LengthSquared() < MIN) return;
        var direction = Vector3.Normalize(Vector3.Cross((b - a) / 2, up));
        float length = Math.Clamp(shorter * flengthPercent, fminLength, fmaxLength);
        p0 = currentNode - direction * length;
        p1 = currentNode + direction * length;
    }

    /// <summary>Evaluates a quadratic curve whose control point is the middle of the two handles.</summary>
    public static Vector3 BezierEvaluate(Vector3 point0, Vector3 control0, Vector3 control1, Vector3 point1, float t) =>
        (1 - t) * (1 - t) * point0 + (1 - t) * t * (control0 + control1) + t * t * point1;

    /// <summary>Evaluates the segment from the second to the third of four points.</summary>
    public static Vector3 BezieEvaluateAdvance(Vector3 fpoint0, Vector3 fpoint1, Vector3 fpoint2, Vector3 point3, float t,
        float fminLength, float fmaxLength, float flengthPercent)
    {
        CalculatePoint(fpoint0, fpoint1, fpoint2, out _, out var leaving, fminLength, fmaxLength, flengthPercent);
        CalculatePoint(fpoint1, fpoint2, point3, out var arriving, out _, fminLength, fmaxLength, flengthPercent);
        return BezierEvaluate(fpoint1, leaving, arriving, fpoint2, t);
    }

    /// <summary>Recalculates handles and times. Call it after a change.</summary>
    public void UpdateList()
    {
        _assistList = [];
        (timeCurve, indexCurve) = (new(), new());
        if (positionlist.Count < 2)
        {
            Log.Warning("NUM<2");
            return;
        }
        for (int i = 0; i < positionlist.Count; i++)
            AddHandles(i);
        AddTimes();
        if (isSegmentBreak && connectionStatus.Count != SegmentCount)
            Log.Warning($"ConnectionStatus number error:{connectionStatus.Count}!={SegmentCount}");
    }

    public Vector3 Evaluate(float t)
    {
        if (positionlist.Count >= 2) return EvaluateFromList(t);
        Log.Warning("Set Data First");
        return Vector3.Zero;
    }

    /// <param name="t">The position within the segment, from 0 to 1.</param>
    public Vector3 EvaluateSegment(int index, float t)
    {
        int next = (index + 1) % positionlist.Count;
        return BezierEvaluate(positionlist[index], _assistList[2 * index + 1], _assistList[2 * next], positionlist[next], t);
    }

    public bool IsPointConnected(int index) =>
        !isSegmentBreak || index >= connectionStatus.Count || connectionStatus[index];

    Vector3 EvaluateFromList(float t)
    {
        if (_assistList.Count != 2 * positionlist.Count) UpdateList();
        t = BeyondJump(Math.Clamp(t, 0, 1));
        int index = (int)MathF.Round(indexCurve.Evaluate(t));
        SetIndexAction?.Invoke(index);
        return EvaluateSegment(index, timeCurve.Evaluate(t));
    }

    void AddHandles(int i)
    {
        int last = positionlist.Count - 1;
        int previous = i > 0 ? i - 1 : isLoop ? last : i, next = i < last ? i + 1 : isLoop ? 0 : i;
        var point = positionlist[i];
        Vector3 arriving = point, leaving = point;
        if ((previous == i || IsPointConnected(previous)) && IsPointConnected(i))
            CalculatePoint(positionlist[previous], point, positionlist[next], out arriving, out leaving,
                minLength, maxLength, lengthPercent);
        _assistList.AddRange([arriving, leaving]);
    }

    void AddTimes()
    {
        int[] travelled = [.. Enumerable.Range(0, SegmentCount).Where(IsPointConnected)];
        float total = Math.Max(travelled.Sum(Length), MIN), start = 0;
        foreach (int i in travelled)
        {
            float share = Length(i) / total;

            // Two equal points have no segment between them.
            if (share <= MIN) continue;
            float end = start + share - MIN;
            timeCurve.Add(new(start, 0, -JumpTangent, 1 / share));
            timeCurve.Add(new(end, 1, 1 / share, -JumpTangent));
            indexCurve.Add(new(start, i, JumpTangent, 0));
            indexCurve.Add(new(end, i, 0, JumpTangent));
            start += share;
        }
    }

    float Length(int segment) =>
        Vector3.Distance(positionlist[segment], positionlist[(segment + 1) % positionlist.Count]);

    /// <summary>Skips the gap between two segments, in which the curves jump to the next one.</summary>
    float BeyondJump(float t)
    {
        var keys = indexCurve.Keys;
        for (int end = 1; end + 1 < keys.Count; end += 2)
            if (t > keys[end].Time && t < keys[end + 1].Time) return keys[end + 1].Time;
        return t;
    }
}
