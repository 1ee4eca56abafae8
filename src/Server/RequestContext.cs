using System.Security.Cryptography;
using System.Text;

namespace Linxi.Server;

/// <summary>A request as its handler sees it. Parameters are validated when they are read.</summary>
sealed class RequestContext(Request request, Address address, DateTimeOffset now)
{
    const int LongestId = 64;

    /// <summary>Milliseconds since 1970, as all times.</summary>
    public long Now { get; } = now.ToUnixTimeMilliseconds();

    public string Route => address.Route;
    public string Parameter => address.Parameter;
    public string Origin => request.Origin;
    public string Text { get; } = Encoding.UTF8.GetString(request.Body.Span);

    /// <summary>The code of the first language that the player reads, such as "zh".</summary>
    public string Language { get; } = request.Language.Split('-', ',', ';')[0].Trim().ToLowerInvariant();

    /// <summary>A parameter is one id, or two that are joined by its last "_".</summary>
    public string FirstId => Id(Parameter[..Math.Max(0, Parameter.LastIndexOf('_'))]);
    public string LastId => Id(Parameter[(Parameter.LastIndexOf('_') + 1)..]);

    /// <summary>How the database knows the player. The id itself proves who somebody is, so it is never kept.</summary>
    public byte[] Player => Hash(LastId);

    public string Claim => Id(request.Claim);

    /// <summary>The handler's reply; a <see cref="Refusal"/> becomes "error" and its reason.</summary>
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

    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    static string Id(string text) =>
        text.Length is > 0 and <= LongestId && text.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '-')
            ? text
            : throw new Refusal("an id is missing or malformed");
}
