using Linxi.Bot;
using static Linxi.Game.Tests.MenuPlayer;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>The way from the start button to the mission, and back when that fails.</summary>
public sealed class MissionStartTests
{
    static GameRun Open(Action? prepare = null, params (string, string)[] files)
    {
        var run = new GameRun(files);
        Profile.LoadAll();
        Constants.isTutorial = false;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        if (Menu.INSTANCE!.Top is MenuMain) Menu.INSTANCE.Go("missions");
        run.Play(0.5f);
        return run;
    }

    [Fact]
    public void A_start_pressed_twice_pays_once_and_hands_the_whole_mission_over()
    {
        using var run = Open(() =>
        {
            ProfileStgData.GetStgData(0).mainMissionIndex = 2;
            ProfileStgData.GetStgData(0).ResetSelectedIndex();
            Profile.Gun2Name = "M21";
            (GameWeaponController.dmgReduce, StgZombieBornDealer.hpMul) = (99, 99);
        });
        run.Click("startButton");
        run.Click("startButton");
        run.Tap(Key.Enter);
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Equal((Profile.EnergyMax - 1, 1), (Profile.Energy, Profile.dailyEnergyCount));
        var mission = GameStgLoader.stgConfig!;
        Assert.Equal(("Town_00_02", mission.baseReward, 2), (mission.configureName, GameStgLoader.baseReward,
            ProfileStgData.GetStgData(0).selectedMainMissionIndex));
        Assert.Equal(("M629", true, false), (GameWeaponController.gun1Name, GameWeaponController.isGun1Right,
            GameWeaponController.isGun2Right));
        Assert.Equal((mission.GetWeaponDamageReduce(), 1), (GameWeaponController.dmgReduce, StgZombieBornDealer.hpMul));
    }

    static bool HasFailed() =>
        Boxes.Open.Exists(box => !box.IsEnded && box.Title == WordResources.GetWord("box_load_failed"));

    [Theory]
    [InlineData("bundles/_StgDatas_0/Town_00_00.xml")]
    [InlineData("Scenes/_gameLoader.xml")]
    public void A_mission_that_does_not_load_gives_the_energy_back_once_and_can_be_tried_again(string damaged)
    {
        using var run = Open(files: (damaged, "<ROOT><H>"));
        run.ExpectsErrors = true;
        run.Click("startButton");
        run.Until(HasFailed, within: 20);
        Assert.Equal((Profile.EnergyMax, 0), (Profile.Energy, Profile.dailyEnergyCount));
        run.Until(() => BoxView.INSTANCE is { TakesClicks: true });
        RewardBox.Tell("cash,5");
        Click(run, "okButton");
        Click(run, "okButton");
        run.Until(() => Profile.Energy < Profile.EnergyMax);
        run.Until(HasFailed, within: 20);
        Assert.Equal((Profile.EnergyMax, 0), (Profile.Energy, Profile.dailyEnergyCount));
        Assert.Single(Boxes.Open);
    }

    [Fact]
    public void After_a_mission_its_map_is_open_with_the_next_one_selected()
    {
        using var run = Open(files: ("bundles/_StgDatas_0/Town_00_00.xml", Whole(Item("EventDelay", "1"))));
        run.Click("startButton");
        run.Until(() => GameMenu.INSTANCE?.endMenu.Rewards != null);
        Trial.ReturnToMenu(run);
        run.Play(0.5f);
        var next = ((MenuMission)Menu.INSTANCE!.Top!).missionInfo.Briefing;
        Assert.Equal((0, "Town_00_01", next.Config.baseReward), (next.Map, next.Config.configureName, next.Reward));
    }

