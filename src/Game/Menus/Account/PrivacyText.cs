namespace Linxi.Game;

/// <summary>The privacy page says that nothing is sent. With a server elsewhere, it names that and what goes there.</summary>
public sealed class PrivacyText : Component
{
    public Label text;

    public static string Text => RealNameController.IsOn ? $"{Data}\n{Names}" : Data;

    static bool IsBuiltIn => WebURLUtil.Server == WebURLUtil.BuiltInServer;

    static string Data => IsBuiltIn
        ? WordResources.GetWord("agreement_privacy_text")
        : WordResources.Format("agreement_privacy_server", WebURLUtil.Server);

    static string Names => IsBuiltIn
        ? WordResources.GetWord("agreement_privacy_names")
        : WordResources.Format("agreement_privacy_names_server", new Uri(WebURLUtil.Server).Host);

    protected override void Created() => text.Text = Text;
}
