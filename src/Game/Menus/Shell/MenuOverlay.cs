namespace Linxi.Game;

/// <summary>Darkens the menu before a mission loads.</summary>
public sealed class MenuOverlay : Component
{
    const float Seconds = 0.5f;

    /// <param name="then">Called when the menu is dark.</param>
    public void Show(Action then)
    {
        Menu.Lock(this);
        Menu.INSTANCE?.watched = this;
        Owner.Active = true;
        Owner.Require<Panel>().Alpha = 0;
        TweenUIPanel.Begin(Owner, Seconds, 1).onFinished = _ => then();
    }
}
