using Linxi.Bot;
using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

/// <summary>Daily reward, daily tasks and achievements by clicks and keys.</summary>
public sealed class RewardScreenTests
{
    static MenuAbs Top => Menu.INSTANCE!.Top!;

    /// <summary>Opens the menu.</summary>
    static T Enter<T>(T run, Action? prepare = null) where T : HeadlessRun
    {
        Profile.LoadAll();
        Constants.isTutorial = false;
        prepare?.Invoke();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
        return run;
    }

    /// <summary>Clicks the page's button to a route.</summary>
    static void Follow(HeadlessRun run, string route)
    {
        run.Click(Scene.All<RouteButton>().First(button => button.route == route && button.Owner.ActiveInScene).Owner);
        run.Play(0.5f);
    }

    /// <summary>The coins of the calendar's first days.</summary>
    static int PayOf(int days) => ProfileDailyRewardDatas.datas.Take(days).Sum(day => KnownReward.Amount($"{day}", "cash"));

    static int GemsOf(int achievement) => KnownReward.Amount($"{ProfileAchiveRewardDatas.listData[achievement]}", "gold");

    static bool IsMarked<T>() where T : RedDot => Scene.All<T>().Exists(mark => mark.dot.ActiveInScene);

    [Fact]
    public void A_reward_shows_only_goods_that_it_gives()
    {
        using var run = Enter(new GameRun());
        RewardBox.Tell("cash,-500;gold,0;grenade,2;AK47,AK47;texture,AK47;nothing,3");
        run.Play(0.5f);
        Assert.Equal(["2", "AK47", "AK47 SKIN"], Scene.All<MenuMissionActRewardItem>()
            .Where(goods => goods.Owner.ActiveInScene).Select(goods => goods.infoLabel.Shown));
    }

    static void DoubleClick(HeadlessRun run, string name)
    {
        run.Click(name);
        if (Scene.Find(name) != null) run.Click(name);
        run.Play(1);
    }

    /// <summary>Closes the dialog that tells a reward.</summary>
    static void Accept(HeadlessRun run)
    {
        Assert.Equal("Menu/Dialogs/Rewards", Assert.Single(Boxes.Open).Panel);
        Click(run, "okButton");
        Assert.Empty(Boxes.Open);
    }

    [Fact]
    public void The_calendar_opens_by_itself_pays_once_and_again_after_midnight()
    {
        // Half a minute before midnight in China.
        var evening = new DateTime(2026, 3, 2, 15, 59, 30, DateTimeKind.Utc);
        using var run = Enter(new HeadlessRun(HeadlessGame.Options() with { StartDate = evening }));
        run.Until(() => Menu.INSTANCE!.Top is MenuDailyReward);
        int cash = Profile.Cash;
        run.Tap(Key.Enter);
        Press(run, Key.Enter);
        run.Until(() => Boxes.TakeKeys);
        run.Play(0.5f);
        Press(run, Key.Enter);
        Assert.Empty(Boxes.Open);
        Assert.Equal((cash + PayOf(days: 1), null), (Profile.Cash, Scene.Find("rewardBtnObj")));
        Assert.Single(Scene.All<RewardStamp>(), stamp => stamp.Owner.ActiveInScene);

        run.Play(35);
        DoubleClick(run, "rewardBtnObj");
        Accept(run);
        Assert.Equal((cash + PayOf(days: 2), 2), (Profile.Cash, DailyRewardData.RewardCount));

        Press(run, Key.Escape);
        Menu.INSTANCE!.Go("loadout");
        run.Play(1);
        Menu.INSTANCE.Go("main");
        run.Play(2);
        Assert.IsType<MenuMain>(Top);
    }

    [Fact]
    public void Without_a_server_the_calendar_says_so_and_closes()
    {
        using var run = Enter(new HeadlessRun(GameSetup.Options()));
        Assert.IsType<MenuMain>(Top);
        Follow(run, "daily");
        run.Until(() => Scene.Find("retryButton") != null);
        Assert.Equal(WordResources.GetWord("daily_failed"), Top.Owner.GetBelow<ListStatus>()!.label.Shown);
        Click(run, "retryButton");
        Press(run, Key.Escape);
        Assert.IsType<MenuMain>(Top);
    }

    [Fact]
    public void A_task_pays_once_and_marks_the_missions_until_it_was_seen()
    {
        using var run = Enter(new GameRun(), () => (Profile.dailyCount, Profile.lastGameDate) = (150, Clock.Utc));
        Menu.INSTANCE!.Go("missions");
        run.Play(1);
        Assert.True(IsMarked<DailyTaskDot>());
        Follow(run, "tasks");
        Assert.IsType<MenuDailyTask>(Top);
        var tasks = Top.Owner.GetAllBelow<MenuDailyTaskItem>().Where(item => item.progBar.IsRunning);
        Assert.Equal(["0%", "50%", "18%", "0%", "0%", "0%"], tasks.Select(item => item.progLabel.Text));

        int cash = Profile.Cash;
        DoubleClick(run, "rewardObj");
        Accept(run);
        Profile.LoadDailyTask();
        int pay = KnownReward.Amount(DailyTasks.All.Single(task => task.index == 3).reward, "cash");
        Assert.Equal((cash + pay, 1, null), (Profile.Cash, Profile.dailyRewardState[3], Scene.Find("rewardObj")));
        Assert.DoesNotContain(DailyTasks.All, DailyTasks.Reward);
        Press(run, Key.Escape);
        Assert.False(IsMarked<DailyTaskDot>());
    }

    [Fact]
    public void Keys_walk_through_the_achievements_and_take_each_reward_once()
    {
        using var run = Enter(new GameRun(), () => (Profile.killCount, Profile.headshotCount) = (120, 25));
        Assert.True(IsMarked<AchievementDot>());
        Follow(run, "achievements");
        var screen = Assert.IsType<MenuAchivement>(Top);
        Press(run, Key.Right);
        Assert.Equal(WordResources.Format("achievement_headshot", 20), screen.descLabel.Shown);
        int gems = Profile.Gold;
        DoubleClick(run, "rewardButtonObj");
        Accept(run);
        Assert.Equal((gems + GemsOf(1), WordResources.GetWord("reward_taken")), (Profile.Gold, screen.progLabel.Text));
        Press(run, Key.Left);
        Press(run, Key.Enter);
        run.Play(1);
        Accept(run);
        Press(run, Key.Enter);
        Assert.Equal(gems + GemsOf(0) + GemsOf(1), Profile.Gold);
        Assert.Equal([1, 1, 0], Profile.achivRewardState[..3]);
        Press(run, Key.Escape);
        Assert.False(IsMarked<AchievementDot>());
    }
}
