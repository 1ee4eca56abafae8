using System.Net;
using Linxi.Desktop;

namespace Linxi.Bot;

/// <summary>The built-in server on good and bad days: it answers, answers late, lies, or is away.</summary>
sealed class MoodyServer(int seed) : DelegatingHandler(new BuiltInServer())
{
    readonly Random chance = new(seed);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        switch (chance.Next(5))
        {
            case 0:
                throw new HttpRequestException("The server is away");
            case 1:
                string lie = chance.Next(2) == 0 ? "" : "{\"WEAPON\":7,\"time\":-1}";
                return new(HttpStatusCode.OK) { Content = new StringContent(lie) };
            case 2:
                await Task.Delay(50, cancellation).ConfigureAwait(false);
                break;
        }
        return await base.SendAsync(request, cancellation).ConfigureAwait(false);
    }
}
