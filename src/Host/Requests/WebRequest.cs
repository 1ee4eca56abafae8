namespace Linxi.Host;

/// <summary>A request to a web server. With a body it is a POST.</summary>
public sealed record WebRequest(string Url, byte[]? Body = null)
{
    public const string TimeoutError = "Request Time Out";

    /// <summary>The time-out in seconds for the whole reply; for a download, for each pause without a byte.</summary>
    public float Timeout { get; init; } = 4;

    /// <summary>The length limit of the reply. A longer one fails.</summary>
    public long MaxBytes { get; init; } = 1 << 20;

    /// <summary>The file that gets the reply instead of memory. Only a complete one is kept.</summary>
    public string? DownloadTo { get; init; }

    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>The address without its query, which can contain a player's ID and must not be logged.</summary>
    public override string ToString() => Url.Split('?')[0];
}
