namespace Linxi.Host;

/// <summary>A tween of one colour, channel by channel.</summary>
public abstract class ColorTween : ValueTween<Color>
{
    protected ColorTween() => from = to = Color.White;

    protected override Color Interpolate(float factor) => Color.Lerp(from, to, factor);
}
