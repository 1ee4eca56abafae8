using System.Text.Json.Nodes;

namespace Linxi.Game.Tests;

public sealed class ProfileDocumentTests
{
    const string Members = """
        UserIDType userID userName Language isLanguageChanged isRated userPhoneNumber isUserNameChanged isUserBuy isUserBuyGold
        copperOpenTimes silverOpenTimes goldOpenTimes Gold Cash Silver Cap Exp Energy Gun1Name Gun2Name Item1Name Item2Name
        killCount headshotCount trebleKillCount quintupleKillCount mercilessKillCount sniperMissionCount actMissionCount
        noHurtMissionCount pistolHeadshotCount itemUseCount specialKillCount bossKillCount items achivRewardState
        dailyEnergyCount dailyCount dailyHeadshot dailyRewardUnlockNumber dailyRewardState
        optionChecked musicEnable soundEnable notificationEnable currentBlock sniperMissionIndex GunDatas StgDatas StgDLCDatas
        dlcBarLevel dlcMapLevel useGemCount useGoldCount moneyMissionCount capExchangeLastDate capExchangeIndex
        capExchangeBuyCount giftcodeRewadStatus isUserTester isWebServerTest
        """;

    static JsonObject Parsed => JsonNode.Parse(LatePlayer.Document)!.AsObject();

