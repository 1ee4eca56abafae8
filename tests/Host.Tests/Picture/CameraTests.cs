/*
 * Tests how a camera maps between world and viewport, which boxes it sees and how its view blends
 * between steps. LookingAlongX places it at (5, 3, 0) facing +x, so depth is x - 5 and the right
 * of the picture is -z.
 */
namespace Linxi.Host.Tests;

public sealed class CameraTests
{
    static Camera LookingAlongX(bool orthographic = false) =>
        new SceneObject("eye") { Position = new(5, 3, 0), Euler = new(0, 90, 0) }
        .Add(new Camera { FieldOfView = 90, Orthographic = orthographic, OrthographicHeight = 8, Near = 1, Far = 100 });

    [Theory]
    [InlineData(false, 15, 3, 0, 0.5f, 0.5f, 10)]
    [InlineData(false, 15, 13, -20, 1, 1, 10)]
    [InlineData(false, 9, 1, 4, 0.25f, 0.25f, 4)]
    [InlineData(true, 55, 7, 8, 0, 1, 50)]
    public void The_viewport_runs_from_the_lower_left_and_agrees_with_what_is_drawn(
        bool orthographic, float x, float y, float z, float across, float up, float distance)
    {
        using var run = new HostRun();
        // The window is twice as wide as high. At depth 10 a view of 90 degrees reaches 10 up and
        // 20 sideways, so (15, 13, -20) is the upper right corner, (1, 1).
        Screen.Resize(1000, 500);
        var camera = LookingAlongX(orthographic);
        Vector3 point = new(x, y, z), inViewport = new(across, up, distance);

        Assert.Near(inViewport, camera.WorldToViewport(point));
        Assert.Near(point, camera.ViewportToWorld(inViewport));
        var (origin, direction) = camera.RayThrough(new(across, up));
        Assert.Near(point, origin + direction * Vector3.Distance(origin, point));
        var clip = Vector4.Transform(point, camera.View.WorldToClip);
        Assert.Near(inViewport, new(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, distance));
    }

    [Theory]
    [InlineData(15, 3, 0, true)]
    [InlineData(15, 13.9f, 0, true)]
    [InlineData(15, 15.5f, 0, false)]
    [InlineData(15, 3, 23, false)]
    [InlineData(-5, 3, 0, false)]
    [InlineData(105.5f, 3, 0, true)]
    [InlineData(107, 3, 0, false)]
    public void A_box_is_seen_when_any_of_it_is_in_view(float x, float y, float z, bool seen)
    {
        using var run = new HostRun();
        Assert.Equal(seen, LookingAlongX().Sees(Box.Around(new(x, y, z), new(2))));
    }

    [Fact]
    public void Between_two_steps_a_camera_glides_but_a_jump_is_not_drawn_as_a_journey()
    {
        using var run = new HostRun();
        var camera = LookingAlongX();
        camera.RememberPose();
        camera.Owner.Position += Vector3.UnitX;
        Assert.Equal(5.25f, camera.ViewBetweenSteps(0.25f).Position.X, 1e-4f);

        camera.Owner.Position = new(50, 3, 0);
        // A blend from 5 to 50 would give 16.25; after so long a move the new position is used
        // whole.
        Assert.Equal(50, camera.ViewBetweenSteps(0.25f).Position.X);
    }
}
