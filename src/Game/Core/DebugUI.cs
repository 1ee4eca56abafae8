namespace Linxi.Game;

/// <summary>Log output for testers.</summary>
public static class DebugUI
{
    public static void Log(object? obj) => Host.Log.Info(obj?.ToString() ?? "");
}
