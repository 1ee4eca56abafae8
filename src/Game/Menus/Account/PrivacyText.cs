namespace Linxi.Game;

/// <summary>The privacy page says that nothing is sent. With a server elsewhere, it names that and what goes there.</summary>
public sealed class PrivacyText : Component
{
    public Label text;

    public static string Text => WebURLUtil.Server == WebURLUtil.BuiltInServer
        ? WordResources.GetWord("agreement_privacy_text")
        : WordResources.Format("agreement_privacy_server", WebURLUtil.Server);

    protected override void Created() => text.Text = Text;
}
