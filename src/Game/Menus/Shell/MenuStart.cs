namespace Linxi.Game;

/// <summary>
/// Something to do each time the menu starts, such as paying what a mission has earned. The menu finds all of them. What they
/// tell opens one after the other: a dialog by <see cref="MessageBox"/>, a screen by <see cref="Menu.Announce"/>.
/// </summary>
public abstract class MenuStart
{
    /// <summary>The lowest comes first.</summary>
    public abstract int Order { get; }

    public abstract void Run();
}
