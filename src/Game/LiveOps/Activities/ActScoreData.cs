namespace Linxi.Game;

/// <summary>A score in an activity that the server has yet to accept.</summary>
public sealed class ActScoreData
{
    public string actID = "";
    public int score;

    /// <summary>Counts down with each attempt to send a waiting score. At 0 the score is dropped.</summary>
    public int timeToLive = 50;
}
