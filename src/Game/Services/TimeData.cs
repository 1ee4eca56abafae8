namespace Linxi.Game;

/// <summary>Asks the game server for the time.</summary>
public static class TimeData
{
    static readonly List<Action> successAct = [], failedAct = [];

    public static bool isWorking { get; private set; }

    public static bool isTimeSet => ServerClock.IsSet;

    public static DateTime ApplicationNowTime => ServerClock.Now;

    /// <summary>Calls <paramref name="act"/> once the server's time is set, or <paramref name="fact"/> on failure.</summary>
    public static void Load(Action? act, Action? fact)
    {
        if (!isWorking && isTimeSet)
        {
            act?.Invoke();
            return;
        }
        AddLast(successAct, act);
        AddLast(failedAct, fact);
        if (isWorking) return;
        isWorking = true;
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "q?k=time"), TimeRequestEnd, TimeRequestFailed)
            .Owner.Survive();
    }

    static void TimeRequestEnd(WebTextRequest request)
    {
        if (ServerClock.ParseMilliseconds(request.text) is > 0 and var now)
        {
            ServerClock.Set(now);
            End(successAct);
        }
        else
        {
            Log.Warning("The server's time cannot be read");
            End(failedAct);
        }
    }

    static void TimeRequestFailed(WebTextRequest request)
    {
        Log.Info($"The server's time is unknown: {request.error}");
        End(failedAct);
    }

    // The callbacks may load again, so both lists are empty before the first of them runs.
    static void End(List<Action> callbacks)
    {
        isWorking = false;
        Action[] waiting = [.. callbacks];
        successAct.Clear();
        failedAct.Clear();
        foreach (var callback in waiting)
            callback();
    }

    static void AddLast(List<Action> callbacks, Action? callback)
    {
        if (callback == null) return;
        callbacks.Remove(callback);
        callbacks.Add(callback);
    }
}
