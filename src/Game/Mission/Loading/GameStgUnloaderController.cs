namespace Linxi.Game;

/// <summary>The screen of the scene "_gameUnloader", on the way back to the menu.</summary>
public sealed class GameStgUnloaderController : LoadingScreen
{
    public const string SceneName = "_gameUnloader";

    public GameStgUnloader loader;
    public Label tip;

    protected override void Started()
    {
        tip.Text = LoadingWords.GetWord();
        Follow(loader);
        loader.StartUnload();
    }
}
