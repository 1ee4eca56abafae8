namespace Linxi.Host;

/// <summary>Fades the panel of its object, or its widget if it has no panel.</summary>
public sealed class TweenAlpha : FloatTween
{
    public override float Value
    {
        get => Owner.Get<Panel>()?.Alpha ?? Owner.Get<Widget>()?.Alpha ?? 1;
        set
        {
            if (Owner.Get<Panel>() is { } panel) panel.Alpha = value;
            else Owner.Get<Widget>()?.Alpha = value;
        }
    }

    public static TweenAlpha Begin(SceneObject go, float duration, float alpha) => Begin<TweenAlpha>(go, duration, alpha);
}
