namespace Linxi.Game;

/// <summary>The server's clock. Until a server has answered it follows the local one, and doesn't count as set.</summary>
public static class TimeData
{
    const float FreshSeconds = 600;

    static readonly List<Action> successAct = [], failedAct = [];
    static double lastSetTime = double.NegativeInfinity;

    /// <summary>A server has told the time in the last ten minutes.</summary>
    public static bool isTimeSet => Clock.Uptime - lastSetTime <= FreshSeconds;

    public static bool isWorking { get; private set; }

    public static DateTime ApplicationNowTime => NoticeDatas.ApplicationNowTime;

    public static DateOnly Today => DayOf(ApplicationNowTime);

    /// <summary>The same clock in UTC, for dates that are saved.</summary>
    public static DateTime Utc =>
        DateTime.SpecifyKind(ApplicationNowTime.AddHours(-NoticeDatas.UtcOffsetHours), DateTimeKind.Utc);

    /// <summary>
    /// The day of a time: midnight is at UTC+8, for every player and every feature. Saved dates are in UTC; those of the
    /// server's clock have no zone and are at UTC+8 already.
    /// </summary>
    public static DateOnly DayOf(DateTime time) =>
        DateOnly.FromDateTime(time.Kind == DateTimeKind.Utc ? time.AddHours(NoticeDatas.UtcOffsetHours) : time);

    /// <summary>
    /// Whether a day has begun since <paramref name="last"/>, which then becomes now. So does a time in the future, from a
    /// clock that was ahead; that is no new day.
    /// </summary>
    public static bool IsNewDay(ref DateTime last, DateTime now)
    {
        bool isNew = DayOf(last) < DayOf(now);
        if (isNew || last > now) last = now;
        return isNew;
    }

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
        if (NoticeDatas.ParseMilliSecond(request.text) is > 0 and var now)
        {
            NoticeDatas.ApplicationLaunchTime = NoticeDatas.GetApplicationDate(now - (long)(Clock.Uptime * 1000));
            lastSetTime = Clock.Uptime;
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
