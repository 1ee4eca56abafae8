using Linxi.Bot;
using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>
/// An activity from its point on the map to the prize for a place, by mouse and keys, on the server that the game brings.
/// </summary>
public sealed class ActivityRoadTests : IDisposable
{
    // Noon in China, on a Monday: "stand" has just begun its week.
    static readonly DateTime FirstDay = new(2026, 3, 2, 4, 0, 0, DateTimeKind.Utc);

    readonly TempFolder save = new();
    HeadlessRun? run;

    static MissionActData Activity => MissionActDatas.Get(0)!;
    static MenuMissionPoint? Point => Scene.Find("pointACTIVITY")?.Get<MenuMissionPoint>();
    static bool IsMilestoneMarked => Scene.Find("tournamentNewRewardObj") != null;
    static int Caps(MissionActRewardData reward) => KnownReward.Amount($"{reward}", "cap");
    static bool IsPointShown => Point is { Owner.ActiveInScene: true, isOpen: true };

    public void Dispose()
    {
        run?.Dispose();
        save.Dispose();
    }

    void Start(int daysLater = 0, int cleared = 12, HttpMessageHandler? server = null)
    {
        run?.Dispose();
        var options = HeadlessGame.Options() with { SaveFolder = save.Path, StartDate = FirstDay.AddDays(daysLater) };
        if (server != null) options = options with { WebHandler = server };
        run = new HeadlessRun(options, ("bundles/ACT/stand/data.xml", Whole(Item("EventDelay", "1"))));
        Profile.LoadAll();
        Constants.isTutorial = false;
        ProfileStgData.GetStgData(0).mainMissionIndex = cleared;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.isQuiet = true;
        Menu.INSTANCE.Go("missions:0");
        run.Play(1);
    }

    void ChoosePoint()
    {
        run!.Click(Point!.pin.Owner);
        run.Play(0.5f);
    }

    /// <summary>Plays the selected activity for that score, and comes back to the map.</summary>
    void Play(int score)
    {
        run!.Click("startButton");
        run.Until(() => HeroController.INSTANCE != null && GameMenu.INSTANCE != null);
        StgZombieBornDealer.actScore = score;
        run.Until(() => GameMenu.INSTANCE!.endMenu.Rewards != null);
        Trial.ReturnToMenu(run);
        run.Play(1);
    }

    [Fact]
    public void From_the_point_on_the_map_to_the_prize_of_a_place()
    {
        Start();
        Assert.True(IsPointShown);
        Assert.Contains("6:", Point!.noteLabel.Text);

        // The first visit asks for a name, and whoever cancels plays under his old one.
        string name = Profile.userName;
        ChoosePoint();
        Assert.True(Boxes.TakeKeys);
        Press(run!, Key.Escape);
        Assert.Equal((false, name, CMissionName.ACTIVITY),
            (Boxes.TakeKeys, Profile.userName, ((MenuMission)Menu.INSTANCE!.Top!).Current.Selected!.missionName));

        Play(1500);
        Assert.Equal((1, 1500, 1500, 1, ActState.CoolingDown), (Activity.Player.countTimes, Activity.Player.totalScore,
            Activity.Player.highestScore, Activity.Player.rank, Activity.actState));
        Assert.Empty(ActScores.INSTANCE.list);
        Assert.False(Scene.Find("startButton")!.Get<Button>()!.Usable);

        // The wait is skipped for gems, and counts again after the next try.
        Profile.UpdateGold(100);
        Click(run!, "refreshBtn");
        Press(run!, Key.Enter);
        Assert.Equal((98, ActState.Open), (Profile.Gold, Activity.actState));
        Play(1000);
        Assert.Equal((2, 2520, ActState.CoolingDown),
            (Activity.Player.countTimes, Activity.Player.totalScore, Activity.actState));

        // Enter takes the milestones one by one, and each once.
        Assert.True(IsMilestoneMarked);
        int caps = Profile.Cap;
        int due = Activity.MILESTONE_REWARDS_INFOS.Take(2).Sum(Caps);
        Menu.INSTANCE!.Go("activity");
        run!.Play(0.5f);
        for (int i = 0; i < 8; i++) Press(run, Key.Enter);
        run.Play(1);
        Assert.Equal((caps + due, "c_c_g_g_g_g_g", false),
            (Profile.Cap, Activity.Player.milestoneRewardState, IsMilestoneMarked));

        Start(daysLater: 7);
        Assert.Equal((0, 0), (Activity.Player.countTimes, Activity.Player.rank));
        caps = Profile.Cap;
        Menu.INSTANCE!.Go("activity:previous");
        run!.Play(1.5f);
        Click(run, "rewardButtonObj");
        run.Play(1);
        Assert.Equal(caps + Caps(Activity.RANK_REWARDS_INFOS[0]), Profile.Cap);
        Press(run, Key.Enter);
        run.Play(1.5f);
        Assert.False(Scene.Find("rewardButtonObj") is { ActiveInScene: true });
    }

