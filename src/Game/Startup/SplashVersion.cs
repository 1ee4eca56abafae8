namespace Linxi.Game;

/// <summary>The version in the corner of the first screen.</summary>
public sealed class SplashVersion : Component
{
    public Label version;

    protected override void Started() => version.Text = WordResources.GetWord("splash_version") + ChinaConfigure.VersionName;
}
