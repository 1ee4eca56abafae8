namespace Linxi.Game;

/// <summary>The way back leads to a title page that the player hasn't seen yet, for the program began with a mission.</summary>
public sealed class MainDot : RedDot
{
    protected override bool IsDue => !MenuMain.isShown && !Constants.isTutorial;
}
