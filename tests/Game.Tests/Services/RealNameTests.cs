/*
 * Checks how the game learns a player's age and what it then allows him: entering, buying and
 * playing on. Start, Enter and SayWho come from RealNameEdition through the static using. Enter
 * takes the player into the game, while AtTheDoor stops short of the first scene, so that a test
 * can set up the profile or platform and then watch the entry itself. Replies come from a scripted
 * server or a TestPlatform, and results are read from Profile, the callbacks and the message on
 * screen.
 */
using System.Text.Json.Nodes;
using static Linxi.Game.Tests.RealNameEdition;

namespace Linxi.Game.Tests;

public sealed class RealNameTests
{
    /// <summary>
    /// With errcode 0, a pi means that the name is confirmed, and an ai without a pi that the check
    /// still runs. The ai is kept in Profile.verifyAI and sent along when the game asks again.
    /// </summary>
    const string Verified = """{"errcode":0,"errmsg":"ok","ai":"","pi":"p1"}""";
    const string Pending = """{"errcode":0,"errmsg":"ok","ai":"a1","pi":""}""";
    const string Refused = """{"errcode":1,"errmsg":"","ai":"","pi":""}""";
    /// <summary>
    /// Lacks errmsg, which is enough for the reply to count as none, although its pi is filled.
    /// </summary>
    const string Damaged = """{"errcode":0,"ai":"","pi":"p1"}""";

    /// <summary>
    /// Ended boxes can still be in the list, so they are passed over. Null means that no message is
    /// showing.
    /// </summary>
    static string? Message => Boxes.Open.FirstOrDefault(box => !box.IsEnded)?.Text;

    static string Word(string key) => WordResources.GetWord(key);

    /// <summary>A server that answers these paths, and fails on all others.</summary>
    static ScriptedServer Server(params (string Path, string? Reply)[] replies) => new(url =>
        Array.Find(replies, reply => url.Contains(reply.Path)) is { Path: not null } found ? found.Reply : "500");

    /// <summary>
    /// Accepts the licence beforehand, so the first scene goes on to the name check. The scene is
    /// left to the caller, who may still change the profile or the platform.
    /// </summary>
    static HeadlessRun AtTheDoor(ScriptedServer? server, params string[] switches)
    {
        var run = Start(server: server, switches: switches);
        Profile.LoadAll();
        Profile.isUserLicensed = true;
        return run;
    }

