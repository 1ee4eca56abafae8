using System.Runtime.CompilerServices;

namespace Linxi.Server;

/// <summary>
/// Remembers when players were last here. When the database runs short of room, everything is deleted of those who have long been
/// away: after a month, and after a year if they have ever paid.
/// </summary>
sealed class Visits(Database database)
{
    const long Hour = 3600_000, Day = 24 * Hour, LongAway = 30 * Day, LongestAway = 365 * Day;

    // Visits come last, as they tell who is meant. A month card of somebody who hasn't paid is one that the game has brought along.
    static readonly string[] TablesOfPlayers =
        ["backups", "players", "daily_rewards", "month_cards", "progress", "scores", "visits"];

    long nextCheck;

    /// <summary>A handler of requests by which a player is known to have paid.</summary>
    public static Func<RequestContext, string?> Paying(Func<RequestContext, string?> handler) => context =>
    {
        context.Payer = context.Player;
        return handler(context);
    };

    public bool IsKnown(byte[] player) => database.QueryNumber($"SELECT count(*) FROM visits WHERE player = {player}") > 0;

    /// <param name="hasChanges">Whether the request has stored something; otherwise an unknown player stays unknown.</param>
    public void Note(byte[] player, long now, bool hasChanges, bool hasPaid)
    {
        if (hasChanges) database.Execute($"INSERT OR IGNORE INTO visits (player, last) VALUES ({player}, {now})");
        database.Execute($"UPDATE visits SET last = {now} WHERE player = {player} AND last < {now - Day}");
        if (hasPaid) database.Execute($"UPDATE visits SET paid = 1 WHERE player = {player}");
    }

    /// <summary>Makes room if that is short. Call it with every request; it checks once an hour.</summary>
    public void MakeRoom(long now)
    {
        if (now < nextCheck) return;
        nextCheck = now + Hour;
        using var change = database.Begin();
        if (!database.IsShortOfRoom) return;

        long since = now - LongAway;
        foreach (string table in TablesOfPlayers)
        {
            string sql = $"DELETE FROM {table} WHERE player IN (SELECT player FROM visits WHERE last < {{0}} AND NOT paid OR last < {{1}})";
            database.Execute(FormattableStringFactory.Create(sql, since, now - LongestAway));
        }
        database.Execute($"DELETE FROM receipts WHERE time < {since}");
        database.Execute($"DELETE FROM verifications WHERE due < {since}");
        change.Commit();
    }
}
