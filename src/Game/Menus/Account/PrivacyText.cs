namespace Linxi.Game;

/// <summary>The privacy page says that nothing is sent. With a server elsewhere, it names that and what goes there.</summary>
public sealed class PrivacyText : Component
{
    public Label text;

    public static string Text => RealNameController.IsOn
        ? $"{Get("agreement_privacy_text")}\n{Get("agreement_privacy_names")}"
        : Get("agreement_privacy_text");

    protected override void Created() => text.Text = Text;

    static string Get(string word) => ServerText.Of(word, WebURLUtil.Server);
}
