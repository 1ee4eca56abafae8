using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

public sealed class VideoTests
{
    const int VideoSeconds = 6, SecondsToMidnight = 60;

    /// <param name="toMidnight">The seconds until midnight in China.</param>
    static HeadlessRun Open(string route, Action? prepare = null, string switches = "", int toMidnight = SecondsToMidnight)
    {
        (string, string)[] files = switches == "" ? [] : [("wynconfig.txt", switches)];
        var midnight = new DateTime(2026, 3, 1, 16, 0, 0, DateTimeKind.Utc);
        var run = new HeadlessRun(Bot.HeadlessGame.Options() with { StartDate = midnight.AddSeconds(-toMidnight) }, files);
        IPlatform.Current = new DesktopPlatform(window: null, saveFolder: null);
        Profile.LoadAll();
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Until(() => Constants.isPlayVideo && TimeData.isTimeSet && VideoController.videoConfig != null);
        Menu.INSTANCE!.Go(route);
        run.Play(1.5f);
        return run;
    }

    static void Watch(HeadlessRun run, string button)
    {
        Click(run, button);
        run.Play(VideoSeconds);
    }

    [Fact]
    public void A_video_pays_once_at_its_end_and_the_next_one_has_to_wait()
    {
        using var run = Open("missions", toMidnight: 3600);
        int gems = Profile.Gold;
        Click(run, "button7video");
        run.Play(3);
        Press(run, Key.PageDown);
        Press(run, Key.Enter);
        Assert.Equal((gems, 0), (Profile.Gold, ProfileStgData.SelectedMap));
        run.Play(3);
        Assert.Equal((gems + 2, 1), (Profile.Gold, Profile.dailyVideoCount));
        Assert.Contains(Boxes.Open, box => box.PanelDetail == "gold,2");
        Click(run, "okButton");

        Assert.StartsWith("In 00:04:5", Scene.Find("videoTimeLabel")!.Get<Label>()!.Text);
        Watch(run, "button7video");
        Assert.Equal(gems + 2, Profile.Gold);
        run.Play(300);
        Watch(run, "button7video");
        Assert.Equal((gems + 4, 2), (Profile.Gold, Profile.dailyVideoCount));
    }

