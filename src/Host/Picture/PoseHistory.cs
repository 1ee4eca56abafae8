namespace Linxi.Host;

/// <summary>Where a thing stood before the last step, so that it can be drawn between two steps.</summary>
sealed class PoseHistory
{
    // Farther than this in one step is a jump, which must not be drawn as a journey.
    const float LongestGlide = 6;

    Matrix4x4[] earlier = [];
    bool known;

    public void Remember(ReadOnlySpan<Matrix4x4> pose)
    {
        if (earlier.Length != pose.Length) earlier = new Matrix4x4[pose.Length];
        pose.CopyTo(earlier);
        known = !pose.IsEmpty;
    }

    public void Forget() => known = false;

    /// <summary>Moves the present pose back in time: a blend of 0 gives the remembered one, 1 leaves it as it is.</summary>
    public void Blend(Span<Matrix4x4> pose, float blend)
    {
        if (!known || blend >= 1 || earlier.Length != pose.Length) return;
        if (Vector3.Distance(earlier[0].Translation, pose[0].Translation) > LongestGlide) return;
        for (int i = 0; i < pose.Length; i++)
            pose[i] += (earlier[i] - pose[i]) * (1 - blend);
    }
}
