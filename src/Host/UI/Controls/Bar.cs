/*
 * Shows the value as the fill sprite's FillAmount, over a track sprite of the same size; a value
 * that is set before BuildChildren is stored and applied once the sprite exists.
 */
namespace Linxi.Host;

/// <summary>A progress bar for a value from 0 to 1.</summary>
public sealed class Bar : Component, IBuildsChildren
{
    public Vector2 Size = new(200, 8);
    public string Image = "white";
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
        this.Sprite("track", Image, Size, TrackColor);
        Fill = this.Sprite("fill", Image, Size, Color);
        Fill.FillAmount = Value;
    }
}