    [Fact]
    public void The_example_differs_from_the_default_edition_in_its_rules_alone()
    {
        var (shipped, example) = (Read(GameSetup.Options().ContentFolders[0]), Read(Folder));
        // Compares the keys in their order too, so a setting added to one file has to be added at
        // the same place in the other.
        Assert.Equal(shipped.Select(setting => setting.Key), example.Select(setting => setting.Key));
        var changed = shipped.Where(setting => !JsonNode.DeepEquals(setting.Value, example[setting.Key]));
        Assert.Equal(["hasForcedRealName"], changed.Select(setting => setting.Key));

        static JsonObject Read(string folder) =>
            JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "wynconfig.txt")))!.AsObject();
    }

    /// <summary>
    /// Four digits stand for the four limits and a fifth for the check on entry. Missing digits
    /// keep their defaults, which are limits on and entry check off, so "11" changes nothing. A
    /// reply with other characters is ignored as a whole, even if it has a 0 in it.
    /// </summary>
    [Theory]
    [InlineData("0000", false, false)]
    [InlineData("00001", false, true)]
    [InlineData("11", true, false)]
    [InlineData("<br>", true, false)]
    [InlineData("<p/>0", true, false)]
    public void Only_a_reply_of_digits_changes_the_limits(string reply, bool limitsPlay, bool checksEntry)
    {
        using var run = Start(server: Server(("_RealName_", reply)));
        Enter(run);
        bool[] limits =
        [
            RealNameController.LimitPay, RealNameController.LimitTime,
            RealNameController.LimitPayCheck, RealNameController.LimitRealName,
        ];
        Assert.All(limits, limit => Assert.Equal(limitsPlay, limit));
        Assert.Equal(checksEntry, RealNameController.LimitFirtEnterRealName);
    }

    /// <summary>
    /// At 10 a single purchase may cost 50 and a month 200, so 180 + 30 is refused by the month. At
    /// 17 a price of 60 would pass alone, but 350 + 60 = 410 is too much for the month.
    /// </summary>
    [Theory]
    [InlineData(7, 0, 1, "realname_no_pay")]
    [InlineData(10, 0, 50, null)]
    [InlineData(10, 0, 51, "realname_once_8")]
    [InlineData(10, 180, 30, "realname_month_8")]
    [InlineData(16, 180, 100, null)]
    [InlineData(17, 0, 101, "realname_once_16")]
    [InlineData(17, 350, 60, "realname_month_16")]
    [InlineData(18, 1000, 648, null)]
    public void Minors_spend_only_so_much_also_while_their_name_is_checked(int age, int spent, int price, string? refusal)
    {
        foreach (bool isPending in new[] { false, true })
        {
            using var run = Start();
            // The birth year stands in one field once the name is confirmed and in another while
            // the check runs; the unused one is -1. The limits must come out the same from either.
            Enter(run);
            (Profile.isUserLogin, Profile.isUserVerifying) = (!isPending, isPending);
            (Profile.bornYear, Profile.cachedPersonBornYear) = isPending ? (-1, 2026 - age) : (2026 - age, -1);
            SpendingLimits.AddPay("a pack", spent);
            // Stays null until Buy answers. No step runs before it is compared, so Buy has to
            // answer before it returns.
            bool? isAllowed = null;
            RealNameController.Buy("a pack", price, answer => isAllowed = answer);
            Assert.Equal(refusal == null, isAllowed);
            if (refusal != null) Assert.StartsWith(Word(refusal), Message);
            // The message ends with what is left of the month: 200 - 180 = 20.
            if (spent == 180 && refusal != null) Assert.EndsWith("¥20.0", Message);
        }
    }

    [Fact]
    public void What_was_paid_counts_for_thirty_days_and_in_every_run()
    {
        using var save = new TempFolder();
        // The runs share one save folder, so the payment of day 0 has to be read back from the
        // disk. On day 29 it still counts and 180 + 50 passes 200; on day 30 it has dropped out.
        foreach (var (day, canPay) in new[] { (0, true), (29, false), (30, true) })
        {
            using var run = Start(save.Path, when: Morning.AddDays(day));
            Enter(run);
            Assert.Equal(canPay, SpendingLimits.Refusal(10, 50) == null);
            // Booked after the check above, which is why day 0 can still pay.
            if (day == 0) SpendingLimits.AddPay("packs", 180);
        }
    }

    [Fact]
    public void A_child_at_the_till_gets_no_further_than_his_month()
    {
        using var run = Start();
        Enter(run);
        (Profile.isUserLogin, Profile.bornYear) = (true, 2016);
        // This store confirms each order at once, so a purchase that is not Done was stopped by
        // the game's own limits.
        IabController.Store = (_, _, answered) => answered(TillAnswer.Done);
        // A price of at most 50 never meets the limit for a single purchase, so the month's limit
        // ends the loop.
        var entry = StoreEntry.All.First(entry => entry is { CanBuy: true, Goods: StoreGoods.Gold, Price: > 20 and <= 50 });
        int bought = 0;
        for (; IabController.Purchase(entry).Status == OrderState.Done; bought++) run.Play(3.1f);
        // At a price of 30, for example, six purchases make 180 and a seventh would make 210.
        Assert.Equal((int)(200 / entry.Price), bought);
        Assert.Contains(Boxes.Open, box => box.Text.StartsWith(Word("realname_month_8")));
    }

    [Fact]
    public void A_guest_who_wont_say_his_name_buys_nothing_and_one_who_does_goes_on()
    {
        using var run = Start();
        Enter(run);
        List<bool> answers = [];
        RealNameController.Buy("a pack", 30, answers.Add);
        run.Play(0.5f);
        run.Send(InputEvent.Typed(Name));
        run.Click("cancelButton");
        run.Play(0.5f);
        Assert.Equal([false], answers);
        RealNameController.Buy("a pack", 30, answers.Add);
        run.Play(0.3f);
        // The form opens empty again: the name typed before the cancel was not kept.
        Assert.Equal("", Scene.Find("userName")!.Get<TextBox>()!.Text);
        SayWho(run, 1990);
        // Buy is not called again. The purchase that opened the form waits for the check and then
        // goes on by itself.
        run.Until(() => answers.Count == 2);
        Assert.True(answers[1]);
    }

    [Theory]
    [InlineData(Verified, true, false, false)]
    [InlineData(Pending, false, true, false)]
    [InlineData(Refused, false, false, true)]
    [InlineData(Damaged, false, false, true)]
    [InlineData("<html>", false, false, true)]
    public void The_form_closes_with_an_answer_and_otherwise_lets_him_try_again(
        string reply, bool isLogin, bool isVerifying, bool staysOpen)
    {
        using var run = AtTheDoor(Server(("/verify/id", reply)), "hasFirtEnterRealName");
        run.LoadScene(GameSetup.FirstScene);
        run.Until(() => MenuRealName.IsOpen);
        SayWho(run, 1990);
        run.Play(0.5f);
        Assert.Equal((isLogin, isVerifying, staysOpen), (Profile.isUserLogin, Profile.isUserVerifying, MenuRealName.IsOpen));
        // A confirmed name leaves no message, a running check says so, and a form that stays open
        // shows its own text.
        Assert.Equal(isVerifying ? Word("realname_pending") : staysOpen ? Word("realname_text") : null, Message);
        if (!staysOpen) return;
        // The message lies over the open form, and two presses of Escape lead out of the game.
        run.Tap(Key.Escape);
        run.Tap(Key.Escape);
        run.Until(() => Engine.QuitAsked);
    }

    /// <summary>
    /// Plain http is accepted for this machine alone; a neighbour in the local network needs https
    /// like others.
    /// </summary>
    [Theory]
    [InlineData("http://192.168.1.5", 0)]
    [InlineData("http://127.0.0.1", 1)]
    [InlineData("https://10.0.0.1", 1)]
    public void No_name_goes_over_a_line_that_others_can_read(string url, int requests)
    {
        var server = Server(("/verify/id", Refused));
        using var run = Start(server: server);
        WebURLUtil.chosenServer = url;
        RealNameAnswer? answer = null;
        RealNameCheck.Verify(Name, NumberOf(1990), "", result => answer = result);
        run.Play(0.5f);
        // Refused is the scripted reply, so it proves that the question was sent. Offline comes
        // without a request.
        Assert.Equal(requests == 0 ? RealNameAnswer.Offline : RealNameAnswer.Refused, answer);
        Assert.Equal(requests, server.Requests.Count(request => request.Url.Contains("/verify/id")));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("https://play.example.com:8443", 2)]
    public void The_privacy_text_names_the_server_that_gets_progress_and_names(string url, int times)
    {
        using var run = Start(server: Server());
        Enter(run);
        WebURLUtil.chosenServer = url;
        // Splitting yields one part more than the name occurs, hence the minus one.
        Assert.Equal(times, PrivacyText.Text.Split("play.example.com").Length - 1);
    }

    /// <summary>
    /// The last character is a check on the 17 digits before it, with X for ten. The third row
    /// changes that character and the fourth the digits, so they no longer fit together. Blanks
    /// around the number and a small x are accepted, but a name needs more than one character after
    /// trimming.
    /// </summary>
    [Theory]
    [InlineData("11010519491231002x", "李明", true)]
    [InlineData(" 11010519491231002X ", "李明", true)]
    [InlineData("110105194912310021", "李明", false)]
    [InlineData("66110519491231002X", "李明", false)]
    [InlineData("1101051949123100aX", "李明", false)]
    [InlineData("", "李明", false)]
    [InlineData("11010519491231002x", " 李 ", false)]
    public void Only_what_could_be_real_is_sent(string number, string name, bool isSound) =>
        Assert.Equal(isSound, RealNameCheck.IsSound(name, number));

    [Theory]
    [InlineData(Verified, 1990, null)]
    [InlineData(Verified, 2016, "realname_minor")]
    [InlineData(Pending, 1990, "realname_pending")]
    [InlineData("500", 1990, "realname_pending")]
    public void Who_waits_for_an_answer_is_judged_by_it(string reply, int year, string? message)
    {
        // The profile set up below is that of a player whose check was still running when he left.
        // On entry the game asks about his ai, and a failing server leaves him waiting.
        using var run = AtTheDoor(Server(("/check/qh?ai=a1", reply)), "hasFirtEnterRealName");
        (Profile.isUserVerifying, Profile.verifyAI, Profile.cachedPersonBornYear) = (true, "a1", year);
        run.LoadScene(GameSetup.FirstScene);
        // Either a message holds him at the door or the hero appears, which means that he is in.
        run.Until(() => Message != null || HeroController.INSTANCE != null);
        Assert.Equal(message == null ? null : Word(message), Message);
    }

    /// <summary>
    /// The reply is a login flag and an age. An age that can't be read is treated like no login,
    /// not like a minor.
    /// </summary>
    [Theory]
    [InlineData("1,30", null)]
    [InlineData("1,10", "realname_minor")]
    [InlineData("1,soon", "realname_pending")]
    [InlineData("0", "realname_pending")]
    public void The_platforms_own_login_decides_who_enters(string answer, string? message)
    {
        int asked = 0;
        using var run = AtTheDoor(null, "useExternalRealName");
        IPlatform.Current = new TestPlatform
        {
            Answer = request =>
            {
                // The first two questions get a blank. The game has to ask again, and stop after
                // the third, which the count below confirms.
                if (request.GetData == "GET,LOGININFO") request.SuccessFunction(++asked < 3 ? "" : answer);
            },
        };
        run.LoadScene(GameSetup.FirstScene);
        run.Until(() => Message != null || HeroController.INSTANCE != null);
        Assert.Equal((message == null ? null : Word(message), 3), (Message, asked));
        // A minor counts as logged in, although he is turned away.
        Assert.Equal(message != "realname_pending", Profile.isUserLogin);
    }

    [Fact]
    public void The_platforms_own_dialog_asks_guests_and_its_notice_sends_minors_out_of_a_mission()
    {
        using var run = Start(switches: "hasCustomRealName");
        var platform = new TestPlatform
        {
            Answer = request =>
            {
                // The dialog and the question for the login get the same reply, a player of 30.
                if (request.GetData is "CLICK,RealName" or "GET,LOGININFO") request.SuccessFunction("1,30");
            },
        };
        IPlatform.Current = platform;
        Enter(run);
        run.Until(() => Message == Word("realname_guest"), within: 70);
        run.Play(0.3f);
        run.Tap(Key.Enter);
        run.Until(() => Profile.isUserLogin);
        // The birth year is reckoned from the game's date: 2026 - 30 = 1996. The game's own form
        // stays closed.
        Assert.Equal((1996, false), (Profile.bornYear, MenuRealName.IsOpen));

        run.Play(0.5f);
        ChildTimeLong.CallGlobalMessage("Hello");
        // The scene changes before another step runs, so the notice has to outlast the change.
        // This player is 30: here the platform's word counts, not his age.
        ChildTimeLong.CallGlobalMessage("TimeOut");
        run.LoadScene("_services");
        run.Until(() => Message == Word("realname_hours"));
        run.Play(0.3f);
        run.Tap(Key.Escape);
        run.Until(() => Engine.QuitAsked);
    }

    [Fact]
    public void The_server_hears_once_of_each_coming_and_going()
    {
        var server = Server(("/uploaddata/qh", "done"));
        using (var run = Start(server: server))
        {
            Enter(run);
            // Time spent minimised must not be added to the total.
            int played = PlayTime.Total;
            run.Send(new(InputKind.Minimised));
            run.Play(5);
            Assert.Equal(played, PlayTime.Total);
            run.Send(new(InputKind.Restored));
            run.Play(0.5f);
        }
        // Read after the run is disposed, because its end sends the last record.
        var records = server.Requests.Where(request => request.Url.EndsWith("/uploaddata/qh"))
            .Select(request => JsonNode.Parse(request.Body)!).ToList();
        // 1 is a coming and 0 a going: entering, minimising, restoring and closing the game.
        Assert.Equal([1, 0, 1, 0], records.Select(record => (int)record["bt"]!));
        Assert.All(records, record => Assert.Equal((2, 32), ((int)record["ct"]!, $"{record["si"]}".Length)));
    }
}
