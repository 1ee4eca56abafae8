namespace Linxi.Game;

/// <summary>A closed curve through points on the ground. A parameter of 1 goes once round it.</summary>
public sealed class CutLine
{
    const float Handle = 0.2f;

    /// <summary>A point, with its handles towards the one before and the one after it.</summary>
    public readonly record struct CutNode(Vector3 position, Vector3 inAngle, Vector3 outAngle);

    readonly List<CutNode> nodes = [];

    /// <summary>Creates a curve round a rectangle, from its top left corner down.</summary>
    public CutLine(float left, float top, float right, float bottom)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(left, top), (left, bottom), (right, bottom), (right, top)])
            nodes.Add(new(new(x, 0, z), default, default));
        ResetAngular();
    }

    public IReadOnlyList<CutNode> Nodes => nodes;

    public Vector3 GetPoint(float t)
    {
        CutNode from = nodes[GetFloorIndex(t)], to = nodes[GetCeilIndex(t)];
        float a = Wrap(t) * nodes.Count % 1, b = 1 - a;
        return b * b * b * from.position + 3 * a * b * b * (from.position + from.outAngle)
            + 3 * a * a * b * (to.position + to.inAngle) + a * a * a * to.position;
    }

    /// <summary>The index of the point at the start of the segment that holds t.</summary>
    public int GetFloorIndex(float t) => (int)(Wrap(t) * nodes.Count) % nodes.Count;

    /// <summary>The index of the point at the end of the segment that holds t.</summary>
    public int GetCeilIndex(float t) => (GetFloorIndex(t) + 1) % nodes.Count;

    /// <summary>Inserts a point on the curve.</summary>
    public void AddPoint(float t)
    {
        var point = GetPoint(t);
        nodes.Insert(GetFloorIndex(t) + 1, new(point, new(Handle, 0, 0), new(-Handle, 0, 0)));
    }

    /// <summary>
    /// The parameter of the point on the curve that is nearest to a position, among a number of evenly spaced ones.
    /// </summary>
    public float GetNearstNode(Vector3 position, int accuracy) =>
        Enumerable.Range(0, accuracy).Select(i => i / (float)accuracy).MinBy(t => Vector3.DistanceSquared(GetPoint(t), position));

    /// <summary>Aligns all handles with the neighbours.</summary>
    public void ResetAngular()
    {
        for (int i = 0; i < nodes.Count; i++)
        {
            var (before, position, after) = (nodes[(i + nodes.Count - 1) % nodes.Count].position, nodes[i].position,
                nodes[(i + 1) % nodes.Count].position);
            nodes[i] = new(position, (position - before).Normalized * Handle, (after - position).Normalized * Handle);
        }
    }

    static float Wrap(float t) => t - MathF.Floor(t);
}
