/*
 * Runs one HTTP exchange in the background while its owner polls it. The constructor starts
 * Exchange, which sends the request and lets Receive copy the body into memory or, by way of
 * Download, into a file. Receive keeps the counters that PartDone and IsOverdue read. TakeReply
 * doesn't wait: called before IsReady is true, it would cancel a running transfer.
 */
using System.Net;

namespace Linxi.Host;

/// <summary>A running web request. An error status, a time-out and a reply that is cut short are failures.</summary>
sealed class WebTransfer
{
    const int BufferSize = 64 << 10;

    readonly WebRequest request;
    readonly CancellationTokenSource cancellation = new();
    readonly Task<WebReply> reply;
    readonly double startedAt = Clock.Uptime;
    double lastByteAt = Clock.Uptime;
    long received;
    long? expected;

    public WebTransfer(HttpClient client, WebRequest request)
    {
        this.request = request;

        // The first request of a process sets up the network stack. A deterministic run must not depend on threads.
        reply = Engine.Options.Deterministic ? Exchange(client) : Task.Run(() => Exchange(client));
    }

    public Task Task => reply;
    public bool IsReady => reply.IsCompleted || IsOverdue;
    /// <summary>
    /// Stays 0 while the length is unknown or zero; 512 of 2048 bytes give 0.25.
    /// </summary>
    public float PartDone => expected > 0 ? Math.Min(1, received / (float)expected) : 0;

    /// <summary>
    /// With a time-out of 4, a download that gets bytes every 3 seconds goes on, but a reply kept
    /// in memory is overdue 4 seconds after the start.
    /// </summary>
    bool IsOverdue => Clock.Uptime - (request.DownloadTo == null ? startedAt : Volatile.Read(ref lastByteAt)) > request.Timeout;

    public WebReply TakeReply()
    {
        if (reply.IsCompletedSuccessfully) return reply.Result;
        // Stops an overdue exchange, which has no exception yet and so gets the time-out message.
        cancellation.Cancel();
        throw new LoadFailure(reply.Exception?.GetBaseException().Message ?? WebRequest.TimeoutError);
    }

    async Task<WebReply> Exchange(HttpClient client)
    {
        using var message = new HttpRequestMessage(request.Body == null ? HttpMethod.Get : HttpMethod.Post, request.Url);
        if (request.Body != null) message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers)
            message.Headers.TryAddWithoutValidation(name, value);

        // Returns once the headers are in, so that Receive can count and limit the body as it
        // arrives.
        using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancellation.Token)
            .ConfigureAwait(false);
        if (response.StatusCode != HttpStatusCode.OK) throw new HttpRequestException($"HTTP {(int)response.StatusCode}");
        expected = response.Content.Headers.ContentLength;
        if (request.DownloadTo is not { } path)
        {
            using var memory = new MemoryStream();
            await Receive(response, memory).ConfigureAwait(false);
            return new WebReply(memory.ToArray());
        }
        await Download(response, path).ConfigureAwait(false);
        return new WebReply([]);
    }

    async Task Download(HttpResponseMessage response, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using var file = File.Create(path);
            await Receive(response, file).ConfigureAwait(false);
        }
        catch
        {
            // The using inside the try has closed the file by now.
            File.Delete(path);
            throw;
        }
    }

    async Task Receive(HttpResponseMessage response, Stream target)
    {
        await using var source = await response.Content.ReadAsStreamAsync(cancellation.Token).ConfigureAwait(false);
        byte[] buffer = new byte[BufferSize];
        while (await source.ReadAsync(buffer, cancellation.Token).ConfigureAwait(false) is > 0 and var count)
        {
            received += count;
            Volatile.Write(ref lastByteAt, Clock.Uptime);
            // Checked before writing, so the target never exceeds the limit.
            if (received > request.MaxBytes) throw new InvalidDataException("The reply is too long");
            target.Write(buffer, 0, count);
        }
        // Without a declared length, expected is null and this comparison is false.
        if (received < expected) throw new EndOfStreamException("The reply was cut short");
    }
}
