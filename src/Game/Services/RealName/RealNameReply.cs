namespace Linxi.Game;

/// <summary>The reply of the real-name server. No member may be missing.</summary>
public sealed record RealNameReply
{
    public double? errcode;
    public string? errmsg;

    /// <summary>The ticket of a pending check, and the ID of a verified person. Without either, the check was refused.</summary>
    public string? ai, pi;

    public bool IsWhole => errcode != null && errmsg != null && ai != null && pi != null;
}
