namespace Linxi.Game;

/// <summary>Replaces its object, lettering drawn for English, by a label in every other language.</summary>
public sealed class LocalizationLabel : LocalizedText
{
    public Label newLabel;
    public string suffix = "";

    public override void ResetLanguage()
    {
        Fill(newLabel, suffix);
        Owner.Active = WordResources.Language == WordResources.Fallback;
        newLabel.Owner.Active = !Owner.Active;
    }
}
