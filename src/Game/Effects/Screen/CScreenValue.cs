/*
 * Each value chooses the effect's setter that fits its type, so EffectStack.SetParams can apply a
 * mixed list of numbers and actions without checking types.
 */
namespace Linxi.Game;

/// <summary>A named parameter of a screen effect.</summary>
public abstract record CScreenValue(string Key)
{
    public abstract void ApplyTo(AbsEffect effect);
}

public sealed record CScreenFloat(string Key, float FloatValue) : CScreenValue(Key)
{
    public override void ApplyTo(AbsEffect effect) => effect.SetFloat(Key, FloatValue);
}

public sealed record CScreenAction(string Key, Action ActionValue) : CScreenValue(Key)
{
    public override void ApplyTo(AbsEffect effect) => effect.SetAction(Key, ActionValue);
}
