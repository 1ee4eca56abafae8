/*
 * Keeps a total and a daily count of minutes in the preferences. BeginDay should run before
 * AddMinute, or the first minute of a new day is added to the old count and then erased.
 */
namespace Linxi.Game;

/// <summary>Counts the minutes played on this save.</summary>
public static class PlayTime
{
    const string TotalKey = "RN_GameTotalTime", TodayKey = "RN_oneDayPlayTime", DateKey = "RN_lastGameDate";

    public static int Total => Preferences.Get(TotalKey, 0);

    public static int Today => Preferences.Get(TodayKey, 0);

    public static void AddMinute()
    {
        Preferences.Set(TotalKey, Total + 1);
        Preferences.Set(TodayKey, Today + 1);
    }

    /// <returns>Whether a new day has begun since the last call.</returns>
    public static bool BeginDay()
    {
        string saved = Preferences.Get(DateKey, "");
        // A missing or unreadable date counts as 1970.
        if (!Clock.TryParse(saved, out var last)) last = DateTime.UnixEpoch;
        var before = last;
        bool isNew = ServerClock.IsNewDay(ref last, ServerClock.Utc);
        // IsNewDay may move the date through the ref parameter; it is written only if it changed.
        if (last != before) Preferences.Set(DateKey, Clock.ToText(last));
        if (isNew) Preferences.Set(TodayKey, 0);
        return isNew;
    }
}
