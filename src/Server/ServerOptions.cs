namespace Linxi.Server;

/// <param name="Calendar">
/// The folders with notices, discounts, gift codes and all other files that operators write. A file hides those of its name in
/// the folders before.
/// </param>
public sealed record ServerOptions(params string[] Calendar)
{
    /// <summary>The database file; null keeps the data in memory.</summary>
    public string? Database { get; init; }

    /// <summary>The size in bytes at which the database is full.</summary>
    public long LargestDatabase { get; init; } = 1 << 30;

    /// <summary>The folder with the asset bundles for download.</summary>
    public string? Bundles { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether to accept gift codes that make testers and open every map.</summary>
    public bool OperatorCodes { get; init; }

    /// <summary>Whether a score may come sooner than a player could earn it, as from a bot that runs faster than time.</summary>
    public bool TakesEarlyScores { get; init; }

    /// <summary>Receives error messages, which never contain anything that identifies a player.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
