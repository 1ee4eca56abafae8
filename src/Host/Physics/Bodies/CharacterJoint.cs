using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using SolverBody = Jitter2.Dynamics.RigidBody;

namespace Linxi.Host;

/// <summary>
/// Attaches its rigid body to another one, as a shoulder holds an arm: it may twist about an axis and swing to the sides. The
/// limits are degrees from the pose in which both became dynamic.
/// </summary>
public sealed class CharacterJoint : Component
{
    /// <summary>The body to which this one is attached. Without one the joint does nothing.</summary>
    public RigidBody? ConnectedBody;

    /// <summary>The pivot, and the axes of twist and of the first swing, in this object's space.</summary>
    public Vector3 Anchor, Axis = Vector3.UnitY, SwingAxis = Vector3.UnitX;

    public float LowTwistLimit = -20, HighTwistLimit = 70;

    /// <summary>The largest swing to either side, about the swing axis and about the axis perpendicular to it.</summary>
    public float Swing1Limit = 40, Swing2Limit = 40;

    // The solver refuses cones of 0 and of 180 degrees.
    const float MinSwing = 1, MaxSwing = 179;

    static readonly List<CharacterJoint> running = [];

    readonly List<Constraint> constraints = [];
    (SolverBody? Other, SolverBody? Own) joined;
    ConeLimit? cone;
    Vector3 swingAxis;

    internal static void UpdateAll()
    {
        foreach (var joint in running)
            joint.Update();
    }

    /// <summary>Whether a joint holds the two together. They overlap there, so they don't collide.</summary>
    internal static bool Joins(SolverBody a, SolverBody b)
    {
        foreach (var joint in running)
            if (joint.joined == (a, b) || joint.joined == (b, a)) return true;
        return false;
    }

    protected override void Enabled() => running.Add(this);

    protected override void Disabled()
    {
        running.Remove(this);
        Part();
    }

    void Update()
    {
        var bodies = (ConnectedBody.Alive()?.Solver, Owner.Get<RigidBody>()?.Solver);
        if (joined != bodies)
        {
            Part();
            if (bodies is ({ } other, { } own)) Join(other, own);
        }
        if (cone != null) cone.Limit = AngularLimit.FromDegree(0, SwingLimit(cone));
    }

    void Join(SolverBody other, SolverBody own)
    {
        joined = (other, own);
        JVector axis = Owner.Rotation.Rotate(Axis).Normalized;
        swingAxis = Quaternion.Conjugate(ConnectedBody!.Owner.Rotation).Rotate(Owner.Rotation.Rotate(SwingAxis)).Normalized;

        var socket = Simulation.World.CreateConstraint<BallSocket>(other, own);
        socket.Initialize(Owner.ToWorld(Anchor));
        var twist = Simulation.World.CreateConstraint<TwistAngle>(other, own);
        twist.Initialize(axis, axis, AngularLimit.FromDegree(LowTwistLimit, HighTwistLimit));
        cone = Simulation.World.CreateConstraint<ConeLimit>(other, own);
        cone.Initialize(axis, AngularLimit.FromDegree(0, MaxSwing));
        constraints.AddRange([socket, twist, cone]);
    }

    void Part()
    {
        // A body that has left the solver took its constraints along.
        foreach (var constraint in constraints)
            if (constraint.IsValid) Simulation.World.Remove(constraint);
        constraints.Clear();
        joined = default;
        cone = null;
    }

    /// <summary>The two limits span an ellipse; this is its radius in the direction of the present swing.</summary>
    float SwingLimit(ConeLimit swing)
    {
        float first = Math.Clamp(Swing1Limit, MinSwing, MaxSwing), second = Math.Clamp(Swing2Limit, MinSwing, MaxSwing);
        var turn = Vector3.Cross(swing.AxisBody1, swing.AxisBody2).Normalized;
        float along = Vector3.Dot(turn, ConnectedBody!.Owner.Rotation.Rotate(swingAxis));
        float across = MathF.Sqrt(Math.Max(0, 1 - along * along));
        return 1 / new Vector2(along / first, across / second).Length();
    }
}
