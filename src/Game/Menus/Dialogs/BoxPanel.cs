namespace Linxi.Game;

/// <summary>What a box shows between its text and its buttons, from a template of its own.</summary>
public abstract class BoxPanel : Component
{
    public float height = 100;

    /// <summary>Not while the box fades in or out.</summary>
    protected bool TakesClicks => Owner.GetAbove<BoxView>() is { TakesClicks: true };

    public abstract void Show(string detail);

    /// <summary>Ends the box like its OK button.</summary>
    protected void Accept() => Owner.GetAbove<BoxView>()?.Accept();
}
