using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class NoticeTests : IDisposable
{
    // The calendar of a headless run begins on 5 January 2026.
    const long Now = 1767614400000, Hour = 3600_000;

    readonly TempFolder save = new();

    public void Dispose() => save.Dispose();

    static string Notice(int id, NoticeType type = NoticeType.BASE, string message = "{}") => $$"""
        {"id":{{id}},"priority":{{id}},"type":{{(int)type}},"noticeTitle":"{{id}}","msg":{{Json.Write(message)}}}
        """;

    static string Steps(long from, long to) =>
        $$"""{"value":[{"Amount":"6","Reward":"gold,5;cash,0"}],"time":"{{Now + from}}_{{Now + to}}"}""";

    HeadlessRun Start(HttpMessageHandler server, string? language = null)
    {
        var run = new HeadlessRun(GameSetup.Options() with { WebHandler = server, SaveFolder = save.Path, Language = language });
        run.LoadScene(GameSetup.FirstScene);
        return run;
    }

    [Fact]
    public void All_arrives_within_a_second_and_the_next_start_has_it_without_a_server()
    {
        List<string> titles;
        using (var run = Start(new BuiltInServer()))
        {
            Assert.True(run.Until(() => NoticeController.isWebTextLoaded && NoticeDatas.isLoaded) < 1);
            Assert.True(TimeData.isTimeSet && NoticeDatas.HaveNewNotice);
            Assert.True(Profile.isControlledPlayVideo && Profile.isSignupPhoneShow);
            Assert.NotEqual("", DiscountData.Current.CASH0);
            Assert.Empty(run.Warnings);
            titles = CheckNotices();
            string language = Profile.Language;
            foreach (string other in new[] { WordResources.Languages.First(other => other != language), language })
            {
                Profile.Language = other;
                run.Play(1);
                Assert.True(NoticeDatas.HaveNewNotice);
            }
            run.Step(2);
        }
        using var offline = Start(new ScriptedServer(_ => "500"));
        offline.Play(1);
        Assert.Equal(titles, CheckNotices());
        Assert.Equal((true, true, true), (NoticeController.isWebTextLoaded, NoticeDatas.isLoaded, NoticeDatas.HaveNewNotice));

        static List<string> CheckNotices()
        {
            Assert.All(NoticeDatas.dataList, notice => Assert.NotNull(NoticeDatas.GetTexture(notice.noticeImage)));
            return [.. NoticeDatas.dataList.Select(notice => notice.noticeTitle)];
        }
    }

    [Fact]
    public void Beside_a_save_that_cannot_be_written_the_built_in_server_answers_all_the_same()
    {
        Directory.CreateDirectory(save["server.db"]);
        using var run = Start(new BuiltInServer());
        run.Until(() => NoticeController.isWebTextLoaded && NoticeDatas.isLoaded);
        Assert.Contains("in memory", Assert.Single(run.Warnings));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("{}")]
    [InlineData("[1,null]")]
    [InlineData("""[{"id":"one"}]""")]
    [InlineData("""[{"id":1,"type":2,"msg":""}]""")]
    public void A_list_that_cannot_be_read_is_no_answer_and_loses_nothing(string reply)
    {
        using (var run = Start(new ScriptedServer(_ => $"[{Notice(7)}]"))) run.Play(1);
        using (var run = Start(new ScriptedServer(_ => reply)))
        {
            var answers = new List<bool>();
            NoticeController.NoticesGot += answers.Add;
            run.Play(1);
            Assert.Equal([false], answers);
            Assert.Equal(7, Assert.Single(NoticeDatas.dataList).id);
        }
        using var again = Start(new ScriptedServer(_ => "500"));
        Assert.Equal(7, Assert.Single(NoticeDatas.dataList).id);
    }

    [Fact]
    public void A_bad_notice_and_an_event_that_is_over_are_left_out()
    {
        using var run = new GameRun();
        Assert.True(NoticeDatas.MapJson($"""
            [{Notice(1)}, {Notice(2, NoticeType.CONSUME, "?")}, {Notice(3, NoticeType.CONSUME, Steps(-2 * Hour, -Hour))},
             {Notice(4, NoticeType.RECHARGE, Steps(-Hour, Hour))}, {Notice(4, NoticeType.RECHARGE, Steps(Hour, 2 * Hour))},
             {Notice(5, NoticeType.FESTIVAL, $$"""{"festvalName":"duanwu","time":"{{Now + Hour}}_{{Now + 2 * Hour}}"}""")},
             {Notice(6, NoticeType.FESTIVAL, """{"festvalName":"qita","time":"1_2_3"}""")}, null]
            """));
        Assert.Equal([1, 4, 4, 5], NoticeDatas.dataList.Select(notice => notice.id));
        var steps = Assert.IsType<NoticeData_Steps>(NoticeDatas.msgObjectDict[4]);
        Assert.Equal(("gold,5", false), (Assert.Single(steps.value).Reward, NoticeDatas.msgObjectDict.ContainsKey(3)));

        Assert.Empty(NoticeDatas.GetFestivalPackageNames());
        Assert.Equal(0, NoticeDatas.FestivalSecondsLeft("duanwu"));
        NoticeDatas.ApplicationLaunchTime = NoticeDatas.ApplicationLaunchTime.AddHours(1.5);
        Assert.Equal(["duanwu"], NoticeDatas.GetFestivalPackageNames());
        Assert.InRange(NoticeDatas.FestivalSecondsLeft("duanwu"), 1799, 1800);
        Assert.Equal([5, 4, 4, 1, -1, -1, -1], NoticeDatas.GetDatas().Select(notice => notice.id));
    }

    [Fact]
    public void Notices_come_again_every_hour_and_in_a_new_language()
    {
        var server = new ScriptedServer(url => url.Contains("activity_str") ? "[]" : "");
        using var run = Start(server, "en");
        run.Play(3590);
        Assert.Equal(1, Asked());
        Profile.Language = "Chinese";
        run.Play(5);
        Assert.Equal(2, Asked());
        run.Play(10);
        Assert.Equal(3, Asked());

        int Asked() => server.Requests.Count(request => request.Url.Contains("activity_str"));
    }

    [Fact]
    public void A_server_that_was_away_at_the_start_is_heard_once_it_is_back()
    {
        bool isAway = true;
        var server = new ScriptedServer(url => isAway ? "500" : url.Contains("k=time") ? $"{Now}" : $"{Constants.VERSION_CODE}");
        using var run = Start(server);
        run.Play(90);
        Assert.False(Profile.isSignupPhoneShow);
        isAway = false;
        run.Play(90);
        Assert.True(Profile.isSignupPhoneShow);
        Assert.Equal(2, server.Requests.Count(request => request.Url.Contains("_SignupPhone_")));
    }

    [Fact]
    public void The_table_of_provinces_outlives_the_game_and_a_reply_that_cannot_be_read()
    {
        string table = """[{"PROVINCE":"浙江","MM":"1","TELECOM":"0"},{"PROVINCE":"上海"}]""";
        foreach (string reply in new[] { table, table, "{}", "500" })
        {
            using var run = Start(new ScriptedServer(url => url.Contains("channel_config") ? reply : "500"));
            run.Play(1);
            Assert.Equal(["浙江:1,,0,", "上海:,,,"], ProvinceDatas.list.Select(province => $"{province}"));
            var province = ProvinceDatas.list[0];
            Assert.Equal((true, false, false, false),
                (province.HaveMM(), province.HaveMIGU(), province.HaveTELECOM(), province.HaveUNICOM()));
        }
    }

    [Theory]
    [InlineData(false, "{0},NoBlood", true, true)]
    [InlineData(false, "NoBlood {0}", true, false)]
    [InlineData(true, "1{0}", false, false)]
    [InlineData(true, "", false, false)]
    [InlineData(true, "500", true, true)]
    [InlineData(false, "500", false, false)]
    public void The_server_says_which_versions_run_toned_down(
        bool edition, string versions, bool isTonedDown, bool hasNoBlood)
    {
        using var run = new HeadlessRun(GameSetup.Options() with
        {
            WebHandler = new ScriptedServer(url =>
                url.Contains("_RiverCrabCode_") ? string.Format(versions, Constants.VERSION_CODE) : "500"),
        });
        ChinaConfigure.data.tonedDown = edition;
        run.LoadScene(GameSetup.FirstScene);
        Assert.Equal((edition, edition ? 2 : 0), (Profile.isRiverCrab, StoreEntry.Package(7).Offer!.DayLimit));
        run.Play(1);
        Assert.Equal((isTonedDown, hasNoBlood), (Profile.isRiverCrab, Profile.isNoBlood));
    }

    [Fact]
    public void A_mission_keeps_its_blood_until_it_is_over()
    {
        using var run = new MissionRun();
        TonedDownMode.Set(isOn: true, hasNoBlood: true);
        run.Play(1);
        Assert.False(Profile.isRiverCrab || Profile.isNoBlood);
        run.GiveUp();
        run.Until(() =>
        {
            run.Tap(Key.Enter);
            return Profile.isRiverCrab && Profile.isNoBlood;
        });
    }

    [Fact]
    public void A_sale_that_cannot_be_read_changes_nothing_and_no_price_is_divided_by_zero()
    {
        string sale = """{"CASH2":"0.2","GOLD1":"-1","GRENADE":"NaN","BULLET":"1e99"}""";
        using (var run = Start(new ScriptedServer(url => url.Contains("shop_discount") ? sale : "500")))
        {
            run.Play(1);
            sale = "[]";
            run.Play(3610);
            var current = DiscountData.Current;
            Assert.Equal((0.2f, 0, 0, 0), (current.GetCashDiscount(2), current.GetCashDiscount(9), current.GetGoldDiscount(1),
                current.GetPropsDiscount("Grenade") + current.GetPropsDiscount("bullet") + current.GetPropsDiscount("cash")));
        }
    }
}
