namespace Linxi.Game;

/// <summary>
/// The area of a map's points. Its origin is the middle of the map's left edge, and it scales to fit between the bar at the left
/// and the panel at the right in a window of any shape.
/// </summary>
public sealed class MenuMissionField : Component
{
    /// <summary>The part of the map in which points and buttons lie.</summary>
    const float Left = 101, Width = 651;

    const float NarrowWindow = 4f / 3 * UICamera.Height, UsualWindow = 16f / 9 * UICamera.Height;

    /// <summary>The widths of the bar and the panel in such a window.</summary>
    static readonly Vector2 narrowSides = new(76, 300), usualSides = new(101, 358);

    /// <summary>The smallest scale at which a point is readable.</summary>
    const float SmallestPoint = 0.93f;

    float window;

    /// <summary>The scale that keeps the points readable on a map that has shrunk.</summary>
    public float PointScale => Math.Max(1, SmallestPoint / Owner.LocalScale.X);

    protected override void Enabled() => LateStep();

    protected override void LateStep()
    {
        if (window == UICamera.Width) return;
        window = UICamera.Width;
        var sides =
            Vector2.Lerp(narrowSides, usualSides, Math.Clamp((window - NarrowWindow) / (UsualWindow - NarrowWindow), 0, 1));
        float free = window - sides.X - sides.Y, scale = Math.Min(1, free / Width);
        Owner.LocalScale = new(scale, scale, 1);
        Owner.LocalPosition = new(sides.X + free / 2 - scale * (Left + Width / 2) - window / 2, 0, 0);
    }
}
