namespace Linxi.Game;

/// <summary>One row of a board.</summary>
public sealed class MissionActOtherPlayerData
{
    public string playerName = "";
    public int rankValue, score;
}
