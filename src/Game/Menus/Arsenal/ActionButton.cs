namespace Linxi.Game;

/// <summary>A button of the arsenal whose action changes with what is shown. It is hidden while it has none.</summary>
public sealed class ActionButton : Component
{
    /// <summary>The style colour of a price that the player can't afford.</summary>
    public string shortColor = "danger";

    Action? click;
    double takesClicksFrom;

    /// <summary>Whether the click that is being handled comes from the keyboard or a gamepad.</summary>
    public static bool IsByKey => Input.WentDown(Key.Enter) || Input.WentDown(Key.Space) || Input.WentDown(Key.PadSouth);

    public bool IsShown => click != null;

    Button Button => field ??= Owner.Require<Button>();

    public void Show(string word, Action onClick) => Fill(WordResources.GetWord(word), onClick);

    /// <summary>Opens another screen on click. The button stays hidden if this edition lacks that screen.</summary>
    public void Lead(string word, string route)
    {
        if (MenuScreens.Find(route) == null) Clear();
        else Show(word, () => Menu.INSTANCE!.Go(route));
    }

    /// <param name="word">The text before the price.</param>
    public void ShowPrice(Price price, Action onClick, string word = "") =>
        Fill($"{WordResources.GetWord(word)} {price.Marked(price.Missing > 0 ? StyleSheet.Tag(shortColor) : "")}", onClick);

    /// <summary>
    /// Removes the action. The button hides at the end of the step unless it has a new one by then, and so keeps the focus.
    /// </summary>
    public void Clear() => click = null;

    /// <summary>Ignores clicks for a moment, as a double click would otherwise trigger the new action, too.</summary>
    public void Rest(float seconds) => takesClicksFrom = Time.Real + seconds;

    public void Click()
    {
        if (Time.Real < takesClicksFrom || click == null) return;
        AudioManager.INSTANCE.Play("UI/button2");
        click();
    }

    protected override void LateStep() => Owner.Active = IsShown;

    void Fill(string text, Action onClick)
    {
        click = onClick;
        Owner.Active = true;
        Button.Label!.Text = text;
    }
}
