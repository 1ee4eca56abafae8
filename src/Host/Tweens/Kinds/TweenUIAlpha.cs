namespace Linxi.Host;

/// <summary>Fades the widget of its object.</summary>
public sealed class TweenUIAlpha : FloatTween
{
    public Widget widget => field ??= Owner.Require<Widget>();
    public override float Value { get => widget.Alpha; set => widget.Alpha = value; }

    public static TweenUIAlpha Begin(SceneObject go, float duration, float alpha) => Begin<TweenUIAlpha>(go, duration, alpha);
}
