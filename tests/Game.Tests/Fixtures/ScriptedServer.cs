using System.Net;

namespace Linxi.Game.Tests;

/// <summary>Answers the game's requests with what a test says: a text, or null for no answer at all.</summary>
sealed class ScriptedServer(Func<string, string?> answer) : HttpMessageHandler
{
    /// <summary>The addresses and bodies of all requests, in order.</summary>
    public List<(string Url, string Body)> Requests { get; } = [];

    public HeadlessRun StartGame(string? saveFolder = null) =>
        new(GameSetup.Options() with { WebHandler = this, SaveFolder = saveFolder });

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        string url = request.RequestUri!.AbsoluteUri;
        Requests.Add((url, request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellation)));
        return answer(url) is { } text
            ? new(text == "500" ? HttpStatusCode.InternalServerError : HttpStatusCode.OK) { Content = new StringContent(text) }
            : await new TaskCompletionSource<HttpResponseMessage>().Task;
    }
}
