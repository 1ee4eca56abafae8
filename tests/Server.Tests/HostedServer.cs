using System.Net;
using System.Net.Sockets;
using System.Text;
using Linxi.Server.Web;
using Microsoft.AspNetCore.Builder;

namespace Linxi.Server.Tests;

/// <summary>The same server behind real HTTP, on a port that the system chooses.</summary>
sealed class HostedServer : IAsyncDisposable
{
    readonly TestServer server = new();
    readonly WebApplication web;
    readonly HttpClient client = new(new SocketsHttpHandler { AllowAutoRedirect = false });

    HostedServer(bool limited, string? proxy) => web = WebServer.Over(
        server.Server, "http://127.0.0.1:0", limited, proxy == null ? null : IPAddress.Parse(proxy));

    public static async Task<HostedServer> Start(bool limited = false, string? proxy = null)
    {
        var hosted = new HostedServer(limited, proxy);
        await hosted.web.StartAsync();
        return hosted;
    }

    public async Task<Reply> Answer(string method, string target, string body = "", string claim = "", string language = "en",
        string forwardedFor = "")
    {
        // Sends the path as it is written, dots and all, as a hostile client would.
        var exact = new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true };
        using var request = new HttpRequestMessage(new(method), new Uri(web.Urls.First() + target, exact));
        if (method == "POST") request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
        if (claim != "") request.Headers.Add("Claim", claim);
        if (forwardedFor != "") request.Headers.Add("X-Forwarded-For", forwardedFor);
        request.Headers.AcceptLanguage.ParseAdd(language);
        using var response = await client.SendAsync(request);
        string type = response.Content.Headers.ContentType?.ToString() ?? "";
        return new((int)response.StatusCode, type, await response.Content.ReadAsByteArrayAsync());
    }

    public TcpClient Connect() => new("127.0.0.1", new Uri(web.Urls.First()).Port);

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await web.DisposeAsync();
        server.Dispose();
    }
}
