using System.Net;
using System.Net.Http.Headers;
using Linxi.Game;
using Linxi.Server;

namespace Linxi.Desktop;

/// <summary>
/// Runs the game server inside the program. It answers requests to <see cref="WebURLUtil.BuiltInServer"/> without a socket, one
/// at a time and off the game's thread, and passes on all others. The server starts with its first request.
/// </summary>
public sealed class BuiltInServer : DelegatingHandler
{
    readonly SemaphoreSlim turn = new(1);
    GameServer? server;

    /// <summary>The folder with the asset bundles for download.</summary>
    public string? Bundles { get; init; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        string origin = request.RequestUri!.GetLeftPart(UriPartial.Authority);
        if (origin != WebURLUtil.BuiltInServer) return await base.SendAsync(request, cancellation).ConfigureAwait(false);

        byte[] body = [];
        if (request.Content != null) body = await request.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);
        var reply = await Answer(request, body, origin, cancellation).ConfigureAwait(false);

        // A deterministic run has to have the whole reply at once.
        var content = new ByteArrayContent(reply.File is { } file ? File.ReadAllBytes(file.GetAwaiter().GetResult()) : reply.Body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(reply.ContentType);
        return new((HttpStatusCode)reply.Status) { Content = content };
    }

    protected override void Dispose(bool disposing)
    {
        _ = Close();
        base.Dispose(disposing);
    }

    async Task<Reply> Answer(HttpRequestMessage request, byte[] body, string origin, CancellationToken cancellation)
    {
        await turn.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            server ??= Start();
            return server.Answer(new(request.Method.Method, request.RequestUri!.PathAndQuery)
            {
                Body = body,
                Claim = Header(request, "Claim"),
                Language = Header(request, "Accept-Language"),
                Origin = origin,
            });
        }
        finally
        {
            turn.Release();
        }
    }

    // Quitting doesn't wait for a running request. The semaphore is never released, so no other request begins.
    async Task Close()
    {
        await turn.WaitAsync().ConfigureAwait(false);
        server?.Dispose();
    }

    GameServer Start()
    {
        var game = Engine.Options;
        var options = new ServerOptions([.. game.ContentFolders.Select(folder => Path.Combine(folder, "server"))])
        {
            Database = game.SaveFolder is { } save ? Path.Combine(save, "server.db") : null,
            Bundles = Bundles,
            Time = new GameCalendar(),
            TakesEarlyScores = true,
        };
        var started = Start(options);
        foreach (string mistake in started.Mistakes) Log.Error($"content/server/{mistake}");
        return started;
    }

    // After any other fault, as on a full disk, the next request tries again.
    static GameServer Start(ServerOptions options)
    {
        try
        {
            return new(options);
        }
        catch (UnauthorizedAccessException fault) when (options.Database != null)
        {
            // Where nothing can be saved, the player is told so by the game.
            Log.Warning($"The built-in server keeps its data in memory: {fault.Message}");
            return new(options with { Database = null });
        }
    }

    static string Header(HttpRequestMessage request, string name) =>
        request.Headers.TryGetValues(name, out var values) ? string.Join(',', values) : "";

    /// <summary>Gives the server the game's time, which follows the steps in a headless run.</summary>
    sealed class GameCalendar : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(Clock.Utc, TimeSpan.Zero);
    }
}
