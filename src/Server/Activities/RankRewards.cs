namespace Linxi.Server;

/// <summary>
/// Rewards for a place in an area's last activity, granted once to each player who has reached its first milestone.
/// </summary>
sealed class RankRewards(Activities activities, Leaderboards boards, Progress progress)
{
    const int SummaryAreas = 4;

    public string Read(RequestContext context)
    {
        var run = activities.LastEnded(context.FirstId, context.Now);
        var (best, rank) = run == null ? default : boards.Standing(run.Id, context.Player);
        return Json.Write(new
        {
            areaId = context.FirstId,
            historyRewards = Json.Write(
                Unclaimed(run, context.Player).Select(item => new { rewardType = item.Kind, rewardInfo = item.Info })),
            playerIdLeast = 0,
            playerIdMost = 0,
            preActivityId = run?.Id ?? "",
            preRank = rank,
            preScore = best,
            preScoreTotal = run == null ? 0 : progress.Find(run, context.Player).Total,
        });
    }

    /// <summary>
    /// Claims the reward. The reply names the goods, since a delayed claim may arrive after another
    /// run has ended, with other rewards.
    /// </summary>
    public string Claim(RequestContext context)
    {
        var run = activities.LastEnded(context.FirstId, context.Now);
        var reward = Unclaimed(run, context.Player);
        if (run == null || reward.Count == 0) throw new Refusal("there is no reward to claim");
        progress.SetRewarded(run, context.Player);
        return $"{Reply.Done} {string.Join(';', reward.Select(item => $"{item.Kind},{item.Info}"))}";
    }

    /// <summary>An empty summary. The game asks for one without naming the player.</summary>
    public static string Summary()
    {
        var record = new Dictionary<string, string> { ["playerId"] = "", ["playerName"] = "" };
        for (int area = 0; area < SummaryAreas; area++)
        {
            record[$"historyArea{area}Rewards"] = "[]";
            foreach (string figure in new[] { "Rank", "Score", "TotalScore" }) record[$"preArea{area}{figure}"] = "0";
        }
        return Json.Write(new[] { record });
    }

    List<(string Kind, string Info)> Unclaimed(ActivityRun? run, byte[] player)
    {
        if (run == null) return [];
        var entry = progress.Find(run, player);
        var (_, rank) = boards.Standing(run.Id, player);
        if (rank == 0 || entry.Rewarded || entry.Total < run.Activity.Milestones.FirstOrDefault()?.Score) return [];
        int players = boards.CountPlayers(run.Id);
        return run.Activity.Ranks.Find(band => band.Holds(rank, players))?.Reward.Items ?? [];
    }
}
