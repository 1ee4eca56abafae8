/*
 * Tests the scoreboards and rewards of activities that run for a limited time, through the
 * requests a client sends. The tests set server.Now to move the clock, and seven days turn
 * bridge-9 into bridge-10. Play opens a try and then posts a score for it, in that order, because
 * a score without an open try is refused. Names and Rewards turn the JSON answers into short
 * strings to compare.
 */
using System.Text.Json;
using static Linxi.Server.Tests.TestServer;

namespace Linxi.Server.Tests;

public sealed class ActivityTests
{
    [Fact]
    public void The_best_scores_stand_first_and_the_earlier_wins_a_tie()
    {
        using var server = new TestServer();
        Play(server, "a", 800, 500);
        Play(server, "b", 900);
        Play(server, "c", 900);
        Play(server, "d", 100, 800);
        Play(server, "nothing", 0);

        // Only the best score counts here: "d" has 800 from the second try and stands behind "a",
        // who had 800 earlier. The 0 of "nothing" earns no place and is not counted among the 4
        // players.
        Assert.Equal(["b", "c", "a", "d"], Names(server.Get("q?k=rk", "bridge-9")));
        Assert.Equal("800_4", server.Get("q?k=slftrk", "bridge-9_d"));
        Assert.Equal("4", server.Get("q?k=playerNum", "0"));
        Assert.Contains("\"highestScore\":800,", server.Get("q?k=record", "bridge-9_a"));
        Assert.Contains("\"totalScore\":1300,", server.Get("q?k=record", "bridge-9_a"));

        server.Now += TimeSpan.FromDays(7);
        Play(server, "e", 850);
        Assert.Equal(["e"], Names(server.Get("q?k=rk", "bridge-10")));
        Assert.Equal(["b", "c", "a", "d"], Names(server.Get("q?k=prk", "0")));
        // This board joins the runs, so the 850 of "e" falls between the 900s and the 800s of the
        // week before.
        Assert.Equal(["b", "c", "e", "a", "d"], Names(server.Get("q?k=trk", "0")));
    }

    [Fact]
    public void A_place_pays_once_when_the_activity_is_over()
    {
        using var server = new TestServer();
        Play(server, "first", 3000);
        Play(server, "second", 2000);
        Play(server, "third", 1500);
        Play(server, "idle", 999);

        // Nothing is offered while the run is still open, even to the leader.
        Assert.Equal([], Rewards(server, "first"));
        server.Now += TimeSpan.FromDays(7);
        Assert.Equal(["gold,100", "texture,M21"], Rewards(server, "first"));
        Assert.Equal(["gold,20"], Rewards(server, "second"));
        Assert.Equal([], Rewards(server, "third"));
        Assert.Equal([], Rewards(server, "idle"));

        Assert.Equal("done gold,100;texture,M21", server.Get("i?k=urwd", "0_first", "a"));
        Assert.Equal([], Rewards(server, "first"));
        // The last argument tells one claim from another. A new one finds the reward already paid,
        // and "idle" has none to claim.
        Assert.StartsWith("error", server.Get("i?k=urwd", "0_first", "b"));
        Assert.StartsWith("error", server.Get("i?k=urwd", "0_idle", "c"));
    }

    [Fact]
    public void A_claim_that_comes_after_the_next_run_names_what_that_one_pays()
    {
        using var server = new TestServer();
        Play(server, "late", 3000);
        server.Now += TimeSpan.FromDays(7);
        Assert.Equal(["gold,100", "texture,M21"], Rewards(server, "late"));
        // "late" won the first run without claiming and now comes second, so the claim below pays
        // the 20 of the newer run and not the 100 of the older.
        foreach (var (player, score) in new[] { ("first", 3000), ("late", 2000), ("third", 5), ("fourth", 5) })
            Play(server, player, score);
        server.Now += TimeSpan.FromDays(7);
        Assert.Equal("done gold,20", server.Get("i?k=urwd", "0_late", "on-its-way-for-a-week"));
        // The same claim sent again gets the same answer, so a client that lost the first one can
        // repeat it. A claim under another name is refused.
        Assert.Equal("done gold,20", server.Get("i?k=urwd", "0_late", "on-its-way-for-a-week"));
        Assert.StartsWith("error", server.Get("i?k=urwd", "0_late", "another"));
    }

    [Fact]
    public void A_score_needs_an_open_try_of_a_running_activity()
    {
        using var server = new TestServer();
        string Finish(string score, string id = "bridge-9") => server.Post("i?k=uldsc", $"{id}_{Player}", $"Li:{score}");

        Assert.StartsWith("error", Finish("10"));
        Assert.StartsWith("error", server.Get("i?k=cd", $"bridge-8_{Player}"));
        server.Get("i?k=cd", $"bridge-9_{Player}");
        // A second request while a try is open starts no new one, so countTimes stays at 1.
        server.Get("i?k=cd", $"bridge-9_{Player}");
        Assert.Contains("\"countTimes\":1,", server.Get("q?k=record", $"bridge-9_{Player}"));
        // Below zero, too high, not plain digits, empty, and too large for 32 bits.
        foreach (string impossible in new[] { "-1", "5001", "1e3", "", "99999999999" })
            Assert.StartsWith("error", Finish(impossible));
        server.Now += TimeSpan.FromDays(7);
        // The try was opened in time, but the run is over, so even a possible score is refused and
        // the board stays empty.
        Assert.StartsWith("error", Finish("10"));
        Assert.Equal("[]", server.Get("q?k=rk", "bridge-9"));
    }

