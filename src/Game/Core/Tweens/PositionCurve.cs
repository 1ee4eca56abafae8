namespace Linxi.Game;

/// <summary>A path through points over a parameter from 0 to 1, with normals and the index of the point reached.</summary>
public sealed class PositionCurve
{
    const float MinSegmentLength = 0.01f;
    const float JumpTime = 0.001f;
    const float StepTangent = 100;

    public readonly List<Vector3> posKeyFrame = [];

    /// <summary>Whether the last segment before a gap or the end is eased in and out.</summary>
    public bool isSmoothStartEnd;

    VectorCurve positions = new();
    VectorCurve normals = new();
    Curve indexCurve = new();
    IReadOnlyList<bool>? connectStatus;

    readonly List<float> segmentEnds = [];

    /// <summary>Called at every evaluation with the index of the point reached.</summary>
    public Action<int>? SetIndexAction { get; set; }

    /// <summary>How far the view has turned into a segment: 0 at its start, 1 from a tenth of it on.</summary>
    public Curve percentCurve { get; private set; } = new();

    public void Evaluate(float p, out Vector3 position, out Vector3 normal)
    {
        position = positions.Evaluate(p);
        normal = normals.IsEmpty ? Vector3.UnitY : normals.Evaluate(p);
        if (SetIndexAction == null) return;
        float index = indexCurve.Evaluate(p);
        int whole = (int)MathF.Floor(index);
        SetIndexAction(index - whole >= 0.1f ? whole + 1 : whole);
    }

    /// <summary>The parameter itself or, within the jump from one segment to the next, the start of the next.</summary>
    public float BeyondJump(float p)
    {
        foreach (float end in segmentEnds)
            if (p < end && p > end - JumpTime) return end;
        return p;
    }

    public void Clear()
    {
        posKeyFrame.Clear();
        positions = new VectorCurve();
        normals = new VectorCurve();
        indexCurve = new Curve();
        percentCurve = new Curve();
        segmentEnds.Clear();
    }

    public bool IsConnect(int index) => connectStatus == null || index >= connectStatus.Count || connectStatus[index];

    /// <summary>Parses a smooth path from content: keys of "time x y z", separated by "|".</summary>
    public static PositionCurve Parse(string text)
    {
        var curve = new PositionCurve();
        var keys = Values.Items(text).Select(VectorCurve.ParseKey).ToList();
        if (keys.Zip(keys.Skip(1)).Any(pair => pair.First.Time >= pair.Second.Time))
            throw new FormatException("keys in order of time");
        curve.positions.AddSmooth(keys);
        return curve;
    }

    /// <summary>Adds a path whose segments all take the same time, whatever their length.</summary>
    public void AddKey(IReadOnlyList<Vector3> pos, IReadOnlyList<Vector3>? normal = null)
    {
        posKeyFrame.AddRange(pos);
        positions.AddPolyline(pos);
        if (normal != null) normals.AddPolyline([.. normal.Take(pos.Count)]);
    }

    /// <summary>Replaces the path by one at constant speed that skips unconnected segments. Returns its length.</summary>
    public float AddKeyOfConnection(IReadOnlyList<Vector3> pos, IReadOnlyList<bool>? fconnectStatus)
    {
        Clear();
        if (pos.Count < 2) return 0;
        connectStatus = fconnectStatus;
        int[] travelled = [.. Enumerable.Range(0, pos.Count - 1).Where(IsConnect)];
        float total = travelled.Sum(Length);
        float start = 0;
        var inTangent = Vector3.Zero;
        foreach (int i in travelled)
        {
            float fraction = Length(i) / total;
            var velocity = (pos[i + 1] - pos[i]) / fraction;
            bool continues = i + 2 < pos.Count && IsConnect(i + 1);
            if (!continues && isSmoothStartEnd) velocity = Vector3.Zero;
            positions.Add(start, pos[i], inTangent, velocity);
            if (!continues) positions.Add(start + fraction - JumpTime, pos[i + 1], velocity, Vector3.Zero);
            inTangent = continues ? velocity : Vector3.Zero;
            MarkSegment(i, start, fraction);
            start += fraction;
            segmentEnds.Add(start);
        }
        return total;

        float Length(int segment) => Math.Max(Vector3.Distance(pos[segment], pos[segment + 1]), MinSegmentLength);
    }

    void MarkSegment(int index, float start, float fraction)
    {
        indexCurve.Add(new(start, index, StepTangent, 0));
        indexCurve.Add(new(start + fraction - JumpTime, index, 0, StepTangent));
        percentCurve.Add(new(start, 0, -StepTangent, 0));
        percentCurve.Add(new(start + fraction / 10, 1, 0, 0));
        percentCurve.Add(new(start + fraction - JumpTime / 10, 1, 0, -StepTangent));
    }
}
