using System.Text;

namespace Linxi.Server;

public sealed record Reply(int Status, string ContentType, byte[] Body)
{
    internal const string Done = "done";

    public string Text => Encoding.UTF8.GetString(Body);

    internal static Reply Of(string text, int status = 200) =>
        new(status, "text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));
}
