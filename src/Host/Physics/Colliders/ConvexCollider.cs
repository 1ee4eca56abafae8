using Jitter2.Collision.Shapes;

namespace Linxi.Host;

/// <summary>A collider that follows whatever it hangs on, a bone too, and may belong to a body or be a trigger volume.</summary>
public abstract class ConvexCollider : Collider
{
    public Vector3 Center;

    /// <summary>Pushes nothing and stops no ray, but tells <see cref="ITriggerListener"/>s who is inside.</summary>
    public bool IsTrigger;

    const float SmallestSize = 0.001f;

    ColliderGroup? group;
    Vector3 size;

    public override Box Bounds
    {
        get
        {
            Follow();
            Shape.CalculateBoundingBox(Rotation, Position, out var box);
            return new Box(box.Min, box.Max);
        }
    }

    // The form in the world as of the last Follow: the shape lies around Position, within Reach of it.
    internal RigidBodyShape Shape { get; private set; } = null!;
    internal Vector3 Position { get; private set; }
    internal Quaternion Rotation { get; private set; }
    internal float Reach { get; private set; }

    /// <summary>The loose body that this collider is a part of, if any.</summary>
    internal RigidBody? Body { get; set; }

    internal override bool Stops(LayerMask mask) => !IsTrigger && base.Stops(mask);

    internal RigidBodyShape NewShape() => MakeShape(size);

    internal void Follow()
    {
        ref readonly var world = ref Owner.WorldMatrix;
        Position = Vector3.Transform(LocalCenter, world);
        Rotation = Owner.Rotation * Turn;

        var scale = new Vector3(world.X.Length(), world.Y.Length(), world.Z.Length());
        var wanted = Vector3.Max(SizeAt(scale), new Vector3(SmallestSize));
        if (Shape != null && Vector3.DistanceSquared(wanted, size) < size.LengthSquared() * 1e-4f) return;
        size = wanted;
        Shape = NewShape();
        Reach = size.Length() / 2;
    }

    internal RayHit? Ray(Vector3 origin, Vector3 direction, float length)
    {
        var toCenter = Position - origin;
        float along = Vector3.Dot(toCenter, direction);
        if (along < -Reach || along - Reach > length || (toCenter - direction * along).LengthSquared() > Reach * Reach)
            return null;

        // Starting just before the shape keeps a long ray as exact as a near one.
        float skipped = Math.Max(0, along - Reach * 1.1f);
        var back = Quaternion.Conjugate(Rotation);
        var start = back.Turn(direction * skipped - toCenter);
        if (!Shape.LocalRayCast(start, back.Turn(direction), out var normal, out float rest) || rest <= 0)
            return null;

        float distance = skipped + rest;
        return distance <= length ? new RayHit(this, origin + direction * distance, Rotation.Turn(normal), distance) : null;
    }

    protected override void Enabled()
    {
        group = ColliderGroup.Join(this);
        if (IsTrigger) Triggers.Add(this);
        else Owner.GetAbove<RigidBody>()?.PartsChanged();
    }

    protected override void Disabled()
    {
        group?.Leave(this);
        Triggers.Remove(this);
        Body?.PartsChanged();
    }

    private protected virtual Vector3 LocalCenter => Center;

    /// <summary>From the shape's own axes to the object's.</summary>
    private protected virtual Quaternion Turn => Quaternion.Identity;

    /// <summary>The shape's whole extent along its own axes, on an object of this scale.</summary>
    private protected abstract Vector3 SizeAt(Vector3 scale);

    private protected abstract RigidBodyShape MakeShape(Vector3 size);
}
