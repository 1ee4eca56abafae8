using System.Net;
using System.Net.Sockets;

namespace Linxi.Host;

/// <summary>Web requests. Each ends exactly once, in a later step, and nothing waits for it but the end of the game.</summary>
public static class Requests
{
    static readonly TimeSpan LastPostsWait = TimeSpan.FromSeconds(2);
    static readonly List<Task> posts = [];
    static HttpClient? client;

    static HttpClient Client => client ??= new(Handler()) { Timeout = Timeout.InfiniteTimeSpan };

    public static Load<WebReply> Send(WebRequest request)
    {
        if (!IsAllowed(request.Url)) return Refusal($"This address is refused: {request}");
        if (Engine.Options is { Headless: true, WebHandler: null }) return Refusal("A headless run has no network of its own");
        var transfer = new WebTransfer(Client, request);
        if (request.Body != null)
        {
            posts.RemoveAll(post => post.IsCompleted);
            posts.Add(transfer.Task);
        }
        return new(transfer.TakeReply, () => transfer.IsReady) { PartDone = () => transfer.PartDone };
    }

    /// <summary>
    /// Whether the game may send requests to an address: https everywhere, http only within this machine or a private network.
    /// </summary>
    public static bool IsAllowed(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && IsPrivate(address));

    static Load<WebReply> Refusal(string reason) => new(() => throw new LoadFailure(reason));

    internal static void Close()
    {
        try
        {
            Task.WaitAll([.. posts], LastPostsWait);
        }
        catch (AggregateException)
        {
            // A request that fails while the engine stops has no caller any more.
        }
        client?.Dispose();
        client = null;
    }

    static HttpMessageHandler Handler()
    {
        var network = new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false };
        if (Engine.Options.WebHandler is DelegatingHandler { InnerHandler: null } filter) filter.InnerHandler = network;
        return Engine.Options.WebHandler ?? network;
    }

    static bool IsPrivate(Uri address) =>
        address.IsLoopback || IPAddress.TryParse(address.DnsSafeHost, out var ip) && (ip.GetAddressBytes(), ip.AddressFamily) is
            ([10, ..], AddressFamily.InterNetwork)
            or ([172, >= 16 and <= 31, ..], AddressFamily.InterNetwork)
            or ([192, 168, ..], AddressFamily.InterNetwork)
            or ([169, 254, ..], AddressFamily.InterNetwork)
            or ([0xfc or 0xfd, ..], AddressFamily.InterNetworkV6)
            or ([0xfe, >= 0x80 and <= 0xbf, ..], AddressFamily.InterNetworkV6);
}
