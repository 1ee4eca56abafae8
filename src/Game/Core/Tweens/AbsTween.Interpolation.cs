namespace Linxi.Game;

// Interpolation that the camera, the enemies and the curves use without a tween. None of it is clamped.
public abstract partial class AbsTween
{
    public static Vector3 Lerp(Vector3 from, Vector3 to, float percent) => from * (1 - percent) + to * percent;

    /// <summary>Spherical interpolation between two sets of Euler angles.</summary>
    public static Quaternion SLerp(Vector3 q1, Vector3 q2, float t, bool isBigAngle = false) =>
        SLerp(Quaternion.FromEuler(q1), Quaternion.FromEuler(q2), t, isBigAngle);

    /// <summary>
    /// Interpolates along the shortest arc, or with <paramref name="isBigAngle"/> along the one given by the quaternions' signs.
    /// </summary>
    public static Quaternion SLerp(Quaternion from, Quaternion to, float t, bool isBigAngle = false)
    {
        float cosine = Quaternion.Dot(from, to);
        if (cosine < 0 && !isBigAngle)
        {
            to = -to;
            cosine = -cosine;
        }
        float fromWeight = 1 - t;
        float toWeight = t;
        if (1 - Math.Abs(cosine) > 0.000001f)
        {
            float sine = MathF.Sqrt(1 - cosine * cosine);
            float angle = MathF.Atan2(sine, cosine);
            fromWeight = MathF.Sin(fromWeight * angle) / sine;
            toWeight = MathF.Sin(toWeight * angle) / sine;
        }
        var sum = from * fromWeight + to * toWeight;
        // Half way between a quaternion and its own negative the sum is zero.
        return sum.Length() > 0.00001f ? Quaternion.Normalize(sum) : from;
    }
}
