/*
 * Tests the mission screen: turning its maps, choosing and starting missions, and the downloads
 * and daily challenge that decide whether one can start. Open fills a sample catalogue, sets the
 * progress of the story, applies the changes of the test and goes to a map; Choose and Drag then
 * work with real mouse positions. Page and Selected read the screen anew at each use, so they
 * follow a page that has turned. Tests that return from a mission or need no screen build a
 * GameRun themselves.
 */
using Linxi.Desktop;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>The maps of the mission screen, by mouse and keys.</summary>
public sealed class MissionMapTests
{
    /// <summary>
    /// The cast fails when another page is on top, so using it also checks that the mission screen
    /// is open.
    /// </summary>
    static MenuMission Page => (MenuMission)Menu.INSTANCE!.Top!;
    /// <summary>
    /// Null while no point is selected on the current map.
    /// </summary>
    static CMissionName? Selected => Page.Current.Selected?.missionName;

    /// <summary>Opens the mission screen, with missions of every kind on every map unless the test brings a catalogue.</summary>
    static HeadlessRun Open(int area = 0, int cleared = 0, int map = 0, Action? prepare = null, EngineOptions? options = null,
        params (string, string)[] files)
    {
        var run = new HeadlessRun(options ?? Bot.HeadlessGame.Options(), files);
        Profile.LoadAll();
        // Filled before prepare runs, so that a test can change single missions of the catalogue.
        SampleCatalogue.Fill();
        ProfileStgData.currentBlock = area;
        // All areas up to the given one get the same progress: area 1 with 11 cleared puts areas 0
        // and 1 at 11.
        for (int i = 0; i <= area; i++) ProfileStgData.GetStgData(i).mainMissionIndex = cleared;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Menu.INSTANCE!.Go($"missions:{map}");
        run.Play(0.5f);
        return run;
    }

    /// <summary>
    /// Finds the pin on the screen through the camera above it and clicks there, so the test goes
    /// the way of a real mouse and fails if the pin isn't where it can be hit.
    /// </summary>
    static void Choose(HeadlessRun run, CMissionName kind)
    {
        var pin = Scene.Find($"point{kind}")!.Find("pin")!;
        run.Send(InputEvent.MouseAt(UICamera.ToPixels(pin.GetAbove<UICamera>()!.Owner.ToLocal(pin.Position).AsVector2())));
        run.Tap(Key.MouseLeft);
        run.Play(0.5f);
    }

    static void Drag(HeadlessRun run, float distance, int steps)
    {
        var start = UICamera.ToPixels(new Vector2(-200, -230));
        run.Send(InputEvent.MouseAt(start));
        run.Press(Key.MouseLeft);
        // The moves are even: -300 in four steps passes -75, -150 and -225. The button goes up at
        // the full distance.
        for (int i = 1; i <= steps; i++) run.Send(InputEvent.MouseAt(start + new Vector2(distance * i / steps, 0)));
        run.Release(Key.MouseLeft);
        run.Play(0.5f);
    }

    /// <summary>
    /// PageUp on map 0 does nothing; PageDown, the button and a drag of -300 lead to 3. A drag of
    /// -100 is too short and springs back, +300 returns to 2 and the wheel goes on to 3. The dot
    /// jumps to 6, the last map, where PageDown does nothing.
    /// </summary>
    [Fact]
    public void Pages_turn_by_keys_wheel_buttons_dots_and_a_fling_and_stop_at_the_ends()
    {
        using var run = Open();
        List<int> shown = [];
        void Note() => shown.Add(ProfileStgData.SelectedMap);
        Press(run, Key.PageUp);
        Note();
        Press(run, Key.PageDown);
        Note();
        Click(run, "next");
        Note();
        Drag(run, -300, steps: 4);
        Note();
        Drag(run, -100, steps: 4);
        Note();
        Drag(run, 300, steps: 4);
        Note();
        run.Send(InputEvent.Wheel(-1));
        run.Play(0.5f);
        Note();
        Click(run, "page006");
        Note();
        Press(run, Key.PageDown);
        Note();
        Assert.Equal([0, 1, 2, 3, 3, 2, 3, 6, 6], shown);
        // The page that was turned to has come to rest in the middle, and the ones that slid away
        // are switched off.
        Assert.Equal(0, Page.Current.Owner.LocalPosition.X, 1f);
        Assert.Single(Scene.All<MenuMissionMap>(), page => page.Owner.ActiveInScene);
    }

