namespace Linxi.Game;

/// <summary>A score that the server has yet to take.</summary>
public sealed class ActScoreData
{
    public string actID = "";
    public int score;

    /// <summary>The number of further starts for which it is kept.</summary>
    public int timeToLive = 50;
}
