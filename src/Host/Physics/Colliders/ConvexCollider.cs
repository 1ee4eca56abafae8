using Jitter2.Collision.Shapes;

namespace Linxi.Host;

/// <summary>A collider that follows its object, even an animated bone. It may belong to a rigid body or be a trigger.</summary>
public abstract class ConvexCollider : Collider
{
    public Vector3 Center;

    /// <summary>
    /// Whether the collider is a trigger volume: ignored by bodies and raycasts, but reporting overlaps to <see
    /// cref="ITriggerListener"/>s.
    /// </summary>
    public bool IsTrigger;

    const float MinSize = 0.001f;

    ColliderGroup? group;
    Vector3 size;

    public override Bounds Bounds
    {
        get
        {
            UpdateShape();
            Shape.CalculateBoundingBox(Rotation, Position, out var bounds);
            return new Bounds(bounds.Min, bounds.Max);
        }
    }

    // The world-space shape as of the last UpdateShape, centred on Position within BoundingRadius.
    internal RigidBodyShape Shape { get; private set; } = null!;
    internal Vector3 Position { get; private set; }
    internal Quaternion Rotation { get; private set; }
    internal float BoundingRadius { get; private set; }
    internal float Thickness => Math.Min(size.X, Math.Min(size.Y, size.Z));

    /// <summary>The rigid body that this collider belongs to, if any.</summary>
    internal RigidBody? Body { get; set; }

    internal override bool IsHitBy(LayerMask mask) => !IsTrigger && base.IsHitBy(mask);

    internal RigidBodyShape NewShape() => MakeShape(size);

    internal void UpdateShape()
    {
        ref readonly var world = ref Owner.WorldMatrix;
        Position = Vector3.Transform(LocalCenter, world);
        Rotation = Owner.Rotation * ShapeRotation;

        var scale = new Vector3(world.X.Length(), world.Y.Length(), world.Z.Length());
        var newSize = Vector3.Max(SizeAt(scale), new Vector3(MinSize));
        if (Shape != null && Vector3.DistanceSquared(newSize, size) < size.LengthSquared() * 1e-4f) return;
        size = newSize;
        Shape = NewShape();
        BoundingRadius = size.Length() / 2;
    }

    internal RaycastHit? Raycast(Vector3 origin, Vector3 direction, float length)
    {
        var toCenter = Position - origin;
        float projection = Vector3.Dot(toCenter, direction);
        if (projection < -BoundingRadius || projection - BoundingRadius > length) return null;
        if ((toCenter - direction * projection).LengthSquared() > BoundingRadius * BoundingRadius) return null;

        // Starting just before the shape keeps long rays precise.
        float startDistance = Math.Max(0, projection - BoundingRadius * 1.1f);
        var toLocal = Quaternion.Conjugate(Rotation);
        var start = toLocal.Rotate(direction * startDistance - toCenter);
        if (!Shape.LocalRayCast(start, toLocal.Rotate(direction), out var normal, out float hitDistance) || hitDistance <= 0)
            return null;

        float distance = startDistance + hitDistance;
        return distance <= length ? new RaycastHit(this, origin + direction * distance, Rotation.Rotate(normal), distance) : null;
    }

    protected override void Enabled()
    {
        group = ColliderGroup.Join(this);
        if (IsTrigger) Triggers.Add(this);
        else Owner.GetAbove<RigidBody>()?.CollidersChanged();
    }

    protected override void Disabled()
    {
        group?.Leave(this);
        Triggers.Remove(this);
        Body?.CollidersChanged();
    }

    private protected virtual Vector3 LocalCenter => Center;

    /// <summary>The rotation from the shape's axes to the object's.</summary>
    private protected virtual Quaternion ShapeRotation => Quaternion.Identity;

    /// <summary>The shape's full size along its own axes, for an object of this scale.</summary>
    private protected abstract Vector3 SizeAt(Vector3 scale);

    private protected abstract RigidBodyShape MakeShape(Vector3 size);
}
