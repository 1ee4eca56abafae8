namespace Linxi.Game;

// A tween through many points at constant speed. The positions give the timing, for angles and fields of view too.
public abstract partial class AbsTween
{
    public bool isMultiPointTween;
    public List<Vector3> PositionList = [];
    public List<Vector3> DirectionList = [];
    public List<float> FieldOfViewList = [];

    readonly List<float> multiPointLength = [];

    public void clear()
    {
        PositionList.Clear();
        DirectionList.Clear();
        FieldOfViewList.Clear();
    }

    /// <summary>The segment at this fraction of the path, and the fraction of that segment. Overshoot extrapolates.</summary>
    public (int Part, float Fraction) checkPositionPart(float percent)
    {
        if (multiPointLength is not [.., > 0 and var total]) return (0, 0);
        float distance = total * percent;
        int part = 0;
        while (part < multiPointLength.Count - 1 && distance >= multiPointLength[part])
            part++;
        float start = part > 0 ? multiPointLength[part - 1] : 0;
        float length = multiPointLength[part] - start;
        return (part, length > 0 ? (distance - start) / length : distance > 0 ? 1 : 0);
    }

    /// <summary>The values at both ends of the current segment; null when there are no values.</summary>
    protected (T From, T To, float Fraction)? SegmentAt<T>(List<T> values, float p)
    {
        if (values.Count == 0) return null;
        var (part, fraction) = checkPositionPart(p);
        return (values[Math.Min(part, values.Count - 1)], values[Math.Min(part + 1, values.Count - 1)], fraction);
    }

    void MeasurePoints()
    {
        multiPointLength.Clear();
        float total = 0;
        for (int i = 1; i < PositionList.Count; i++)
        {
            total += Vector3.Distance(PositionList[i - 1], PositionList[i]);
            multiPointLength.Add(total);
        }
    }
}
