using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The slot machine by clicks and keys.</summary>
public sealed class SlotScreenTests
{
    static MenuSlot Machine => Assert.IsType<MenuSlot>(Menu.INSTANCE!.Top);

    static int ShownGems => int.Parse(Menu.INSTANCE!.mTopbar.gold.label.Text);

    static GameRun Open(int played, int gems = 500)
    {
        var run = new GameRun();
        Profile.LoadAll();
        Profile.Gold = gems;
        Constants.isTutorial = false;
        if (played > 0) SlotMachine.SetPlayed(played);
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        Click(run, "1slots");
        return run;
    }

    [Fact]
    public void The_first_spin_is_free_pays_at_once_and_shows_it_only_when_the_reels_have_stopped()
    {
        using var run = Open(played: 0, gems: 7);
        run.Tap(Key.Space);
        Assert.Equal((47, 19, false), (Profile.Gold, Profile.dailyCasinoCount, SlotMachine.isFirstSpin));
        run.Tap(Key.Enter);
        Press(run, Key.Escape);
        Menu.INSTANCE!.RefreshAll();
        run.Play(1);
        Assert.Equal((47, 7, true), (Profile.Gold, ShownGems, Machine.isSpinning));

        run.Until(() => Boxes.Open.Count > 0, within: 7);
        run.Play(0.5f);
        var shown = Machine.spinners.Select(reel => reel.Current.Item);
        Assert.Equal(["mul2", "mul2", "gold10"], shown.Select(item => $"{item.name}{item.count}"));
        Click(run, "okButton");
        run.Play(1);
        Assert.Equal((47, 47), (Profile.Gold, ShownGems));
        Press(run, Key.Escape);
        Assert.IsType<MenuMain>(Menu.INSTANCE.Top);
    }

    [Fact]
    public void The_reels_show_what_was_paid_and_stop_one_by_one()
    {
        using var run = Open(played: 50, gems: 10_000);
        for (int i = 0; i < 15; i++)
        {
            run.Tap(Key.Space);
            string reward = GrantedRewards.Hidden;
            float[] stops = [.. Machine.spinners.Select(reel => run.Until(() => !reel.isSpinning))];
            Assert.Equal(reward, new SlotSpin([.. Machine.spinners.Select(reel => reel.Current.Item)]).Reward);
            Assert.All(stops, stop => Assert.InRange(stop, 0.4, 2.8));
            run.Until(() => Boxes.Open.Count > 0, within: 4);
            run.Play(0.5f);
            Click(run, "okButton");
            run.Play(0.5f);
        }
    }

    [Fact]
    public void Too_few_gems_tell_what_is_missing_and_without_spins_there_is_no_button()
    {
        using var run = Open(played: 1, gems: 15);
        Click(run, "spin");
        Assert.Contains("45", Assert.Single(Boxes.Open).Text);
        Assert.Equal((15, 20, false), (Profile.Gold, Profile.dailyCasinoCount, Machine.isSpinning));
        Press(run, Key.Escape);
        Profile.dailyCasinoCount = 0;
        Machine.Refresh();
        Assert.Null(Scene.Find("spin"));

        // Midnight passes.
        Press(run, Key.Escape);
        Profile.lastGameDate = Clock.Utc.AddDays(-1);
        Click(run, "1slots");
        Assert.Equal((20, true), (Profile.dailyCasinoCount, Scene.Find("spin") != null));
    }

    [Fact]
    public void A_page_that_opens_meanwhile_takes_no_prize_away()
    {
        using var run = Open(played: 49);
        Click(run, "spin");
        Menu.INSTANCE!.Go("loadout");
        run.Play(1);
        Assert.Contains("360", Assert.Single(Boxes.Open).PanelDetail);
        Assert.Equal("", GrantedRewards.Hidden);

        // The end of the program doesn't lose a prize either.
        Click(run, "okButton");
        Menu.INSTANCE.Go("slots");
        run.Play(0.5f);
        Click(run, "ball");
        Assert.True(Machine.isSpinning);
    }
}
