/*
 * Tests the CharacterJoint with an arm hung from a ball. Hang builds the pair without gravity, so
 * that only what a test sets moves them. One test spins the arm and records how far it turns
 * before a limit stops it; the other lets both fall and then removes the joint.
 */
using static Linxi.Host.Tests.Yard;

namespace Linxi.Host.Tests;

public sealed class JointTests : IDisposable
{
    readonly HostRun run = new(LayersFile);

    public void Dispose() => run.Dispose();

    /// <summary>An arm that hangs down from the centre of a body too heavy to follow it.</summary>
    static (RigidBody Body, RigidBody Arm) Hang(Action<CharacterJoint>? limits = null)
    {
        var body = Ball(Vector3.Zero);
        (body.UseGravity, body.Mass) = (false, 1000);
        var arm = Put(new CapsuleCollider { Center = new(0, -1, 0), Radius = 0.2f, Height = 2 }, Vector3.Zero, body.Owner)
            .Add(new RigidBody { UseGravity = false });
        var joint = new CharacterJoint { ConnectedBody = body };
        // Limits are set before the joint is added, so it has them from its first moment on the
        // arm.
        limits?.Invoke(joint);
        arm.Owner.Add(joint);
        return (body, arm);
    }

    /// <summary>
    /// Turning about y is the twist, from -10 to 30; x is the first swing and z the second. At 1
    /// radian a second the arm would turn about 86 degrees in 90 steps, past every limit.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 30)]
    [InlineData(0, -1, 0, -10)]
    [InlineData(1, 0, 0, 50)]
    [InlineData(0, 0, -1, -20)]
    public void A_limb_turns_up_to_its_limits(float x, float y, float z, float degrees)
    {
        var (_, arm) = Hang(joint =>
        {
            (joint.LowTwistLimit, joint.HighTwistLimit) = (-10, 30);
            (joint.Swing1Limit, joint.Swing2Limit) = (50, 20);
        });
        arm.AngularVelocity = new(x, y, z);
        // The arm's middle is 1 below the shoulder and needs the speed that goes with the spin, or
        // the joint would have to jerk it into line.
        arm.Velocity = Vector3.Cross(arm.AngularVelocity, -Vector3.UnitY);
        float furthest = 0;
        for (int i = 0; i < 90; i++)
        {
            run.Step();
            var angles = arm.Owner.Euler;
            // Brings angles into -180 to 180, so that 350 counts as -10 and keeps its direction.
            float turned = MathF.IEEERemainder(x != 0 ? angles.X : y != 0 ? angles.Y : angles.Z, 360);
            if (Math.Abs(turned) > Math.Abs(furthest)) furthest = turned;
        }
        Assert.Equal(degrees, furthest, 3f);
        Assert.Near(Vector3.Zero, arm.Owner.Position, 0.05f);
    }

    [Fact]
    public void A_chain_of_objects_falls_together_until_a_joint_goes()
    {
        var (body, arm) = Hang();
        (body.UseGravity, arm.UseGravity) = (true, true);
        run.Play(1);
        Assert.Equal(-4.9f, body.Owner.Position.Y, 0.2f);
        Assert.Near(body.Owner.Position, arm.Owner.Position, 0.05f);

        // Free of each other, the two collide.
        arm.Owner.Require<CharacterJoint>().Destroy();
        run.Play(1);
        Assert.True(Vector3.Distance(body.Owner.Position, arm.Owner.Position) > 0.3f);
    }
}
