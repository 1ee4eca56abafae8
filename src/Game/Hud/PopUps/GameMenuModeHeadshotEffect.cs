namespace Linxi.Game;

/// <summary>The goal mark for a headshot.</summary>
public sealed class GameMenuModeHeadshotEffect : GoalMark
{
    public static bool Show() => ShowAt(Start);

    public static bool Show(Vector3 worldPoint) => ShowAt(Over(worldPoint));

    static bool ShowAt(Vector2 position) => Send("UI/GameModeHeadshotEffect", position, GameMenuInformation.Headshot, "");
}
