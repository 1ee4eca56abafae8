namespace Linxi.Game;

/// <summary>A key-frame curve for each of x, y and z.</summary>
internal sealed class VectorCurve
{
    readonly Curve[] axes = [new(), new(), new()];

    public bool IsEmpty => axes[0].Keys.Count == 0;

    public void Add(float time, Vector3 value, Vector3 inTangent, Vector3 outTangent)
    {
        for (int axis = 0; axis < axes.Length; axis++)
            axes[axis].Add(new(time, value[axis], inTangent[axis], outTangent[axis]));
    }

    public static (float Time, Vector3 Value) ParseKey(string text) => Values.Numbers(text) is [var time, var x, var y, var z]
        ? (time, new Vector3(x, y, z))
        : throw new FormatException("keys of the form \"time x y z\"");

    /// <summary>
    /// Adds smooth key frames, in order of time: at each, the tangent is parallel to the line between its neighbours.
    /// </summary>
    public void AddSmooth(IReadOnlyList<(float Time, Vector3 Value)> keys)
    {
        for (int i = 0; i < keys.Count; i++)
        {
            var slope = Vector3.Zero;
            if (i > 0 && i < keys.Count - 1)
                slope = (keys[i + 1].Value - keys[i - 1].Value) / (keys[i + 1].Time - keys[i - 1].Time);
            Add(keys[i].Time, keys[i].Value, slope, slope);
        }
    }

    /// <summary>Adds linear segments from point to point, each of equal duration within 0 to 1.</summary>
    public void AddPolyline(IReadOnlyList<Vector3> points)
    {
        int segments = points.Count - 1;
        var inTangent = Vector3.Zero;
        for (int i = 0; i < points.Count; i++)
        {
            var outTangent = i < segments ? (points[i + 1] - points[i]) * segments : Vector3.Zero;
            Add((float)i / Math.Max(segments, 1), points[i], inTangent, outTangent);
            inTangent = outTangent;
        }
    }

    public Vector3 Evaluate(float time) => new(axes[0].Evaluate(time), axes[1].Evaluate(time), axes[2].Evaluate(time));
}
