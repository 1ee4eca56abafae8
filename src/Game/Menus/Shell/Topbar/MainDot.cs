namespace Linxi.Game;

/// <summary>
/// The dot on the way back to the title page, if the program began with a mission and the player hasn't seen it yet.
/// </summary>
public sealed class MainDot : RedDot
{
    protected override bool IsDue => !MenuMain.isShown && !Constants.isTutorial;
}
