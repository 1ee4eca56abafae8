namespace Linxi.Game;

public enum RewardState
{
    /// <summary>The reward isn't earned yet.</summary>
    Far,
    Ready,

    /// <summary>The reward was claimed, and the server hasn't answered.</summary>
    Waiting,
    Taken,
}
