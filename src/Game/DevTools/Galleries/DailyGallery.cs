/*
 * Opens the daily calendar, the tasks and the achievements with chosen counts. Each helper writes
 * its data first and navigates last. States that go further change the data or the open screen
 * afterwards, and those that change data call RefreshAll so that the open menu takes it up.
 */
namespace Linxi.Game;

/// <summary>Daily reward, daily tasks and achievements in each of their states.</summary>
sealed class DailyGallery : StateGallery
{
    /// <summary>
    /// In milliseconds, like the times passed to DailyRewardData: 86,400,000.
    /// </summary>
    const int Day = 24 * 3600_000;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["daily-first"] = () => ShowCalendar(taken: 0),
        ["daily-gun"] = () => ShowCalendar(taken: 9, add: "gold,5;cash,1000"),
        ["daily-taken"] = () => ShowCalendar(taken: 17, isNewDay: false),
        ["daily-seventh"] = () => ShowCalendar(taken: 20),
        ["daily-away"] = () =>
        {
            ShowCalendar(taken: 0);
            var screen = (MenuDailyReward)Menu.INSTANCE!.Top!;
            screen.calendar.Active = false;
            screen.status.Tell("daily_failed", orRetry: screen.Refresh);
        },
        ["daily-waiting"] = () =>
        {
            ShowCalendar(taken: 3, add: "energypackB,1;energypackS,2;gold,5;cash,1000");
            DailyRewardData.Claim();
            // Marks the newest open claim as being sent. Claim must have left one in the list, as
            // ^1 throws on an empty one.
            Claims.Open[^1].isSending = true;
            Menu.INSTANCE!.RefreshAll();
        },
        ["tasks-midway"] = () => ShowTasks(energy: 10, kills: 342, headshots: 71, taken: 3),
        ["tasks-done"] = () =>
        {
            ShowTasks(energy: 12, kills: 900, headshots: 640);
            Array.Fill(Profile.dailyRewardState, 1);
            Menu.INSTANCE!.RefreshAll();
        },
        ["achievements-midway"] = () => ShowAchievements(kills: 640, taken: 4),
        ["achievements-done"] = () => ShowAchievements(kills: 60_000, taken: ProfileAchiveRewardDatas.MaxRows),
    };

    static void ShowCalendar(int taken, bool isNewDay = true, string add = "")
    {
        long now = NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime);
        // A new day is made by passing a time exactly one day back; otherwise that time is the
        // present moment.
        DailyRewardData.Set(taken, isNewDay ? now - Day : now, now);
        DailyRewardData.rewardAdd = add;
        Menu.INSTANCE!.Go("daily");
    }

    static void ShowTasks(int energy, int kills, int headshots, int taken = 0)
    {
        (Profile.dailyEnergyCount, Profile.dailyCount, Profile.dailyHeadshot) = (energy, kills, headshots);
        Array.Clear(Profile.dailyRewardState);
        // Here taken is an index, not a count: 3 marks the fourth entry alone.
        Profile.dailyRewardState[taken] = 1;
        Menu.INSTANCE!.Go("tasks");
    }

    /// <summary>
    /// The other counts follow by integer division: 640 kills give 128 headshots and 12 treble
    /// kills. Here taken is a count, so 4 marks entries 0 to 3.
    /// </summary>
    static void ShowAchievements(int kills, int taken)
    {
        (Profile.killCount, Profile.headshotCount, Profile.trebleKillCount) = (kills, kills / 5, kills / 50);
        Array.Clear(Profile.achivRewardState);
        Array.Fill(Profile.achivRewardState, 1, 0, taken);
        Menu.INSTANCE!.Go("achievements");
    }
}
