namespace Linxi.Game;

/// <summary>The goal mark for a kill.</summary>
public sealed class GameMenuModeKillEffect : GoalMark
{
    public static bool Show(string typeName) => Send("UI/GameModeKillEffect", GameMenuInformation.Kill, typeName);
}
