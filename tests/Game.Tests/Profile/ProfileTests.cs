using System.Reflection;
using Linxi.Bot;

namespace Linxi.Game.Tests;

public sealed class ProfileTests : IDisposable
{
    static readonly string[] NotInAFullSave =
    [
        nameof(Profile.userID), nameof(Profile.isLoaded), nameof(Profile.baseUtcOffset), nameof(Profile.EnergyMax),
        nameof(Profile.gunCount), nameof(Profile.maxGunCount), nameof(Profile.isRiverCrab), nameof(Profile.isNoBlood),
        nameof(Profile.isSignupPhoneShow), nameof(Profile.lastWatchSplashTime),
        nameof(Profile.sale), nameof(Profile.saleStartTime),
    ];

    readonly SavedGame game = new SavedGame().Start();

    public void Dispose() => game.Dispose();

    static string Shifted(string text) => CommonTools.EncodeString(text);

    [Fact]
    public void The_first_run_makes_a_profile_and_the_second_finds_it()
    {
        Assert.True(Constants.isTutorial);
        var (id, name) = (Profile.userID, Profile.userName);
        Assert.DoesNotContain(Log.Recent, line => line.Text.Contains(id));

        game.Start();
        Assert.False(Constants.isTutorial);
        Assert.Equal((id, name), (Profile.userID, Profile.userName));
        Assert.Equal((800, 10, 0, 8, "M629"), (Profile.Cash, Profile.Silver, Profile.Gold, Profile.Energy, Profile.Gun1Name));
        Assert.Equal(["M629"], ProfileGunConfigs.OwnedArray);
        Assert.Equal((false, true), (ProfileStgData.GetStgData(0).isLocked, ProfileStgData.GetStgData(1).isLocked));
        Assert.Empty(ProfileStgData.firstPassList);
        Assert.False(Profile.isNoBlood || Profile.isRiverCrab);
    }

    [Fact]
    public void Every_value_comes_back_after_a_restart()
    {
        var fields = typeof(Profile).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => !field.IsLiteral && !field.IsInitOnly && !NotInAFullSave.Contains(field.Name)).ToList();
        foreach (var (number, field) in fields.Index())
        {
            field.SetValue(null, field.GetValue(null) switch
            {
                int => number + 1,
                float => number + 0.5f,
                bool flag => !flag,
                DateTime => new DateTime(2031, 2, 3, 4, 5, 6).AddHours(number),
                _ => $"😀\uFFFA名{number}",
            });
        }
        Profile.Energy = 9;
        Profile.giftcodeRewadStatus[255] = Profile.dailyRewardState[8] = 3;
        (Profile.Language, Profile.musicEnable, Profile.soundEnable, Profile.isWebServerTest) = ("English", false, false, true);
        var before = fields.ToDictionary(field => field.Name, field => field.GetValue(null));
        Profile.UpdateAll();

