/*
 * Expresses a bone's local transform as a difference from its rest pose, with rotation and
 * translation in model space and scale in local space, and turns it back. Each instance builds on
 * its parent's matrices, so parents must be constructed first.
 */
namespace Linxi.Host;

/// <summary>A bone's rest pose, which converts between local transforms and <see cref="BonePose"/>s.</summary>
sealed class RestPose
{
    readonly Vector3 position;
    readonly Vector3 scale;
    readonly Quaternion parentRotation;
    readonly Quaternion modelRotation;
    readonly Matrix4x4 parentToModel;
    readonly Matrix4x4 modelToParent;
    readonly Matrix4x4 toModel;

    public RestPose(RestPose? parent, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        this.position = position;
        this.scale = scale;
        parentRotation = parent?.modelRotation ?? Quaternion.Identity;
        modelRotation = parentRotation * rotation;
        parentToModel = parent?.toModel ?? Matrix4x4.Identity;
        toModel = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * parentToModel;
        // A zero scale in an ancestor leaves no inverse; with the identity, LocalPosition adds the
        // translation unconverted.
        if (!Matrix4x4.Invert(parentToModel, out modelToParent)) modelToParent = Matrix4x4.Identity;
    }

    /// <summary>
    /// At rest the rotation cancels to the identity, because parentRotation * localRotation is then
    /// modelRotation, multiplied by its own conjugate.
    /// </summary>
    public BonePose ToBonePose(Vector3 localPosition, Quaternion localRotation, Vector3 localScale) =>
        new(parentRotation * localRotation * Quaternion.Conjugate(modelRotation),
            Vector3.TransformNormal(localPosition - position, parentToModel),
            localScale - scale);

    public Quaternion LocalRotation(in BonePose pose) => Quaternion.Conjugate(parentRotation) * pose.Rotation * modelRotation;

    public Vector3 LocalPosition(in BonePose pose) => position + Vector3.TransformNormal(pose.Translation, modelToParent);

    public Vector3 LocalScale(in BonePose pose) => scale + pose.ScaleOffset;
}
