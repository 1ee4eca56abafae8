using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>A rigid body made of the convex colliders on and below its object.</summary>
public sealed class RigidBody : Component
{
    public float Mass = 1;

    /// <summary>The fractions of linear and angular velocity lost in a second.</summary>
    public float Drag, AngularDrag = 0.05f;

    public float Friction = 0.6f;
    public float Bounce;
    public bool UseGravity = true;

    /// <summary>Whether only the game moves the body, even through walls. Other bodies still collide with it.</summary>
    public bool Kinematic;

    readonly List<ConvexCollider> colliders = [];
    SolverBody? solver;
    bool collidersChanged;
    float thickness;
    Vector3 centerOfMass;
    (Vector3 Position, Quaternion Rotation) appliedPose;

    public Vector3 Velocity { get; set; }

    /// <summary>The angular velocity in radians per second about the world's axes.</summary>
    public Vector3 AngularVelocity { get; set; }

    internal SolverBody? Solver => solver;

    internal List<ConvexCollider> Colliders => colliders;

    /// <summary>Applies a force during this step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.Delta);

    public void AddTorque(Vector3 torque) => AddTorqueImpulse(torque * Time.Delta);

    /// <summary>
    /// Changes the angular velocity at once. The effect depends on the shape of the colliders, so they have to be enabled.
    /// </summary>
    public void AddTorqueImpulse(Vector3 impulse)
    {
        if (!SyncWithSolver()) return;
        var local = Quaternion.Conjugate(Owner.Rotation).Rotate(impulse);
        AngularVelocity += Owner.Rotation.Rotate(JVector.Transform(local, solver!.InverseInertia));
    }

    public void AddImpulse(Vector3 impulse)
    {
        if (!Kinematic) Velocity += impulse / Mass;
    }

    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        AddImpulse(impulse);
        if (SyncWithSolver()) AddTorqueImpulse(Vector3.Cross(point - WorldCenterOfMass, impulse));
    }

    /// <summary>Applies a force away from a point for one tick, with linear falloff to the radius.</summary>
    public void AddExplosion(Vector3 point, float force, float radius)
    {
        if (!SyncWithSolver()) return;
        var away = WorldCenterOfMass - point;
        float distance = away.Length();
        if (distance >= radius) return;
        AddImpulse((distance > 0 ? away / distance : Vector3.UnitY) * force * (1 - distance / radius) * Simulation.Tick);
    }

    protected override void Enabled() => Simulation.Add(this);

    protected override void Disabled()
    {
        Simulation.Remove(this);
        RemoveFromSolver();
    }

    internal void CollidersChanged() => collidersChanged = true;

    /// <summary>Adds the body to the solver, removes a <see cref="Kinematic"/> one, and applies poses set by the game.</summary>
    /// <returns>Whether the body is dynamic.</returns>
    internal bool SyncWithSolver()
    {
        if (collidersChanged || Kinematic) RemoveFromSolver();
        if (Kinematic || !IsRunning) return false;
        if (solver == null) AddToSolver();
        else if (appliedPose != (Owner.Position, Owner.Rotation)) WriteSolverPose();
        return true;
    }

    internal void BeforeTick()
    {
        var body = solver!;
        // Writing a velocity would wake a sleeping body.
        if ((Vector3)body.Velocity != Velocity) body.Velocity = Velocity;
        if ((Vector3)body.AngularVelocity != AngularVelocity) body.AngularVelocity = AngularVelocity;
        if (body.AffectedByGravity != UseGravity) body.SetActivationState(true);
        body.AffectedByGravity = UseGravity;
        body.Damping = (Math.Clamp(Drag * Simulation.Tick, 0, 1), Math.Clamp(AngularDrag * Simulation.Tick, 0, 1));
        body.Friction = Friction;
        body.Restitution = Bounce;
        body.EnableCcd = Velocity.Length() * Simulation.Tick > thickness;
    }

    internal void AfterTick()
    {
        Velocity = solver!.Velocity;
        AngularVelocity = solver.AngularVelocity;
    }

    /// <summary>Moves the object to the body's predicted pose, this long after the last tick.</summary>
    internal void Extrapolate(float seconds)
    {
        if (solver == null || !solver.IsActive && Velocity == Vector3.Zero) return;
        Owner.Rotation = solver.PredictOrientation(seconds);
        Owner.Position = (Vector3)solver.Position + Velocity * seconds - Owner.Rotation.Rotate(centerOfMass);
        appliedPose = (Owner.Position, Owner.Rotation);
    }

    Vector3 WorldCenterOfMass => Owner.Position + Owner.Rotation.Rotate(centerOfMass);

    void AddToSolver()
    {
        collidersChanged = false;
        colliders.AddRange(Owner.GetAllBelow<ConvexCollider>().Where(IsOwnCollider));
        var toLocal = Quaternion.Conjugate(Owner.Rotation);
        var center = colliders.Count == 0 ? Owner.Position : Vector3.Zero;
        thickness = float.MaxValue;
        foreach (var collider in colliders)
        {
            collider.Body = this;
            collider.UpdateShape();
            thickness = Math.Min(thickness, collider.Thickness);
            center += collider.Position / colliders.Count;
        }
        centerOfMass = toLocal.Rotate(center - Owner.Position);

        solver = Simulation.World.CreateRigidBody();
        solver.Tag = this;
        WriteSolverPose();
        foreach (var collider in colliders)
        {
            var offset = toLocal.Rotate(collider.Position - center);
            var rotation = JMatrix.CreateFromQuaternion(toLocal * collider.Rotation);
            solver.AddShape(new TransformedShape(collider.NewShape(), offset, rotation), MassInertiaUpdateMode.Preserve);
        }
        solver.SetMassInertia(Mass);
    }

    bool IsOwnCollider(ConvexCollider collider) =>
        collider is { IsRunning: true, IsTrigger: false } && collider.Owner.GetAbove<RigidBody>() == this;

    void WriteSolverPose()
    {
        appliedPose = (Owner.Position, Owner.Rotation);
        solver!.Position = WorldCenterOfMass;
        solver.Orientation = Owner.Rotation;
    }

    void RemoveFromSolver()
    {
        if (solver != null) Simulation.Remove(solver);
        solver = null;
        foreach (var collider in colliders)
            collider.Body = null;
        colliders.Clear();
    }
}
