using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>Lets its object fall, bounce and be pushed, in the form of the convex colliders at and below it.</summary>
public sealed class RigidBody : Component
{
    public float Mass = 1;

    /// <summary>Shares of speed and of spin lost in a second.</summary>
    public float Drag, AngularDrag = 0.05f;

    public float Friction = 0.6f;
    public float Bounce;
    public bool UseGravity = true;

    /// <summary>Moved only by the game, through walls too; to other bodies it is an obstacle.</summary>
    public bool Kinematic;

    readonly List<ConvexCollider> parts = [];
    SolverBody? solver;
    bool partsChanged;
    float thickness;
    Vector3 centerOfMass;
    (Vector3 Position, Quaternion Rotation) shown;

    public Vector3 Velocity { get; set; }

    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity { get; set; }

    internal SolverBody? Solver => solver;

    internal List<ConvexCollider> Parts => parts;

    /// <summary>A force that acts for this step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.Delta);

    public void AddTorque(Vector3 torque) => Spin(torque * Time.Delta);

    public void AddImpulse(Vector3 impulse)
    {
        if (!Kinematic) Velocity += impulse / Mass;
    }

    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        AddImpulse(impulse);
        if (Prepare()) Spin(Vector3.Cross(point - CenterInWorld, impulse));
    }

    /// <summary>One step's force away from a point, fading to nothing at the radius.</summary>
    public void AddExplosion(Vector3 point, float force, float radius)
    {
        if (!Prepare()) return;
        var away = CenterInWorld - point;
        float distance = away.Length();
        if (distance >= radius) return;
        AddImpulse((distance > 0 ? away / distance : Vector3.UnitY) * force * (1 - distance / radius) * Simulation.Tick);
    }

    protected override void Enabled() => Simulation.Add(this);

    protected override void Disabled()
    {
        Simulation.Remove(this);
        LeaveSolver();
    }

    internal void PartsChanged() => partsChanged = true;

    /// <summary>Enters or leaves the solver as <see cref="Kinematic"/> asks and follows a pose that the game wrote.</summary>
    /// <returns>Whether the body is loose.</returns>
    internal bool Prepare()
    {
        if (partsChanged || Kinematic) LeaveSolver();
        if (Kinematic || !IsRunning) return false;
        if (solver == null) EnterSolver();
        else if (shown != (Owner.Position, Owner.Rotation)) TakePose();
        return true;
    }

    internal void BeforeTick()
    {
        var body = solver!;
        // Writing a velocity would wake a body that has come to rest.
        if ((Vector3)body.Velocity != Velocity) body.Velocity = Velocity;
        if ((Vector3)body.AngularVelocity != AngularVelocity) body.AngularVelocity = AngularVelocity;
        if (body.AffectedByGravity != UseGravity) body.SetActivationState(true);
        body.AffectedByGravity = UseGravity;
        body.Damping = (Math.Clamp(Drag * Simulation.Tick, 0, 1), Math.Clamp(AngularDrag * Simulation.Tick, 0, 1));
        body.Friction = Friction;
        body.Restitution = Bounce;
        body.EnableCcd = Velocity.Length() * Simulation.Tick > thickness / 4;
    }

    internal void AfterTick()
    {
        Velocity = solver!.Velocity;
        AngularVelocity = solver.AngularVelocity;
    }

    /// <summary>Puts the object where the body will be that long after the last tick.</summary>
    internal void Show(float ahead)
    {
        if (solver == null || !solver.IsActive && Velocity == Vector3.Zero) return;
        Owner.Rotation = solver.PredictOrientation(ahead);
        Owner.Position = (Vector3)solver.Position + Velocity * ahead - Owner.Rotation.Turn(centerOfMass);
        shown = (Owner.Position, Owner.Rotation);
    }

    Vector3 CenterInWorld => Owner.Position + Owner.Rotation.Turn(centerOfMass);

    void Spin(Vector3 angularImpulse)
    {
        if (!Prepare()) return;
        var local = Quaternion.Conjugate(Owner.Rotation).Turn(angularImpulse);
        AngularVelocity += Owner.Rotation.Turn(JVector.Transform(local, solver!.InverseInertia));
    }

    void EnterSolver()
    {
        partsChanged = false;
        parts.AddRange(Owner.GetAllBelow<ConvexCollider>().Where(IsPart));
        var back = Quaternion.Conjugate(Owner.Rotation);
        var center = parts.Count == 0 ? Owner.Position : Vector3.Zero;
        thickness = float.MaxValue;
        foreach (var part in parts)
        {
            part.Body = this;
            var size = part.Bounds.Size;
            thickness = Math.Min(thickness, Math.Min(size.X, Math.Min(size.Y, size.Z)));
            center += part.Position / parts.Count;
        }
        centerOfMass = back.Turn(center - Owner.Position);

        solver = Simulation.World.CreateRigidBody();
        solver.Tag = this;
        TakePose();
        foreach (var part in parts)
        {
            var offset = back.Turn(part.Position - center);
            var turn = JMatrix.CreateFromQuaternion(back * part.Rotation);
            solver.AddShape(new TransformedShape(part.NewShape(), offset, turn), MassInertiaUpdateMode.Preserve);
        }
        solver.SetMassInertia(Mass);
    }

    bool IsPart(ConvexCollider collider) =>
        collider is { IsRunning: true, IsTrigger: false } && collider.Owner.GetAbove<RigidBody>() == this;

    void TakePose()
    {
        shown = (Owner.Position, Owner.Rotation);
        solver!.Position = CenterInWorld;
        solver.Orientation = Owner.Rotation;
    }

    void LeaveSolver()
    {
        if (solver != null) Simulation.Remove(solver);
        solver = null;
        foreach (var part in parts)
            part.Body = null;
        parts.Clear();
    }
}
