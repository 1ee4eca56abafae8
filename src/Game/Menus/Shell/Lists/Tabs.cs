namespace Linxi.Game;

/// <summary>Makes tabs of the buttons below its object, of which one is chosen. A mark slides beneath it.</summary>
public sealed class Tabs : Component
{
    const float SlideSeconds = 0.15f, DimAlpha = 0.6f;

    public SceneObject mark;

    /// <summary>Called with the index of a tab that the player has chosen.</summary>
    public Operation? change;

    public Button[] Buttons { get; private set; } = [];

    public int Chosen { get; private set; }

    /// <summary>Chooses a tab without calling <see cref="change"/>.</summary>
    public void Choose(int index)
    {
        Chosen = index;
        foreach (var (place, button) in Buttons.Index())
            button.Ink = button.Ink with { A = place == index ? 1 : DimAlpha };
        if (index >= Buttons.Length) return;
        TweenPosition.Begin(mark, SlideSeconds, MarkAt(Buttons[index])).method = UITweener.Method.EaseOut;
    }

    protected override void Created()
    {
        Buttons = [.. Owner.Children.Select(child => child.Get<Button>()).OfType<Button>()];
        foreach (var (index, button) in Buttons.Index())
            button.Clicked += () => Click(index);
        Choose(0);
        if (Buttons.Length > 0) mark.LocalPosition = MarkAt(Buttons[0]);
    }

    Vector3 MarkAt(Button button) => mark.LocalPosition with { X = button.Owner.LocalPosition.X };

    void Click(int index)
    {
        if (index == Chosen) return;
        AudioManager.INSTANCE.Play("UI/tab");
        Choose(index);
        change?.Invoke(Owner, index);
    }
}