    [Fact]
    public void A_score_takes_its_time_its_name_is_decent_and_an_operator_can_take_it_off()
    {
        using var server = new TestServer { Now = new(2026, 2, 3, 12, 0, 0, TimeSpan.FromHours(8)) };
        string Finish(string player, string name, int score) => server.Post("i?k=uldsc", $"old-roofs-0_{player}", $"{name}:{score}");

        foreach (string player in new[] { "a", "b", "c" }) server.Get("i?k=cd", $"old-roofs-0_{player}");
        Assert.Equal("error no such score is possible so soon", Finish("a", "Ann", 100_000));
        server.Now += TimeSpan.FromSeconds(50);
        // 50 seconds allow 50,000 points, or 1,000 a second, so one more is refused. The refusal
        // leaves the try open, and the next line can still finish it.
        Assert.StartsWith("error", Finish("a", "Ann", 50_001));
        Assert.Equal("done", Finish("a", "Ann", 50_000));
        // An indecent name is replaced as a whole, while its score keeps its place on the board.
        Assert.Equal("done", Finish("b", "Mr Goddamn", 300));
        Assert.Equal("done", Finish("c", "大坏蛋", 200));
        Assert.Equal(["Ann", "***", "***"], Names(server.Get("q?k=rk", "old-roofs-0")));

        Assert.Equal(2, server.Server.RemoveFromBoards("Ann"));
        Assert.Equal(["***", "***"], Names(server.Get("q?k=trk", "4")));
    }

    [Fact]
    public void The_next_run_begins_while_the_server_is_away()
    {
        // Declared first, the folder is disposed last, after the server that keeps its database in
        // it.
        using var folder = new TempFolder();
        using (var server = new TestServer(folder["players.db"]))
        {
            Play(server, "first", 3000);
            Play(server, "second", 2000);
        }
        // Nobody asked the first server anything after its run had ended, so this one has to rank
        // and pay that run from the stored scores, and begin the new one with a total of 0.
        using var later = new TestServer(folder["players.db"]) { Now = Saturday.AddDays(7) };
        Assert.Equal(["first", "second"], Names(later.Get("q?k=prk", "0")));
        Assert.Equal(["gold,100", "texture,M21"], Rewards(later, "first"));
        Assert.Contains("\"totalScore\":0,", later.Get("q?k=record", "bridge-10_first"));

        // Whoever comes a run too late has missed his reward.
        later.Now += TimeSpan.FromDays(7);
        Assert.Equal([], Rewards(later, "first"));
    }

    [Fact]
    public void At_any_moment_of_two_years_three_activities_let_the_player_in()
    {
        // In milliseconds: one hour and ten seconds. A run with less time left is not counted as
        // letting the player in.
        const long LastEntry = 3_610_000;
        using var server = new TestServer(calendar: Path.Combine(AppContext.BaseDirectory, "Shipped"));
        var start = new DateTimeOffset(2026, 3, 1, 0, 0, 0, TimeSpan.FromHours(8));
        var played = new HashSet<string>();
        // For a run that ends at midnight, 22.9 leaves 1.1 hours and still counts, while 23.5
        // leaves half an hour and does not.
        foreach (int day in Enumerable.Range(0, 2 * 365))
            foreach (double hour in new[] { 0, 22.9, 23.5 })
            {
                server.Now = start.AddDays(day).AddHours(hour);
                var running = JsonDocument.Parse(server.Get("q?k=activityInfo")).RootElement.EnumerateArray()
                    .Select(id => JsonDocument.Parse(server.Get("q?k=actInfo", id.GetString()!)).RootElement).ToList();
                // No two running activities may share an area.
                Assert.Equal(running.Count,
                    running.Select(activity => activity.GetProperty("AREA_ID").GetString()).Distinct().Count());
                Assert.InRange(running.Count(activity => Ends(activity) - LastEntry > server.Now.ToUnixTimeMilliseconds()), 3, 5);
                played.UnionWith(running.Select(activity => activity.GetProperty("STAGE_FILE_ID").GetString()!));
            }
        Assert.Equal(6, played.Count);

        static long Ends(JsonElement activity) => long.Parse(activity.GetProperty("END_TIME").GetString()!);
    }

    static void Play(TestServer server, string player, params int[] scores)
    {
        // Trimming leaves a bare id only while exactly one activity is running, as in
        // ["bridge-9"].
        string activity = server.Get("q?k=activityInfo").Trim('[', ']', '"');
        foreach (int score in scores)
        {
            // The minute gives equal scores different times, which decides ties, and lets enough
            // time pass for the score to be possible.
            server.Now += TimeSpan.FromMinutes(1);
            Assert.Equal("done", server.Get("i?k=cd", $"{activity}_{player}"));
            Assert.Equal("done", server.Post("i?k=uldsc", $"{activity}_{player}", $"{player}:{score}"));
        }
    }

    static string[] Names(string board) =>
        [.. JsonDocument.Parse(board).RootElement.EnumerateArray().Select(row => row.GetProperty("playerName").GetString()!)];

    static string[] Rewards(TestServer server, string player)
    {
        // historyRewards is a string that itself holds JSON, so it is parsed a second time.
        var record = JsonDocument.Parse(server.Get("q?k=playerPreInfo", $"0_{player}")).RootElement;
        return [.. JsonDocument.Parse(record.GetProperty("historyRewards").GetString()!).RootElement.EnumerateArray()
            .Select(item => $"{item.GetProperty("rewardType").GetString()},{item.GetProperty("rewardInfo").GetString()}")];
    }
}
