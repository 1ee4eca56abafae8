using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class DevConsoleTests
{
    static string Shown => Scene.Find("logLabel")!.Get<Label>()!.Text;

    static GameRun Start(bool isTester = false, bool isLogger = false, IPlatform? platform = null)
    {
        var run = new GameRun();
        Profile.LoadAll();
        (Profile.isUserTester, Profile.isUserLoger) = (isTester, isLogger);
        IPlatform.Current = platform;
        PrefabResources.Spawn("Dev/Tester");
        run.Play(1);
        return run;
    }

    [Fact]
    public void Only_testers_and_loggers_see_it_and_only_testers_its_trials()
    {
        using (Start()) Assert.Null(DevConsole.INSTANCE);
        using (Start(isTester: true)) Assert.NotNull(Scene.Find("adult"));
        using (Start(isLogger: true))
        {
            Assert.NotNull(Scene.Find("clear"));
            Assert.Null(Scene.Find("adult"));
            DevConsole.INSTANCE!.GrowUp();
            Assert.False(Profile.isUserLogin);
        }
    }

    [Fact]
    public void Its_buttons_clear_pause_and_hide_the_lines()
    {
        using var run = Start(isTester: true);
        DebugUI.Log("first");
        run.Play(1);
        Assert.Contains("first", Shown);

        run.Click("clear");
        Assert.DoesNotContain("first", Shown);

        run.Click("pauseButton");
        Assert.Equal("Resume", Scene.Find("pauseButton")!.Get<Button>()!.Label!.Text);
        DebugUI.Log("second");
        run.Click("pauseButton");
        DebugUI.Log("third");
        run.Play(1);
        Assert.DoesNotContain("second", Shown);
        Assert.Contains("third", Shown);

        run.Click("hideButton");
        Assert.Equal("Show", Scene.Find("hideButton")!.Get<Button>()!.Label!.Text);
        Assert.Null(Scene.Find("logLabel"));
        run.Click("hideButton");
        Assert.Contains("third", Shown);
    }

    [Fact]
    public void Its_other_buttons_make_an_adult_and_call_for_videos_and_adverts()
    {
        var platform = new TestPlatform();
        using var run = Start(isTester: true, platform: platform);
        ChinaConfigure.data.haveAdverts = true;
        PrefabResources.Spawn("Main/Services");
        VideoController.LoadConfig();
        ProfileStgData.GetStgData(0).mainMissionIndex = 9;
        run.Until(() => TimeData.isTimeSet && VideoController.videoConfig != null);
        foreach (string button in new[] { "adult", "reward", "banner0", "banner1", "interstial" })
            run.Click(button);
        Assert.Equal((true, 1990), (Profile.isUserLogin, Profile.bornYear));
        Assert.Contains("WATCHVIDEO,Gold", platform.Messages);
        Assert.Equal(["SHOW_BANNER", "HIDE_BANNER", "SHOW_INTERSTITIAL"], platform.Of("CLICK"));
    }

    [Theory]
    [InlineData("13912345678")]
    [InlineData("11010519491231002X")]
    [InlineData("130503670401001")]
    public void The_console_masks_what_would_name_the_player(string number)
    {
        using var run = Start(isLogger: true);
        DebugUI.Log($"a phone, a card or an id: {number}, {Profile.userID} of 1500 coins");
        run.Play(1);
        Assert.Contains("id: ***, *** of 1500 coins", Shown);
    }

    [Fact]
    public void A_hundred_thousand_lines_leave_a_thousand_and_a_fast_step()
    {
        using var run = Start(isLogger: true);
        for (int i = 0; i < 100_000; i++)
            DebugUI.Log($"line {i}");
        run.Play(1);
        Assert.Contains("line 99999", Shown);
        for (int i = 0; i < DevConsole.Capacity; i++)
            run.Tap(Key.Home);
        Assert.StartsWith("Info: line 99000\n", Shown);

        // Lines that stand still are not laid out again.
        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Step(300);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 300, 0, 1000);
    }

    [Fact]
    public void In_a_mission_it_takes_the_mouse_while_Alt_is_held()
    {
        using var run = new MissionRun();
        DevConsole.Show();
        run.Step(2);
        run.Click("pauseButton");
        Assert.True(DevConsole.INSTANCE!.isRecieve);
        run.Press(Key.Alt);
        int clip = run.Weapon.currentClipBullet;
        run.Click("pauseButton");
        Assert.False(DevConsole.INSTANCE.isRecieve);
        Assert.Equal(clip, run.Weapon.currentClipBullet);
    }

    [Theory]
    [InlineData(960, "English")]
    [InlineData(1680, "Chinese")]
    public void The_console_fits_into_any_window(int width, string language)
    {
        using var run = Start(isTester: true);
        Screen.Resize(width, 720);
        Profile.Language = language;
        run.Play(1);
        Assert.Empty(LayoutCheck.Problems());
    }

    [Fact]
    public void A_hidden_console_allocates_nothing()
    {
        using var run = Start(isLogger: true);
        run.Tap(Key.F3);
        run.Step(300);
        Assert.Null(Scene.Find("clear"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Step(600);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    [Theory]
    [InlineData("--scene _probes", true)]
    [InlineData("--show Props/Crate", true)]
    [InlineData("--scene _probes --save here", false)]
    [InlineData("--overlay", false)]
    public void A_developers_scene_leaves_the_players_save_alone(string line, bool isThrownAway) =>
        Assert.Equal(isThrownAway, CommandLine.Read(line.Split(' ')).IsThrowAway);
}
