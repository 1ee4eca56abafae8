namespace Linxi.Game;

/// <summary>Sets a label's localized text, scaled down in languages with long words.</summary>
public sealed class LocalizeSelf : LocalizedText
{
    public Label normalLabel;

    public override void ResetLanguage() => Fill(normalLabel);
}
