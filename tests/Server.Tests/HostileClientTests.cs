using System.Diagnostics;
using System.Net.Sockets;
using System.Text;
using static Linxi.Server.Tests.TestServer;

namespace Linxi.Server.Tests;

public sealed class HostileClientTests
{
    static readonly string[] HostileInputs =
    [
        "", "'", "\"; DROP TABLE scores; --", "' OR '1'='1", "../../etc/passwd", "%00", "\0", "\uFFFD", "{0}", "$value0",
        "_", "__", "-1", "bridge-99999999999", "bridge--1", "old-roofs-2147483647", "9:c", ":", ":c",
        "[", "{}", "null", """{"code":{"a":[1]},"code":1}""", """{"idNumber":"\ud800"}""",
        new string('9', 300), new string('a', 5000), "Li:" + new string('[', 200),
    ];

    [Fact]
    public async Task No_input_breaks_the_server()
    {
        using var server = new TestServer();
        await using var hosted = await HostedServer.Start();
        foreach (var row in RequestTable.Rows)
        {
            foreach (string text in HostileInputs)
            {
                string target = row.Target.Split("&para=")[0] + "&para=" + Uri.EscapeDataString(text);
                string joined = $"{target}_{Player}";
                foreach (var (address, body) in new[] { (target, row.Body), (joined, text), (row.Target, text) })
                {
                    var reply = server.Answer(row.Method, address, body, text);
                    Assert.True(reply.Status is 200 or 404, $"{row.Method} {address} {body}: {reply.Status}");
                }
                Assert.True((await hosted.Answer(row.Method, target, text)).Status < 500, target);
            }
        }
        Assert.Empty(server.Faults);
        Assert.StartsWith("[{", server.Get("q?k=lvldbmsg", "activity_str"));
        Assert.StartsWith("error", server.Get("q?k=rk", "' OR '1'='1"));
    }

    [Theory]
    [InlineData("/qhvcdn/img/../switches.json")]
    [InlineData("/qhvcdn/img/..%2Fswitches.json")]
    [InlineData("/qhvcdn/img//etc/passwd")]
    [InlineData("/qhvcdn/AndroidNew/..")]
    [InlineData("/qhvcdn/AndroidNew/")]
    [InlineData("/webcache/../../etc/passwd")]
    public async Task No_path_leads_out_of_the_downloads(string path)
    {
        await using var hosted = await HostedServer.Start();
        Assert.Equal(404, (await hosted.Answer("GET", path)).Status);
    }

    [Fact]
    public void Long_bodies_are_refused_and_only_a_backup_may_be_larger()
    {
        using var server = new TestServer();
        string text = new('x', 100_000);
        Assert.StartsWith("error", server.Post("i?k=upinfo", Player, text));
        Assert.Equal("done", server.Post("i?k=prodata", $"{Player}_13800138000", text));
        Assert.StartsWith("error", server.Post("i?k=prodata", $"{Player}_13800138000", text + text));
    }

    [Fact]
    public void Nobody_reads_or_replaces_the_backup_of_another()
    {
        using var server = new TestServer();
        server.Post("i?k=prodata", $"{Player}_13800138000", "mine");
        server.Post("i?k=prodata", $"{Other}_13800138000", "his");
        foreach (string guess in new[] { "13800138000", Player, Other, "LSFUG", "' OR 1=1 --" })
            Assert.NotEqual("mine", server.Get("q?k=prodata", $"{Player}_{guess}"));
        Assert.Equal("mine", server.Get("q?k=prodata", $"{Other}_lsfugxizuo4jlp6wzdcb"));
    }

    [Fact]
    public void Nothing_that_is_kept_names_a_player()
    {
        using var folder = new TempFolder();
        using (var server = new TestServer(folder["server.db"]))
        {
            foreach (var row in RequestTable.Rows) server.Answer(row.Method, row.Target, row.Body, row.Claim);
            server.Post("i?k=paidInfo", Player, $"{Player.ToUpperInvariant()},1,paid");
            Assert.StartsWith("error", server.Answer("POST", "/uploaddata/qh", $$"""{"bt":"{{Player}}"}""").Text);
        }
        string kept = Encoding.Latin1.GetString(File.ReadAllBytes(folder["server.db"]));
        foreach (string secret in new[] { Player, "13800138000", "11010519491231002X", "LSFUGXIZUO4JLP6WZDCB" })
            Assert.DoesNotContain(secret, kept, StringComparison.OrdinalIgnoreCase);
    }

    [Theory]
    [InlineData(null, 50)]
    [InlineData("10.0.0.1", 50)]
    [InlineData("127.0.0.1", 55)]
    public async Task Only_a_known_proxy_can_tell_whom_it_asks_for(string? proxy, int answered)
    {
        await using var hosted = await HostedServer.Start(limited: true, proxy);
        var replies = new List<int>();
        for (int client = 0; client < 55; client++)
            replies.Add(await Begin(hosted, $"player-{client}", $"203.0.113.{client}"));
        Assert.Equal(answered, replies.Count(status => status == 200));
    }

