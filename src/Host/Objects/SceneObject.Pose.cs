namespace Linxi.Host;

public sealed partial class SceneObject
{
    Matrix4x4 worldMatrix;
    Quaternion worldRotation;
    bool isWorldDirty = true;

    public Vector3 LocalPosition
    {
        get;
        set { field = value; InvalidateWorld(); }
    }

    public Quaternion LocalRotation
    {
        get;
        set { field = value; InvalidateWorld(); }
    } = Quaternion.Identity;

    public Vector3 LocalScale
    {
        get;
        set { field = value; InvalidateWorld(); }
    } = Vector3.One;

    public Vector3 LocalEuler
    {
        get => LocalRotation.Euler;
        set => LocalRotation = Quaternion.FromEuler(value);
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            if (isWorldDirty) UpdateWorldTransform();
            return worldRotation;
        }
        set => LocalRotation = Quaternion.Normalize(Parent == null ? value : Quaternion.Conjugate(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Rotation.Euler;
        set => Rotation = Quaternion.FromEuler(value);
    }

    /// <summary>The scale in world space. It is exact as long as no rotated object has a non-uniformly scaled ancestor.</summary>
    public Vector3 WorldScale => Parent == null ? LocalScale : Parent.WorldScale * LocalScale;

    public Vector3 Right => Rotation.Rotate(Vector3.UnitX);
    public Vector3 Up => Rotation.Rotate(Vector3.UnitY);
    public Vector3 Forward => Rotation.Rotate(Vector3.UnitZ);

    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            if (isWorldDirty) UpdateWorldTransform();
            return ref worldMatrix;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, WorldMatrix);

    public Vector3 ToLocal(Vector3 worldPoint)
    {
        if (Parent != null) worldPoint = Parent.ToLocal(worldPoint);
        return Unscale(Quaternion.Conjugate(LocalRotation).Rotate(worldPoint - LocalPosition), LocalScale);
    }

    public void LookAt(Vector3 point)
    {
        if (point != Position) Rotation = Quaternion.LookRotation(point - Position);
    }

    void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        LocalScale = Parent == null ? scale : Unscale(scale, Parent.WorldScale);
    }

    // A flattened object has a scale of 0 along one axis, which cannot be inverted.
    static Vector3 Unscale(Vector3 value, Vector3 scale) =>
        Vector3.ConditionalSelect(Vector3.Equals(scale, Vector3.Zero), value, value / scale);

    // The descendants of a dirty object are dirty already, so a skeleton is walked once however many bones move.
    void InvalidateWorld()
    {
        if (isWorldDirty) return;
        isWorldDirty = true;
        foreach (var child in children)
            child.InvalidateWorld();
    }

    void UpdateWorldTransform()
    {
        var local = Matrix4x4.CreateFromQuaternion(LocalRotation);
        local.X *= LocalScale.X;
        local.Y *= LocalScale.Y;
        local.Z *= LocalScale.Z;
        local.Translation = LocalPosition;
        worldMatrix = Parent == null ? local : local * Parent.WorldMatrix;
        worldRotation = Parent == null ? LocalRotation : Parent.worldRotation * LocalRotation;
        isWorldDirty = false;
    }
}
