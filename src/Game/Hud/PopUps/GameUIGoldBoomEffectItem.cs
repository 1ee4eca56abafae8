namespace Linxi.Game;

/// <summary>One coin of a burst in the fight. It falls fast and fades.</summary>
public sealed class GameUIGoldBoomEffectItem : SpinningIcon
{
    public TweenUIAlpha alphaTweener;

    public void HideEnd() => Owner.Active = false;

    protected override void Started()
    {
        base.Started();
        fallAcc *= 2;
        alphaTweener.onFinished = _ => HideEnd();
        alphaTweener.Play(true);
    }
}
