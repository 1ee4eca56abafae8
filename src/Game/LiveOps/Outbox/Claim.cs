namespace Linxi.Game;

/// <summary>A reward that the server has been asked for, and not yet granted or refused.</summary>
public sealed class Claim
{
    /// <summary>Random. By it the server knows a claim that it has answered before.</summary>
    public string id = "";

    /// <summary>The request; with a body it is a POST.</summary>
    public string key = "", parameter = "";
    public string body = "";

    /// <summary>What the player gets, as a reward string.</summary>
    public string reward = "";

    internal bool isSending;
    internal double nextAttempt;

    internal bool IsSameRequest(Claim other) => (key, parameter, body) == (other.key, other.parameter, other.body);
}
