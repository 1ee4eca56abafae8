namespace Linxi.Game;

/// <summary>A route through points over a parameter from 0 to 1, with the surface's normal and the point reached.</summary>
public sealed class PositionCurve
{
    const float ShortestSegment = 0.01f;
    const float JumpTime = 0.001f;
    const float Steep = 100;

    public readonly List<Vector3> posKeyFrame = [];
    public readonly List<Vector3> normalKeyFrame = [];

    /// <summary>The last segment before a gap or the end starts and stops softly.</summary>
    public bool isSmoothStartEnd;

    VectorCurve positions = new();
    VectorCurve normals = new();
    Curve indexCurve = new();
    IReadOnlyList<bool>? connectStatus;

    /// <summary>Told the index of the point reached, at every evaluation.</summary>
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

    public void Clear()
    {
        posKeyFrame.Clear();
        normalKeyFrame.Clear();
        positions = new VectorCurve();
        normals = new VectorCurve();
        indexCurve = new Curve();
        percentCurve = new Curve();
    }

    public bool IsConnect(int index) => connectStatus == null || index >= connectStatus.Count || connectStatus[index];

    /// <summary>Every segment takes the same time, whatever its length.</summary>
    public void AddKey(IReadOnlyList<Vector3> pos, IReadOnlyList<Vector3>? normal = null)
    {
        posKeyFrame.AddRange(pos);
        positions.AddPolyline(pos);
        if (normal == null) return;
        normalKeyFrame.AddRange(normal);
        normals.AddPolyline([.. normal.Take(pos.Count)]);
    }

    /// <summary>A new route at even speed that jumps over segments that are not connected. Gives its length.</summary>
    public float AddKeyOfConnection(IReadOnlyList<Vector3> pos, IReadOnlyList<bool>? fconnectStatus)
    {
        Clear();
        if (pos.Count < 2) return 0;
        connectStatus = fconnectStatus;
        int[] travelled = [.. Enumerable.Range(0, pos.Count - 1).Where(IsConnect)];
        float total = travelled.Sum(Length);
        float start = 0;
        var arriving = Vector3.Zero;
        foreach (int i in travelled)
        {
            float share = Length(i) / total;
            var velocity = (pos[i + 1] - pos[i]) / share;
            bool goesOn = i + 2 < pos.Count && IsConnect(i + 1);
            if (!goesOn && isSmoothStartEnd) velocity = Vector3.Zero;
            positions.Add(start, pos[i], arriving, velocity);
            if (!goesOn) positions.Add(start + share - JumpTime, pos[i + 1], velocity, Vector3.Zero);
            arriving = goesOn ? velocity : Vector3.Zero;
            MarkSegment(i, start, share);
            start += share;
        }
        return total;

        float Length(int segment) => Math.Max(Vector3.Distance(pos[segment], pos[segment + 1]), ShortestSegment);
    }

    void MarkSegment(int index, float start, float share)
    {
        indexCurve.Add(new(start, index, Steep, 0));
        indexCurve.Add(new(start + share - JumpTime, index, 0, Steep));
        percentCurve.Add(new(start, 0, -Steep, 0));
        percentCurve.Add(new(start + share / 10, 1, 0, 0));
        percentCurve.Add(new(start + share - JumpTime / 10, 1, 0, -Steep));
    }
}
