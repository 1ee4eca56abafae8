namespace Linxi.Game;

/// <summary>Gameplay analytics. The events are only written to the local log.</summary>
public static class RecordUtil
{
    /// <summary>The name with which the start of the current mission was recorded, or empty.</summary>
    public static string StartLevelName = "";

    public static void recordEvent(string type, object? data = null) => Log.Info($"RECORD,{type},{data}");
}
