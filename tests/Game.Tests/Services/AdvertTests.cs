/*
 * Runs the advert code in a headless game, mostly against a scripted AdvertServer that records
 * what it was asked. Start has to come first, as it opens the run and loads the profile; Load then
 * begins a fetch and plays on until the replies are in. The outcome is read from the static
 * HouseBannerAdSource and from the server's requests. xUnit makes a new instance for each test
 * case, so no picture cached in the save folder reaches another case.
 */
using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The advert server's list, its pictures and its other calls.</summary>
public sealed class AdvertTests : IDisposable
{
    readonly TempFolder save = new();

    public void Dispose() => save.Dispose();

    HeadlessRun Start(AdvertServer server)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server, SaveFolder = save.Path });
        Profile.LoadAll();
        return run;
    }

    static void Load(HeadlessRun run)
    {
        // This only begins the fetch. The second of play lets the list and then the pictures
        // arrive.
        HouseGameAdLoader.LoadAd();
        run.Play(1);
    }

    /// <summary>
    /// Single braces belong to the JSON and double ones are filled in. The icon is a file name that
    /// gets the picture address in front, while banner and wide are whole links, or empty for none.
    /// </summary>
    static string Ad(string package, string icon, string banner = "", string wide = "") => $$"""
        {"gameName":"{{package}}","packageName":"{{package}}","iconLink":"{{AdvertServer.Pictures}}{{icon}}",
         "bannerLink":"{{banner}}","featureHLink":"{{wide}}","featureSLink":"{{wide}}"}
        """;

    [Fact]
    public void Of_other_games_the_first_two_are_tried_and_a_second_load_replaces_them()
    {
        // The game's own entry does not count, so "a" and "b" are the two that are tried and "c"
        // is never asked for. The broken picture leaves only "b".
        string[] ads = [Ad(ChinaConfigure.PackageName, "own.jpg"), Ad("a", "broken.jpg"), Ad("b", "b.jpg"), Ad("c", "c.jpg")];
        var server = new AdvertServer($"[{string.Join(',', ads)}]");
        using var run = Start(server);
        Load(run);
        Load(run);
        Assert.Equal("b", Assert.Single(HouseBannerAdSource.bannerAds).Game.gameName);
        // The second load takes b.jpg from the cache but asks for the broken one again, which
        // makes three requests instead of four.
        Assert.Equal(["broken.jpg", "b.jpg", "broken.jpg"], server.Asked("/img/"));
    }

    [Fact]
    public void The_game_s_own_server_has_adverts_in_the_player_s_language()
    {
        using var run = new HeadlessRun(HeadlessGame.Options());
        Profile.LoadAll();
        // Both languages are loaded in one run, so the second list must replace the first.
        foreach (string language in new[] { "English", "Chinese" })
        {
            Profile.Language = language;
            Load(run);
            Assert.Equal(2, HouseBannerAdSource.bannerAds.Count);
            string name = HouseBannerAdSource.featureAd!.Game.gameName;
            // The range holds the common Chinese characters. The Chinese name must consist of them
            // alone, and the English one must have at least one other sign.
            Assert.Equal(language == "Chinese", name.All(sign => sign is >= '\u4e00' and <= '\u9fff'));
        }
    }

    [Fact]
    public void A_damaged_picture_in_the_cache_is_fetched_anew()
    {
        var server = new AdvertServer($"[{Ad("a", "a.jpg")}]");
        using var run = Start(server);
        Load(run);
        // There must be exactly one copy in the save folder, or the test would not know which file
        // to damage.
        string file = Assert.Single(Directory.GetFiles(save.Path, "a.jpg", SearchOption.AllDirectories));
        File.WriteAllText(file, "no picture");
        Load(run);
        Assert.Single(HouseBannerAdSource.bannerAds);
        // The second request shows that the file's presence was not enough: it was read, rejected
        // and fetched again.
        Assert.Equal(["a.jpg", "a.jpg"], server.Asked("/img/"));
    }

    [Fact]
    public void What_was_featured_five_times_gives_way_to_the_next()
    {
        string wide = AdvertServer.Pictures + "wide.jpg";
        // "small" comes first in the list but has no wide picture, so it cannot be featured.
        string[] ads = [Ad("small", "a.jpg"), Ad("first", "a.jpg", wide: wide), Ad("next", "a.jpg", wide: wide)];
        using var run = Start(new AdvertServer($"[{string.Join(',', ads)}]"));
        for (int i = 0; i < 5; i++)
        {
            Load(run);
            Assert.Equal("first", HouseBannerAdSource.featureAd?.Game.packageName);
            // The test counts the showing itself, as loading alone does not. "first" is still
            // chosen at counts 0 to 4 and gives way at 5.
            FeatureAdShowCountCache.AddShowCount("first");
        }
        Load(run);
        Assert.Equal("next", HouseBannerAdSource.featureAd?.Game.packageName);
    }

    [Theory]
    [InlineData("../../evil")]
    [InlineData("/tmp/evil")]
    public void A_package_that_is_a_path_gets_no_picture(string package)
    {
        var server = new AdvertServer($"[{Ad(package, "..", wide: AdvertServer.Pictures + "wide.jpg")}]");
        using var run = Start(server);
        Load(run);
        Assert.Null(HouseBannerAdSource.featureAd);
        Assert.Empty(HouseBannerAdSource.bannerAds);
        // No picture was even requested, so the package is turned down before the download and not
        // only when a file is stored.
        Assert.Empty(server.Asked("/img/"));
    }

    [Fact]
    public void Each_call_has_its_own_outcome()
    {
        var server = new AdvertServer("[]");
        using var run = Start(server);
        List<string> outcomes = [];
        // Each outcome carries its own code, so an answer given to the wrong call would be
        // noticed. A missing gift leaves nothing after the space, as in "LATE ".
        void Ask(string code) => AdsTransport.GetGift(code, gift => outcomes.Add($"{code} {gift?.count}"));

        Ask("DUSK");
        run.Play(1);
        // With null the server leaves the request open, so this call can end only by its time
        // limit.
        server.Replies["getGift"] = null;
        Ask("LATE");
        AdsTransport.LoadBannerAds(list => outcomes.Add($"{list?.ads.Count} adverts"));
        run.Play(9);
        // After nine seconds the later call for banners has its answer while the gift is still
        // waiting. Two more seconds end the wait, so the limit lies between 9 and 11 seconds.
        Assert.Equal(["DUSK 5", "0 adverts"], outcomes);
        run.Play(2);
        server.Replies["getGift"] = "500";
        Ask("FAILS");
        run.Play(1);
        Assert.Equal(["DUSK 5", "0 adverts", "LATE ", "FAILS "], outcomes);
    }

    [Fact]
    public void Nobody_hears_the_player_s_ID()
    {
        var server = new AdvertServer($"[{Ad("a", "a.jpg")}]");
        List<string> log = [];
        // The handler is added before Start, so that lines written while the game starts are
        // checked as well.
        Log.Written += Note;
        using (var run = Start(server))
        {
            Load(run);
            AdsTransport.GetGift("DUSK", _ => { });
            AdsTransport.LoadFirstPageAds(_ => { });
            AdsTransport.SubmitClick("a", AdKind.Banner);
            run.Play(1);
            // The exact count makes sure that the calls were really sent. Without requests, the
            // checks below would pass for nothing.
            Assert.Equal(5, server.Requests.Count(request => request.Url.Contains("-server/")));
            Assert.DoesNotContain(server.Requests, request => (request.Url + request.Body).Contains(Profile.userID));
            Assert.DoesNotContain(log, line => line.Contains(Profile.userID));
        }
        // The event is static, so a handler left on it would go on collecting lines from later
        // tests.
        Log.Written -= Note;

        void Note(LogLine line) => log.Add(line.Text);
    }

    /// <summary>
    /// Empty lines are skipped and spaces trimmed. The first field is the main switch and the third
    /// the local one; the second changes neither. In "\n0\n1;0;1" the line "0" counts: adverts are
    /// off, and the local switch, which has no field, stays on. Empty text leaves both on, but a
    /// web page in place of the settings turns the main switch off.
    /// </summary>
    [Theory]
    [InlineData("1;x;0", true, false)]
    [InlineData("\n0\n1;0;1", false, true)]
    [InlineData(" 1 ; 0 ; 1 \n-", true, true)]
    [InlineData("", true, true)]
    [InlineData("<html>Log in</html>", false, true)]
    public void The_first_line_of_the_settings_has_the_switches(string text, bool isOn, bool isLocalOn)
    {
        using var run = new GameRun();
        HouseAdGlobalSetting.Read(text);
        Assert.Equal((isOn, isLocalOn), (HouseAdGlobalSetting.isEnableAD, HouseAdGlobalSetting.isEnableLocal));
    }
}
