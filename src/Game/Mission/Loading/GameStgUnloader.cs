namespace Linxi.Game;

/// <summary>Releases the bundles of a mission and loads the menu.</summary>
public sealed class GameStgUnloader : MenuLoader
{
    public void StartUnload()
    {
        GameStgLoader.ReleaseBundles();
        Log.Info("Start UnLoad Scene");
        StartLoad();
    }
}
