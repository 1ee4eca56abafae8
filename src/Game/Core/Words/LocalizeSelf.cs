namespace Linxi.Game;

/// <summary>Fills a label with a word, narrower in a language that needs the room.</summary>
public sealed class LocalizeSelf : LocalizedText
{
    public Label normalLabel;

    public override void ResetLanguage() => Fill(normalLabel);
}
