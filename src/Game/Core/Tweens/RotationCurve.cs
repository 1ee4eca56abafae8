namespace Linxi.Game;

/// <summary>Rotation key frames, interpolated along the shortest arc.</summary>
public sealed class RotationCurve
{
    const float MinKeyInterval = 0.01f;

    public readonly List<RotationKey> keyList = [];

    /// <summary>Parses key frames from content: "time pitch yaw roll", separated by "|".</summary>
    public static RotationCurve Parse(string text)
    {
        var curve = new RotationCurve();
        foreach (var (time, angles) in Values.Items(text).Select(VectorCurve.ParseKey))
            curve.AddKey(new(time, Quaternion.FromEuler(angles)));
        return curve;
    }

    /// <summary>Adds a key frame. Keys may come in any order.</summary>
    public void AddKey(RotationKey key) => keyList.Insert(keyList.FindLastIndex(other => other.time <= key.time) + 1, key);

    public Quaternion Evaluate(float p)
    {
        if (keyList.Count == 0) return Quaternion.Identity;
        if (p <= keyList[0].time) return keyList[0].rotation;
        if (p >= keyList[^1].time) return keyList[^1].rotation;
        int next = 1;
        while (keyList[next].time <= p)
            next++;
        var (from, to) = (keyList[next - 1], keyList[next]);
        return AbsTween.SLerp(from.rotation, to.rotation, (p - from.time) / Math.Max(to.time - from.time, MinKeyInterval));
    }
}

public readonly record struct RotationKey(float time, Quaternion rotation);
