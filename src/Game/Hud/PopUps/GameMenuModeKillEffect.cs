namespace Linxi.Game;

/// <summary>The goal mark for a kill.</summary>
public sealed class GameMenuModeKillEffect : GoalMark
{
    public static bool Show(string typeName) => ShowAt(Start, typeName);

    public static bool Show(Vector3 worldPoint, string typeName) => ShowAt(Over(worldPoint), typeName);

    static bool ShowAt(Vector2 position, string typeName) =>
        Send("UI/GameModeKillEffect", position, GameMenuInformation.Kill, typeName);
}
