using Linxi.Desktop;

namespace Linxi.Bot;

/// <summary>The real game with its built-in server, for runs without a window.</summary>
public static class HeadlessGame
{
    public static EngineOptions Options() => GameSetup.Options() with { WebHandler = new BuiltInServer() };
}
