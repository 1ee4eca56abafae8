namespace Linxi.Host;

/// <summary>Where a bone rests, and the conversion between its local pose and a <see cref="BonePose"/>.</summary>
sealed class RestPose
{
    readonly Vector3 position;
    readonly Vector3 scale;
    readonly Quaternion parentTurn;
    readonly Quaternion turn;
    readonly Matrix4x4 parentToModel;
    readonly Matrix4x4 modelToParent;
    readonly Matrix4x4 toModel;

    public RestPose(RestPose? parent, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        (this.position, this.scale) = (position, scale);
        parentTurn = parent?.turn ?? Quaternion.Identity;
        turn = parentTurn * rotation;
        parentToModel = parent?.toModel ?? Matrix4x4.Identity;
        toModel = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * parentToModel;
        if (!Matrix4x4.Invert(parentToModel, out modelToParent)) modelToParent = Matrix4x4.Identity;
    }

    public BonePose Measure(Vector3 localPosition, Quaternion localRotation, Vector3 localScale) =>
        new(parentTurn * localRotation * Quaternion.Conjugate(turn),
            Vector3.TransformNormal(localPosition - position, parentToModel),
            localScale - scale);

    public Quaternion LocalRotation(in BonePose pose) => Quaternion.Conjugate(parentTurn) * pose.Turn * turn;

    public Vector3 LocalPosition(in BonePose pose) => position + Vector3.TransformNormal(pose.Shift, modelToParent);

    public Vector3 LocalScale(in BonePose pose) => scale + pose.Growth;
}
