namespace Linxi.Host;

/// <summary>How a window is to be opened.</summary>
public sealed record WindowOptions(string Title, int Width, int Height)
{
    /// <summary>Null chooses by the machine.</summary>
    public GraphicsQuality? Quality { get; init; }

    /// <summary>For pictures and tests: nothing shows, and on Linux no display is needed.</summary>
    public bool Unseen { get; init; }
}
