using System.Net;
using Linxi.Desktop;

namespace Linxi.Bot;

/// <summary>
/// The built-in server on good and bad days: it answers, answers late, lies, or goes away for a while. For every fourth player
/// it is never there.
/// </summary>
sealed class UnreliableServer(int seed) : DelegatingHandler(new BuiltInServer())
{
    const int LongestAbsence = 60;

    /// <summary>In seconds of the game; longer than most requests wait.</summary>
    const float LongestDelay = 6;

    readonly Random chance = new(seed);
    int requestsToMiss = seed % 4 == 3 ? int.MaxValue : 0;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (requestsToMiss > 0)
        {
            requestsToMiss--;
            throw new HttpRequestException("The server is away");
        }
        switch (chance.Next(8))
        {
            case 0:
                requestsToMiss = chance.Next(LongestAbsence);
                throw new HttpRequestException("The server has just gone");
            case 1:
                string lie = chance.Next(2) == 0 ? "" : "{\"WEAPON\":7,\"time\":-1}";
                return new(HttpStatusCode.OK) { Content = new StringContent(lie) };
            case 2:
                await LateAnswer.In(chance.NextSingle() * LongestDelay).ConfigureAwait(false);
                break;
        }
        return await base.SendAsync(request, cancellation).ConfigureAwait(false);
    }
}
