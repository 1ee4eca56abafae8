namespace Linxi.Game;

/// <summary>The way back from a mission: gives its bundles back and loads the menu.</summary>
public sealed class GameStgUnloader : MenuLoader
{
    public void StartUnload()
    {
        GameStgLoader.ReleaseBundles();
        Log.Info("Start UnLoad Scene");
        StartLoad();
    }
}
