using System.Security.Cryptography;
using System.Text;

namespace Linxi.Server;

/// <summary>A request as its handler sees it. Parameters are validated when they are read.</summary>
sealed class RequestContext(Request request, Address address, DateTimeOffset now)
{
    const int LongestId = 64;

    /// <summary>The time of the request in milliseconds since 1970.</summary>
    public long Now { get; } = now.ToUnixTimeMilliseconds();

    public string Route => address.Route;
    public string Parameter => address.Parameter;
    public string Origin => request.Origin;
    public string Text { get; } = Encoding.UTF8.GetString(request.Body.Span);

    /// <summary>The code of the player's preferred language, such as "zh".</summary>
    public string Language { get; } = request.Language.Split('-', ',', ';')[0].Trim().ToLowerInvariant();

    /// <summary>The parameter's IDs. It holds one, or two joined by the last "_".</summary>
    public string FirstId => Id(Parameter[..Math.Max(0, Parameter.LastIndexOf('_'))]);
    public string LastId => Id(Parameter[(Parameter.LastIndexOf('_') + 1)..]);

    /// <summary>The hash that identifies the player in the database. The ID itself is a secret, so it is never stored.</summary>
    public byte[] Player => PlayerOf(LastId);

    /// <summary>The player whose ID the handler has read; null if it was none of its business.</summary>
    public byte[]? Visitor { get; private set; }

    /// <summary>The player if the request shows that he has paid.</summary>
    public byte[]? Payer { get; set; }

    public string Claim => Id(request.Claim);

    /// <summary>Runs a handler. A <see cref="Refusal"/> becomes the reply "error" and its reason.</summary>
    public string? Run(Func<RequestContext, string?> handler)
    {
        try
        {
            return handler(this);
        }
        catch (Refusal refusal)
        {
            return $"error {refusal.Message}";
        }
    }

    public byte[] PlayerOf(string id) => Visitor = Hash(id);

    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    static string Id(string text) =>
        text.Length is > 0 and <= LongestId && text.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '-')
            ? text
            : throw new Refusal("an id is missing or malformed");
}
