/*
 * Types gift codes into the game and compares what the player owns before and after. Start sets up
 * a run with a given server, and StartScripted one whose answer to a code is fixed text. Enter
 * loads the list of types that work once, sends the code and returns the difference as text. That
 * list has to be there before a code is requested, so Enter fetches it each time. Other tests ask
 * a GameServer directly or type a code through the menu.
 */
using Linxi.Bot;
using Linxi.Desktop;
using Linxi.Server;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>Gift codes, from the server that ships and from others.</summary>
public sealed class GiftTests : IDisposable
{
    HeadlessRun? run;

    /// <summary>
    /// Types can be negative, so the offset moves them into the range of the array's indexes.
    /// </summary>
    static int Uses(int type) => Profile.giftcodeRewadStatus[type + Constants.GIFTCODE_OFFSET];

    public void Dispose() => run?.Dispose();

    void Start(HttpMessageHandler server, params (string, string)[] files)
    {
        run?.Dispose();
        run = new HeadlessRun(GameSetup.Options() with { WebHandler = server }, files);
        Profile.LoadAll();
    }

    /// <summary>A server that answers every code with this text, and says that type 1 works once.</summary>
    void StartScripted(string reply, params (string, string)[] files) =>
        Start(new ScriptedServer(url => url.Contains("_OneGift_") ? "1, x,-2" : reply), files);

    /// <returns>The changes that the code has brought, as a text.</returns>
    string Enter(string code)
    {
        // Taken before the list is loaded, so that a change from any later step shows up in the
        // result.
        var before = Belongings.Now();
        bool isLoaded = false, isEnded = false;
        GiftController.LoadOneGiftControl(() => isLoaded = true, () => { });
        run!.Until(() => isLoaded);
        GiftController.RequestGift(code, () => isEnded = true);
        run.Until(() => isEnded);
        // One more step lets the goods arrive before the second look.
        run.Step();
        return before.Changes(Belongings.Now());
    }

    [Fact]
    public void Each_code_that_ships_works_once()
    {
        string[] codes = ["LINXI", "LANTERN", "DUSK", "BARRICADE", "NIGHTWATCH"];
        Start(new BuiltInServer());
        // Codes are sent in lower case, with a space before and a line break after, as a player
        // might paste them. They have to work all the same.
        string[] gains = [.. codes.Select(code => Enter($" {code.ToLowerInvariant()}\n"))];
        Assert.All(gains, gain => Assert.NotEqual("", gain));
        // Different gains show that each code has goods of its own.
        Assert.Equal(codes.Length, gains.Distinct().Count());
        Assert.All(codes, code => Assert.Equal("", Enter(code)));
        Assert.Equal("", Enter("NOTHING"));
        // Put into the address unescaped, this text would add a second k parameter and ask the
        // server another question.
        Assert.Equal("", Enter("&k=time"));
    }

    /// <summary>
    /// Types 0, -23 and 99 pay again, while type 1 is on the list and pays once. Bullets at
    /// int.MaxValue can't grow, so a second gift changes nothing instead of overflowing. A type in
    /// quotes is text, not a number, and brings nothing.
    /// </summary>
    [Theory]
    [InlineData("1", 50, "gems 0 → 50", "")]
    [InlineData("0", 7, "coins 800 → 807", "coins 807 → 814")]
    [InlineData("-23", 9, "coins 800 → 809", "coins 809 → 818")]
    [InlineData("99", 3, "caps 0 → 3", "caps 3 → 6")]
    [InlineData("12", int.MaxValue, "bullet 0 → 2147483647", "")]
    [InlineData("1", 0, "", "")]
    [InlineData("21", 1, "", "")]
    [InlineData("128", 1, "", "")]
    [InlineData("-129", 1, "", "")]
    [InlineData("\"1\"", 1, "", "")]
    public void A_reply_brings_its_goods_and_type_1_only_once(string type, int count, string gain, string nextGain)
    {
        StartScripted($$"""{"type": {{type}}, "count": {{count}}}""");
        Assert.Equal((gain, nextGain), (Enter("A"), Enter("A")));
    }

    [Fact]
    public void Every_type_with_goods_brings_some()
    {
        int type = 0;
        Start(new ScriptedServer(url => url.Contains("_OneGift_") ? "" : $$"""{"type": {{type}}, "count": 1}"""));
        // This makes 0 to 19, 22 to 30, 99, -17 to -1 and -29 to -21. The gaps, such as 21, have
        // no goods here.
        int[] types = [.. Enumerable.Range(0, 20), .. Enumerable.Range(22, 9), 99, .. Enumerable.Range(-17, 17),
            .. Enumerable.Range(-29, 9)];
        foreach (int next in types)
        {
            // The scripted server reads this variable when it answers, so it has to be set before
            // the code is entered.
            type = next;
            Assert.True(Enter("A") != "", $"{type}");
        }
        Assert.Empty(run!.Warnings);
    }

