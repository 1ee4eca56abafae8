namespace Linxi.Game;

/// <summary>Where the game writes its lines for testers.</summary>
public static class DebugUI
{
    public static void Log(object? obj) => Host.Log.Info(obj?.ToString() ?? "");
}
