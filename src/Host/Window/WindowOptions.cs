namespace Linxi.Host;

public sealed record WindowOptions(string Title, int Width, int Height)
{
    /// <summary>Null chooses by the GPU.</summary>
    public GraphicsQuality? Quality { get; init; }

    /// <summary>For screenshots and tests. On Linux it needs no display.</summary>
    public bool Hidden { get; init; }
}
