namespace Linxi.Game;

/// <summary>A page of the prototype whose widgets come and go together.</summary>
public abstract class DemoPage : Component
{
    public UITweener[] tweeners = [];

    protected static DemoMenu Menu => DemoMenu.INSTANCE!;

    /// <summary>The state of the top bar while this page is open, by which its back button finds the way.</summary>
    protected abstract int State { get; }

    public void Show()
    {
        tweeners.Show();
        Menu.topbar.Open(State);
    }

    public void Hide() => tweeners.Reverse();

    public void TweenEnd() => tweeners.HideGone();

    protected override void Created() => tweeners.WhenFinished(TweenEnd);
}
