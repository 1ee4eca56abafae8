namespace Linxi.Game;

/// <summary>Exponential damping.</summary>
public static class MeshBakerUtil
{
    /// <summary>
    /// Moves a value towards another by one damping step, which leaves the fraction k of the gap but covers at least minDamp.
    /// </summary>
    public static float Damp(float from, float to, float k, float minDamp)
    {
        float gap = to - from;
        float step = gap * (1 - k);
        if (Math.Abs(step) >= minDamp) return from + step;
        return Math.Abs(gap) < minDamp ? to : from + MathF.CopySign(minDamp, gap);
    }

    public static Vector3 Damp(Vector3 from, Vector3 to, float k, float minDamp) =>
        new(Damp(from.X, to.X, k, minDamp), Damp(from.Y, to.Y, k, minDamp), Damp(from.Z, to.Z, k, minDamp));
}
