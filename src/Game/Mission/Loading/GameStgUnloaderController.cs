namespace Linxi.Game;

/// <summary>The loading screen after a mission, in the scene "_gameUnloader".</summary>
public sealed class GameStgUnloaderController : LoadingScreen
{
    public const string SceneName = "_gameUnloader";

    public GameStgUnloader loader;
    public Label tip;

    protected override void Started()
    {
        tip.Text = LoadingWords.GetWord();
        TrackProgress(loader);
        loader.StartUnload();
    }
}
