namespace Linxi.Game;

/// <summary>Whether an activity lets the player in.</summary>
public enum ActState
{
    NotStarted = -1,

    /// <summary>The player has to wait after the last try.</summary>
    CoolingDown,
    Open,
    Ended,
}
