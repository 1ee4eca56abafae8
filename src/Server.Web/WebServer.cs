using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Linxi.Server.Web;

/// <summary>Passes HTTP requests to the game server, and limits how many each client may send.</summary>
public static class WebServer
{
    /// <summary>How long a server that is stopped goes on sending what was asked for.</summary>
    public const int SecondsToStop = 10;

    const int DownloadsAtOnce = 4;

    /// <summary>The limit for all clients together. Each connection is an open file, and those are limited, too.</summary>
    const int MostConnections = 10_000;

    const int LongestBody = 256 << 10, LargestWrite = 16 << 10;

    /// <param name="proxy">
    /// The proxy whose headers tell the address of the client. Without one they are ignored, since any client can send them.
    /// </param>
    public static WebApplication Over(GameServer server, string urls, bool limited = true, IPAddress? proxy = null)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls(urls).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
            kestrel.Limits.MaxConcurrentConnections = MostConnections;
            if (limited) kestrel.ConfigureEndpointDefaults(endpoint => endpoint.Use(new ConnectionLimit(proxy).Over));
        });
        // Below warnings the framework logs whole addresses, which contain players' IDs.
        builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        // Each refused connection would write two lines.
        builder.Logging.AddFilter("Microsoft.AspNetCore.Server.Kestrel.Connections", LogLevel.None);
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(SecondsToStop));
        // Fifty players may share an address, and start the game or end a contest together.
        var newcomers = Limit(atOnce: 50, perMinute: 1, _ => limited);
        builder.Services.AddRateLimiter(limits =>
        {
            limits.RejectionStatusCode = StatusCodes.Status429TooManyRequests;
            limits.GlobalLimiter = PartitionedRateLimiter.CreateChained(
                Limit(atOnce: 150, perMinute: 10, context => GameServer.IsSensitive(context.Request.Method, Target(context))),
                Limit(atOnce: 3000, perMinute: 600, _ => true),
                Downloads());
        });

        var app = builder.Build();
        if (proxy != null) app.UseForwardedHeaders(HeadersOf(proxy));
        if (limited) app.UseRateLimiter();
        app.Run(context => Answer(server, context, newcomers));
        return app;
    }

    static ForwardedHeadersOptions HeadersOf(IPAddress proxy)
    {
        var options = new ForwardedHeadersOptions
            { ForwardedHeaders = ForwardedHeaders.XForwardedFor | ForwardedHeaders.XForwardedProto };
        options.KnownIPNetworks.Clear();
        options.KnownProxies.Clear();
        options.KnownProxies.Add(proxy);
        return options;
    }

    static async Task Answer(GameServer server, HttpContext context, PartitionedRateLimiter<HttpContext> newcomers)
    {
        var (request, response) = (context.Request, context.Response);
        using var body = new MemoryStream();
        try
        {
            await request.Body.CopyToAsync(body, context.RequestAborted);
        }
        catch (Exception mistake) when (mistake is IOException or OperationCanceledException)
        {
            // The body makes no sense, or the connection broke.
            response.StatusCode = (mistake as BadHttpRequestException)?.StatusCode ?? StatusCodes.Status400BadRequest;
            return;
        }

        var reply = server.Answer(new(request.Method, Target(context))
        {
            Body = body.ToArray(),
            Claim = request.Headers["Claim"].ToString(),
            Language = request.Headers.AcceptLanguage.ToString(),
            Origin = $"{request.Scheme}://{request.Host}",
            AllowsNewcomer = () => newcomers.AttemptAcquire(context).IsAcquired,
        });
        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        try
        {
            if (reply.File != null)
            {
                var file = new FileInfo(await reply.File);
                response.ContentLength = file.Length;
                await response.SendFileAsync(file.FullName, context.RequestAborted);
                return;
            }
            response.ContentLength = reply.Body.Length;

            // Each write is copied until the client has read it.
            for (int sent = 0; sent < reply.Body.Length; sent += LargestWrite)
            {
                var part = reply.Body.AsMemory(sent, Math.Min(LargestWrite, reply.Body.Length - sent));
                await response.Body.WriteAsync(part, context.RequestAborted);
            }
        }
        catch (OperationCanceledException)
        {
            // The client has gone.
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException && !response.HasStarted)
        {
            // A bundle couldn't be packed, as on a full disk. The game tries again later.
            response.ContentLength = 0;
            response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        }
    }

    static string Target(HttpContext context) => context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;

    static string Client(HttpContext context) =>
        context.Connection.RemoteIpAddress is { } address ? Client(address) : "";

    /// <summary>Limits how often each client may do something at once, and how often in the long run.</summary>
    static PartitionedRateLimiter<HttpContext> Limit(int atOnce, int perMinute, Func<HttpContext, bool> counts) =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => counts(context)
            ? RateLimitPartition.GetTokenBucketLimiter(Client(context), _ => new()
                { TokenLimit = atOnce, TokensPerPeriod = perMinute, ReplenishmentPeriod = TimeSpan.FromMinutes(1) })
            : RateLimitPartition.GetNoLimiter(""));

    static PartitionedRateLimiter<HttpContext> Downloads() =>
        PartitionedRateLimiter.Create<HttpContext, string>(context => GameServer.IsDownload(context.Request.Method, Target(context))
            ? RateLimitPartition.GetConcurrencyLimiter(Client(context), _ => new() { PermitLimit = DownloadsAtOnce })
            : RateLimitPartition.GetNoLimiter(""));

    /// <summary>The client's address; of IPv6 only the network, for within it everybody can choose his address.</summary>
    internal static string Client(IPAddress address)
    {
        const int NetworkBytes = 8;
        return address.AddressFamily == AddressFamily.InterNetworkV6 && !address.IsIPv4MappedToIPv6
            ? Convert.ToHexString(address.GetAddressBytes()[..NetworkBytes])
            : address.MapToIPv4().ToString();
    }
}
