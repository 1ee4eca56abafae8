namespace Linxi.Server;

/// <param name="Calendar">The folder with notices, discounts, gift codes and all other files that operators write.</param>
public sealed record ServerOptions(string Calendar)
{
    /// <summary>The database file; null keeps the data in memory.</summary>
    public string? Database { get; init; }

    /// <summary>The folder with the asset bundles for download.</summary>
    public string? Bundles { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether to accept gift codes that make testers and open every map.</summary>
    public bool OperatorCodes { get; init; }

    /// <summary>Receives error messages, which never contain anything that identifies a player.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
