namespace Linxi.Game;

/// <summary>The version label on the first screen.</summary>
public sealed class SplashVersion : Component
{
    public Label version;

    protected override void Started() => version.Text = WordResources.GetWord("splash_version") + ChinaConfigure.VersionName;
}
