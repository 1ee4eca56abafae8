namespace Linxi.Game;

/// <summary>Some states of the menu by their names. The <see cref="ScreenGallery"/> finds all of these classes.</summary>
abstract class StateGallery
{
    public abstract Dictionary<string, Action> States { get; }
}
