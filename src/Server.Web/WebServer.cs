using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.Logging;

namespace Linxi.Server.Web;

/// <summary>Passes HTTP requests to the game server, and limits how many each address may send.</summary>
public static class WebServer
{
    const int RequestsPerMinute = 600, AttemptsPerMinute = 10;
    const int LongestBody = 256 << 10;

    public static WebApplication Over(GameServer server, string urls, bool limited = true)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls(urls).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
        });
        // Below warnings the framework logs whole addresses, which contain players' IDs.
        builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.Services.AddRateLimiter(limits =>
        {
            limits.RejectionStatusCode = StatusCodes.Status429TooManyRequests;
            limits.GlobalLimiter = PartitionedRateLimiter.CreateChained(
                PerMinute(AttemptsPerMinute, context => GameServer.IsBruteForceTarget(context.Request.Method, Target(context))),
                PerMinute(RequestsPerMinute, _ => true));
        });

        var app = builder.Build();
        // A proxy on this machine, which adds HTTPS, forwards the client's address.
        app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.All });
        if (limited) app.UseRateLimiter();
        app.Run(context => Answer(server, context));
        return app;
    }

    static async Task Answer(GameServer server, HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        using var body = new MemoryStream();
        try
        {
            await request.Body.CopyToAsync(body, context.RequestAborted);
        }
        catch (BadHttpRequestException tooLong)
        {
            response.StatusCode = tooLong.StatusCode;
            return;
        }

        var reply = server.Answer(new(request.Method, Target(context))
        {
            Body = body.ToArray(),
            Claim = request.Headers["Claim"].ToString(),
            Language = request.Headers.AcceptLanguage.ToString(),
            Origin = $"{request.Scheme}://{request.Host}",
        });
        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        response.ContentLength = reply.Body.Length;
        await response.Body.WriteAsync(reply.Body, context.RequestAborted);
    }

    static string Target(HttpContext context) => context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;

    static PartitionedRateLimiter<HttpContext> PerMinute(int permits, Func<HttpContext, bool> counts) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => counts(context)
            ? RateLimitPartition.GetFixedWindowLimiter(context.Connection.RemoteIpAddress?.ToString() ?? "",
                _ => new() { PermitLimit = permits, Window = TimeSpan.FromMinutes(1) })
            : RateLimitPartition.GetNoLimiter(""));
}
