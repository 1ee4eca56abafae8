/*
 * Tests a game clock that is set from a server's reply in Unix milliseconds. A scripted server
 * answers while a run plays time forward, and either a TimeController in the scene or a direct
 * TimeData.Load makes the request. The tests then read the time and count callbacks and requests.
 */
namespace Linxi.Game.Tests;

public sealed class ServerClockTests
{
    [Fact]
    public void The_clock_follows_the_server_and_is_asked_again_when_it_is_old()
    {
        var server = new ScriptedServer(_ => "1700000000000");
        using var run = server.StartGame();
        new SceneObject("clock").Add(new TimeController());
        run.Play(1.5f);
        int ends = 0;
        Action end = () => ends++;
        for (int i = 0; i < 3; i++) TimeData.Load(end, null);
        Assert.Equal(3, ends);
        // 1700000000000 ms is 22:13:20 UTC on 14 November 2023, so the expected value shows that
        // the clock runs at UTC+8.
        Assert.Equal(new DateTime(2023, 11, 15, 6, 13, 20), TimeData.ApplicationNowTime, TimeSpan.FromSeconds(1));

        run.Play(100);
        Assert.Equal(new DateTime(2023, 11, 15, 6, 15, 0), TimeData.ApplicationNowTime, TimeSpan.FromSeconds(2));
        Assert.Single(server.Requests);
        // This brings the played time to 611.5 seconds. The first 101.5 seconds took one request,
        // so the second must fall in between.
        run.Play(510);
        Assert.Equal(2, server.Requests.Count);
    }

    [Fact]
    public void After_a_nights_sleep_the_clock_is_right_at_once()
    {
        long time = 1700000000000;
        using var run = new ScriptedServer(_ => $"{time}").StartGame();
        new SceneObject("clock").Add(new TimeController());
        run.Play(2);
        var evening = ServerClock.Now;
        time += 10 * 3600 * 1000;
        HeadlessRun.MoveCalendar(TimeSpan.FromHours(10));
        run.Play(1);
        Assert.Equal(evening.AddHours(10), ServerClock.Now, TimeSpan.FromSeconds(3));
    }

    [Theory]
    [InlineData("tomorrow")]
    [InlineData("-5")]
    [InlineData("99999999999999999")]
    [InlineData("<html>")]
    [InlineData("500")]
    [InlineData(null)]
    public void A_time_that_is_none_is_a_failure_and_strands_no_caller(string? reply)
    {
        // The server's lambda reads this variable at each request, so the new value set in the
        // failure callback reaches the nested Load.
        string? answer = reply;
        using var run = new ScriptedServer(_ => answer).StartGame();
        var before = TimeData.ApplicationNowTime;
        var ends = new List<string>();
        TimeData.Load(() => ends.Add("set"), () =>
        {
            ends.Add("failed");
            answer = "1700000000000";
            TimeData.Load(() => ends.Add("set at last"), () => ends.Add("failed again"));
        });
        run.Until(() => ends.Count > 0);
        // With whole seconds of uptime taken off, the time must equal the earlier reading exactly:
        // a bad reply shifts nothing.
        Assert.Equal((before, false), (TimeData.ApplicationNowTime.AddSeconds(-Math.Floor(Clock.Uptime)), TimeData.isTimeSet));
        run.Play(1);
        Assert.Equal(["failed", "set at last"], ends);
    }
}
