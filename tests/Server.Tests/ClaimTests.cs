using Microsoft.Data.Sqlite;
using static Linxi.Server.Tests.TestServer;

namespace Linxi.Server.Tests;

public sealed class ClaimTests
{
    const string TakenToday = "error today's reward is taken";

    [Fact]
    public void Of_fifty_claims_for_one_reward_one_is_paid()
    {
        using var server = new TestServer();
        var replies = new string[50];
        Parallel.For(0, replies.Length, index => replies[index] = server.Get("i?k=dlyrwd", Player, $"claim-{index}"));
        Assert.Single(replies, "done");
        Assert.Equal(49, replies.Count(reply => reply == TakenToday));
    }

    [Fact]
    public void A_claim_that_is_sent_again_gets_its_first_reply_and_changes_nothing()
    {
        using var server = new TestServer();
        for (int i = 0; i < 3; i++) Assert.Equal("done", server.Post("i?k=buymcard", Player, " ", "card"));
        Assert.Contains("\"totalCount\":30", server.Get("q?k=recordmcard", Player));

        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "monday"));
        Assert.Equal(TakenToday, server.Get("i?k=dlyrwd", Player, "refused"));
        server.Now += TimeSpan.FromDays(1);
        // The game has given up this claim long ago, so nobody would get its reward.
        Assert.Equal(TakenToday, server.Get("i?k=dlyrwd", Player, "refused"));
        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "tuesday"));
        Assert.Contains("\"dailyRewardCount\":2", server.Get("q?k=dlyrwd", Player));

        // The same id of another player is a claim of its own.
        Assert.Equal("done", server.Get("i?k=dlyrwd", Other, "monday"));
    }

    [Fact]
    public void A_day_begins_at_midnight_in_China()
    {
        using var server = new TestServer { Now = new(2026, 3, 14, 15, 59, 59, TimeSpan.Zero) };
        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "a"));
        server.Now += TimeSpan.FromSeconds(1);
        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "b"));
    }

    [Fact]
    public void A_clock_that_was_ahead_locks_nobody_out()
    {
        using var server = new TestServer { Now = Saturday.AddYears(3) };
        server.Get("i?k=dlyrwd", Player, "ahead");
        server.Post("i?k=buymcard", Player, " ", "card");

        server.Now = Saturday;
        Assert.Equal(TakenToday, server.Get("i?k=dlyrwd", Player, "today"));
        Assert.Equal("done", server.Post("q?k=rewardmcard", Player, "  ", "gift-1"));
        server.Now = Saturday.AddDays(1);
        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "tomorrow"));
        Assert.Equal("done", server.Post("q?k=rewardmcard", Player, "  ", "gift-2"));
    }

    [Fact]
    public void A_month_card_pays_for_missed_days_and_ends_with_its_last_gift()
    {
        using var server = new TestServer();
        server.Post("i?k=buymcard", Player, " ", "card");
        server.Now += TimeSpan.FromDays(45);
        for (int gift = 1; gift <= 30; gift++)
            Assert.Equal("done", server.Post("q?k=rewardmcard", Player, "  ", $"gift-{gift}"));
        Assert.Equal("error there is no card", server.Post("q?k=rewardmcard", Player, "  ", "gift-31"));
        Assert.Contains("\"boughtTime\":0,\"leastDayCount\":0,\"totalCount\":0", server.Get("q?k=recordmcard", Player));
    }

    [Fact]
    public void A_claim_brings_along_a_card_that_the_server_does_not_know()
    {
        using var server = new TestServer();
        long friday = Saturday.AddDays(-1).ToUnixTimeMilliseconds();
        foreach (string nonsense in new[] { "0,0,30", "1,30,30", "1,-1,30", "1,0,2147483647", "1,0", "x,0,30" })
            Assert.Equal("error there is no card", server.Post("q?k=rewardmcard", Player, "  " + nonsense, "nonsense"));

        string card = $"  {friday},0,30";
        Assert.Equal("done", server.Post("q?k=rewardmcard", Player, card, "gift-1"));
        Assert.Equal("done", server.Post("q?k=rewardmcard", Player, card, "gift-2"));
        Assert.Equal("error today's gift is taken", server.Post("q?k=rewardmcard", Player, card, "gift-3"));
        Assert.Contains($"\"boughtTime\":{friday},\"leastDayCount\":28", server.Get("q?k=recordmcard", Player));
    }

    [Fact]
    public void A_claim_that_cannot_be_written_is_paid_later()
    {
        using var folder = new TempFolder();
        using var server = new TestServer(folder["server.db"]);
        using (var intruder = new SqliteConnection($"Data Source={folder["server.db"]};Pooling=false"))
        {
            intruder.Open();
            using var hold = intruder.BeginTransaction();
            Assert.Equal(503, server.Answer("GET", Address("i?k=dlyrwd", Player), claim: "a").Status);
        }
        Assert.StartsWith("GET i dlyrwd: ", Assert.Single(server.Faults));
        Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "a"));
    }

    [Fact]
    public void A_damaged_database_is_set_aside_and_a_new_one_begun()
    {
        using var folder = new TempFolder();
        using (var server = new TestServer(folder["server.db"])) server.Get("i?k=dlyrwd", Player, "a");
        byte[] garbage = new byte[5000];
        File.WriteAllBytes(folder["server.db"], garbage);

        using (var server = new TestServer(folder["server.db"])) Assert.Equal("done", server.Get("i?k=dlyrwd", Player, "b"));
        Assert.Equal(garbage, File.ReadAllBytes(folder["server.db.damaged1"]));
    }
}
