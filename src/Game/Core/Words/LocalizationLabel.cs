namespace Linxi.Game;

/// <summary>Its own object is lettering made for English. In every other language a second label takes its place.</summary>
public sealed class LocalizationLabel : LocalizedText
{
    public Label newLabel;
    public string suffix = "";

    public override void ResetLanguage()
    {
        Fill(newLabel, suffix);
        Owner.Active = Profile.Language == WordResources.Fallback;
        newLabel.Owner.Active = !Owner.Active;
    }
}
