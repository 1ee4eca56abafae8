namespace Linxi.Host;

public sealed record WindowOptions(string Title, int Width, int Height)
{
    /// <summary>The graphics quality; null chooses it by the GPU.</summary>
    public GraphicsQuality? Quality { get; init; }

    /// <summary>Whether the window is hidden, for screenshots and tests. On Linux a hidden window needs no display.</summary>
    public bool Hidden { get; init; }
}
