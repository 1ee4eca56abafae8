namespace Linxi.Game;

/// <summary>Shows and hides the widgets of a prototype page, each by its tween.</summary>
static class DemoWidgets
{
    public const float Delay = 0.2f, Halfway = 0.5f;

    public static void Show(this UITweener[] widgets)
    {
        foreach (var widget in widgets)
        {
            widget.delay = Delay;
            widget.Replay();
            widget.Owner.Active = true;
        }
    }

    public static void Reverse(this UITweener[] widgets, bool atOnce = false)
    {
        foreach (var widget in widgets)
        {
            if (atOnce) widget.delay = 0;
            widget.Play(false);
        }
    }

    public static void WhenFinished(this UITweener[] widgets, Action then)
    {
        foreach (var widget in widgets)
            widget.onFinished = _ => then();
    }

    /// <summary>Hides the widgets that are no more than half way in.</summary>
    public static void HideGone(this UITweener[] widgets)
    {
        foreach (var widget in widgets)
            if (widget.tweenFactor <= Halfway) widget.Owner.Active = false;
    }
}
