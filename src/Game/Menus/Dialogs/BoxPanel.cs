namespace Linxi.Game;

/// <summary>The part of a dialog between its text and its buttons, made from a template of its own.</summary>
public abstract class BoxPanel : Component
{
    public float height = 100;

    /// <summary>Whether the panel shows the price itself.</summary>
    public virtual bool ShowsAmount => false;

    protected Box Box { get; private set; } = null!;

    protected BoxView? View => Owner.GetAbove<BoxView>();

    /// <summary>Whether clicks count, which they don't while the box fades in or out.</summary>
    protected bool TakesClicks => View is { TakesClicks: true };

    public abstract void Show(string detail);

    /// <summary>Called by the OK button. Returns false if the panel has work to do before the box may close.</summary>
    public virtual bool MayAccept() => true;

    internal void Open(Box box)
    {
        Box = box;
        Show(box.PanelDetail);
    }
}
