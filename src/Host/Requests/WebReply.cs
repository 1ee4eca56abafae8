using System.Text;

namespace Linxi.Host;

/// <summary>The body of a successful reply; empty when it was downloaded into a file.</summary>
public sealed record WebReply(byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
