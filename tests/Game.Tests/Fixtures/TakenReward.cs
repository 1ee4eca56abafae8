using System.Net;
using Linxi.Desktop;

namespace Linxi.Game.Tests;

/// <summary>
/// The built-in server for a player who has taken today's reward: the calendar doesn't open above his first page.
/// </summary>
sealed class TakenReward() : DelegatingHandler(new BuiltInServer())
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
        request.RequestUri!.Query.Contains("k=dlyrwd")
            ? Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(TakenAt(Clock.Utc)) })
            : base.SendAsync(request, cancellation);

    static string TakenAt(DateTime utc)
    {
        long now = new DateTimeOffset(utc).ToUnixTimeMilliseconds();
        return $$"""{"dailyRewardLastTime": {{now}}, "dailyRewardCount": 1, "currTime": {{now}}}""";
    }
}
