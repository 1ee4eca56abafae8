namespace Linxi.Game;

/// <summary>What a box shows between its text and its buttons, from a template of its own.</summary>
public abstract class BoxPanel : Component
{
    public float height = 100;

    /// <summary>The panel itself tells what the box costs.</summary>
    public virtual bool ShowsAmount => false;

    protected Box Box { get; private set; } = null!;

    protected BoxView? View => Owner.GetAbove<BoxView>();

    /// <summary>Not while the box fades in or out.</summary>
    protected bool TakesClicks => View is { TakesClicks: true };

    public abstract void Show(string detail);

    /// <summary>Asked by the OK button. A panel may have work to do before the box ends.</summary>
    public virtual bool MayAccept() => true;

    internal void Open(Box box)
    {
        Box = box;
        Show(box.PanelDetail);
    }
}
