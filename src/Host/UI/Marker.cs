namespace Linxi.Host;

/// <summary>
/// A canvas that marks something in the level: a billboard with the scale of the screen's own widgets at any distance,
/// drawn over the level. It is laid out for each camera as that draws, so that it stays put while the view turns.
/// </summary>
public sealed class Marker : Canvas
{
    /// <summary>The fraction of the screen's height above which it would cover the texts at the top.</summary>
    public const float Ceiling = 0.74f;

    // So near the camera, nothing hides it.
    const float Depth = 1;

    public Marker() => Order = 1;

    protected override bool MovesWithObject => false;

    protected override bool ShowsIn(in View view) => view.WorldToViewport(Owner.Position).Z > Depth;

    protected override Matrix4x4 CanvasToWorld(in View view)
    {
        var point = view.WorldToViewport(Owner.Position);
        var position = view.ViewportToWorld(new(point.X, Math.Min(point.Y, Ceiling), Depth));
        float scale = 1 / (view.ScreenFraction(view.Position + view.Forward * Depth, 1) * UICamera.Height);
        return Matrix4x4.Create(
            new Vector4(view.Right * scale, 0), new Vector4(view.Up * scale, 0), new Vector4(view.Forward * scale, 0),
            new Vector4(position, 1));
    }
}
