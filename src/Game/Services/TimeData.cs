namespace Linxi.Game;

/// <summary>The server's clock. With no server to ask, it runs on from this machine's calendar and never counts as set.</summary>
public static class TimeData
{
    public static bool isTimeSet => false;

    public static DateTime ApplicationNowTime => NoticeDatas.ApplicationNowTime;

    /// <summary>Asks for the server's time, then calls <paramref name="act"/>, or <paramref name="fact"/> when none came.</summary>
    public static void Load(Action? act, Action? fact) => (isTimeSet ? act : fact)?.Invoke();
}
