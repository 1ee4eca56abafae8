namespace Linxi.Game.Tests;

public sealed class TickCounterTests
{
    [Theory]
    [InlineData(-60, 3, new[] { "00:03", "00:02", "00:01", "00:00", "end of TickCount_sale", "over" })]
    [InlineData(-60, -30, new[] { "end of TickCount_sale" })]
    [InlineData(10, 20, new[] { "early" })]
    public void It_ticks_every_second_until_the_end(int from, int to, string[] expected)
    {
        using var run = new GameRun(("Scenes/Empty.xml", "<Scene/>"));
        long now = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime);
        var told = new List<string>();
        var counter = TickCounter.Create("sale", "7", $"{now + from * 1000}", $"{now + to * 1000}",
            (_, text) => told.Add(text), name => told.Add("end of " + name), _ => told.Add("early"));
        counter.EndLogic = () => told.Add("over");
        run.LoadScene("Empty");
        run.Play(8);
        Assert.Equal(expected, told);
        Assert.True(counter.IsDestroyed);
    }
}