    [Fact]
    public void Enter_selects_a_point_and_again_starts_its_mission_but_a_click_only_selects()
    {
        using var run = Open(area: 1, cleared: 11, prepare: () =>
            StgDataMapResource.INSTANCE.dataMap[0].moneyEasy.datas.ForEach(mission => mission.SetRecommandWeaponScore(100)));
        Assert.Equal(Page.Current.Selected!.pin, Focus.Current);
        Press(run, Key.Right);
        // The arrow moves the focus only; the selection follows with Enter.
        Assert.Equal(CMissionName.MainLine, Selected);
        Press(run, Key.Enter);
        Assert.Equal(CMissionName.MoneyEasy, Selected);
        Choose(run, CMissionName.MainLine);
        Choose(run, CMissionName.MoneyEasy);
        // A second click on the point that is already selected must not start it, as the full
        // energy shows. Enter on the same point does, for one energy.
        Choose(run, CMissionName.MoneyEasy);
        Assert.Equal(Profile.EnergyMax, Profile.Energy);
        Press(run, Key.Enter);
        Assert.Equal((Profile.EnergyMax - 1, CMissionName.MoneyEasy), (Profile.Energy, Selected));
    }

    /// <summary>
    /// In area 0 the story opens Sniper at 6 cleared missions, MoneyEasy at 7, WeaponLearn at 8 and
    /// Boss at 11. In area 1 MoneyEasy comes at 4 already. Map 0 seen from area 1 no longer offers
    /// Sniper and WeaponLearn, and map 10 has the story alone.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0, "")]
    [InlineData(0, 6, 0, "Sniper")]
    [InlineData(0, 7, 0, "MoneyEasy Sniper")]
    [InlineData(0, 8, 0, "MoneyEasy WeaponLearn Sniper")]
    [InlineData(0, 11, 0, "MoneyEasy Boss WeaponLearn Sniper")]
    [InlineData(1, 3, 1, "")]
    [InlineData(1, 4, 1, "MoneyEasy")]
    [InlineData(1, 11, 0, "MoneyEasy Boss")]
    [InlineData(1, 11, 10, "")]
    public void The_story_opens_the_other_kinds(int area, int cleared, int map, string open)
    {
        using var run = Open(area, cleared, map);
        var points = Scene.All<MenuMissionPoint>().Where(point => point.Owner.ActiveInScene && point.isOpen);
        // Order sorts by the value of the enum, so the kinds in the test data must be listed in
        // that order. TrimEnd removes the space that is left when only the story is open.
        Assert.Equal($"MainLine {open}".TrimEnd(), string.Join(' ', points.Select(point => point.missionName).Order()));
    }

    /// <summary>
    /// Boss is still locked at 10 cleared missions; the other two aren't offered on map 0 from area
    /// 1. The selected point and the briefing must both fall back to the story, or the start button
    /// would begin a mission that isn't shown.
    /// </summary>
    [Theory]
    [InlineData(0, 10, CMissionName.Boss)]
    [InlineData(1, 11, CMissionName.Sniper)]
    [InlineData(1, 11, CMissionName.ACTIVITY)]
    public void A_remembered_kind_that_is_locked_or_hidden_leaves_the_choice_to_the_story(
        int area, int cleared, CMissionName kind)
    {
        using var run = Open(area, cleared, map: 0, () => ProfileStgData.GetStgData(0).selectedMissionType = (int)kind);
        Assert.Equal((CMissionName.MainLine, CMissionName.MainLine), (Selected, Page.missionInfo.Briefing.Kind));
    }

