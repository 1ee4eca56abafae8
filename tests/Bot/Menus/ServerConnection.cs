using Linxi.Desktop;

namespace Linxi.Bot;

/// <summary>
/// The connection to the game server, built in or elsewhere. A headless game runs faster than any network, so each request
/// has its answer here before the next step.
/// </summary>
sealed class ServerConnection() : DelegatingHandler(new BuiltInServer { InnerHandler = new SocketsHttpHandler() })
{
    public static bool IsCut { get; set; }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (IsCut) throw new HttpRequestException("The connection is cut");
        var reply = base.SendAsync(request, cancellation).GetAwaiter().GetResult();
        reply.Content.LoadIntoBufferAsync(cancellation).Wait(cancellation);
        return Task.FromResult(reply);
    }
}
