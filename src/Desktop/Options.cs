using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>The parsed command line.</summary>
public sealed record Options
{
    public bool Help { get; init; }
    public (int Width, int Height) Size { get; init; } = (1280, 720);
    public bool FullScreen { get; init; }
    public GraphicsQuality? Quality { get; init; }
    public float? Scale { get; init; }
    public string? Language { get; init; }
    public string? SaveFolder { get; init; }
    public string Server { get; init; } = "";
    public int? Seed { get; init; }
    public bool Overlay { get; init; }
    public string? Content { get; init; }
    public ScenePreview Start { get; init; } = new();
    public string? Mission { get; init; }
    public string[]? Weapons { get; init; }
    public string? Screen { get; init; }
    public string? Screens { get; init; }
    public string? Patterns { get; init; }
    public string? Screenshot { get; init; }
    public float? ScreenshotDelay { get; init; }

    /// <summary>
    /// Whether nothing is saved. Screenshots, single missions and developers' scenes must neither change the player's profile nor
    /// fail because the game is running.
    /// </summary>
    public bool IsThrowAway =>
        SaveFolder == null && ((Screenshot ?? Mission ?? Screen ?? Screens) != null || Start.IsDevelopment);
}
