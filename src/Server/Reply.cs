using System.Text;

namespace Linxi.Server;

public sealed record Reply(int Status, string ContentType, byte[] Body)
{
    internal const string Done = "done";

    /// <summary>The path of a large file that is sent instead of the body, once it is ready; null for all other replies.</summary>
    public Task<string>? File { get; init; }

    public string Text => Encoding.UTF8.GetString(Body);

    internal static Reply Of(string text, int status = 200) =>
        new(status, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));
}
