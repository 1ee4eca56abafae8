/*
 * Feeds notices to the event code, takes the rewards of their steps and checks that no step pays
 * twice. Receive hands a notice over in two stages, parsing it and then updating the progress
 * books, after which Book and Take look at the result. Time is moved through
 * NoticeDatas.ApplicationLaunchTime, from which the game's present time follows, so no test waits
 * for hours to pass. The long test at the end joins the same code to a GameServer and gives both
 * sides one calendar.
 */
using Linxi.Server;

namespace Linxi.Game.Tests;

/// <summary>Events and festivals: what was taken stays taken, and only a new run begins anew.</summary>
public sealed class EventTests : IDisposable
{
    const long Hour = 3600_000;

    readonly GameRun run = new(("Scenes/Empty.xml", "<Scene/>"));

    public EventTests()
    {
        Profile.LoadAll();
        run.LoadScene("Empty");
    }

    public void Dispose() => run.Dispose();

    static long Now => NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime);

    static NoticeProgressData Book(int id) => NoticeProgressDatas.INSTANCE.GetDataById(id)!;

    /// <summary>
    /// The notices have to be parsed before the progress books are told, because the books are
    /// brought up to date from what was parsed.
    /// </summary>
    static void Receive(string notices)
    {
        Assert.True(NoticeDatas.MapJson(notices));
        NoticeProgressDatas.INSTANCE.OnWebNoticeGot();
    }

    /// <summary>An event that began an hour ago.</summary>
    static string Event(int id, NoticeType type, params int[] amounts)
    {
        // The reward is 1000 more than the step's amount, so the cash gained shows which steps
        // have paid: 100 gives 1100 and 300 gives 1300.
        var steps = amounts.Select(amount => $$"""{"Amount":"{{amount}}","Reward":"cash,{{1000 + amount}}"}""");
        return Notice(id, type, $$"""{"value":[{{string.Join(',', steps)}}],"time":"{{Now - Hour}}_{{Now + Hour}}"}""");
    }

    /// <summary>
    /// The message is JSON inside a JSON string, so Json.Write has to quote it once more.
    /// </summary>
    static string Notice(int id, NoticeType type, string message) =>
        $$"""[{"id":{{id}},"type":{{(int)type}},"msg":{{Json.Write(message)}}}]""";

    /// <summary>Takes the reward of each step, with two clicks.</summary>
    /// <returns>The number of steps that paid, and paid once.</returns>
    static int Take(NoticeProgressData data) =>
        Enumerable.Range(0, data.Steps.Length).Count(step => data.Reward(step) && !data.Reward(step));

    [Fact]
    public void A_step_pays_once_however_often_its_notice_comes_and_goes()
    {
        string notice = Event(7, NoticeType.CONSUME, 100, 300, 600);
        Receive(notice);
        // 350 gems reach the steps at 100 and 300, but not the one at 600.
        MoneyRecords.ConsumeGems(350);
        int cash = Profile.Cash;
        Assert.Equal((true, 2, false), (Book(7).CheckNew(), Take(Book(7)), Book(7).CheckNew()));
        Assert.Equal([RewardState.Taken, RewardState.Taken, RewardState.Far], Enumerable.Range(0, 3).Select(Book(7).StateOf));

        // The event leaves the board and comes back. Then the clock goes back three days, to
        // before the event's start, and is set right again. None of this may open a taken step.
        Receive("[]");
        Receive(notice);
        var right = NoticeDatas.ApplicationLaunchTime;
        NoticeDatas.ApplicationLaunchTime = right.AddDays(-3);
        Receive(notice);
        NoticeDatas.ApplicationLaunchTime = right;
        Receive(notice);
        Assert.Equal(0, Take(Book(7)));
        Assert.Equal(cash + 1100 + 1300, Profile.Cash);

        // The server adds a step. A new run begins anew, also for what was spent in its hour.
        Receive(Event(7, NoticeType.CONSUME, 100, 300, 320, 600));
        // The 350 gems also reach the new step at 320. Those at 100 and 300 were paid before, so
        // one step is left to pay.
        Assert.Equal(1, Take(Book(7)));
        Receive(Event(8, NoticeType.CONSUME, 100, 300));
        // Event 8 has its own book, and its hour includes the 350 gems that were spent before its
        // notice came.
        Assert.Equal(2, Take(Book(8)));
        // Event 7 was received several times, but must not leave a second counter behind.
        Assert.Single(Scene.All<TickCounter>(), counter => counter.Owner.Name == "TickCount_7");
    }

    [Fact]
    public void Nothing_is_paid_for_a_step_that_was_not_reached_and_money_counts_only_for_its_own_event()
    {
        // A step at 0 is reached without any payment. The gems spent belong to the other type of
        // event and don't count here.
        Receive(Event(7, NoticeType.RECHARGE, 0, 30));
        MoneyRecords.ConsumeGems(500);
        MoneyRecords.Recharge(29.9m);
        Assert.Equal((true, false), (Book(7).Reward(0), Book(7).Reward(1)));
        // Amounts are decimals, so 29.9 + 0.1 is exactly 30 and reaches the step.
        MoneyRecords.Recharge(0.1m);
        Assert.True(Book(7).Reward(1));
    }

    [Fact]
    public void At_its_end_an_event_leaves_the_board_within_a_second()
    {
        Receive(Event(7, NoticeType.CONSUME, 100));
        Assert.NotNull(NoticeProgressDatas.GetDataByType(NoticeType.CONSUME));
        // 1.1 hours pass the end, which is one hour away. The board is cleared while the game
        // runs, hence the 1.1 seconds of play.
        NoticeDatas.ApplicationLaunchTime = NoticeDatas.ApplicationLaunchTime.AddHours(1.1);
        run.Play(1.1f);
        Assert.Equal((null, 0), (NoticeProgressDatas.GetDataByType(NoticeType.CONSUME), NoticeDatas.dataList.Count));
    }

    /// <summary>On some days the server is away, on others the clock of this computer is wrong.</summary>
    [Fact]
    public void In_a_year_every_event_comes_pays_once_goes_and_comes_again()
    {
        var calendar = new Calendar();
        using var server = new GameServer(new(Path.Combine(GameSetup.Options().ContentFolders[0], "server")) { Time = calendar });
        // The fixed seed repeats the same visits in each test run, so a failure can be repeated
        // too.
        var chance = new Random(1);
        var book = NoticeProgressDatas.INSTANCE;
        var paid = new Dictionary<int, int>();
        var parcels = new Dictionary<int, int>();
        var first = new DateTimeOffset(2026, 1, 5, 4, 0, 0, TimeSpan.Zero);
        for (int day = 0; day < 13 * 31; day++)
        {
            // About one day in eight starts with a visit 1 to 29 days in the past. What that visit
            // takes must not be paid again when its day is right.
            if (chance.Next(8) == 0) Visit(day - chance.Next(1, 30));
            Visit(day);
            var kinds = new[] { NoticeType.RECHARGE, NoticeType.CONSUME };
            Assert.Single(kinds, kind => NoticeProgressDatas.GetDataByType(kind) != null);
        }
        // Take adds just the steps that paid, so a total of 4 means that an event paid in full and
        // no step paid twice, over visits on many days.
        Assert.True(paid.Count > 55 && paid.Values.All(steps => steps == 4), string.Join(' ', paid));
        Assert.True(parcels.Count >= 6 && parcels.Values.All(count => count == 1), string.Join(' ', parcels));

        void Visit(int day)
        {
            calendar.Now = first.AddDays(day);
            // Server and game get the same moment, or the server would send events that the game
            // holds to be over.
            NoticeDatas.ApplicationLaunchTime = NoticeDatas.GetApplicationDate(calendar.Now.ToUnixTimeMilliseconds());
            if (chance.Next(4) == 0) Receive("[]");
            Receive(server.Answer(new("GET", new Uri(WebURLUtil.Switch("activity_str")).PathAndQuery)).Text);
            // Enough on a single visit to reach the four steps of whichever event is running.
            MoneyRecords.Recharge(130);
            MoneyRecords.ConsumeGems(1000);
            foreach (var data in book.dataList.Where(data => data.IsRunning))
            {
                if (data.Steps.Length > 0) paid[data.noticeID] = paid.GetValueOrDefault(data.noticeID) + Take(data);
                else if (PackageDatas.festivalPackage is { } package)
                {
                    // The purchase is recorded so that the package is no longer offered. Otherwise
                    // the next visit would count a second parcel for the same festival.
                    PurchaseTimesData.INSTANCE.AddPackagePurchaseTimes(package.packageIndex);
                    parcels[data.noticeID] = parcels.GetValueOrDefault(data.noticeID) + 1;
                }
            }
        }
    }

    sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
