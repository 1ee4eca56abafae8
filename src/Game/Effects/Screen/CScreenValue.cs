namespace Linxi.Game;

/// <summary>A named parameter that is handed to a kind of screen effect when it is pushed.</summary>
public abstract record CScreenValue(string Key)
{
    public abstract void GiveTo(AbsEffect effect);
}

public sealed record CScreenFloat(string Key, float FloatValue) : CScreenValue(Key)
{
    public override void GiveTo(AbsEffect effect) => effect.SetFloat(Key, FloatValue);
}

public sealed record CScreenAction(string Key, Action ActionValue) : CScreenValue(Key)
{
    public override void GiveTo(AbsEffect effect) => effect.SetAction(Key, ActionValue);
}
