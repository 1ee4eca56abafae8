namespace Linxi.Server;

/// <param name="Calendar">The folder with notices, discounts, gift codes and all else that an operator writes.</param>
public sealed record ServerOptions(string Calendar)
{
    /// <summary>Where players are kept; null keeps them in memory.</summary>
    public string? Database { get; init; }

    /// <summary>The folder with the asset bundles that games may download.</summary>
    public string? Bundles { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Answers gift codes that make testers and open every map.</summary>
    public bool OperatorCodes { get; init; }

    /// <summary>Is told of faults, never of anything that could name a player.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