    [Fact]
    public void News_of_a_mission_come_one_after_the_other_and_advice_not_too_often()
    {
        using var run = Open(() =>
        {
            SampleCatalogue.Fill();
            ProfileStgData.currentBlock = 1;
            MissionReturn.isFromGame = MissionReturn.bossDefeat = MissionReturn.bossAppear = MissionReturn.isLost = true;
        });
        foreach (var expected in new[] { typeof(MenuBossDefeat), typeof(MenuBossAppear), typeof(MenuFailedTips) })
        {
            Assert.IsType(expected, Menu.INSTANCE!.Top);
            run.Tap(Key.Escape);
            run.Play(0.6f);
        }
        Assert.IsType<MenuMission>(Menu.INSTANCE!.Top);
        Assert.False(MenuFailedTips.canShow);
        MissionReturn.isFromGame = MissionReturn.isLost = true;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        Assert.IsType<MenuMission>(Menu.INSTANCE.Top);
    }

    [Theory]
    [InlineData(0, 0, MessageBox.TAG_ENERGY_IS_NOT_ENOUGH)]
    [InlineData(5, 1, MessageBox.TAG_SUGGESTION)]
    public void Without_energy_or_a_strong_weapon_a_dialog_comes_first(int energy, int lack, int dialog)
    {
        using var run = Open(() =>
        {
            Profile.Energy = energy;
            Profile.Gun1Name = "M629";
            Profile.lastUpdateEnergyTime = Clock.Utc;
            var mission = StgDataMapResource.INSTANCE.GetStgHead(0, CMissionName.MainLine, 0)!;
            mission.SetRecommandWeaponScore(ProfileGunData.GetScore("M629") + lack);
        });
        Click(run, "startButton");
        string title = Assert.Single(Boxes.Open).Title;
        Assert.Equal(WordResources.GetWord(dialog == MessageBox.TAG_SUGGESTION ? "dialog_weak" : "dialog_no_energy"), title);
        Assert.Equal(energy, Profile.Energy);
        if (dialog != MessageBox.TAG_SUGGESTION) return;
        run.Click("okButton");
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Equal((energy - 1, 1.25f), (Profile.Energy, GameWeaponController.gun1Reduce));
    }

    [Fact]
    public void The_panel_steps_through_the_missions_and_leads_to_the_weapon_that_is_missing()
    {
        using var run = Open(() =>
        {
            ProfileStgData.GetStgData(0).mainMissionIndex = 1;
            ProfileStgData.GetStgData(0).ResetSelectedIndex();
        });
        var info = ((MenuMission)Menu.INSTANCE!.Top!).missionInfo;
        info.MissionRightClick();
        Assert.Equal(1, info.Briefing.Index);
        Click(run, "leftArrowObj");
        info.MissionLeftClick();
        Assert.Equal((0, MathF.Round(info.Briefing.Config.baseReward / 20f)), (info.Briefing.Index, info.Briefing.Reward));

        Profile.Gun1Name = "M21";
        Menu.INSTANCE.RefreshAll();
        Click(run, "startButton");
        Assert.Equal((MissionObstacle.NoWeapon, Profile.EnergyMax), (info.Briefing.Obstacle, Profile.Energy));
        Click(run, "changeButton");
        Assert.Equal("M629", Menu.INSTANCE.Top!.Detail);
        Profile.Gun1Name = "M629";
        run.Tap(Key.Escape);
        run.Play(0.5f);
        Assert.Equal(MissionObstacle.None, info.Briefing.Obstacle);
    }

    [Fact]
    public void A_weapon_bought_before_the_start_comes_along_and_is_strong_enough()
    {
        using var run = Open(() =>
        {
            Profile.Gun1Name = "M629";
            StgDataMapResource.INSTANCE.GetStgHead(0, CMissionName.MainLine, 0)!
                .SetRecommandWeaponScore(ProfileGunData.GetScore("M629") + 1);
        });
        MissionStart.Interlude = startMission =>
        {
            SaleDesk.Open(StoreEntry.Package(2), startMission);
            return true;
        };
        Click(run, "startButton");
        Click(run, "buyButton");
        Click(run, "okButton");
        Press(run, Key.Enter);
        run.Until(() => HeroController.INSTANCE != null);
        Assert.Equal(("MP5", true), (GameWeaponController.gun2Name, GameWeaponController.isGun2Right));
    }

