namespace Linxi.Server;

/// <summary>The month card: thirty gifts, one for each day since the purchase. Missed days can be claimed later.</summary>
sealed class MonthCard(Database database)
{
    const int Gifts = 30, MostGifts = 100_000;

    public string Read(RequestContext context)
    {
        var (bought, total, taken) = Find(context);
        return Json.Write(new
        {
            boughtTime = bought,
            leastDayCount = total - taken,
            totalCount = total,
            playerIdLeast = 0,
            playerIdMost = 0,
        });
    }

    /// <summary>Sells a card. A running card keeps its first day and lasts longer.</summary>
    public string Buy(RequestContext context)
    {
        TakeOver(context);
        database.Execute($"""
            INSERT INTO month_cards (player, bought, total, taken) VALUES ({context.Player}, {context.Now}, {Gifts}, 0)
            ON CONFLICT DO UPDATE SET total = total + excluded.total
            """);
        return Reply.Done;
    }

    public string Claim(RequestContext context)
    {
        TakeOver(context);
        var (bought, total, taken) = Find(context);
        if (total == 0) throw new Refusal("there is no card");
        if (Day.Count(bought, context.Now) + 1 <= taken) throw new Refusal("today's gift is taken");

        if (taken + 1 == total) database.Execute($"DELETE FROM month_cards WHERE player = {context.Player}");
        else database.Execute($"UPDATE month_cards SET taken = taken + 1 WHERE player = {context.Player}");
        return Reply.Done;
    }

    /// <summary>
    /// Registers the player's card if this server doesn't know it: because its database was lost, or the card was bought at another
    /// server. The body names the first day, the gifts taken and all gifts.
    /// </summary>
    void TakeOver(RequestContext context)
    {
        if (context.Text.Split(',') is not [var first, var gone, var all]
            || !long.TryParse(first, out long bought) || !int.TryParse(gone, out int taken) || !int.TryParse(all, out int total)
            || bought <= 0 || taken < 0 || total <= taken || total > MostGifts) return;
        database.Execute($"""
            INSERT OR IGNORE INTO month_cards (player, bought, total, taken) VALUES ({context.Player}, {bought}, {total}, {taken})
            """);
    }

    // As with the daily reward, a time in the future must not block the gifts.
    (long Bought, int Total, int Taken) Find(RequestContext context)
    {
        database.Execute($"""
            UPDATE month_cards SET bought = {context.Now} WHERE player = {context.Player} AND bought > {context.Now}
            """);
        return database.QueryFirst($"SELECT bought, total, taken FROM month_cards WHERE player = {context.Player}",
            row => (row.GetInt64(0), row.GetInt32(1), row.GetInt32(2)));
    }
}
