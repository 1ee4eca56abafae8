namespace Linxi.Host;

/// <summary>Scales its object; on a widget that is its size.</summary>
public sealed class TweenScale : ValueTween<Vector3>
{
    public TweenScale() => from = to = Vector3.One;

    public override Vector3 Value { get => Owner.LocalScale; set => Owner.LocalScale = value; }

    public static TweenScale Begin(SceneObject go, float duration, Vector3 scale) => Begin<TweenScale>(go, duration, scale);

    protected override Vector3 Interpolate(float factor) => from * (1 - factor) + to * factor;
}