    [Theory]
    [InlineData("M21", "M629", "", 500, "upgrade:M629")]
    [InlineData("M629", "AK47", "", 590, "upgrade:AK47")]
    [InlineData("M629", "AK47", "", 900, "gun:M4")]
    [InlineData("M629", "AK47", "Famas", 900, "gun:Famas")]
    [InlineData("M629", "AK47", "M4", 550, "gun:M4")]
    public void A_warning_leads_to_what_makes_the_player_strong_enough(
        string gun1, string gun2, string spare, float power, string route)
    {
        using var run = Open(() =>
        {
            Profile.Grant($"{gun1},1;{gun2},1;{spare},1");
            (Profile.Gun1Name, Profile.Gun2Name) = (gun1, gun2);
            StgDataMapResource.INSTANCE.GetStgHead(0, CMissionName.MainLine, 0)!.SetRecommandWeaponScore(power);
        });
        Click(run, "startButton");
        Click(run, "upgradeButton");
        Assert.Equal((MenuScreens.Find(route), route.Split(':')[1]), (Menu.INSTANCE!.Top!.GetType(), Menu.INSTANCE.Top.Detail));
    }

    [Fact]
    public void Whoever_has_the_best_weapon_fully_upgraded_gets_no_advice()
    {
        using var run = Open(() =>
        {
            Profile.Grant("Gatling,1");
            Profile.Gun2Name = "Gatling";
            Array.Fill(ProfileGunData.GetGunData("Gatling").levels, GunLevels.MaxLevel);
            StgDataMapResource.INSTANCE.GetStgHead(0, CMissionName.MainLine, 0)!.SetRecommandWeaponScore(9999);
        });
        Assert.False(MenuFailedTips.canShow);
        Click(run, "startButton");
        Assert.Null(Scene.Find("upgradeButton"));
        Assert.NotNull(Scene.Find("okButton"));
    }

    [Fact]
    public void Advice_after_a_lost_mission_names_weapons_that_may_go_there()
    {
        using var run = Open(() =>
        {
            Profile.Grant("Swift,1");
            (Profile.Gun1Name, Profile.Gun2Name) = ("M629", "Swift");
            (GameStgLoader.mapIndex, GameStgLoader.missionName) = (Constants.DLC_OFFSET, CMissionName.MainLine);
        });
        Menu.INSTANCE!.Go("failed-tips");
        var tips = (MenuFailedTips)Menu.INSTANCE.Top!;
        Assert.Equal(("SWIFT", "SHARK"), (tips.upgrade.detailLabel.Text, tips.buy.detailLabel.Text));
    }

    [Theory]
    [InlineData(CMissionName.Sniper, "M21", "M21", "LEEENFIELD")]
    [InlineData(CMissionName.Sniper, "AWP", "AWP", "MSR")]
    [InlineData(CMissionName.Sniper, "M82A1", "M82A1", "")]
    [InlineData(CMissionName.WeaponLearn, "M21", "", "")]
    [InlineData(CMissionName.MainLine, "SCAR", "SCAR", "M60")]
    public void Advice_names_a_stronger_weapon_and_none_for_a_lent_one(
        CMissionName kind, string own, string upgrade, string better)
    {
        using var run = Open(() =>
        {
            Profile.Grant($"{own},1");
            Profile.Gun2Name = own;
            GameStgLoader.missionName = kind;
        });
        Menu.INSTANCE!.Go("failed-tips");
        var tips = (MenuFailedTips)Menu.INSTANCE.Top!;
        Assert.Equal((upgrade, better), (tips.upgrade.detailLabel.Text, tips.buy.detailLabel.Text));
        Assert.Equal((upgrade != "", better != ""), (tips.upgrade.Owner.Active, tips.buy.Owner.Active));
    }

    [Fact]
    public void What_comes_before_a_start_resumes_it_once()
    {
        using var run = Open();
        Action? resume = null;
        MissionStart.Interlude = go =>
        {
            resume = go;
            return true;
        };
        Click(run, "startButton");
        Assert.Equal(Profile.EnergyMax, Profile.Energy);
        resume!();
        resume();
        Assert.Equal(Profile.EnergyMax - 1, Profile.Energy);
    }
}
