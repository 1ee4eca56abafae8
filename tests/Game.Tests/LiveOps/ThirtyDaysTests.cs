using Linxi.Desktop;

namespace Linxi.Game.Tests;

/// <summary>
/// A player who comes back every day and takes whatever glows, with double clicks. His line is bad, a hotel's page answers now
/// and then, his game is killed and his clock is wrong for an hour.
/// </summary>
public sealed class ThirtyDaysTests : IDisposable
{
    const int Days = 30, KillsADay = 350, HeadshotsADay = 60, SpinPrice = 60;

    // Noon in China.
    static readonly DateTime FirstDay = new(2026, 3, 2, 4, 0, 0, DateTimeKind.Utc);

    readonly TempFolder save = new();
    readonly Random chance = new(1);

    /// <summary>The prize of each spin when it was paid, and the rewards of each event.</summary>
    readonly List<string> spins = [];
    readonly Dictionary<int, List<string>> events = [];
    HeadlessRun? run;

    static (int Cash, int Gold) Money => (Profile.Cash, Profile.Gold);

    static (int Cash, int Gold) Worth(IEnumerable<string> rewards)
    {
        var items = rewards.SelectMany(RewardItem.Parse).ToLookup(item => item.Kind, item => item.Amount ?? 0);
        return (items["cash"].Sum(), items["gold"].Sum());
    }

    public void Dispose()
    {
        run?.Dispose();
        save.Dispose();
    }

    [Fact]
    public void Everything_that_was_due_is_paid_once_and_no_veil_stays()
    {
        Start(FirstDay, isKilled: false);
        List<string> tasks = [];
        var (cash, gold) = Money;
        for (int day = 0; day < Days; day++)
        {
            var today = FirstDay.AddDays(day);
            Start(today);
            cash -= Profile.Cash;
            Settlement.Settle(new() { Kind = CMissionName.Sniper, BaseReward = 1, Kills = KillsADay, Headshots = HeadshotsADay });
            cash += Profile.Cash;

            Enter();
            for (int attempt = 1; attempt < 60 && !IsCalendarDone; attempt++)
            {
                TakeAll("daily", "rewardBtnObj");
                run!.Play(chance.Next(70));
                if (chance.Next(5) != 0) continue;
                Start(today.AddMinutes(3 * attempt - chance.Next(60)));
                Enter();
            }
            Assert.Equal(day + 1, DailyRewardData.RewardCount);
            if (SlotMachine.isFirstSpin || Profile.Gold >= SpinPrice) Spin();
            if (NoticeProgressDatas.GetDataByType(NoticeType.CONSUME) is { } spending)
            {
                TakeAll("consume", "rewardButton");
                events[spending.noticeID] =
                    [.. spending.Steps.Where((_, step) => spending.recieved[step] != 0).Select(step => step.Reward)];
            }
            TakeAll("tasks", "rewardObj");
            // Each opening chooses one that waits.
            for (int i = 0; i < 20 && Achievements.canReward; i++) TakeAll("achievements", "rewardButtonObj");
            Assert.Equal((false, false), (DailyTasks.canReward(), Achievements.canReward));
            tasks.AddRange(DailyTasks.All.Where(task => task.Status == RewardState.Taken).Select(task => task.reward));
        }
        Start(FirstDay.AddDays(Days));
        var calendar = Enumerable.Range(0, Days).Select(day => $"{ProfileDailyRewardDatas.datas[day < 21 ? day : 14 + day % 7]}");
        var achievements = ProfileAchiveRewardDatas.listData.Where(row => Profile.achivRewardState[row.index] > 0);
        var paid = Worth([.. calendar, .. tasks, .. achievements.Select(row => $"{row}"), .. spins,
            .. events.Values.SelectMany(step => step)]);
        Assert.Equal((cash + paid.Cash, gold + paid.Gold - SpinPrice * (spins.Count - 1)), Money);
        Assert.True(spins.Count > 5 && events.Values.Sum(steps => steps.Count) > 2);
        Assert.Equal((3 * Days, true), (tasks.Count, ProfileGunData.GetGunData("P90").isOwned));
    }

    static bool IsCalendarDone => DailyRewardData.IsLoaded && !DailyRewardData.IsNextDay && Claims.Open.Count == 0;

    /// <summary>Starts the game again. What was killed leaves behind what was on the disk.</summary>
    void Start(DateTime when, bool isKilled = true)
    {
        byte[] left = isKilled ? File.ReadAllBytes(save[SaveFile.Name]) : [];
        run?.Dispose();
        if (isKilled) File.WriteAllBytes(save[SaveFile.Name], left);
        run = new HeadlessRun(GameSetup.Options() with { SaveFolder = save.Path, WebHandler = new Hotel(chance),
            StartDate = when });
        Profile.LoadAll();
        Constants.isTutorial = false;
        run.Step();
    }

    void Enter()
    {
        run!.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        CloseAll();
    }

    /// <summary>Clicks these buttons twice each, until none is left.</summary>
    void TakeAll(string route, string button)
    {
        Menu.INSTANCE!.Go(route);
        run!.Play(1);
        while (Scene.Find(button) is { ActiveInScene: true })
        {
            run.Click(button);
            if (Scene.Find(button) != null) run.Click(button);
            run.Play(1);
            CloseBoxes();
        }
        CloseAll();
    }

    /// <summary>Spins the slot machine. Now and then, the game is killed while the reels turn.</summary>
    void Spin()
    {
        Menu.INSTANCE!.Go("slots");
        run!.Play(1);
        CloseBoxes();
        run.Click("spin");
        Assert.NotEqual("", GrantedRewards.Hidden);
        spins.Add(GrantedRewards.Hidden);
        run.Click("spin");
        if (chance.Next(3) == 0)
        {
            Start(Clock.Utc);
            Enter();
            return;
        }
        run.Until(() => Boxes.TakeKeys, within: 10);
        CloseAll();
    }

    void CloseBoxes()
    {
        for (int i = 0; Boxes.TakeKeys; i++)
        {
            Assert.InRange(i, 0, 20);
            run!.Tap(Key.Enter);
            run.Play(0.5f);
        }
        run!.Until(() => Menu.isTouchable, within: 10);
    }

    void CloseAll()
    {
        CloseBoxes();
        while (Menu.INSTANCE!.Top is not MenuMain)
        {
            run!.Tap(Key.Escape);
            run.Play(0.5f);
            CloseBoxes();
        }
    }

    /// <summary>
    /// The connection of a hotel, which loses messages and sometimes answers with its own page. The weekend's extra rewards never
    /// get through.
    /// </summary>
    sealed class Hotel(Random chance) : DelegatingHandler(new LossyConnection(chance) { InnerHandler = new BuiltInServer() })
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            bool isForeign = chance.Next(6) == 0 || request.RequestUri!.Query.Contains("daily_add_str");
            return isForeign
                ? Task.FromResult(new HttpResponseMessage { Content = new StringContent("<html>Welcome!</html>") })
                : base.SendAsync(request, cancellation);
        }
    }
}
