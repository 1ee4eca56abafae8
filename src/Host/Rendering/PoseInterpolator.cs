namespace Linxi.Host;

/// <summary>Keeps the pose from before the last fixed step, so that frames can be interpolated between two steps.</summary>
sealed class PoseInterpolator
{
    // Anything that moves farther than this in one step was teleported, and is not interpolated.
    const float TeleportDistance = 6;

    Matrix4x4[] previous = [];
    bool isRecorded;

    public void Record(ReadOnlySpan<Matrix4x4> pose)
    {
        if (previous.Length != pose.Length) previous = new Matrix4x4[pose.Length];
        pose.CopyTo(previous);
        isRecorded = !pose.IsEmpty;
    }

    public void Reset() => isRecorded = false;

    /// <param name="pose">The current pose, which is replaced by the interpolated one.</param>
    /// <param name="interpolation">The blend between the recorded pose (0) and the current one (1).</param>
    public void Interpolate(Span<Matrix4x4> pose, float interpolation)
    {
        if (!isRecorded || interpolation >= 1 || previous.Length != pose.Length) return;
        for (int i = 0; i < pose.Length; i++)
        {
            var way = previous[i] - pose[i];
            if (way.Translation.LengthSquared() <= TeleportDistance * TeleportDistance) pose[i] += way * (1 - interpolation);
        }
    }
}
