using System.Net;

namespace Linxi.Game.Tests;

/// <summary>Loses a third of the requests, and a third of the replies.</summary>
sealed class LossyConnection(Random chance) : DelegatingHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (chance.Next(3) == 0) throw new HttpRequestException("lost");
        var reply = await base.SendAsync(request, cancellation);
        return chance.Next(3) == 0 ? throw new HttpRequestException("lost", null, HttpStatusCode.OK) : reply;
    }
}
