namespace Linxi.Host;

/// <summary>
/// A bone's offset from its rest pose, in model space.
/// In this form a clip retargets to bodies of any proportions, and mirroring only flips signs.
/// </summary>
record struct BonePose(Quaternion Rotation, Vector3 Translation, Vector3 ScaleOffset)
{
    public static BonePose Rest => new(Quaternion.Identity, Vector3.Zero, Vector3.Zero);

    public readonly BonePose Mirrored => new(
        new Quaternion(Rotation.X, -Rotation.Y, -Rotation.Z, Rotation.W),
        Translation with { X = -Translation.X },
        ScaleOffset);

    public static BonePose Lerp(in BonePose from, in BonePose to, float t) =>
        new(Quaternion.Lerp(from.Rotation, to.Rotation, t),
            Vector3.Lerp(from.Translation, to.Translation, t),
            Vector3.Lerp(from.ScaleOffset, to.ScaleOffset, t));

    /// <summary>
    /// Starting from <see cref="Rest"/>, blends poses whose weights sum to 1. A clip without this bone counts as resting.
    /// </summary>
    public void Blend(in BonePose pose, float weight)
    {
        Rotation += (pose.Rotation - Quaternion.Identity) * weight;
        Translation += pose.Translation * weight;
        ScaleOffset += pose.ScaleOffset * weight;
    }
}
