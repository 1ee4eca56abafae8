namespace Linxi.Game.Tests;

public sealed class PlayedResultTests
{
    static GameMenuEnd Result => GameMenu.INSTANCE!.endMenu;

    [Fact]
    public void A_won_mission_is_paid_once_whatever_is_pressed_and_leads_back_to_the_menu()
    {
        using var run = new MissionRun(events: "");
        Assert.True(run.PlayToEnd());
        run.Tap(Key.Escape);
        run.Until(() => Result.succeedObj.IsRunning);
        run.Tap(Key.Escape);
        run.Hero.PlayHeroDieNoSlomo();
        run.Play(3.1f);
        Assert.Equal((1100, false), (Profile.Cash, Result.failedObj.IsRunning));

        run.Tap(Key.Enter);
        run.Until(() => Scene.Name == "_menu");
        run.Play(1);
        Assert.Equal((1100, 10, 1), (Profile.Cash, Profile.Exp, ProfileStgData.GetStgData(0).mainMissionIndex));
    }

    [Fact]
    public void A_death_earns_no_reward_and_the_zombies_leave_the_result_in_peace()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("6,0,0")) + Script.LongWait);
        Assert.False(run.PlayToEnd(within: 120));
        run.Until(() => Result.failedObj.IsRunning);
        Assert.Equal((800, 0), (Profile.Cash, ProfileStgData.GetStgData(0).mainMissionIndex));
        Assert.NotEmpty(StgZombieBornDealer.zombies);
        Assert.DoesNotContain(StgZombieBornDealer.zombies, zombie => zombie.IsRunning);
    }
}
