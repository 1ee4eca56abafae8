namespace Linxi.Game;

/// <summary>Notes on how the game is played. They go into the log and never leave this machine.</summary>
public static class RecordUtil
{
    /// <summary>The name under which the running mission's start was recorded; empty when it was not.</summary>
    public static string StartLevelName = "";

    public static void recordEvent(string type, object? data = null) => Log.Info($"RECORD,{type},{data}");
}
