namespace Linxi.Game;

/// <summary>The reply of the real-name server, of which no member may be missing.</summary>
public sealed record RealNameReply
{
    public double? errcode;
    public string? errmsg;

    /// <summary>The ticket of a check that goes on, and the ID of a person who is known. Without either, it is a no.</summary>
    public string? ai, pi;

    public bool IsWhole => errcode != null && errmsg != null && ai != null && pi != null;
}
