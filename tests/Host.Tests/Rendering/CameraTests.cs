/*
 * Tests a camera's projection, its culling and the blending of its view between steps. The same
 * camera at (5, 3, 0), facing +x, serves all of them, so depth is x - 5 and left is +z. The
 * culling tests ask Sees about bare bounds first and then let a DrawList collect a mesh, which
 * adds the mesh's own reasons to be left out.
 */
namespace Linxi.Host.Tests;

public sealed class CameraTests
{
    static Camera LookingAlongX(bool orthographic = false) =>
        new SceneObject("camera") { Position = new(5, 3, 0), Euler = new(0, 90, 0) }
        .Add(new Camera { FieldOfView = 90, Orthographic = orthographic, OrthographicHeight = 8, Near = 1, Far = 100 });

    [Theory]
    [InlineData(false, 15, 3, 0, 0.5f, 0.5f, 10)]
    [InlineData(false, 15, 13, -20, 1, 1, 10)]
    [InlineData(false, 9, 1, 4, 0.25f, 0.25f, 4)]
    [InlineData(true, 55, 7, 8, 0, 1, 50)]
    public void Viewport_coordinates_start_at_the_lower_left_and_match_clip_space(
        bool orthographic, float x, float y, float z, float u, float v, float distance)
    {
        using var run = new HostRun();
        Screen.Resize(1000, 500);
        var camera = LookingAlongX(orthographic);
        Vector3 point = new(x, y, z), inViewport = new(u, v, distance);

        Assert.Near(inViewport, camera.WorldToViewport(point));
        Assert.Near(point, camera.ViewportToWorld(inViewport));
        var (origin, direction) = camera.RayThrough(new(u, v));
        Assert.Near(point, origin + direction * Vector3.Distance(origin, point));
        // Dividing by w gives -1 to 1, and halving and adding 0.5 gives the viewport, so both
        // paths have to agree.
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
    public void Frustum_culling_keeps_bounds_that_are_partly_in_view(float x, float y, float z, bool seen)
    {
        using var run = new HostRun();
        Assert.Equal(seen, LookingAlongX().Sees(Bounds.Around(new(x, y, z), new(2))));
    }

    /// <summary>
    /// On a picture 500 high a detail of 0.1 covers 1.25 pixels at distance 20 and 0.63 at 40,
    /// where the mesh is dropped. A detail size of 0 never drops it. The camera's height of 3
    /// passes a minimum of 2 but not of 4, and a tower at 6 spans x from 4 to 8, which has the
    /// camera inside.
    /// </summary>
    [Theory]
    [InlineData(25, 0.1f, 0, true)]
    [InlineData(45, 0.1f, 0, false)]
    [InlineData(45, 0, 2, true)]
    [InlineData(45, 0, 4, false)]
    [InlineData(45, 0, 2, false, 6)]
    public void A_mesh_is_culled_if_its_details_are_too_small_or_hidden_from_the_camera(
        float x, float detailSize, float minCameraHeight, bool drawn, float tower = 90)
    {
        // Empty shader sources will do, since the list is only collected and not drawn.
        using var run = new HostRun(("Shaders/vertex/surface.vert", ""), ("Shaders/plain.frag", ""));
        var mesh = new SceneObject("mesh") { Position = new(x, 3, 0) }.Add(new MeshRenderer
        {
            Mesh = Mesh.Parse("cube"),
            SharedMaterial = new(Shader.Find("plain")),
            DetailSize = detailSize,
            MinCameraHeight = minCameraHeight,
            HiddenFrom = Bounds.Around(new(tower, 3, 0), new(4)),
        });
        var list = new DrawList();
        list.Collect(LookingAlongX().View, LayerMask.All, height: 500);
        Assert.Equal(drawn, !list.Opaque.IsEmpty);
    }

    [Fact]
    public void A_camera_is_interpolated_between_steps_unless_it_teleports()
    {
        using var run = new HostRun();
        var camera = LookingAlongX();
        camera.RecordPose();
        camera.Owner.Position += Vector3.UnitX;
        // A quarter of the way from the recorded 5 to the present 6.
        Assert.Equal(5.25f, camera.InterpolatedView(0.25f).Position.X, 1e-4f);

        camera.Owner.Position = new(50, 3, 0);
        Assert.Equal(50, camera.InterpolatedView(0.25f).Position.X);
    }
}
