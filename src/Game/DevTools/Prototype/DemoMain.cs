/*
 * Shows the title when the tweens run back to 0 and hides it when they run to 1, so it cannot use
 * the Show and HideGone of DemoWidgets. StartClick leads on to the first page, and the top bar's
 * back button returns here.
 */
namespace Linxi.Game;

/// <summary>The prototype's title page. Its tweens run forward to hide it, unlike those of the other pages.</summary>
public sealed class DemoMain : Component
{
    public UITweener[] tweeners = [];

    static DemoMenu Menu => DemoMenu.INSTANCE!;

    public void Show()
    {
        foreach (var widget in tweeners)
        {
            widget.delay = DemoWidgets.Delay;
            widget.ResetStart();
            widget.Play(false);
            widget.Owner.Active = true;
        }
        Menu.topbar.OpenMain();
    }

    public void Hide()
    {
        foreach (var widget in tweeners)
            widget.Play(true);
        Menu.topbar.settingBtn.Active = false;
    }

    public void StartClick()
    {
        if (DemoTopbar.state != DemoTopbar.MAIN) return;
        Hide();
        Menu.firstpage.Show();
    }

    public void TweenEnd()
    {
        // Called after both directions, so the factor tells a hidden widget from a shown one.
        foreach (var widget in tweeners)
            if (widget.tweenFactor >= DemoWidgets.Halfway) widget.Owner.Active = false;
    }

    protected override void Created() => tweeners.WhenFinished(TweenEnd);
}
