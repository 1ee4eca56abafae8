using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>A short visit of the monkey, and the proof that it would notice.</summary>
public sealed class MonkeyTests
{
    const int Actions = 200;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_monkey_breaks_nothing_in_the_menus(int seed) => Assert.Null(MonkeyRun.Play(seed, Actions, new MonkeyReport()));

    [Fact]
    public void It_finds_planted_faults()
    {
        string? Fault(Action plant) => MonkeyRun.Play(1, Actions, new MonkeyReport(), plant);
        Assert.Contains("no deal: coins", Fault(() => Profile.UpdateCash(5)));
        Assert.Contains("the save differs", Fault(() => Profile.Gold++));
        Assert.Contains("-", Fault(() => Profile.UpdateSilver(-1000)));
        Assert.Contains("locked", Fault(() => Menu.Lock(Menu.INSTANCE!)));
    }
}
