namespace Linxi.Server;

/// <summary>A request, from inside the program or over HTTP.</summary>
public sealed class Request(string method, string target)
{
    public string Method => method;

    /// <summary>Path and query, percent-encoded as they were sent. It can name a player: never log it.</summary>
    public string Target => target;

    public ReadOnlyMemory<byte> Body { get; init; }

    /// <summary>The header "Claim": a random id with which a claim that is sent again pays only once.</summary>
    public string Claim { get; init; } = "";

    /// <summary>The header "Accept-Language".</summary>
    public string Language { get; init; } = "";

    /// <summary>Scheme, host and port by which the sender reaches this server, for the links in replies.</summary>
    public string Origin { get; init; } = "";
}
