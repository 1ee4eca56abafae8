namespace Linxi.Game.Tests;

public sealed class TickCounterTests
{
    [Theory]
    [InlineData(-60, 3, new[] { "00:03", "00:02", "00:01", "00:00", "end", "over" })]
    [InlineData(-60, -30, new[] { "end", "over" })]
    [InlineData(10, 20, new[] { "end" })]
    public void It_ticks_every_second_until_the_end(int from, int to, string[] expected)
    {
        using var run = new GameRun(("Scenes/Empty.xml", "<Scene/>"));
        long now = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime);
        var told = new List<string>();
        TickCounter Begin(int last) => TickCounter.Create("sale", $"{now + from * 1000}", $"{now + last * 1000}");

        // The second call moves the end of the same counter.
        var counter = Begin(to + 900);
        Assert.Same(counter, Begin(to));
        counter.EndLogic = () => told.Add("over");
        TickCounter.AddEndAction("sale", () => told.Add("end"));
        TickCounter.AddTickAction("sale", (_, text) => told.Add(text));
        run.LoadScene("Empty");
        run.Play(8);
        Assert.Equal(expected, told);
        Assert.True(counter.IsDestroyed);
    }
}