        game.Start();
        Assert.All(fields, field => Assert.Equal((field.Name, before[field.Name]), (field.Name, field.GetValue(null))));
        Assert.Equal((3, 3), (Profile.giftcodeRewadStatus[255], Profile.dailyRewardState[8]));
        Assert.Equal(("English", false, false, true),
            (Profile.Language, Profile.musicEnable, Profile.soundEnable, Profile.isWebServerTest));
    }

    [Fact]
    public void Weapons_items_and_progress_come_back_after_a_restart()
    {
        var gun = ProfileGunData.GetGunData("AK47");
        gun.isOwned = true;
        gun.levels = [1, 2, 3, 4, 5, 7];
        gun.upgradeStartTimeStrs[2] = Clock.ToText(Clock.Utc.AddSeconds(-90));
        ProfileItemConfigs.GetItemData("boxgold")!.countSafe = 4;
        ProfileStgData.GetStgData(0).AddIndex(CMissionName.MainLine, 40);
        ProfileStgData.GetStgData(11).AddIndex(CMissionName.Boss, 2);
        ProfileStgData.firstPassList.AddRange([3, 5, 3]);
        SaleControl.current = new SaleData { startTime = Clock.ToText(new DateTime(2026, 1, 1)), duration = 60, saleType = 1 };
        Profile.UpdateAll();
        Profile.UpdateFirstPass();
        Profile.UpdateFirstEnter();
        Profile.SetSaleData();

        game.Start();
        gun = ProfileGunData.GetGunData("AK47");
        Assert.Equal([1, 2, 3, 4, 5, 5], gun.levels);
        Assert.Equal((true, false, 90), (gun.IsUpgrading(2), gun.IsUpgrading(1), gun.UpgradePastSeconds(2)));
        Assert.Equal((2, 4), (Profile.gunCount, ProfileItemConfigs.GetItemData("boxgold")!.countSafe));
        var town = ProfileStgData.GetStgData(0);
        int last = StgDataMapResource.INSTANCE.MissionLength(0, CMissionName.MainLine) - 1;
        Assert.Equal((40, last, 0), (town.mainMissionIndex, town.selectedMainMissionIndex, town.selectedWeaponLearnMissionIndex));
        Assert.Equal(2, ProfileStgData.GetStgData(11).bossMissionIndex);
        Assert.Equal([3, 5], ProfileStgData.firstPassList);
        Assert.Empty(ProfileStgData.firstEnterList);
        Assert.Equal((60, new DateTime(2026, 1, 1)), (SaleControl.current!.duration, SaleControl.packageStartTime));
    }

    [Fact]
    public void A_save_of_the_first_version_keeps_all_that_it_held()
    {
        game.Start(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fixtures", "first-town.sav")));
        Assert.Equal((6585, 10, 84, "Player8760865440"), (Profile.Cash, Profile.Silver, Profile.Exp, Profile.userName));
        Assert.Equal((586, 399, 53), (Profile.killCount, Profile.headshotCount, Profile.quintupleKillCount));
        Assert.Equal((8, false), (ProfileStgData.GetStgData(0).mainMissionIndex, Constants.isTutorial));
        Assert.Equal(["M629"], ProfileGunConfigs.OwnedArray);
        Assert.Equal(["bloodbox", "bullet"],
            ProfileItemConfigs.itemDataList.Where(item => item.countSafe == 1).Select(item => item.name));

        game.Run.LoadScene(GameSetup.FirstScene);
        game.Run.Until(() => Trial.IsInMenu);
        Assert.Empty(game.Run.Warnings);
    }

    [Fact]
    public void A_lost_identifier_costs_nothing_else()
    {
        Profile.UpdateCash(4200);
        Preferences.Delete("dc3034ed51794d2f");

        game.Start();
        Assert.Equal((5000, false), (Profile.Cash, Constants.isTutorial));
        Assert.NotEmpty(Profile.userID);
    }

    [Fact]
    public void A_game_killed_between_payment_and_goods_has_both_or_neither()
    {
        game.Run.Step();
        Profile.UpdateCash(-700);
        byte[] inBetween = game.OnDisk;
        Profile.Grant("AK47,1");
        game.Run.Step();
        byte[] afterTheStep = game.OnDisk;

        game.Start(inBetween);
        Assert.Equal((800, 1), (Profile.Cash, Profile.gunCount));
        game.Start(afterTheStep);
        Assert.Equal((100, 2, 700), (Profile.Cash, Profile.gunCount, Profile.useGoldCount));
    }

    [Fact]
    public void A_cut_save_falls_back_to_the_one_before_it()
    {
        for (int payment = 0; payment < 2; payment++)
        {
            Profile.UpdateCash(100);
            game.Run.Step();
        }
        game.Start(game.OnDisk[..^100]);
        Assert.Equal((900, false), (Profile.Cash, Constants.isTutorial));
    }

    [Fact]
    public void A_map_that_was_never_saved_leaves_the_shared_progress_alone()
    {
        var played = new DateTime(2026, 1, 2);
        ProfileStgData.sniperMissionIndex = 7;
        ProfileStgData.currentBlock = 8;
        ProfileStgData.weaponLearnDate = played;
        Profile.UpdateStg(0);
        Preferences.Delete(Shifted("block0isLocked"));

        game.Start().Start();
        Assert.Equal((7, 8), (ProfileStgData.sniperMissionIndex, ProfileStgData.currentBlock));
        Assert.Equal(played, ProfileStgData.weaponLearnDate);
        Assert.Equal(5, ProfileStgData.selectedCurrentBlock);
    }

    [Fact]
    public void Missing_and_wrong_entries_cost_only_themselves()
    {
        foreach (string setting in new[] { "f3592a6747b760b7", "6d7b02f52d0f35b5", "3ea34af94c5d3660", "f55dd810aeff4dea" })
            Preferences.Delete(setting);
        Profile.Energy = 12;
        Profile.finishRightNowCount = 500;
        Profile.UpdateBase();
        Preferences.Set("06d047a378e9eb09", Shifted("1,x,2"));
        Preferences.Set("LastVideoTime", long.MaxValue.ToString());

        game.Start();
        Assert.Equal((true, true, 1f, 20),
            (Profile.musicEnable, Profile.soundEnable, Profile.sensitive, Profile.dailyCasinoCount));
        Assert.Equal((8, 200), (Profile.Energy, Profile.finishRightNowCount));
        Assert.Equal([1, 0, 2, 0], Profile.giftcodeRewadStatus[..4]);
        Assert.Equal(new DateTime(1970, 1, 1, 8, 0, 0), Profile.lastWatchTime);
    }

    [Fact]
    public void Saving_draws_no_random_numbers_of_the_gameplay()
    {
        game.Start();
        int undisturbed = Rng.Gameplay.Range(0, int.MaxValue);
        game.Start();
        Profile.UpdateAll();
        Assert.Equal(undisturbed, Rng.Gameplay.Range(0, int.MaxValue));
    }

    [Theory]
    [InlineData("zh_TW.UTF-8", null, "Chinese")]
    [InlineData("en-GB", null, "English")]
    [InlineData("de", null, "English")]
    [InlineData("en", "chinese", "Chinese")]
    [InlineData("zh", "en", "English")]
    [InlineData("zh", "Klingon", "Chinese")]
    public void A_new_player_gets_the_language_asked_for_or_the_systems(
        string system, string? option, string language)
    {
        game.Run.Dispose();
        using var fresh = new SavedGame().Start(system: system, language: option);
        Assert.Equal(language, Profile.Language);
        Assert.StartsWith(WordResources.GetWord("new_player_name", language), Profile.userName);
    }

    [Fact]
    public void Only_the_option_changes_the_language_of_a_known_player()
    {
        game.Start(system: "zh");
        Assert.Equal("English", Profile.Language);
        game.Start(language: "zh");
        Assert.Equal("Chinese", Profile.Language);
    }
}
