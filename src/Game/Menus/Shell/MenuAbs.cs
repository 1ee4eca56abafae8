namespace Linxi.Game;

/// <summary>
/// A screen of the menu. Its layout is a <see cref="Panel"/>, which fades in and out; meanwhile it locks the menu. Subclasses
/// fill it in <see cref="Refresh"/>, which also runs when money, goods or the language have changed.
/// </summary>
public abstract class MenuAbs : Component
{
    protected const float FadeInSeconds = 0.2f, FadeOutSeconds = 0.15f;

    Control? lastFocus;

    public int TAG => Declaration.Tag;

    /// <summary>The part of the route after the colon.</summary>
    public string Detail { get; private set; } = "";

    /// <summary>Whether nothing covers the screen, so that it may read keys of its own.</summary>
    protected bool TakesKeys => Menu.isTouchable && !Boxes.TakeKeys && !Constants.isTutorial && Menu.INSTANCE!.Top == this;

    internal MenuScreenAttribute Declaration => MenuScreens.Declaration(GetType());

    /// <summary>Called by the menu. To open a screen, use <see cref="Menu.Go"/>.</summary>
    public virtual void Show()
    {
        Menu.Lock(this);
        Owner.Active = true;
        Owner.Require<Panel>().Alpha = 0;
        TweenUIPanel.Begin(Owner, FadeInSeconds, 1).onFinished = _ => ShowEnd();
        foreach (var bar in Owner.GetAllBelow<SlidingBar>())
            bar.Show();
        Refresh();
    }

    /// <summary>Called by the menu. To close a screen, use <see cref="Menu.Close"/>.</summary>
    public virtual void Hide()
    {
        Menu.Lock(this);
        foreach (var bar in Owner.GetAllBelow<SlidingBar>())
            bar.Hide();
        TweenUIPanel.Begin(Owner, FadeOutSeconds, 0).onFinished = _ => HideEnd();
    }

    /// <summary>Handles Escape and the back button.</summary>
    public abstract void BackClick();

    public virtual void Refresh() { }

    protected virtual void ShowEnd() => Menu.Unlock(this);

    protected virtual void HideEnd()
    {
        Owner.Active = false;
        Menu.Unlock(this);
    }

    internal void Show(string detail)
    {
        Detail = detail;
        Show();
    }

    /// <summary>Remembers the focus while another screen is above this one.</summary>
    internal void Cover() => lastFocus = Focus.Current;

    internal void Uncover() => Focus.Current = lastFocus.Alive();
}
