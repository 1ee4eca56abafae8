namespace Linxi.Game;

/// <summary>The goal mark for a headshot.</summary>
public sealed class GameMenuModeHeadshotEffect : GoalMark
{
    public static bool Show() => Send("UI/GameModeHeadshotEffect", GameMenuInformation.Headshot, "");
}
