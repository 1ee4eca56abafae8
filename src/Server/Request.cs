namespace Linxi.Server;

/// <summary>A request, from inside the program or over HTTP.</summary>
public sealed class Request(string method, string target)
{
    public string Method => method;

    /// <summary>Path and query, percent-encoded as they were sent. They can contain a player's ID: never log them.</summary>
    public string Target => target;

    public ReadOnlyMemory<byte> Body { get; init; }

    /// <summary>The header "Claim": a random ID, by which a repeated claim is recognized and pays only once.</summary>
    public string Claim { get; init; } = "";

    /// <summary>The header "Accept-Language".</summary>
    public string Language { get; init; } = "";

    /// <summary>Scheme, host and port under which the client reaches this server, for links in replies.</summary>
    public string Origin { get; init; } = "";

    /// <summary>
    /// Asked before anything is stored for a player whom the server doesn't know. Invented ones could fill the boards and the
    /// database, so a host allows each client only some.
    /// </summary>
    public Func<bool> AllowsNewcomer { get; init; } = () => true;
}
