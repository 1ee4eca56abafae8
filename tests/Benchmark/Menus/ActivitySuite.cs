using System.Text;
using Linxi.Server;

namespace Linxi.Benchmark;

/// <summary>Boards with many rows, and a server with many players.</summary>
sealed class ActivitySuite : ISuite
{
    const int Rows = 1000, Players = 10_000;

    public IEnumerable<Measurement> Measure()
    {
        using (var run = new HeadlessRun(GameSetup.Options()))
        {
            SampleProfile.Take(SampleProfile.Rich);
            run.LoadScene(MenuLoader.SceneName);
            run.Play(1);
            ScreenGallery.Show("act-board-long");
            run.Play(1);
            var board = ((MenuMissionAct)Menu.INSTANCE!.Top!).missionLeaderBoard;
            var rows = SampleActivities.Board(Rows);
            yield return Measurement.Of($"filling a board of {Rows} rows", () => board.Show(rows), budget: 20);

            var still = Measurement.Of("a step of the board at rest", Engine.Step);
            var scroll = board.list.scroll;
            var moving = Measurement.Of("a step of the board while it scrolls", () =>
            {
                scroll.Momentum = new(0, 900);
                if (scroll.Offset.Y > 30_000) scroll.Offset = Vector2.Zero;
                run.Step();
            }, budget: 2);
            yield return moving;
            yield return new("garbage that scrolling makes in a step", (moving.Bytes - still.Bytes)!.Value, Bytes: null,
                Budget: 0, "B");
        }

        using var server = new GameServer(
            new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")) { TakesEarlyScores = true });
        string activity = Ask(server, "GET", "q?k=activityInfo").Split('"')[1];
        for (int player = 0; player < Players; player++)
        {
            Ask(server, "GET", $"i?k=cd&para={activity}_{player}");
            Ask(server, "POST", $"i?k=uldsc&para={activity}_{player}", $"Player{player}:{player * 7919 % 5000}");
        }
        foreach (var (name, key) in new[] { ("board", $"q?k=rk&para={activity}"), ("record", $"q?k=record&para={activity}_77") })
            yield return Measurement.Of($"a server with {Players} players answers: {name}", () => Ask(server, "GET", key),
                budget: 20);
    }

    static string Ask(GameServer server, string method, string key, string body = "") =>
        server.Answer(new(method, "/webcache/linxi/main/" + key) { Body = Encoding.UTF8.GetBytes(body) }).Text;
}
