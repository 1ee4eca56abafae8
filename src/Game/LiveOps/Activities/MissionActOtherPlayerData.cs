namespace Linxi.Game;

/// <summary>One row of a leaderboard.</summary>
public sealed class MissionActOtherPlayerData
{
    public string playerName = "";
    public int rankValue, score;
}
