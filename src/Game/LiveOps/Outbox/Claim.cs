namespace Linxi.Game;

/// <summary>A reward that was requested from the server, which has neither granted nor refused it yet.</summary>
public sealed class Claim
{
    /// <summary>A random ID, by which the server recognizes a claim that it has already answered.</summary>
    public string id = "";

    /// <summary>The request's address and parameter. With a body it is a POST.</summary>
    public string key = "", parameter = "";
    public string body = "";

    /// <summary>The goods to grant, as a reward string.</summary>
    public string reward = "";

    internal bool isSending;
    internal double nextAttempt;

    internal bool IsSameRequest(Claim other) => (key, parameter, body) == (other.key, other.parameter, other.body);
}