    [Fact]
    public async Task Fifty_games_behind_one_address_play_together_but_nobody_brings_a_crowd_of_invented_players()
    {
        const string Party = "203.0.113.1", Stranger = "203.0.113.2";
        await using var hosted = await HostedServer.Start(limited: true, proxy: "127.0.0.1");
        long start = Stopwatch.GetTimestamp();
        var evening = RequestTable.Rows
            .Where(row => row.Target.StartsWith("/webcache/") && !row.Target.Contains("q?k=prodata")).ToList();
        for (int guest = 0; guest < 50; guest++)
            foreach (var row in evening)
            {
                string target = row.Target.Replace(Player, $"guest-{guest}");
                Assert.NotEqual(429, (await hosted.Answer(row.Method, target, row.Body, row.Claim, forwardedFor: Party)).Status);
            }

        var replies = new List<int>();
        for (int invented = 0; invented < 60; invented++) replies.Add(await Begin(hosted, $"invented-{invented}", Stranger));
        Assert.Equal([.. Enumerable.Repeat(200, 50), .. Enumerable.Repeat(429, 10)], replies);
        Assert.Equal(200, await Begin(hosted, "guest-7", Stranger));
        Assert.Equal(200, await Begin(hosted, "invented-7", Party));

        // Each minute lets one more in, and a busy machine may take that long.
        int late = 0;
        while (await Begin(hosted, $"late-{late}", Party) == 200) late++;
        Assert.InRange(late, 0, (int)Stopwatch.GetElapsedTime(start).TotalMinutes);
    }

    /// <summary>Begins a try, by which the server gets to know the player.</summary>
    static async Task<int> Begin(HostedServer hosted, string player, string client) =>
        (await hosted.Answer("GET", Address("i?k=cd", $"bridge-9_{player}"), forwardedFor: client)).Status;

    [Fact]
    public void Invented_players_fill_the_database_neither_for_the_others_nor_for_good()
    {
        using var server = new TestServer(largest: 4 << 20);
        string backup = new('x', 100_000);
        string Upload(string player) => server.Post("i?k=prodata", $"{player}_13800138000", backup);

        foreach (string player in new[] { Player, Other }) Assert.Equal("done", Upload(player));
        Assert.Equal("done", server.Post("i?k=buymcard", Player, " ", "card"));
        int invented = 0;
        while (Upload($"invented-{invented}") == "done") Assert.InRange(++invented, 1, 40);
        Assert.Equal("done", Upload(Other));
        Assert.Equal("done", server.Get("i?k=dlyrwd", Other, "monday"));

        server.Now += TimeSpan.FromDays(20);
        server.Get("q?k=recordmcard", Other);
        Assert.StartsWith("error", Upload("new"));
        server.Now += TimeSpan.FromDays(11);
        Assert.Equal("done", Upload("new"));
        Assert.Equal(backup, server.Get("q?k=prodata", $"{Player}_lsfugxizuo4jlp6wzdcb"));
        Assert.Contains("\"dailyRewardCount\":1", server.Get("q?k=dlyrwd", Other));
    }

    [Theory]
    [InlineData(null, 1000)]
    [InlineData("127.0.0.1", 1010)]
    public async Task Nobody_holds_the_server_by_connections_that_ask_for_nothing(string? proxy, int held)
    {
        await using var hosted = await HostedServer.Start(limited: true, proxy);
        var connections = Enumerable.Range(0, 1010).Select(_ => hosted.Connect()).ToList();
        Assert.Equal(held, connections.Count(IsAnswered));
        connections.ForEach(connection => connection.Dispose());

        // The server notices in its own time that they have gone.
        Assert.True(SpinWait.SpinUntil(IsOpen, TimeSpan.FromMinutes(1)));
        Assert.Equal(200, (await hosted.Answer("GET", Address("q?k=time"))).Status);

        bool IsOpen()
        {
            using var connection = hosted.Connect();
            return IsAnswered(connection);
        }
    }

    /// <summary>Whether a connection that has asked for nothing yet is still served; the server has closed it otherwise.</summary>
    static bool IsAnswered(TcpClient connection)
    {
        try
        {
            var stream = connection.GetStream();
            stream.Write("GET / HTTP/1.1\r\nHost: linxi.test\r\n\r\n"u8);
            return stream.ReadByte() >= 0;
        }
        catch (IOException)
        {
            return false;
        }
    }

    [Fact]
    public async Task One_address_may_guess_only_so_often_however_it_writes_the_request()
    {
        await using var hosted = await HostedServer.Start(limited: true);
        var replies = new List<int>();
        foreach (string key in new[] { "k=gift", "k=%67ift", "x=1&k=gift", "k=prodata", "k=gift&k=time" })
        {
            string target = $"/webcache/linxi/main/q?{key}&para=DUSK";
            for (int i = 0; i < 35; i++) replies.Add((await hosted.Answer("GET", target)).Status);
        }
        Assert.InRange(replies.Count(status => status == 200), 150, 155);
        Assert.Equal(429, replies[^1]);
        Assert.Equal(200, (await hosted.Answer("GET", Address("q?k=time"))).Status);
    }
}
