namespace Linxi.Game;

/// <summary>The server's clock. Without a server it follows the local clock and never counts as set.</summary>
public static class TimeData
{
    public static bool isTimeSet => false;

    public static DateTime ApplicationNowTime => NoticeDatas.ApplicationNowTime;

    /// <summary>Calls <paramref name="act"/> once the server's time is set, or <paramref name="fact"/> on failure.</summary>
    public static void Load(Action? act, Action? fact) => (isTimeSet ? act : fact)?.Invoke();
}