    [Fact]
    public void A_code_whose_reply_was_lost_can_be_typed_again()
    {
        // The server's function captures this variable, so a later assignment changes its next
        // answer.
        string? reply = "500";
        Start(new ScriptedServer(url => url.Contains("_OneGift_") ? "1" : reply));
        Assert.Equal("", Enter("A"));
        reply = """{"type": 1, "count": 5}""";
        // Type 1 works once, so this gain shows that the failed attempt wasn't counted as a use.
        Assert.Equal("gems 0 → 5", Enter("A"));
        Assert.Equal("", Enter("A"));
    }

    [Fact]
    public void Without_the_list_of_what_works_once_no_code_is_taken()
    {
        Start(new ScriptedServer(_ => "<html>Welcome to the hotel</html>"));
        bool? isLoaded = null;
        GiftController.LoadOneGiftControl(() => isLoaded = true, () => isLoaded = false);
        run!.Until(() => isLoaded != null);
        Assert.False(isLoaded);
    }

    [Fact]
    public void Only_a_server_that_was_started_for_it_answers_the_codes_of_operators()
    {
        // The server gets a copy of the shipped files, so that gifts.json can be replaced without
        // touching the content folder.
        using var calendar = new TempFolder();
        foreach (string file in Directory.GetFiles(Path.Combine(GameSetup.Options().ContentFolders[0], "server"), "*.json"))
            File.Copy(file, calendar[Path.GetFileName(file)]);
        calendar.Write("gifts.json", """[{ "code": "ALL", "type": 110 }, { "code": "ONE", "type": 1 }]""");
        foreach (bool isForOperators in new[] { false, true })
        {
            using var server = new GameServer(new(calendar.Path) { OperatorCodes = isForOperators });
            Assert.Equal(isForOperators, server.Answer(new("GET", "/webcache/a/b/q?k=gift&para=ALL")).Text != "invalid");
            // The list names type 1 and leaves out 110, whether or not the server was started for
            // operators.
            Assert.Equal("1", server.Answer(new("GET", "/webcache/a/b/q?k=lvldbmsg&para=_OneGift_")).Text);
        }
    }

    [Fact]
    public void Everything_at_once_stops_at_the_maximum_and_takes_no_progress_away()
    {
        StartScripted("""{"type": 110, "count": 1}""");
        // Close enough to the maximum for the gift to hit it: the cash has to stop at 199,999,999.
        Profile.Cash = 150_000_000;
        var first = ProfileStgData.GetStgData(0);
        int stories = StgDataMapResource.INSTANCE.MissionLength(0, CMissionName.MainLine);
        // The main story is complete and the sniper missions are far along. A gift that set fixed
        // values could throw either back.
        first.mainMissionIndex = stories;
        ProfileStgData.sniperMissionIndex = 500;
        Enter("A");
        Assert.Equal((199_999_999, 90_000, 10), (Profile.Cash, Profile.Gold, Profile.Energy));
        Assert.Equal((stories, 500), (first.mainMissionIndex, ProfileStgData.sniperMissionIndex));
        Assert.Equal(Constants.MAP_NUMBER, ProfileStgData.currentBlock);
        Assert.True(PhoneDataController.isShowRestore && Profile.isUserTester);
        for (int map = 0; map < Constants.MAP_NUMBER; map++)
        {
            var progress = ProfileStgData.GetStgData(map);
            Assert.False(progress.isLocked);
            // An index beyond the map's number of missions would point at a mission that doesn't
            // exist.
            Assert.InRange(progress.mainMissionIndex, 0, StgDataMapResource.INSTANCE.MissionLength(map, CMissionName.MainLine));
        }
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("https://tests.invalid", true)]
    public void Only_an_edition_with_a_server_for_testers_changes_to_it_and_back(string testServer, bool isChanged)
    {
        string edition = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], "wynconfig.txt"));
        // The replacement needs this exact spelling in the configuration. If it isn't found, the
        // text stays as it is and the row that expects a change fails.
        StartScripted("""{"type": 107, "count": 1}""",
            ("wynconfig.txt", edition.Replace("\"testServer\": \"\"", $"\"testServer\": \"{testServer}\"")));
        Enter("A");
        Assert.Equal(isChanged, Profile.isWebServerTest);
        Enter("A");
        // The second use switches back. Both uses are counted, also in the edition where nothing
        // changes.
        Assert.Equal((false, 2), (Profile.isWebServerTest, Uses(107)));
    }

    [Fact]
    public void A_code_is_typed_in_the_settings()
    {
        using var menu = new GameRun();
        Profile.LoadAll();
        menu.LoadScene(MenuLoader.SceneName);
        menu.Play(1);
        Menu.INSTANCE!.Go("settings");
        menu.Play(0.5f);
        Click(menu, "gift");
        menu.Until(() => Boxes.Open.Count > 0);
        menu.Play(0.5f);
        // The typed text goes to the box that was awaited above, so the box has to be open first.
        menu.Send(InputEvent.Typed("BARRICADE"));
        Press(menu, Key.Enter);
        // The input box may still be open, so the test waits for one with a panel, which shows the
        // reward.
        menu.Until(() => Boxes.Open.Exists(box => box.Panel != ""));
        Assert.Equal(5, ProfileItemConfigs.GetItemData("grenade")!.countSafe);
        Assert.Equal("grenade,5", Boxes.Open[^1].PanelDetail);
    }
}
