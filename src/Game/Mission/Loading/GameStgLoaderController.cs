namespace Linxi.Game;

/// <summary>The screen of the scene "_gameLoader", on the way into a mission.</summary>
public sealed class GameStgLoaderController : LoadingScreen
{
    public const string SceneName = "_gameLoader";

    public GameStgLoader loader;
    public Label tipsLabel;

    protected override float rotateSpeed => 500;
    protected override float progressSpeed => 0.3f;

    protected override void Created()
    {
        tipsLabel.Text = LoadingWords.GetWord();
        (panelTweener.from, panelTweener.to) = (0, 1);
        panelTweener.Replay();
        loader.MayStall = () => !panelTweener.On;
        LoadMission(loader);
    }
}
