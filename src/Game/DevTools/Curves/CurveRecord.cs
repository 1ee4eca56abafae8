namespace Linxi.Game;

/// <summary>Samples something that moves, and makes curves of its speed.</summary>
public sealed class CurveRecord : Component
{
    const float LeastDifference = 0.001f;

    public SceneObject? target;
    public bool isLocalPosition, isLocalRotation;

    /// <summary>The duration of the recording, in seconds.</summary>
    public float totalTime;

    public List<Vector3> positions { get; private set; } = [];
    public List<Quaternion> rotations { get; private set; } = [];

    /// <summary>The average speed along z, on which the relative curves are based.</summary>
    public float zSpeed { get; private set; }

    /// <summary>
    /// Curves of the speed on each axis, as a share of its highest ("speedX") and relative to zSpeed ("speedAdvX").
    /// </summary>
    public Dictionary<string, Curve> recentCurveDict { get; private set; } = [];

    public void ClearPositions()
    {
        positions = [];
        rotations = [];
        recentCurveDict = [];
    }

    public void Record()
    {
        if (target.Alive() is not { } sampled) return;
        positions.Add(isLocalPosition ? sampled.LocalPosition : sampled.Position);
        rotations.Add(isLocalRotation ? sampled.LocalRotation : sampled.Rotation);
    }

    public void Calculate()
    {
        if (positions.Count <= 2) return;
        Vector3[] steps = [.. positions.Zip(positions.Skip(1), (from, to) => to - from)];
        zSpeed = totalTime > 0 ? Math.Abs(positions[^1].Z - positions[0].Z) / totalTime : 0;

        // Without duration or movement along z, there is no relative speed.
        float perStep = zSpeed > 0 ? steps.Length / totalTime / zSpeed : 0;
        recentCurveDict = [];
        foreach (var (axis, name) in new[] { "X", "Y", "Z" }.Index())
        {
            float[] moves = [.. steps.Select(step => step[axis])];
            float highest = Math.Max(moves.Max(Math.Abs), LeastDifference);
            recentCurveDict[$"speed{name}"] = Smooth([.. moves.Select(move => move / highest)]);
            recentCurveDict[$"speedAdv{name}"] = Smooth([.. moves.Select(move => move * perStep)]);
        }
    }

    /// <summary>
    /// A curve over 0 to 1 through the values. The slope of each key is that of the line between its neighbours.
    /// </summary>
    static Curve Smooth(float[] values)
    {
        var curve = new Curve();
        int last = values.Length - 1;
        for (int i = 0; i <= last; i++)
        {
            int before = Math.Max(i - 1, 0), after = Math.Min(i + 1, last);
            float slope = (values[after] - values[before]) * last / (after - before);
            curve.Add(new((float)i / last, values[i], slope, slope));
        }
        return curve;
    }
}
