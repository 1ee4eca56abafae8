/*
 * Lays a sprite over a track of the same size and passes Value on as its FillAmount, without
 * clamping it.
 */
namespace Linxi.Host;

/// <summary>Shows a share from 0 to 1 as a filled track.</summary>
public sealed class Bar : Component, IBuildsChildren
{
    public Vector2 Size = new(200, 8);
    public string Picture = "white";
    public Color Color = Color.White, TrackColor = Color.Black;

    public Sprite? Fill;

    [Setting]
    public float Value
    {
        get;
        set
        {
            field = value;
            Fill?.FillAmount = value;
        }
    }

    public void BuildChildren()
    {
        this.Sprite("track", Picture, Size, TrackColor);
        Fill = this.Sprite("fill", Picture, Size, Color);
        // Value may be set before the sprite exists, when the setter can only store it.
        Fill.FillAmount = Value;
    }
}