    [Fact]
    public void One_closed_early_pays_nothing_and_the_menu_goes_on()
    {
        using var run = Open("energy");
        int rations = Rations();
        Click(run, "video");
        run.Play(3);
        Press(run, Key.Escape);
        run.Play(VideoSeconds);
        Assert.Equal((rations, 0), (Rations(), Profile.dailyVideoCount));
        Assert.IsType<MenuEnergy>(Menu.INSTANCE!.Top);
        Watch(run, "video");
        Assert.Equal((rations + 1, 1), (Rations(), Profile.dailyVideoCount));

        static int Rations() => ProfileItemConfigs.GetItemData("energypackS")!.countSafe;
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 4)]
    [InlineData(-1, 0)]
    public void A_day_has_only_so_many_and_only_a_later_day_is_a_new_one(int lastDay, int count)
    {
        using var run = Open("energy", () =>
        {
            var last = TimeData.ApplicationNowTime.AddDays(lastDay);
            Profile.dailyVideoCount = 4;
            Profile.lastVideoRewardTime = $"{NoticeDatas.GetApplicationMilliSecond(last)}";
        });
        Assert.Equal(count, Profile.dailyVideoCount);
        Watch(run, "video");
        Click(run, "okButton");
        Assert.Equal(count + 1 < 5, Scene.Find("video") != null);
        run.Play(SecondsToMidnight);
        Assert.Equal(0, Profile.dailyVideoCount);
        Assert.NotNull(Scene.Find("video"));
    }

    [Fact]
    public void A_clock_set_back_lengthens_no_wait()
    {
        using var run = Open("missions", () =>
        {
            Profile.lastWatchTime = TimeData.ApplicationNowTime.AddYears(1);
            Profile.UpdateLastWatchTime();
            Profile.dailyVideoCount = 1;
            Profile.lastVideoRewardTime = $"{NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime)}";
        });
        Assert.InRange(VideoLogic.Main.Wait, TimeSpan.FromMinutes(4), TimeSpan.FromMinutes(5));
    }

    [Fact]
    public void The_stores_own_video_asks_first_and_pays_more()
    {
        using var run = Open("missions", switches: """{ "haveVideoAd": true, "hasOppoVivoAdReward": true }""");
        int gems = Profile.Gold;
        Click(run, "button8vendor");
        Assert.Equal(gems, Profile.Gold);
        Watch(run, "okButton");
        Assert.Equal((gems + 3, 0, 1), (Profile.Gold, Profile.dailyVideoCount, Profile.dailyOppoVivoVideoCount));
    }

    [Fact]
    public void A_request_that_is_answered_twice_is_paid_once_and_saved_with_its_count()
    {
        using var game = new SavedGame().Start();
        new SceneObject("services").Add(new ActivityMessage());
        IPlatform.Current = new TestPlatform
        {
            Answer = message =>
            {
                message.SuccessFunction("Gold");
                message.SuccessFunction("Gold");
            },
        };
        int gems = Profile.Gold;
        VideoController.Watch(VideoController.Gold);
        game.Run.Step(3);
        game.Start(game.OnDisk);
        Assert.Equal((gems + 2, 1), (Profile.Gold, Profile.dailyVideoCount));
    }

    [Fact]
    public void Without_a_list_of_waits_there_is_no_wait()
    {
        var server = new ScriptedServer(url => url.Contains("_ADTime_") ? """{"time": [], "count": 5, "splash": 3}""" : "500");
        using var run = server.StartGame();
        VideoController.LoadConfig();
        run.Until(() => VideoController.videoConfig != null);
        VideoLogic.Main.StartWait();
        Assert.True(VideoLogic.Main.Wait < TimeSpan.Zero);

        var limits = new VideoControllerItem { interval = [5, 10], totalCount = 4 };
        Assert.Equal([-1, 0, 5, 10, 10, -1], Enumerable.Range(-1, 6).Select(limits.GetTime));
    }

    [Theory]
    [InlineData(true, "60 c, 16 c, 6 c, 82 c")]
    [InlineData(false, "0 c, 16 c, 6 c, 22 c")]
    [InlineData(true, "60 c, 16 c, 6 c, 82 c", true)]
    public void A_video_after_a_mission_doubles_its_coins_once(bool isWon, string doubled, bool isTest = false)
    {
        using var game = new SavedGame(("Scenes/_gameUnloader.xml", "<Scene/>")).Start();
        Constants.DebugMulti = isTest;
        int coins = Profile.Cash;
        var screen = ShowResult(game, isWon);
        int paid = Profile.Cash - coins;
        Click(game.Run, "doubleButton");
        game.Run.Play(2);

        Assert.Equal(doubled, string.Join(", ", screen.Owner.GetAllBelow<TweenLabelNumber>()
            .Where(line => line.Owner.ActiveInScene).Select(line => line.cachedLabel.Text)));
        Assert.Null(Scene.Find("doubleButton"));
        game.Start(game.OnDisk);
        Assert.Equal((coins + 2 * paid, 1, isTest ? 0 : 1), (Profile.Cash, Profile.multiVideoCount, Profile.dailyVideoCount));
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void Coins_are_doubled_ten_times_a_day(int doubled, bool isOffered)
    {
        using var game = new SavedGame().Start();
        ShowResult(game, isWon: true, doubled);
        Assert.Equal(isOffered, Scene.Find("doubleButton") != null);
    }

    /// <summary>Shows the result of a mission after which chance offers a video.</summary>
    static GameMenuEnd ShowResult(SavedGame game, bool isWon, int doubledToday = 0)
    {
        new SceneObject("services").Add(new ActivityMessage());
        IPlatform.Current = new TestPlatform
        {
            Answer = message =>
            {
                message.SuccessFunction("MultiReward");
                message.SuccessFunction("MultiReward");
            },
        };
        Profile.isControlledPlayVideo = true;
        VideoController.LoadConfig();
        game.Run.Until(() => VideoController.videoConfig != null);
        Profile.CheckDay();
        Profile.multiVideoCount = doubledToday;
        Rng.Seed(Enumerable.Range(0, 100).First(seed => new Rng(seed).Value > 0.5f));

        var hud = new SceneObject("hud");
        hud.Add<UICamera>();
        var screen = PrefabResources.Get("UI/GameMenuEnd")!.Copy(hud).Require<GameMenuEnd>();
        screen.Show(new MissionResult { IsWon = isWon, Reward = 30, BaseReward = 100, Kills = 40, Headshots = 9 });
        game.Run.Play(4);
        return screen;
    }
}
