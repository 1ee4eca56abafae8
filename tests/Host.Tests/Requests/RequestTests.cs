using System.Net;

namespace Linxi.Host.Tests;

public class RequestTests
{
    const string Address = "http://127.0.0.1/page?user=secret";

    [Theory]
    [InlineData("done", "done", null)]
    [InlineData("slow", null, WebRequest.TimeoutError)]
    [InlineData("long", null, "The reply is too long")]
    [InlineData("cut", null, "The reply was cut short")]
    [InlineData("broken", null, "HTTP 500")]
    [InlineData("moved", null, "HTTP 302")]
    [InlineData("gone", null, "Nobody listens")]
    public void A_request_ends_once_with_its_reply_or_the_reason(string behaviour, string? text, string? failure)
    {
        using var run = Start(behaviour);
        var load = Requests.Send(new WebRequest(Address) { Timeout = 2, MaxBytes = 100 });
        int ends = 0;
        load.Then(null, () => ends++);
        Assert.Equal(0, ends);
        run.Play(3);
        Assert.Equal((1, text, failure), (ends, load.Result?.Text, load.Failure));
    }

    [Fact]
    public void A_download_goes_to_its_file_and_only_a_silence_ends_it()
    {
        using var folder = new TempFolder();
        using var run = Start("done");
        var load = Requests.Send(new WebRequest(Address) { DownloadTo = folder["file"] });
        run.Step();
        Assert.Null(load.Failure);
        Assert.Equal("done", File.ReadAllText(folder["file"]));
    }

    [Theory]
    [InlineData("https://example.com/a", true)]
    [InlineData("http://example.com/a", false)]
    [InlineData("http://localhost:5000/", true)]
    [InlineData("http://192.168.1.7/", true)]
    [InlineData("http://172.32.0.1/", false)]
    [InlineData("http://[fe80::1]/", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/page", false)]
    public void Plain_http_is_allowed_only_in_private_networks(string url, bool allowed) =>
        Assert.Equal(allowed, Requests.IsAllowed(url));

    [Fact]
    public void What_follows_the_question_mark_is_never_shown()
    {
        using var run = Start("done");
        var load = Requests.Send(new WebRequest("ftp://host/page?user=secret"));
        run.Step();
        Assert.DoesNotContain("secret", load.Failure + new WebRequest(Address));
    }

    static HeadlessRun Start(string behaviour) => new(new EngineOptions { WebHandler = new TestServer(behaviour) });

    sealed class TestServer(string behaviour) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            var reply =
                new HttpResponseMessage { Content = new StringContent(behaviour == "long" ? new string('a', 101) : "done") };
            if (behaviour == "cut") reply.Content.Headers.ContentLength = 50;
            reply.StatusCode = behaviour switch
            {
                "broken" => HttpStatusCode.InternalServerError,
                "moved" => HttpStatusCode.Found,
                _ => HttpStatusCode.OK,
            };
            return behaviour switch
            {
                "slow" => new TaskCompletionSource<HttpResponseMessage>().Task,
                "gone" => Task.FromException<HttpResponseMessage>(new HttpRequestException("Nobody listens")),
                _ => Task.FromResult(reply),
            };
        }
    }
}
