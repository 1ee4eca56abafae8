namespace Linxi.Server;

/// <summary>Counts the daily rewards. The game knows their contents.</summary>
sealed class DailyReward(Database database)
{
    public string Read(RequestContext context)
    {
        var (count, last) = Find(context);
        return Json.Write(new { dailyRewardLastTime = last, dailyRewardCount = count, currTime = context.Now });
    }

    public string Claim(RequestContext context)
    {
        if (Day.Count(Find(context).Last, context.Now) < 1) throw new Refusal("today's reward is taken");
        database.Execute($"""
            INSERT INTO daily_rewards (player, count, last) VALUES ({context.Player}, 1, {context.Now})
            ON CONFLICT DO UPDATE SET count = count + 1, last = excluded.last
            """);
        return Reply.Done;
    }

    // A time in the future, from a clock that was ahead, must not block tomorrow's reward.
    (int Count, long Last) Find(RequestContext context)
    {
        database.Execute($"""
            UPDATE daily_rewards SET last = {context.Now} WHERE player = {context.Player} AND last > {context.Now}
            """);
        return database.QueryFirst($"SELECT count, last FROM daily_rewards WHERE player = {context.Player}",
            row => (row.GetInt32(0), row.GetInt64(1)));
    }
}
