namespace Linxi.Host;

/// <summary>
/// How far a bone is from its rest pose, along the axes of the whole model.
/// In this form one clip fits bodies of any build, and mirroring is a change of signs.
/// </summary>
record struct BonePose(Quaternion Turn, Vector3 Shift, Vector3 Growth)
{
    public static BonePose Rest => new(Quaternion.Identity, Vector3.Zero, Vector3.Zero);

    public readonly BonePose Mirrored =>
        new(new Quaternion(Turn.X, -Turn.Y, -Turn.Z, Turn.W), Shift with { X = -Shift.X }, Growth);

    public static BonePose Lerp(in BonePose from, in BonePose to, float share) =>
        new(Quaternion.Lerp(from.Turn, to.Turn, share),
            Vector3.Lerp(from.Shift, to.Shift, share),
            Vector3.Lerp(from.Growth, to.Growth, share));

    /// <summary>
    /// Begun at rest, with weights that sum to 1, this mixes poses; a bone that a clip leaves out counts as resting.
    /// </summary>
    public void Mix(in BonePose pose, float weight)
    {
        Turn += (pose.Turn - Quaternion.Identity) * weight;
        Shift += pose.Shift * weight;
        Growth += pose.Growth * weight;
    }
}
