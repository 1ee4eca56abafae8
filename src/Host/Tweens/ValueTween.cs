namespace Linxi.Host;

/// <summary>A tween that interpolates one value of its object from <see cref="from"/> to <see cref="to"/>.</summary>
public abstract class ValueTween<TValue> : UITweener where TValue : struct
{
    public TValue from;
    public TValue to;

    /// <summary>The current value of the tweened property.</summary>
    public abstract TValue Value { get; set; }

    protected static TTween Begin<TTween>(SceneObject go, float duration, TValue target)
        where TTween : ValueTween<TValue>, new()
    {
        var tween = Begin<TTween>(go, duration);
        tween.from = tween.Value;
        tween.to = target;
        tween.FinishIfInstant();
        return tween;
    }

    protected abstract TValue Interpolate(float factor);

    protected override void OnUpdate(float factor, bool isFinished) => Value = Interpolate(factor);
}
