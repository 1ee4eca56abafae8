namespace Linxi.Game;

/// <summary>The mark for a headshot that the goal asks for.</summary>
public sealed class GameMenuModeHeadshotEffect : GoalMark
{
    public static bool Show() => Send("UI/GameModeHeadshotEffect", GameMenuInformation.Headshot, "");
}
