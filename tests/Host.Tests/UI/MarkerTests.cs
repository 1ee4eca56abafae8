/*
 * Checks that a Marker's sprite keeps its size on the screen and its upright, unmirrored image,
 * wherever the marker stands and however it is turned. The quad is filled for the camera's view,
 * and its corners are projected back to the viewport, where sizes are fractions of the screen.
 */
namespace Linxi.Host.Tests;

public sealed class MarkerTests
{
    [Theory]
    [InlineData(5, 1, 0)]
    [InlineData(5, 4, 180)]
    [InlineData(60, 4, 90)]
    public void It_faces_the_camera_at_the_same_size_from_everywhere_and_stays_below_the_top(
        float distance, float height, float turn)
    {
        using var run = new ScreenRun("");
        var camera = new SceneObject("camera").Add(new Camera { FieldOfView = 45 });
        var marker = new SceneObject("marker") { Position = new(2, height, distance), Euler = new(0, turn, 0) }.Add<Marker>();
        new SceneObject("sprite", marker.Owner).Add(new Sprite { Image = "frame" }).Resize(new(160, 64));
        var batch = new QuadBatch();
        marker.Fill(batch, camera.View);

        var corners =
            batch.Vertices.ToArray().Select(vertex => (vertex.Uv, At: camera.WorldToViewport(vertex.Position))).ToArray();
        // U - V is least at (0, 1) and greatest at (1, 0), which have to be the lower left and
        // upper right corners. A mirrored or upside-down image would make a difference below
        // negative.
        var (from, to) =
            (corners.MinBy(corner => corner.Uv.X - corner.Uv.Y).At, corners.MaxBy(corner => corner.Uv.X - corner.Uv.Y).At);
        Assert.Equal(160 / UICamera.Width, to.X - from.X, 0.001f);
        Assert.Equal(64 / UICamera.Height, to.Y - from.Y, 0.001f);

        var middle = (from + to) / 2;
        var anchor = camera.WorldToViewport(marker.Owner.Position);
        Assert.Equal(anchor.X, middle.X, 0.001f);
        Assert.Equal(Math.Min(anchor.Y, 0.74f), middle.Y, 0.001f);
    }
}
