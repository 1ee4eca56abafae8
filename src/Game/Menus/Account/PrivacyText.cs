namespace Linxi.Game;

/// <summary>The text of the privacy page: that nothing is sent or, with a remote server, its name and what it receives.</summary>
public sealed class PrivacyText : Component
{
    public Label text;

    public static string Text => RealNameController.IsOn
        ? $"{Get("agreement_privacy_text")}\n{Get("agreement_privacy_names")}"
        : Get("agreement_privacy_text");

    protected override void Created() => text.Text = Text;

    static string Get(string word) => ServerText.Of(word, WebURLUtil.Server);
}
