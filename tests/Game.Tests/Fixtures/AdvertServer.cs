/*
 * Answers the game's web requests from memory, so no network is touched. Each request is first
 * recorded with its body. It is then answered with picture bytes if its address starts with the
 * picture folder, or else from a table of replies that a test can change, looked up by the last
 * segment of the address.
 */
using System.Net;

namespace Linxi.Game.Tests;

/// <summary>Sends a list of adverts, and the same picture under every name but one.</summary>
sealed class AdvertServer(string ads) : HttpMessageHandler
{
    public const string Pictures = WebURLUtil.BuiltInServer + "/img/";

    static readonly byte[] picture =
        File.ReadAllBytes(Path.Combine(GameSetup.Options().ContentFolders[0], "server/img/advert_butcher_icon.jpg"));

    /// <summary>Replies by the end of the address: null for no answer at all, "500" for a failure.</summary>
    public Dictionary<string, string?> Replies { get; } = new()
    {
        ["loadBannerads"] = $$"""{"ads":{{ads}}}""",
        ["getGift"] = """{"type":1,"count":5}""",
    };

    public List<(string Url, string Body)> Requests { get; } = [];

    public IEnumerable<string> Asked(string folder) =>
        Requests.Where(request => request.Url.Contains(folder)).Select(request => request.Url.Split('/')[^1]);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        // A query string stays part of the name, so such a request matches only a key that holds
        // it too.
        string url = request.RequestUri!.AbsoluteUri, name = url.Split('/')[^1];
        Requests.Add((url, request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellation)));
        if (url.StartsWith(Pictures))
            return Reply(new ByteArrayContent(name == "broken.jpg" ? [.. "no picture"u8] : picture));
        // An unknown name gets status 200 with an empty body; only a name stored with null yields
        // null here.
        string? text = Replies.GetValueOrDefault(name, "");
        // This task never completes and doesn't watch the cancellation token, so the request stays
        // pending.
        if (text == null) return await new TaskCompletionSource<HttpResponseMessage>().Task;
        return text == "500" ? new(HttpStatusCode.InternalServerError) : Reply(new StringContent(text));
    }

    static HttpResponseMessage Reply(HttpContent content) => new(HttpStatusCode.OK) { Content = content };
}
