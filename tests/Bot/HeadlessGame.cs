namespace Linxi.Bot;

/// <summary>The real game with its server, for runs without a window.</summary>
public static class HeadlessGame
{
    public static EngineOptions Options() => GameSetup.Options() with { WebHandler = new ServerConnection() };
}
