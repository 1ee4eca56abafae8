namespace Linxi.Game;

/// <summary>Opens states of the menu by their names. The <see cref="ScreenGallery"/> finds all subclasses.</summary>
abstract class StateGallery
{
    public abstract Dictionary<string, Action> States { get; }
}
