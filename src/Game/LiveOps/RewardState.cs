namespace Linxi.Game;

public enum RewardState
{
    /// <summary>Not earned yet.</summary>
    Far,
    Ready,

    /// <summary>The server has been asked for it.</summary>
    Waiting,
    Taken,
}
