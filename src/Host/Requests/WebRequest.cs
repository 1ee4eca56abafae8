namespace Linxi.Host;

/// <summary>What to ask of a web server. With a body it is a POST.</summary>
public sealed record WebRequest(string Url, byte[]? Body = null)
{
    public const string TimeoutError = "Request Time Out";

    /// <summary>Seconds until the whole reply has to be here; for a download, seconds without a byte.</summary>
    public float Timeout { get; init; } = 4;

    /// <summary>A longer reply fails.</summary>
    public long MaxBytes { get; init; } = 1 << 20;

    /// <summary>The reply goes into this file instead of memory. Only a whole one stays there.</summary>
    public string? DownloadTo { get; init; }

    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>The address as logs may show it: what follows the "?" can name a player.</summary>
    public override string ToString() => Url.Split('?')[0];
}
