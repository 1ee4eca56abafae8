using Linxi.Bot;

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

    [Fact]
    public void A_game_closed_at_the_result_gets_its_experience_at_the_next_start_and_only_then()
    {
        using var save = new TempFolder();
        using (var run = new MissionRun(events: "", saveFolder: save.Path))
            run.Until(() => Result.Rewards != null);

        for (int start = 0; start < 2; start++)
        {
            using var again = new HeadlessRun(HeadlessGame.Options() with { SaveFolder = save.Path });
            again.LoadScene(MenuLoader.SceneName);
            again.Step();
            Assert.Equal((1100, 10), (Profile.Cash, Profile.Exp));
        }
    }

    [Fact]
    public void A_mission_won_out_of_turn_pays_in_full_only_once()
    {
        using var run = new GameRun((MissionRun.ScriptFile, Script.Whole("")));
        Profile.LoadAll();
        foreach (int reward in new[] { 300, 15 })
        {
            (MissionRun.Choice() with { Index = 5 }).Start(["M629"]);
            run.Step();
            run.Until(() => GameMenu.INSTANCE?.endMenu.Rewards != null);
            Assert.Equal((reward, 0), (Result.Rewards!.Value.Mission, ProfileStgData.GetStgData(0).mainMissionIndex));
        }
    }
}
