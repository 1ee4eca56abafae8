using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>What the command line asked for.</summary>
public sealed record Options
{
    public bool Help { get; init; }
    public (int Width, int Height) Size { get; init; } = (1280, 720);
    public bool FullScreen { get; init; }
    public GraphicsQuality? Quality { get; init; }
    public float? Scale { get; init; }
    public string? Language { get; init; }
    public string? SaveFolder { get; init; }
    public int? Seed { get; init; }
    public bool Overlay { get; init; }
    public string? Content { get; init; }
    public Inspection Start { get; init; } = new();
    public string? Picture { get; init; }
    public float? After { get; init; }
}
