namespace Linxi.Host;

/// <summary>Fades the panel of its object.</summary>
public sealed class TweenUIPanel : FloatTween
{
    public Panel panel => field ??= Owner.Require<Panel>();
    public override float Value { get => panel.Alpha; set => panel.Alpha = value; }

    public static TweenUIPanel Begin(SceneObject go, float duration, float alpha) => Begin<TweenUIPanel>(go, duration, alpha);
}
