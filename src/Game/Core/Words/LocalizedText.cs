namespace Linxi.Game;

/// <summary>Base of the components that do more for a language than a label's own "word" can.</summary>
public abstract class LocalizedText : Component
{
    // Russian words are long.
    static readonly Vector3 RussianSqueeze = new(0.7f, 0.85f, 1);

    public string key = "";
    public bool isUpper;
    public bool specScale = true;

    Vector3? oScales;

    /// <summary>Follows the player's language as it is now. Works on an object that is switched off, too.</summary>
    public abstract void ResetLanguage();

    protected override void Created() => ResetLanguage();

    protected void Fill(Label label, string suffix = "")
    {
        string word = WordResources.GetWord(key);
        label.Text = (isUpper ? word.ToUpperInvariant() : word) + suffix;
        oScales ??= label.Owner.LocalScale;
        if (specScale) label.Owner.LocalScale = oScales.Value * (Profile.Language == "Russian" ? RussianSqueeze : Vector3.One);
    }
}
