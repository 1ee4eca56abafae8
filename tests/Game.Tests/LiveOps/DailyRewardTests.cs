/*
 * Checks the daily reward against message handlers that stand in for the network, mostly across
 * several starts of the game. Start builds each run on the same save folder, so what an earlier
 * run stored, unanswered claims included, meets the next run under another date or server. A claim
 * needs a successful Load first; ClaimAndWait does both and then waits until no claim is open. The
 * game keeps its state in statics such as DailyRewardData, Claims and Profile, so the tests read
 * it there and not from the run.
 */
using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class DailyRewardTests : IDisposable
{
    // Noon in China, on a Monday.
    static readonly DateTime FirstDay = new(2026, 3, 2, 4, 0, 0, DateTimeKind.Utc);

    readonly TempFolder save = new();
    HeadlessRun? run;

    /// <summary>
    /// Read anew at each use, so a test has to keep a copy from before the claim to compare with.
    /// </summary>
    static (int, int) Money => (Profile.Cash, Profile.Gold);

    public void Dispose()
    {
        // The run works in the save folder, so it ends before the folder goes.
        run?.Dispose();
        save.Dispose();
    }

    /// <summary>Starts the game again.</summary>
    void Start(DateTime when, HttpMessageHandler? server = null)
    {
        // The old run has to let go of the save folder before the new one opens it.
        run?.Dispose();
        server ??= new BuiltInServer();
        run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path, WebHandler = server, StartDate = when });
        Profile.LoadAll();
        new SceneObject("services").Add(new Outbox());
        run.Step();
    }

    /// <returns>Whether the server's state could be read.</returns>
    bool Load()
    {
        // Stays null until one of the two callbacks has come, which tells "no answer yet" from
        // "failed".
        bool? isLoaded = null;
        DailyRewardData.Load(() => isLoaded = true, () => isLoaded = false);
        run!.Until(() => isLoaded != null);
        return isLoaded!.Value;
    }

    void ClaimAndWait()
    {
        Assert.True(Load());
        DailyRewardData.Claim();
        run!.Until(() => Claims.Open.Count == 0);
    }

    /// <summary>
    /// Rows come in weeks of seven, and the third week repeats: 9 taken is day 2 of the week from
    /// row 7, while 23 is 21 + 2, so day 2 again, but still from row 14.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "")]
    [InlineData(6, 0, 6, "")]
    [InlineData(9, 7, 2, "P90")]
    [InlineData(20, 14, 6, "P90")]
    [InlineData(23, 14, 2, "P90")]
    public void Three_weeks_follow_each_other_and_the_last_repeats(int taken, int firstRow, int day, string gun)
    {
        Start(FirstDay);
        DailyRewardData.Set(taken, last: 0, now: 1_800_000_000_000);
        Assert.Equal((firstRow, day), (DailyRewardData.FirstRow, DailyRewardData.DayOfWeek));
        var goods = RewardItem.Parse(DailyRewardData.RewardOf(day));
        Assert.Equal(gun, goods.FirstOrDefault(item => item.IsNamedTwice).Kind ?? "");
        // Once the player owns the gun, the same day has to offer something else, so RewardOf is
        // asked again.
        Profile.Grant("P90,1");
        Assert.DoesNotContain("P90", DailyRewardData.RewardOf(day));
    }

    /// <summary>
    /// 08:00 in China is midnight in UTC, so the third row would fail if days were counted in UTC.
    /// In the last row the clock has gone back four days, which makes no new day.
    /// </summary>
    [Theory]
    [InlineData("2026-12-31 23:50", "2027-01-01 00:10", true)]
    [InlineData("2026-12-31 00:10", "2026-12-31 23:50", false)]
    [InlineData("2026-03-01 07:59", "2026-03-01 08:01", false)]
    [InlineData("2026-03-05 12:00", "2026-03-01 12:00", false)]
    public void A_day_begins_at_midnight_in_China(string last, string now, bool isNew)
    {
        Start(FirstDay);
        DailyRewardData.Set(1, MillisecondsOf(last), MillisecondsOf(now));
        Assert.Equal(isNew, DailyRewardData.IsNextDay);
        run!.Play(1.5f);
        // Playing 1.5 seconds takes one whole second off the count. At 00:10 there are 85,800
        // seconds to midnight, so 85,799 are expected.
        Assert.Equal((int)(DateTime.Parse(now).Date.AddDays(1) - DateTime.Parse(now)).TotalSeconds - 1,
            DailyRewardData.RemainSeconds);

        static long MillisecondsOf(string time) => NoticeDatas.GetApplicationMilliSecond(DateTime.Parse(time));
    }

    [Fact]
    public void A_clock_that_was_ahead_delays_no_reward_beyond_the_next_day()
    {
        Start(FirstDay.AddYears(1));
        ClaimAndWait();
        // The stored claim now lies a year in the future. If the game simply waited for the day
        // after it, the claim below would fail.
        Start(FirstDay);
        Assert.True(Load());
        Assert.False(DailyRewardData.IsNextDay);
        Start(FirstDay.AddDays(1));
        ClaimAndWait();
        Assert.Equal(2, DailyRewardData.RewardCount);
    }

    [Fact]
    public void An_answer_that_comes_a_day_late_takes_nothing_from_that_day()
    {
        Start(FirstDay, new LostAnswer());
        var (cash, _) = Money;
        Assert.True(Load());
        DailyRewardData.Claim();
        run!.Play(5);
        var line = new LostAnswer();
        Start(FirstDay.AddDays(1), line);
        Assert.True(Load());
        // The server has counted the first claim, but the game still holds it open. Today's reward
        // must stay available, or the late answer would use it up.
        Assert.Equal((1, 1, true), (DailyRewardData.RewardCount, Claims.Open.Count, DailyRewardData.IsNextDay));
        line.IsMended = true;
        run!.Until(() => Claims.Open.Count == 0, within: 70);
        ClaimAndWait();
        // Both days have to pay: the first when its open claim is sent again, the second through a
        // claim of its own.
        int twoDays = ProfileDailyRewardDatas.datas.Take(2).Sum(day => KnownReward.Amount($"{day}", "cash"));
        Assert.Equal((cash + twoDays, 2), (Profile.Cash, DailyRewardData.RewardCount));
    }

    [Theory]
    [InlineData("<html>Welcome to the hotel</html>")]
    [InlineData("{}")]
    [InlineData("""{"dailyRewardLastTime": "", "dailyRewardCount": -1, "currTime": 5}""")]
    [InlineData("500")]
    public void A_foreign_page_offers_no_reward(string page)
    {
        Start(FirstDay, new ScriptedServer(_ => page));
        Assert.False(Load());
        var before = Money;
        DailyRewardData.Claim();
        Assert.Equal((false, 0, before), (DailyRewardData.IsNextDay, Claims.Open.Count, Money));
    }

    /// <summary>
    /// FirstDay is a Monday, so five days later is a Saturday and one day later a Tuesday.
    /// </summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(1, false)]
    public void The_server_adds_to_what_the_calendar_gives_while_its_days_last(int daysLater, bool isAdded)
    {
        // Food every day, and money on Saturdays and Sundays.
        Start(FirstDay.AddDays(daysLater));
        var (cash, gold) = Money;
        ClaimAndWait();
        string reward = $"{ProfileDailyRewardDatas.datas[0]};{DailyRewardData.rewardAdd}";
        Assert.Equal((cash + KnownReward.Amount(reward, "cash"), gold + KnownReward.Amount(reward, "gold")), Money);
        Assert.Equal(isAdded, DailyRewardData.rewardAdd.Contains("cash"));
    }

    /// <summary>The server counts each claim, but the game doesn't hear of it.</summary>
    sealed class LostAnswer() : DelegatingHandler(new BuiltInServer())
    {
        public bool IsMended;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            // The request reaches the server before the exception is thrown, so the claim is
            // counted there although the game sees a failure.
            var answer = await base.SendAsync(request, cancellation);
            bool isClaim = request.RequestUri!.AbsolutePath.EndsWith("/i");
            return IsMended || !isClaim ? answer : throw new HttpRequestException("lost");
        }
    }
}