    [Theory]
    [InlineData(11, null)]
    [InlineData(12, "<html>Welcome!</html>")]
    [InlineData(12, "")]
    public void Without_activities_the_story_goes_on(int cleared, string? reply)
    {
        Start(cleared: cleared, server: reply == null ? null : new ScriptedServer(_ => reply == "" ? null : reply));
        Assert.False(IsPointShown);
        Assert.True(Menu.isTouchable);
        run!.Click("startButton");
        run.Until(() => HeroController.INSTANCE != null);
    }

    [Fact]
    public void A_score_that_finds_no_server_is_kept_and_sent_before_the_next_try()
    {
        var connection = new Connection();
        Start(server: connection);
        Profile.isUserNameChanged = true;
        ChoosePoint();
        run!.Click("startButton");
        run.Until(() => HeroController.INSTANCE != null && GameMenu.INSTANCE != null);
        StgZombieBornDealer.actScore = 700;
        connection.IsCut = true;
        run.Until(() => GameMenu.INSTANCE!.endMenu.Rewards != null);

        // Three attempts of five seconds, and no dead button meanwhile.
        var post = GameMenu.INSTANCE!.endMenu.scorePost;
        run.Play(10);
        Assert.Equal((true, false), (post.spinner.ActiveInScene, post.continueButton.Owner.ActiveInScene));
        run.Until(() => post.continueButton.Owner.ActiveInScene, within: 6);
        Assert.Equal(WordResources.GetWord("act_score_Lost"), post.noteLabel.Shown);
        Trial.ReturnToMenu(run);
        Assert.Equal(700, Assert.Single(ActScores.INSTANCE.list).score);

        // Without a connection nothing is paid and nothing begins.
        Profile.UpdateGold(50);
        Assert.True(Activity.SkipWait().Accept());
        run.Play(0.5f);
        int energy = Profile.Energy;
        run.Click("startButton");
        run.Play(6);
        Assert.Equal((energy, true), (Profile.Energy, Menu.isTouchable));

        connection.IsCut = false;
        Play(300);
        Assert.Equal((2, 700 + 306), (Activity.Player.countTimes, Activity.Player.totalScore));
    }

