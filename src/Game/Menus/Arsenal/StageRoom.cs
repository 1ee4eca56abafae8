namespace Linxi.Game;

/// <summary>The part of the window that a page leaves free for what is on the stage, by its distances from the edges.</summary>
public sealed class StageRoom : Component
{
    public float left, right, top, bottom;

    public Rect Rect
    {
        get
        {
            var window = Rect.Around(Vector2.Zero, UICamera.Size);
            return new(window.Min + new Vector2(left, bottom), window.Max - new Vector2(right, top));
        }
    }
}
