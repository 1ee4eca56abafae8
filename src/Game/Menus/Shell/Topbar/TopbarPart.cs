namespace Linxi.Game;

/// <summary>
/// A part of the top bar, which places its parts side by side. A plus that leads nowhere is hidden and takes no room.
/// </summary>
public sealed class TopbarPart : Component
{
    const float PlusWidth = 30;

    /// <summary>The width without the plus.</summary>
    public float width;
    public SceneObject? plus;

    public float Width => width + (plus is { Active: true } ? PlusWidth : 0);

    public void Place(float left)
    {
        Owner.LocalPosition = new(left, 0, 0);
        plus?.LocalPosition = new(width + PlusWidth / 2, 0, 0);
    }
}
