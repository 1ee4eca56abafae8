namespace Linxi.Game;

/// <summary>The server's clock. With no server to ask, it runs on from this machine's calendar and never counts as set.</summary>
public static class TimeData
{
    public static bool isTimeSet => false;

    public static DateTime ApplicationNowTime => NoticeDatas.ApplicationNowTime;

    /// <summary>Calls <paramref name="act"/> with the server's time set, or <paramref name="fact"/> when none came.</summary>
    public static void Load(Action? act, Action? fact) => (isTimeSet ? act : fact)?.Invoke();
}
