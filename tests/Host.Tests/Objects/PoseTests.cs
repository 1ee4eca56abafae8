/*
 * Checks how a SceneObject turns Euler angles in degrees into a direction and back, and what
 * SetParent does to poses. Values are read back straight after they are written, with no step of
 * the run in between.
 */
namespace Linxi.Host.Tests;

public sealed class PoseTests : IDisposable
{
    readonly HostRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Yaw_turns_right_and_pitch_looks_down()
    {
        Assert.Near(Vector3.UnitX, new SceneObject("a") { Euler = new(0, 90, 0) }.Forward);
        Assert.Near(-Vector3.UnitY, new SceneObject("a") { Euler = new(90, 0, 0) }.Forward);
    }

    [Theory]
    [InlineData(10, 200, 30)]
    [InlineData(350, 0, 0)]
    [InlineData(90, 40, 0)]
    [InlineData(0, 180, 359)]
    public void Euler_angles_read_back_as_written(float x, float y, float z) =>
        Assert.Near(new(x, y, z), new SceneObject("a") { Euler = new(x, y, z) }.Euler);

    [Fact]
    public void A_new_parent_keeps_the_pose_that_was_asked_for_and_carries_its_children()
    {
        var parent = new SceneObject("parent") { Position = new(10, 0, 0), Euler = new(0, 90, 0), LocalScale = new(2) };
        var staying = new SceneObject("staying") { Position = new(0, 0, 1) };
        var moving = new SceneObject("moving") { Position = new(0, 0, 1) };
        staying.SetParent(parent, keepWorldPose: true);
        moving.SetParent(parent, keepWorldPose: false);

        Assert.Near(new(0, 0, 1), staying.Position);
        Assert.Near(Vector3.UnitZ, staying.Forward);
        Assert.Near(Vector3.One, staying.WorldScale);
        // The local pose stayed: (0, 0, 1) is doubled to (0, 0, 2), turned by the yaw to (2, 0, 0)
        // and moved to (12, 0, 0).
        Assert.Near(new(12, 0, 0), moving.Position);
        parent.Position = Vector3.Zero;
        Assert.Near(new(2, 0, 0), moving.Position);
    }
}
