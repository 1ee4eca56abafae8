namespace Linxi.Game;

/// <summary>Base of the components that localize more than a label's own "word" can.</summary>
public abstract class LocalizedText : Component
{
    static readonly Vector3 RussianScale = new(0.7f, 0.85f, 1);

    public string key = "";
    public bool isUpper;
    public bool specScale = true;

    Vector3? oScales;

    /// <summary>Applies the player's current language, also to an inactive object.</summary>
    public abstract void ResetLanguage();

    protected override void Created() => ResetLanguage();

    protected void Fill(Label label, string suffix = "")
    {
        string word = WordResources.GetWord(key);
        label.Text = (isUpper ? word.ToUpperInvariant() : word) + suffix;
        oScales ??= label.Owner.LocalScale;
        if (specScale)
            label.Owner.LocalScale = oScales.Value * (WordResources.Language == "Russian" ? RussianScale : Vector3.One);
    }
}
