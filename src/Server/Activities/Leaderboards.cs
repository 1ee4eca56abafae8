namespace Linxi.Server;

/// <summary>
/// The leaderboards of each run of an activity, and of each area over all runs. The earlier of two equal scores ranks higher.
/// </summary>
sealed class Leaderboards(Database database, Activities activities)
{
    const int Shown = 100;

    public string Current(RequestContext context) => List(activities.Find(context.LastId, context.Now));

    public string Previous(RequestContext context) =>
        activities.LastEnded(context.LastId, context.Now) is { } run ? List(run) : "[]";

    public string AllTime(RequestContext context) => List(context.LastId, context.LastId, isTimed: false);

    public string OwnAllTime(RequestContext context)
    {
        var (best, rank) = Standing(activities.Find(context.FirstId, context.Now).Area, context.Player);
        return $"{best}_{rank}";
    }

    /// <summary>
    /// The number of players in the current or last run. The game shows shares of it during the run, so it is at least one.
    /// </summary>
    public string PlayerNumber(RequestContext context)
    {
        var run = activities.Running(context.LastId, context.Now) ?? activities.LastEnded(context.LastId, context.Now);
        return Math.Max(1, run == null ? 0 : CountPlayers(run.Id)).ToString();
    }

    public int CountPlayers(string board) => (int)database.QueryNumber($"SELECT count(*) FROM scores WHERE board = {board}");

    /// <summary>The player's best score and rank; zeros without a score.</summary>
    public (int Best, int Rank) Standing(string board, byte[] player)
    {
        var (best, reached) = database.QueryFirst($"SELECT best, reached FROM scores WHERE board = {board} AND player = {player}",
            row => (row.GetInt32(0), row.GetInt64(1)));
        if (reached == 0) return default;
        long better = database.QueryNumber($"SELECT count(*) FROM scores WHERE board = {board} AND best > {best}");
        long earlier = database.QueryNumber($"""
            SELECT count(*) FROM scores
            WHERE board = {board} AND best = {best} AND (reached < {reached} OR reached = {reached} AND player < {player})
            """);
        return (best, (int)(better + earlier) + 1);
    }

    public void Enter(string board, byte[] player, int score, long now) => database.Execute($"""
        INSERT INTO scores (board, player, best, reached) VALUES ({board}, {player}, {score}, {now})
        ON CONFLICT DO UPDATE SET best = excluded.best, reached = excluded.reached WHERE excluded.best > best
        """);

    /// <summary>Takes everybody of that name off all boards, and returns the number of rows.</summary>
    public long Remove(string name)
    {
        long before = database.Changes;
        database.Execute($"DELETE FROM scores WHERE player IN (SELECT player FROM players WHERE name = {name})");
        return database.Changes - before;
    }

    string List(ActivityRun run) => List(run.Id, run.Area, isTimed: true);

    string List(string board, string area, bool isTimed) => Json.Write(Top(board).Select((row, index) => new
    {
        areaId = area,
        playerIdLeast = 0,
        playerIdMost = 0,
        playerName = row.Name,
        rankValue = index + 1,
        score = row.Best,
        time = isTimed ? row.Reached : (long?)null,
    }));

    List<(string Name, int Best, long Reached)> Top(string board) => database.Query($"""
        SELECT name, best, reached FROM scores JOIN players USING (player)
        WHERE board = {board} ORDER BY best DESC, reached, player LIMIT {Shown}
        """, row => (row.GetString(0), row.GetInt32(1), row.GetInt64(2)));
}
