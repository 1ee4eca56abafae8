namespace Linxi.Game;

// Blends that the camera, the enemies and the curves use without a tween. None of them is held between its two ends.
public abstract partial class AbsTween
{
    public static Vector3 Lerp(Vector3 from, Vector3 to, float percent) => from * (1 - percent) + to * percent;

    /// <summary>Between two sets of Euler angles.</summary>
    public static Quaternion SLerp(Vector3 q1, Vector3 q2, float t, bool isBigAngle = false) =>
        SLerp(Quaternion.FromEuler(q1), Quaternion.FromEuler(q2), t, isBigAngle);

    /// <summary>The short way round; with <paramref name="isBigAngle"/> the way that the signs of the two give.</summary>
    public static Quaternion SLerp(Quaternion from, Quaternion to, float t, bool isBigAngle = false)
    {
        float cosine = Quaternion.Dot(from, to);
        if (cosine < 0 && !isBigAngle) (to, cosine) = (-to, -cosine);
        var (fromShare, toShare) = (1 - t, t);
        if (1 - Math.Abs(cosine) > 0.000001f)
        {
            float sine = MathF.Sqrt(1 - cosine * cosine);
            float angle = MathF.Atan2(sine, cosine);
            (fromShare, toShare) = (MathF.Sin(fromShare * angle) / sine, MathF.Sin(toShare * angle) / sine);
        }
        var sum = from * fromShare + to * toShare;
        // Half way between a rotation and its own negative nothing is left to normalise.
        return sum.Length() > 0.00001f ? Quaternion.Normalize(sum) : from;
    }
}
