namespace Linxi.Server;

/// <summary>The calendar of activities.</summary>
sealed class Activities(CalendarFolder calendar)
{
    readonly List<Activity> activities = calendar.ReadList<Activity>("activities.json");

    public string List(RequestContext context) => Json.Write(activities.Select(activity => activity.Area).Distinct()
        .Select(area => Running(area.ToString(), context.Now)?.Id).OfType<string>());

    public string Describe(RequestContext context)
    {
        var (activity, run) = Find(context.LastId, context.Now);
        return Json.Write(new
        {
            ACT_ID = context.LastId,
            ACT_TYPE = activity.Duel ? "1" : "0",
            ACT_DESCRIBE = activity.Text?.For(context) ?? $"act_{activity.Stage}",
            AREA_ID = activity.Area.ToString(),
            WEAPON_ID = activity.Weapon,
            SCENE_ID = activity.Scene,
            STAGE_FILE_ID = activity.Stage,
            DIFFICULTY = activity.Difficulty.ToString(),
            START_TIME = run.Start.ToString(),
            END_TIME = run.End.ToString(),
            MILESTONE_REWARDS_INFOS = activity.Milestones.Select(row => Row(row.Reward, ("milestoneScore", row.Score))),
            RANK_REWARDS_INFOS = activity.Ranks.Select(row => row.Place > 0
                ? Row(row.Reward, ("rankType", 0), ("rankValue", row.Place))
                : Row(row.Reward, ("rankType", 1), ("rankValue", row.Percent))),
        });
    }

    /// <summary>Finds a run by its ID, whether it is running or has ended.</summary>
    public ActivityRun Find(string id, long now)
    {
        int split = id.LastIndexOf('-');
        return split > 0 && int.TryParse(id[(split + 1)..], out int number)
            && activities.Find(activity => activity.Id == id[..split]) is { } activity
            && activity.When.Begun(number, now) is { } run
            ? new(activity, run)
            : throw new Refusal("there is no such activity");
    }

    public ActivityRun? Running(string area, long now) => In(area, when => when.At(now)).FirstOrDefault();

    public ActivityRun? LastEnded(string area, long now) => In(area, when => when.LastEnded(now)).MaxBy(run => run.Period.End);

    IEnumerable<ActivityRun> In(string area, Func<Schedule, Run?> choose) =>
        from activity in activities
        where activity.Area.ToString() == area
        let run = choose(activity.When)
        where run != null
        select new ActivityRun(activity, run.Value);

    static Dictionary<string, string> Row(Reward reward, params (string Key, int Value)[] head)
    {
        var row = head.ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
        for (int i = 0; i < 4; i++)
        {
            var (kind, info) = reward.Items.ElementAtOrDefault(i);
            row[$"rwd{i + 1}Type"] = kind ?? "";
            row[$"rwd{i + 1}Info"] = info ?? "";
        }
        return row;
    }
}
