/*
 * Moves between two groups of widgets, the list in tweeners1 and the detail in tweeners2, by
 * reversing one while the other plays. Each change also tells the top bar its new state, which
 * decides where the back button leads. When a tween ends, HideGone switches off those widgets that
 * have gone.
 */
namespace Linxi.Game;

/// <summary>The prototype's arsenal: a list of weapons, and one of them in detail.</summary>
public sealed class DemoArsenal : Component
{
    public UITweener[] tweeners1 = [], tweeners2 = [];

    static DemoTopbar Topbar => DemoMenu.INSTANCE!.topbar;

    public void Show()
    {
        foreach (var widget in tweeners2)
            widget.Owner.Active = false;
        tweeners1.Show();
        Topbar.Open(DemoTopbar.ARSENAL);
    }

    public void ShowWeapon()
    {
        // Ignores clicks while the list is leaving or the detail is already open.
        if (DemoTopbar.state != DemoTopbar.ARSENAL) return;
        tweeners1.Reverse(atOnce: true);
        tweeners2.Show();
        Topbar.Open(DemoTopbar.ARSENAL_WEAPON);
    }

    /// <summary>Returns to the list.</summary>
    public void ShowPre()
    {
        tweeners2.Reverse(atOnce: true);
        tweeners1.Show();
        Topbar.Open(DemoTopbar.ARSENAL);
    }

    public void Hide()
    {
        // Either group may be in view, so both are reversed.
        tweeners1.Reverse(atOnce: true);
        tweeners2.Reverse(atOnce: true);
    }

    public void Tween1End() => tweeners1.HideGone();

    public void Tween2End() => tweeners2.HideGone();

    protected override void Created()
    {
        tweeners1.WhenFinished(Tween1End);
        tweeners2.WhenFinished(Tween2End);
    }
}
