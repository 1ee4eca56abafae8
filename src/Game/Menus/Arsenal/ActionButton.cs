namespace Linxi.Game;

/// <summary>A button of the arsenal whose meaning changes with what is shown. It stays hidden while it has none.</summary>
public sealed class ActionButton : Component
{
    /// <summary>The colour of a price that the player cannot pay, against the button's own.</summary>
    public string shortColor = "danger";

    Action? click;
    double takesClicksFrom;

    /// <summary>Whether the click that is being handled comes from the keyboard or a gamepad.</summary>
    public static bool IsByKey => Input.WentDown(Key.Enter) || Input.WentDown(Key.Space) || Input.WentDown(Key.PadSouth);

    public bool IsShown => click != null;

    Button Button => field ??= Owner.Require<Button>();

    public void Show(string word, Action onClick) => Fill(WordResources.GetWord(word), onClick);

    /// <summary>Leads to another screen, if there is one.</summary>
    public void Lead(string word, string route)
    {
        if (MenuScreens.Find(route) == null) Clear();
        else Show(word, () => Menu.INSTANCE!.Go(route));
    }

    /// <param name="word">Says what it is the price of.</param>
    public void ShowPrice(Price price, Action onClick, string word = "") =>
        Fill($"{WordResources.GetWord(word)} {price.Marked(price.Missing > 0 ? StyleSheet.Tag(shortColor) : "")}", onClick);

    /// <summary>It vanishes, unless it gets another meaning in the same step and so keeps the focus.</summary>
    public void Clear() => click = null;

    /// <summary>Takes no click for a moment, for what has just changed its meaning was perhaps a double click.</summary>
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
