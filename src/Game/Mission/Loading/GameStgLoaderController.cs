/*
 * Fades the loading panel in and starts the mission load in the same step, while the loader holds
 * back the frame-blocking level change until the fade is over.
 */
namespace Linxi.Game;

/// <summary>The loading screen before a mission, in the scene "_gameLoader".</summary>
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
        panelTweener.from = 0;
        panelTweener.to = 1;
        panelTweener.Replay();
        // Must precede LoadMission, which starts the loader.
        loader.CanBlockFrame = () => !panelTweener.On;
        LoadMission(loader);
    }
}