    [Fact]
    public void A_refresh_keeps_the_map_that_is_open_so_that_no_other_mission_starts()
    {
        using var run = Open(area: 1, cleared: 11);
        Click(run, "downloads");
        Menu.INSTANCE!.RefreshAll();
        run.Play(0.5f);
        // The tab of downloads begins at map 10. A refresh that went back to the map of the story
        // would change what the start button starts.
        Assert.Equal((10, 10), (ProfileStgData.SelectedMap, Page.missionInfo.Briefing.Map));
        Click(run, "story");
        Assert.Equal((0, false), (Page.missionInfo.Briefing.Map, ProfileStgData.isDlc));
    }

    /// <summary>
    /// The flag of the return makes the menu open the mission screen by itself. It shows the map
    /// that was played, downloads such as 11 included, and after a beaten boss on map 1 it shows
    /// map 2.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(11, false, 11)]
    [InlineData(1, true, 2)]
    public void A_mission_leads_back_to_its_map_and_a_beaten_boss_to_the_next(int played, bool isBossBeaten, int shown)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        ProfileStgData.selectedCurrentBlock = ProfileStgData.currentBlock = 2;
        (GameStgLoader.mapIndex, MissionReturn.isFromGame, MissionReturn.bossDefeat) = (played, true, isBossBeaten);
        Constants.isTutorial = false;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        Assert.Equal(shown, Assert.Single(Scene.All<MenuMission>()).Current.mapIndex);
    }

    [Fact]
    public void The_marks_of_new_maps_stay_until_each_has_been_seen()
    {
        using var run = Open(area: 1);
        Assert.True(NewDownloads.IsTabNew && NewDownloads.IsNew(11));
        Click(run, "downloads");
        // Opening the tab clears the mark of the tab only. Map 11 lies one page further and keeps
        // its own until it is shown.
        Assert.True(!NewDownloads.IsTabNew && NewDownloads.IsNew(11));
        Click(run, "next");
        Assert.False(NewDownloads.IsNew(11));
    }

    [Fact]
    public void Finished_upgrades_are_taken_and_told_weapon_by_weapon_also_with_an_empty_first_slot()
    {
        using var run = Open(prepare: () =>
        {
            Profile.Grant("AK47,1");
            (Profile.Gun1Name, Profile.Gun2Name) = ("AK47", "M629");
            foreach (string name in new[] { "AK47", "M629" })
            {
                var gun = ProfileGunData.GetGunData(name);
                // Two upgrades of each weapon began two days ago, long enough to be finished when
                // the screen opens.
                gun.upgradeStartTimeStrs[1] = gun.upgradeStartTimeStrs[4] = Clock.ToText(Clock.Utc.AddDays(-2));
            }
        });
        (int, int, int) State() => (Levels("AK47"), Levels("M629"), Boxes.Open.Count);
        run.Play(5);
        Assert.Equal((2, 0, 1), State());
        run.Play(10);
        // While the box about AK47 is open, M629 has to wait, however much time passes.
        Assert.Equal((2, 0, 1), State());
        // An empty first slot must not stop the search before it reaches the second one.
        Profile.Gun1Name = "";
        Press(run, Key.Escape);
        run.Play(5);
        Assert.Equal((2, 2, 1), State());
        Press(run, Key.Escape);
        run.Play(10);
        Assert.Equal((2, 2, 0), State());

        static int Levels(string gun) => ProfileGunData.GetGunData(gun).levels.Sum();
    }

    /// <summary>
    /// With one fresh start already made the next costs 150: 200 gems leave 50, and 149 are one too
    /// few and stay untouched. A purchase notes the progress of 60 as the new beginning and removes
    /// the button; a refusal leaves the mark at -1.
    /// </summary>
    [Theory]
    [InlineData(200, 50, true)]
    [InlineData(149, 149, false)]
    public void A_fresh_start_of_the_money_missions_costs_more_each_time(int gems, int left, bool isBought)
    {
        using var run = Open(area: 1, cleared: 11, prepare: () =>
        {
            Profile.Gold = gems;
            ProfileStgData.GetStgData(1).moneyEasyMissionIndex = 60;
            ProfileStgData.GetStgData(1).moneyResetMissionCount = 1;
        }, map: 1);
        Click(run, "refreshBtn");
        Click(run, "okButton");
        Assert.Equal((left, isBought ? 60 : -1), (Profile.Gold, ProfileStgData.GetStgData(1).moneyResetMissionIndex));
        Assert.Equal(isBought, Scene.Find("refreshBtn") == null);
    }

    /// <summary>
    /// Asks the button itself, so it covers whatever keeps a mission from starting, not just the
    /// obstacle that the briefing names.
    /// </summary>
    static bool CanStart => Page.missionInfo.startButton.Owner.Require<Button>().Usable;

    /// <summary>
    /// The list of bundles holds empty names, a space and a repeat in other letters, all of which
    /// must be tolerated. The money mission doesn't fetch them, so it can't start even after three
    /// seconds.
    /// </summary>
    [Fact]
    public void What_a_mission_lacks_is_downloaded_by_its_story_point_also_while_another_page_is_open()
    {
        using TempFolder save = new(), bundles = new();
        bundles.Write("far/note.txt", "1");
        bundles.Write("further/note.txt", "1");
        using var run = Open(area: 1, cleared: 11,
            prepare: () => StgDataMapResource.INSTANCE.dataMap[0].requiredBundleName = ",far,, Far,further",
            options: GameSetup.Options() with { WebHandler = new BuiltInServer { Bundles = bundles.Path },
                SaveFolder = save.Path });
        Choose(run, CMissionName.MoneyEasy);
        run.Play(3);
        Assert.Equal((MissionObstacle.None, false), (Page.missionInfo.Briefing.Obstacle, CanStart));
        Choose(run, CMissionName.MainLine);
        // The page turns away from the story point; the bundles must arrive although its map isn't
        // shown.
        run.Tap(Key.PageDown);
        run.Play(3);
        Press(run, Key.PageUp);
        Assert.True(CanStart);
    }

    [Fact]
    public void A_failed_download_is_told_and_can_be_tried_again()
    {
        var server = new ScriptedServer(_ => "500");
        using var run = Open(options: GameSetup.Options() with { WebHandler = server },
            prepare: () => StgDataMapResource.INSTANCE.dataMap[0].requiredBundleName = "far");
        for (int tries = 1; tries < 3; tries++)
        {
            Choose(run, CMissionName.MainLine);
            run.Play(1);
            // Exactly one request for each choice: the game doesn't repeat a failed download on
            // its own, and a new click on the point does.
            Assert.Equal((tries, false), (server.Requests.Count(request => request.Url.EndsWith("/far")), CanStart));
            Assert.NotNull(Scene.All<Label>().Find(label => label.Shown == WordResources.GetWord("mission_download_failed")));
        }
    }

    [Fact]
    public void Three_drawings_at_most_are_in_memory_and_a_damaged_or_missing_one_costs_only_itself()
    {
        const string Drawing =
            "<Object name=\"Map\"> <Image name=\"drawing\" texture=\"UI/MenuBg\" size=\"1518 910\"/> </Object>";
        using var run = Open(area: 5, cleared: 11, map: 4,
            files: [("Prefabs/Menu/Maps/Map0.xml", Drawing), ("Prefabs/Menu/Maps/Map1.xml", "<Object")]);
        // The damaged Map1 has to be reported, so the run is told to expect errors. The check at
        // the end shows that no other drawing caused one.
        run.ExpectsErrors = true;
        for (int map = 3; map >= 0; map--)
        {
            Press(run, Key.PageUp);
            Assert.Equal((map, CMissionName.MainLine), (Page.missionInfo.Briefing.Map, Selected));
            // Holds for each map on the way from 3 to 0, so drawings that are left behind are
            // released again.
            Assert.InRange(Page.Owner.Tree().Count(found => found.Get<MenuMissionDrawing>() is { isLoaded: true }), 2, 3);
        }
        Assert.All(run.TakeErrors(), error => Assert.StartsWith("content/Prefabs/Menu/Maps/Map1.xml", error));
    }

    [Fact]
    public void The_left_bar_leads_to_what_the_player_has_and_counts_the_videos_of_a_new_day_from_none()
    {
        using var run = Open(options: GameSetup.Options() with { WebHandler = new BuiltInServer() }, prepare: () =>
        {
            // The grenade is already carried, so the button for items has to lead to the inject.
            Profile.Grant("grenade,1;inject,1;boxcopper,1");
            Profile.Item1Name = "grenade";
            Profile.dailyVideoCount = 3;
            Profile.lastVideoRewardTime = $"{NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime.AddYears(-1))}";
        });
        // The stored video time lies a year back on the same date. The count of 3 falls to 0 only
        // if the year is compared too.
        run.Until(() => VideoController.videoConfig != null && Profile.dailyVideoCount == 0);
        Assert.Equal((5, 30), (VideoController.videoConfig!.totalCount, VideoController.videoConfig.splash));
        Assert.Equal(("item:inject", "item:boxcopper"), (Page.leftbar.itemsButton.route, Page.leftbar.boxButton.route));
        // A list in the place of the time makes the entry unreadable, which gives null and no
        // exception.
        Assert.Null(VideoControllerItem.FromJson("""{"time": [1], "count": 5}"""));
    }

    [Fact]
    public void The_challenge_opens_as_soon_as_the_server_tells_the_day_and_lends_its_only_weapon()
    {
        // The server's lambda reads this variable at each request, so setting it later brings the
        // clock online in the middle of the run.
        string? now = null;
        var server = new ScriptedServer(url => url.Contains("k=time") ? now : "500");
        using var run = Open(cleared: 11, options: GameSetup.Options() with { WebHandler = server }, prepare: () =>
        {
            ProfileStgData.GetStgData(0).selectedMissionType = (int)CMissionName.WeaponLearn;
            StgDataMapResource.INSTANCE.dataMap[0].weaponLearn.requiredBundleName = "_StgDatas_0";
        });
        Assert.Equal((MissionObstacle.Offline, false), (Page.missionInfo.Briefing.Obstacle, CanStart));
        now = $"{NoticeDatas.GetApplicationMilliSecond(TimeData.ApplicationNowTime)}";
        // Nobody clicks here: the screen asks for the time again by itself and then frees the
        // button.
        run.Until(() => CanStart, within: 100);
        run.Click("startButton");
        run.Until(() => GameWeaponController.gun1Name == DailyChallenge.Weapon);
        Assert.Equal(("", false, ""),
            (GameWeaponController.gun2Name, GameWeaponController.isGun2Right, GameMenuController.item1Name));
    }

    [Fact]
    public void The_challenge_keeps_its_weapon_for_the_day_and_pays_once()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        var progress = ProfileStgData.GetStgData(0);
        // Sets the progress and the day of the last challenge, then asks which weapon belongs to
        // today.
        string Weapon(int played, int daysAgo)
        {
            progress.weaponLearnMissionIndex = played;
            ProfileStgData.weaponLearnDate = ServerClock.Utc.AddDays(-daysAgo);
            return DailyChallenge.Weapon;
        }
        string[] list = ProfileStgData.learnWeapons;
        // On the day of a win the weapon is that of the mission just played: 3 played gives entry
        // 2, and 0 stays at entry 0. On another day it is the next one, entry 3, also after
        // exactly 365 days. Past the end of the list, 21 and 28 both lead back to entry 14.
        Assert.Equal([list[0], list[2], list[3], list[3], list[14], list[20], list[14]],
            [Weapon(0, 0), Weapon(3, 0), Weapon(3, 1), Weapon(3, 365), Weapon(21, 1), Weapon(21, 0), Weapon(28, 1)]);

        // On the server it is tomorrow.
        NoticeDatas.ApplicationLaunchTime += TimeSpan.FromDays(1);
        // Yesterday by the server's clock, so today's challenge is still open although the clock
        // was moved.
        Weapon(0, 1);
        int cash = Profile.Cash;
        var won = new MissionResult { IsWon = true, Kind = CMissionName.WeaponLearn, Reward = 600 };
        Settlement.Settle(won);
        // The same result settled again must pay nothing: the cash rises by 600 once and the
        // progress by one.
        Settlement.Settle(won);
        Assert.Equal((cash + 600, 1), (Profile.Cash, progress.weaponLearnMissionIndex));
    }
}
