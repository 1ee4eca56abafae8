namespace Linxi.Host;

/// <summary>Colours the widget or the light of its object.</summary>
public sealed class TweenColor : ColorTween
{
    public override Color Value
    {
        get => Owner.Get<Widget>()?.Color ?? Owner.Get<Light>()?.Color ?? Color.White;
        set
        {
            Owner.Get<Widget>()?.Color = value;
            Owner.Get<Light>()?.Color = value;
        }
    }

    public static TweenColor Begin(SceneObject go, float duration, Color color) => Begin<TweenColor>(go, duration, color);
}