    static string LateDocument()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        LatePlayer.Take();
        return LatePlayer.Document;
    }

    [Fact]
    public void A_new_profile_has_every_member_in_its_place()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        var document = Parsed;
        Assert.Equal(Members.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries),
            document.Select(member => member.Key));
        Assert.Equal("800 10 8 M629", $"{document["Cash"]} {document["Silver"]} {document["Energy"]} {document["Gun1Name"]}");
        Assert.Equal(("", "[-1,-1,-1,-1,-1,-1]"), ($"{document["userID"]}", document["capExchangeIndex"]!.ToJsonString()));
        Assert.Equal(ProfileGunConfigs.allArray, document["GunDatas"]!.AsArray().Select(gun => $"{gun!["gunName"]}"));
        Assert.Equal(["M629"],
            document["GunDatas"]!.AsArray().Where(gun => (bool)gun!["isOwned"]!).Select(gun => $"{gun!["gunName"]}"));
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 10, 11],
            document["StgDatas"]!.AsArray().Concat(document["StgDLCDatas"]!.AsArray()).Select(map => (int)map!["map"]!));
    }

    [Fact]
    public void A_late_profile_arrives_whole_on_a_fresh_save()
    {
        string sent = LateDocument();
        using var game = new SavedGame().Start();
        string id = Profile.userID;
        ProfileAdapter.FromJsonData($"\uFEFF {sent}\n")!.Import();
        game.Start();
        Assert.Equal(sent, LatePlayer.Document);
        Assert.Equal((id, ProfileGunConfigs.allArray.Length), (Profile.userID, Profile.gunCount));
        Assert.Equal(MoneyMission.Beyond(map: 0, beyond: 0, resetPrice: 100), MoneyMission.For(map: 0, new()));
    }

    [Theory]
    [InlineData("Gold")]
    [InlineData("Gold", "\"much\"")]
    [InlineData("Cash", "2.5")]
    [InlineData("Exp", "99999999999")]
    [InlineData("userName", "null")]
    [InlineData("GunDatas", """[{"gunName":"AK47","isOwned":true,"levels":[1,2]}]""")]
    [InlineData("StgDatas", "[null]")]
    public void A_document_without_a_sound_main_part_changes_nothing(string member, string? value = null)
    {
        using var run = new GameRun();
        Profile.LoadAll();
        var document = Parsed;
        document.Remove(member);
        if (value != null) document[member] = JsonNode.Parse(value);
        Assert.Null(ProfileAdapter.FromJsonData(document.ToJsonString()));
    }

    [Fact]
    public void What_is_missing_or_unknown_costs_nothing_else()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        LatePlayer.Take();
        var document = Parsed;
        document.Remove("Gun2Name");
        document.Remove("dlcBarLevel");
        document["useGemCount"] = "many";
        document["StgDLCDatas"]![1] = null;
        document["capExchangeIndex"]![2] = "far";
        document["items"] = "grenade,3;teapot,9;inject,some;bloodbox,-4;boxgold,6";
        document["Cap"] = 5;
        document["GunDatas"]![0]!["gunName"] = "Slingshot";
        document["StgDatas"]![2]!["map"] = 6;
        (document["isUserTester"], document["isWebServerTest"]) = (true, true);
        document["Gun1Name"] = "Slingshot";
        int injections = ProfileItemConfigs.GetItemData("inject")!.countSafe;

        ProfileAdapter.FromJsonData(document.ToJsonString())!.Import();
        Assert.Equal(("", "AWP"), (Profile.Gun1Name, Profile.Gun2Name));
        Assert.Equal((1, 4_321, 5), (Profile.dlcBarLevel, Profile.useGemCount, Profile.Cap));
        Assert.Equal([3, injections, 0, 6],
            ((string[])["grenade", "inject", "bloodbox", "boxgold"])
                .Select(item => ProfileItemConfigs.GetItemData(item)!.countSafe));
        Assert.Equal(2, ProfileStgData.GetStgData(2).map);
        Assert.False(Profile.isUserTester || Profile.isWebServerTest);
    }

    [Fact]
    public void A_thousand_damaged_documents_leave_a_profile_that_saves_loads_and_plays()
    {
        string whole = LateDocument();
        using var run = new GameRun();
        Profile.LoadAll();
        Constants.isTutorial = false;
        int imported = 0;
        for (int seed = 0; seed < 1000; seed++)
        {
            string before = LatePlayer.Document, text = Damage(whole, new Random(seed));
            var read = ProfileAdapter.FromJsonData(text);
            Assert.Equal(before, LatePlayer.Document);
            if (read == null) continue;

            read.Import();
            string after = LatePlayer.Document;
            Profile.isLoaded = false;
            Profile.LoadAll();
            Assert.Equal((seed, after), (seed, LatePlayer.Document));
            Assert.True(Profile.Energy >= 0 && Profile.Energy <= Profile.EnergyMax && CommonTools.GetLevel(Profile.Exp) > 0,
                $"{seed}");
            if (++imported % 60 == 0) Play(run);
        }
        Assert.InRange(imported, 200, 900);
    }

    [Fact]
    public void A_game_killed_while_it_restores_has_the_old_profile_or_the_new_one()
    {
        string sent = LateDocument();
        using var game = new SavedGame().Start();
        game.Run.Step();
        Profile.UpdateCash(34);
        game.Run.Step();
        string old = LatePlayer.Document;
        Assert.True(PhoneDataController.Restore(ProfileAdapter.FromJsonData(sent)!));
        byte[] during = game.OnDisk;
        game.Run.Step();
        byte[] after = game.OnDisk;
        byte[] setAside = File.ReadAllBytes(Path.Combine(Preferences.Folder, SaveFile.Name + ".before-restore1"));

        foreach (var (save, expected) in new[] { (during, old), (after, sent), (setAside, old) })
            Assert.Equal(expected, LoadedFrom(save));

        string LoadedFrom(byte[] save)
        {
            game.Start(save);
            return LatePlayer.Document;
        }
    }

    /// <summary>Cuts the text, or spoils up to three of its values.</summary>
    static string Damage(string whole, Random chance)
    {
        if (chance.Next(8) == 0) return whole[..chance.Next(whole.Length)];
        var document = JsonNode.Parse(whole)!;
        for (int faults = chance.Next(1, 4); faults > 0; faults--)
        {
            var place = document;
            while (chance.Next(3) > 0 && Children(place) is { Length: > 0 } inner) place = chance.GetItems(inner, 1)[0];
            if (place.Parent is JsonObject owner && chance.Next(6) == 0) owner.Remove(place.GetPropertyName());
            else if (place.Parent is JsonArray list && chance.Next(4) == 0) list.Remove(place);
            else if (place.Parent != null) place.ReplaceWith(Junk(place, chance));
        }
        return document.ToJsonString();
    }

    static JsonNode[] Children(JsonNode node) => node switch
    {
        JsonObject members => [.. members.Select(member => member.Value).OfType<JsonNode>()],
        JsonArray rows => [.. rows.OfType<JsonNode>()],
        _ => [],
    };

    /// <summary>A wrong value, mostly of the right kind, or else hardly any document would be read.</summary>
    static JsonNode? Junk(JsonNode place, Random chance) => (place.GetValueKind(), chance.Next(8)) switch
    {
        (_, 0) => null,
        (_, 1) => "nothing",
        (System.Text.Json.JsonValueKind.Number, _) => chance.GetItems([-1, int.MinValue, int.MaxValue, 99, 1_000_000_007], 1)[0],
        (System.Text.Json.JsonValueKind.String, _) =>
            chance.GetItems(["", "AK47", "\0[ff0000]", new string('W', 5000), "a,b;c,;,1"], 1)[0],
        (System.Text.Json.JsonValueKind.Array, _) => new JsonArray(),
        _ => chance.Next(2) == 0,
    };

    static void Play(GameRun run)
    {
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.3f);
        Menu.INSTANCE!.isQuiet = true;
        foreach (string route in new[] { "loadout", "arsenal", "missions", "achievements" })
        {
            Menu.INSTANCE.Go(route);
            run.Play(0.5f);
        }
        MissionRun.Choice("Town_00_03").Start([Profile.Gun1Name, Profile.Gun2Name]);
        run.Until(() => HeroController.INSTANCE != null);
        run.Play(1);
    }
}
