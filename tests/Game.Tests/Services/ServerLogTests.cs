/*
 * Tests the queue of log lines that an Outbox in the scene sends to the server. Lines are queued
 * through ServerLog, the run plays on, and the requests or the Waiting list show what was sent,
 * retried, dropped or saved.
 */
namespace Linxi.Game.Tests;

public sealed class ServerLogTests
{
    [Fact]
    public void Lines_go_out_one_at_a_time_and_each_once()
    {
        string? reply = null;
        var server = new ScriptedServer(_ => reply);
        using var run = server.StartGame();
        Profile.LoadAll();
        new SceneObject("outbox").Add(new Outbox());
        ServerLog.INSTANCE.LogToServer("a", 0, 7, "first");
        run.Step(3);
        // Kind 2 leaves no request behind, as the list of bodies below shows.
        ServerLog.INSTANCE.LogToServer("b", 2, 0, "of no kind");
        ServerLog.INSTANCE.LogToServerUID("c", 8, "second");
        run.Play(3);
        Assert.Single(server.Requests);

        // Something new is worth another attempt at once; after that a failure costs ten minutes.
        reply = "500";
        run.Play(300);
        Assert.Equal(2, server.Requests.Count);
        reply = "done";
        // Together with the 300 seconds before, this passes the ten minutes, so the third attempt
        // succeeds and "second" follows it.
        run.Play(310);
        Assert.Equal(["a,7,first", "a,7,first", "a,7,first", "second,8"], server.Requests.Select(request => request.Body));
        Assert.Equal(["paidInfo", "upinfo"], server.Requests.Select(request => request.Url.Split('=', '&')[1]).Distinct());
        Assert.Empty(ServerLog.INSTANCE.Waiting);
    }

    [Fact]
    public void A_refused_line_holds_up_nothing_and_the_newest_two_hundred_outlive_the_game()
    {
        using var game = new SavedGame().Start();
        for (int i = 0; i < 250; i++) ServerLog.INSTANCE.LogToServer("", 1, i, i == 50 ? new string('é', 5000) : "报告");
        game.Run.Step();
        game.Start(game.OnDisk);
        var waiting = ServerLog.INSTANCE.Waiting;
        Assert.Equal((200, 50, "报告"), (waiting.Count, waiting[0].type, waiting[1].log));

        new SceneObject("outbox").Add(new Outbox());
        game.Run.Until(() => waiting.Count == 0);
    }
}