    [Fact]
    public void Keys_turn_the_tabs_and_scroll_a_long_board_of_few_rows()
    {
        Start();
        ScreenGallery.Show("act-board-long");
        run!.Play(1);
        var screen = (MenuMissionAct)Menu.INSTANCE!.Top!;
        int First() => screen.missionLeaderBoard.Owner.GetAllBelow<MenuMissionActLeaderBoarderItem>()
            .Where(row => row.Owner.ActiveInScene).Min(row => int.Parse(row.placeLabel.Text));
        int Live() =>
            screen.missionLeaderBoard.Owner.GetAllBelow<MenuMissionActLeaderBoarderItem>().Count(row => row.Owner.ActiveInScene);

        Assert.Equal(1, First());
        for (int i = 0; i < 10; i++) Press(run, Key.PageDown);
        Assert.InRange(First(), 50, 70);
        run.Press(Key.Up);
        run.Play(1);
        run.Release(Key.Up);
        Assert.InRange(First(), 40, 55);
        run.Send(InputEvent.Wheel(-3));
        run.Play(1);
        Assert.InRange(Live(), 6, 26);

        foreach (int tab in new[] { 1, 2, 3 })
        {
            Press(run, Key.Right);
            Assert.Equal(tab, screen.tabs.Chosen);
        }
        Press(run, Key.Left);
        Assert.Equal(2, screen.tabs.Chosen);
        Press(run, Key.PageDown);
        Assert.InRange(screen.missionRankReward.scroll.Offset.Y, 80, 200);
        Press(run, Key.Escape);
        Assert.IsType<MenuMission>(Menu.INSTANCE.Top);
    }

    [Fact]
    public void Each_band_of_places_says_for_whom_it_is()
    {
        Start();
        ScreenGallery.Show("act-prizes");
        run!.Play(1);
        var labels = Scene.All<MenuMissionActRankItem>().Where(row => row.Owner.ActiveInScene).Select(row => row.rankLabel.Text);
        Assert.Equal(
        [
            .. Enumerable.Range(1, 3).Select(place => WordResources.Format("act_place", place)),
            WordResources.Format("act_place_range", 10, 4),
            WordResources.Format("act_percent", 10), WordResources.Format("act_percent_range", 50, 10),
        ], labels);
    }

    [Fact]
    public void The_panel_follows_the_clock()
    {
        Start();
        SampleActivities.Run(ActState.CoolingDown, tries: 1);
        ProfileStgData.GetStgData(0).selectedMissionType = (int)CMissionName.ACTIVITY;
        Menu.INSTANCE!.RefreshAll();
        var button = Scene.Find("startButton")!.Get<Button>()!;
        Assert.False(button.Usable);
        run!.Play(121);
        Assert.True(button.Usable);

        // Nobody is let in for the last hour, though the panel was open before.
        const int LastEntry = 3_610_000;
        Activity.END_TIME = $"{Activity.Player.Now + LastEntry + 3000}";
        run.Play(1);
        Assert.True(button.Usable);
        run.Play(3);
        Assert.False(button.Usable);
    }

    [Fact]
    public void A_place_that_the_board_knows_better_is_corrected()
    {
        Start();
        ScreenGallery.Show("act-board-alone");
        run!.Play(1);
        Assert.StartsWith(WordResources.Format("act_rank", "1"), ((MenuMissionAct)Menu.INSTANCE!.Top!).figuresLabel.Text);
    }

    [Fact]
    public void Only_the_allowed_weapon_goes_along_and_the_profile_keeps_both_in_their_places()
    {
        Start(server: new ScriptedServer(_ => "done"));
        ProfileGunData.GetGunData("AWP").isOwned = true;
        (Profile.Gun1Name, Profile.Gun2Name, Profile.isUserNameChanged) = ("AWP", "M629", true);
        SampleActivities.Run(weapon: "Pistol");
        ChoosePoint();
        run!.Click("startButton");
        run.Until(() => HeroController.INSTANCE != null && GameMenu.INSTANCE != null);
        Assert.Equal((false, true, "M629"),
            (GameWeaponController.isGun1Right, GameWeaponController.isGun2Right, GameWeaponController.gun2Name));
        Assert.Equal(("AWP", "M629", "", ""),
            (Profile.Gun1Name, Profile.Gun2Name, GameMenuController.item1Name, GameMenuController.item2Name));
    }

    /// <summary>The connection to the built-in server, until it is cut.</summary>
    sealed class Connection() : DelegatingHandler(new BuiltInServer())
    {
        public bool IsCut { get; set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
            IsCut ? new TaskCompletionSource<HttpResponseMessage>().Task : base.SendAsync(request, cancellation);
    }
}
