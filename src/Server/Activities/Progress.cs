namespace Linxi.Server;

/// <summary>The players' tries and scores in activities, and the milestones that their total scores have reached.</summary>
sealed class Progress(Database database, Activities activities, Leaderboards boards, Players players, bool takesEarlyScores)
{
    /// <summary>A repeated request within this time is the same try: the game got no reply and asked again.</summary>
    const long SameTry = 30_000;

    public string Read(RequestContext context)
    {
        var run = activities.Find(context.FirstId, context.Now);
        var entry = Find(run, context.Player);
        var (best, rank) = boards.Standing(run.Id, context.Player);
        return Json.Write(new
        {
            activityId = run.Id,
            countTimes = entry.Tries,
            highestScore = best,
            lastTime = entry.Last,
            milestoneRewardState = string.Join('_', run.Activity.Milestones.Select((_, index) => entry.Has(index) ? 'c' : 'g')),
            rankRewardState = entry.Rewarded ? "c" : "g",
            totalScore = entry.Total,
            currTime = context.Now.ToString(),
            selfRank = rank.ToString(),
        });
    }

    /// <summary>Starts a try. The game itself enforces the wait between two tries, which players can skip for gems.</summary>
    public string Start(RequestContext context)
    {
        var run = Running(context);
        database.Execute($"""
            INSERT INTO progress (run, player, tries, last, open) VALUES ({run.Id}, {context.Player}, 1, {context.Now}, 1)
            ON CONFLICT DO UPDATE SET tries = tries + 1, last = excluded.last, open = 1
            WHERE NOT open OR last NOT BETWEEN {context.Now - SameTry} AND {context.Now}
            """);
        return Reply.Done;
    }

    /// <summary>Ends a try with the body "name:score". A result that is sent again changes nothing.</summary>
    public string Finish(RequestContext context)
    {
        var entry = Find(activities.Find(context.FirstId, context.Now), context.Player);
        if (entry.Tries == 0) throw new Refusal("there was no try");
        if (!entry.Open) return Reply.Done;

        var run = Running(context);
        int split = context.Text.LastIndexOf(':');
        if (!int.TryParse(context.Text[(split + 1)..], out int score) || score < 0 || score > run.Activity.MaxScore)
            throw new Refusal("no such score is possible");

        // The clock may have been put back since the try began.
        if (!takesEarlyScores && entry.Last <= context.Now && !run.Activity.Allows(score, context.Now - entry.Last))
            throw new Refusal("no such score is possible so soon");

        database.Execute($"""
            UPDATE progress SET open = 0, total = min(total + {score}, {int.MaxValue})
            WHERE run = {run.Id} AND player = {context.Player}
            """);
        players.Name(context.Player, context.Text[..Math.Max(0, split)]);
        // A score of 0 isn't ranked.
        if (score == 0) return Reply.Done;
        boards.Enter(run.Id, context.Player, score, context.Now);
        boards.Enter(run.Area, context.Player, score, context.Now);
        return Reply.Done;
    }

    /// <summary>Claims a milestone. The body is its index and ":c".</summary>
    public string ClaimMilestone(RequestContext context)
    {
        var run = activities.Find(context.FirstId, context.Now);
        var entry = Find(run, context.Player);
        if (!context.Text.EndsWith(":c") || !int.TryParse(context.Text[..^2], out int index)
            || run.Activity.Milestones.ElementAtOrDefault(index) is not { } milestone)
            throw new Refusal("there is no such milestone");
        if (entry.Total < milestone.Score) throw new Refusal("the milestone isn't reached");
        if (entry.Has(index)) throw new Refusal("the milestone is claimed");

        database.Execute($"""
            UPDATE progress SET milestones = milestones | {1L << index} WHERE run = {run.Id} AND player = {context.Player}
            """);
        return Reply.Done;
    }

    public ProgressRecord Find(ActivityRun run, byte[] player) => database.QueryFirst($"""
        SELECT tries, last, open, total, milestones, rewarded FROM progress WHERE run = {run.Id} AND player = {player}
        """, row => new ProgressRecord(
            row.GetInt32(0), row.GetInt64(1), row.GetBoolean(2), row.GetInt32(3), row.GetInt64(4), row.GetBoolean(5)));

    public void SetRewarded(ActivityRun run, byte[] player) =>
        database.Execute($"UPDATE progress SET rewarded = 1 WHERE run = {run.Id} AND player = {player}");

    ActivityRun Running(RequestContext context)
    {
        var run = activities.Find(context.FirstId, context.Now);
        return run.IsOpen(context.Now) ? run : throw new Refusal("the activity has ended");
    }
}

/// <param name="Milestones">Bit i is set once milestone i has been claimed.</param>
readonly record struct ProgressRecord(int Tries, long Last, bool Open, int Total, long Milestones, bool Rewarded)
{
    public bool Has(int milestone) => (Milestones >> milestone & 1) != 0;
}
