namespace Linxi.Game;

/// <summary>The mark for a kill that the goal asks for.</summary>
public sealed class GameMenuModeKillEffect : GoalMark
{
    public static bool Show(string typeName) => Send("UI/GameModeKillEffect", GameMenuInformation.Kill, typeName);
}
