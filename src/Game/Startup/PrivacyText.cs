namespace Linxi.Game;

/// <summary>The privacy page says that nothing is sent. With a server elsewhere, it names that and what goes there.</summary>
public sealed class PrivacyText : Component
{
    public Label text;

    protected override void Created()
    {
        if (WebURLUtil.Server != WebURLUtil.BuiltInServer)
            text.Text = WordResources.Format("agreement_privacy_server", WebURLUtil.Server);
    }
}
