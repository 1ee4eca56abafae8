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

        Assert.Equal(["b", "c", "a", "d"], Names(server.Get("q?k=rk", "bridge-9")));
        Assert.Equal("800_4", server.Get("q?k=slftrk", "bridge-9_d"));
        Assert.Equal("4", server.Get("q?k=playerNum", "0"));
        Assert.Contains("\"highestScore\":800,", server.Get("q?k=record", "bridge-9_a"));
        Assert.Contains("\"totalScore\":1300,", server.Get("q?k=record", "bridge-9_a"));

        server.Now += TimeSpan.FromDays(7);
        Play(server, "e", 850);
        Assert.Equal(["e"], Names(server.Get("q?k=rk", "bridge-10")));
        Assert.Equal(["b", "c", "a", "d"], Names(server.Get("q?k=prk", "0")));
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

        Assert.Equal([], Rewards(server, "first"));
        server.Now += TimeSpan.FromDays(7);
        Assert.Equal(["gold,100", "texture,M21"], Rewards(server, "first"));
        Assert.Equal(["gold,20"], Rewards(server, "second"));
        Assert.Equal([], Rewards(server, "third"));
        Assert.Equal([], Rewards(server, "idle"));

        Assert.Equal("done", server.Get("i?k=urwd", "0_first", "a"));
        Assert.Equal([], Rewards(server, "first"));
        Assert.StartsWith("error", server.Get("i?k=urwd", "0_first", "b"));
        Assert.StartsWith("error", server.Get("i?k=urwd", "0_idle", "c"));
    }

    [Fact]
    public void A_score_needs_an_open_try_of_a_running_activity()
    {
        using var server = new TestServer();
        string Finish(string score, string id = "bridge-9") => server.Post("i?k=uldsc", $"{id}_{Player}", $"Li:{score}");

        Assert.StartsWith("error", Finish("10"));
        Assert.StartsWith("error", server.Get("i?k=cd", $"bridge-8_{Player}"));
        server.Get("i?k=cd", $"bridge-9_{Player}");
        server.Get("i?k=cd", $"bridge-9_{Player}");
        Assert.Contains("\"countTimes\":1,", server.Get("q?k=record", $"bridge-9_{Player}"));
        foreach (string impossible in new[] { "-1", "5001", "1e3", "", "99999999999" })
            Assert.StartsWith("error", Finish(impossible));
        server.Now += TimeSpan.FromDays(7);
        Assert.StartsWith("error", Finish("10"));
        Assert.Equal("[]", server.Get("q?k=rk", "bridge-9"));
    }

    static void Play(TestServer server, string player, params int[] scores)
    {
        string activity = server.Get("q?k=activityInfo").Trim('[', ']', '"');
        foreach (int score in scores)
        {
            server.Now += TimeSpan.FromMinutes(1);
            Assert.Equal("done", server.Get("i?k=cd", $"{activity}_{player}"));
            Assert.Equal("done", server.Post("i?k=uldsc", $"{activity}_{player}", $"{player}:{score}"));
        }
    }

    static string[] Names(string board) =>
        [.. JsonDocument.Parse(board).RootElement.EnumerateArray().Select(row => row.GetProperty("playerName").GetString()!)];

    static string[] Rewards(TestServer server, string player)
    {
        var record = JsonDocument.Parse(server.Get("q?k=playerPreInfo", $"0_{player}")).RootElement;
        return [.. JsonDocument.Parse(record.GetProperty("historyRewards").GetString()!).RootElement.EnumerateArray()
            .Select(item => $"{item.GetProperty("rewardType").GetString()},{item.GetProperty("rewardInfo").GetString()}")];
    }
}
