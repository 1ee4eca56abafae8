using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class PauseTests
{
    static readonly InputEvent FocusLost = new(InputKind.FocusLost);

    [Fact]
    public void A_pause_stops_the_fight_frees_the_mouse_and_its_click_is_no_shot()
    {
        using var run = new MissionRun(Script.Zombies(Script.Wave("25,0,8")), weapons: "AK47");
        run.Play(2);
        run.Press(Key.MouseLeft);
        run.Play(0.3f);
        run.Tap(Key.Escape);
        run.Step();
        var before = (StgZombieBornDealer.zombies[0].Owner.Position, run.Weapon.currentBullet, run.Weapon.currentClipBullet);
        run.Release(Key.MouseLeft);
        run.Tap(Key.R);
        run.Play(5);
        Assert.False(Input.MouseCaptured);
        Assert.Equal(before.Position, StgZombieBornDealer.zombies[0].Owner.Position);

        run.Click("resume");
        run.Play(3);
        Assert.True(Input.MouseCaptured);
        Assert.False(Hud.pauseMenu.Owner.Active);
        Assert.NotEqual(before.Position, StgZombieBornDealer.zombies[0].Owner.Position);
        Assert.Equal((before.currentBullet, before.currentClipBullet), (run.Weapon.currentBullet, run.Weapon.currentClipBullet));
    }

    [Fact]
    public void A_swipe_does_not_turn_the_view_on_under_the_panel()
    {
        using var run = new MissionRun();
        var rig = run.Rig;
        rig.OnCameraTouchMove(new Vector2(50, 0));
        Hud.gameController.ClickPause();
        var view = rig.mainCameraTrans.Forward;
        run.Play(1);
        Assert.Equal(view, rig.mainCameraTrans.Forward);
    }

    [Fact]
    public void The_panel_names_the_present_task()
    {
        using var run = new MissionRun();
        GameStgLoader.stgConfig = new StgDataConfigure { descriptionkey = "Town_00_03" };
        Hud.gameInfomation.ShowGoal("Town_00_03_home");
        run.Tap(Key.Escape);
        Assert.Equal("Town_00_03_home", Hud.pauseMenu.infoLabel.Word);
    }

    [Fact]
    public void Only_a_click_on_the_button_is_reported()
    {
        using var run = new MissionRun();
        var platform = new TestPlatform();
        IPlatform.Current = platform;
        run.Tap(Key.Escape);
        run.Tap(Key.Escape);
        Assert.Empty(platform.Of("CLICK"));
        Hud.gameController.ClickPause();
        Assert.Equal(["PAUSE_IN_GAME"], platform.Of("CLICK"));
    }

    [Fact]
    public void Giving_up_loses_once()
    {
        using var run = new MissionRun();
        int cash = Profile.Cash;
        GameMenuContinuousKillEffect.Show(3);
        run.Tap(Key.Escape);
        run.Play(0.3f);
        run.Click("quitButtonObj");
        run.Click("quitButtonObj");
        run.Tap(Key.Escape);
        run.Play(2);
        Assert.True(Hud.endMenu.failedObj.IsRunning);
        Assert.Equal(cash + 3, Profile.Cash);
        Assert.Equal((false, false, false), (Constants.IsMissionComplete, Time.Stopped, Input.MouseCaptured));
    }

    [Fact]
    public void A_win_waits_behind_the_panel_and_cannot_be_given_up_afterwards()
    {
        using var run = new MissionRun(events: "");
        run.Tap(Key.Escape);
        run.Play(10);
        Assert.False(run.Hero.isLoaded);

        run.Tap(Key.Enter);
        Assert.True(run.PlayToEnd());
        run.Step();
        run.Click("buttonPauseObj");
        run.Send(FocusLost);
        Hud.gameController.ClickPause();
        Hud.pauseMenu.QuitClick();
        Assert.Equal((false, true), (Hud.pauseMenu.IsOpen, Constants.IsMissionComplete));
    }

    [Fact]
    public void The_end_of_the_mission_closes_the_pause_menu()
    {
        using var run = new MissionRun();
        run.Tap(Key.Escape);
        run.Hero.MissionFailed();
        run.Until(() => Hud.endMenu.Rewards != null, within: 2);
        Assert.False(Hud.pauseMenu.Owner.Active);
    }

    [Fact]
    public void Focus_lost_while_loading_leaves_the_mission_paused()
    {
        using var run = new MissionRun(beforeLoading: () => Input.Post(FocusLost));
        run.Play(1);
        Assert.True(Hud.pauseMenu.IsOpen && Time.Stopped);

        run.Send(new InputEvent(InputKind.FocusGained));
        run.Tap(Key.Escape);
        Assert.False(Time.Stopped);
    }

    [Fact]
    public void There_is_no_pause_while_the_hero_falls()
    {
        using var run = new MissionRun();
        run.Hero.Hit(1000, isRight: true);
        run.Tap(Key.Escape);
        run.Send(FocusLost);
        Assert.Equal(0.01f, Time.Speed);
        Assert.False(run.PlayToEnd(within: 4));
    }

    [Fact]
    public void The_tutorial_can_be_paused_but_not_given_up()
    {
        using var run = new MissionRun(beforeLoading: () => Constants.isTutorial = true);
        run.Tap(Key.Escape);
        Assert.Equal((true, false), (Hud.pauseMenu.IsOpen, Hud.pauseMenu.quitButtonObj.Active));
    }
}
