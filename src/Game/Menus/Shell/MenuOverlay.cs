namespace Linxi.Game;

/// <summary>Darkens the menu on the way into a mission.</summary>
public sealed class MenuOverlay : Component
{
    const float Seconds = 0.5f;

    /// <param name="then">Loads what comes next.</param>
    public void Show(Action then)
    {
        Menu.Lock(this);
        Menu.INSTANCE?.watched = this;
        Owner.Active = true;
        Owner.Require<Panel>().Alpha = 0;
        TweenUIPanel.Begin(Owner, Seconds, 1).onFinished = _ => then();
    }
}
