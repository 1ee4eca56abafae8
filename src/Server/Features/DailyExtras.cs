namespace Linxi.Server;

/// <summary>Extra goods that are added to the daily reward on some days.</summary>
sealed class DailyExtras(CalendarFolder calendar)
{
    readonly List<DailyExtra> extras = calendar.ReadList<DailyExtra>("daily.json");

    public string Read(RequestContext context)
    {
        var (extra, run) = extras.Running(context.Now).FirstOrDefault();
        return Json.Write(new { rewardString = extra?.Reward.Text ?? "", time = extra == null ? "0_0" : run.ToString() });
    }
}

sealed record DailyExtra(Schedule When, Reward Reward) : IScheduled;
