using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class GoalTests
{
    static readonly string ThreeWalkers =
        Script.Zombies(Script.Wave("22,0,0", count: 3, gap: 2), blocks: false) + Script.LongWait;

    static GameMenuInformation Goal => Hud.gameInfomation;

    [Fact]
    public void A_time_goal_stands_still_in_a_pause_warns_and_wins()
    {
        using var run = new MissionRun(goal: Script.Goal(StgType.TTime, 65));
        run.Play(0.5f);
        run.Tap(Key.Escape);
        run.Play(100);
        Assert.Equal(("01:04", false), (Goal.descLabel.Text, Goal.fireObj.Active));

        run.Tap(Key.Escape);
        Assert.InRange(run.Until(() => Goal.fireObj.Active, within: 60), 49, 50);
        Assert.InRange(run.Until(() => run.Hero.isLoaded), 15.9f, 16.1f);
        Assert.True(Constants.IsMissionComplete);
    }

    [Theory]
    [InlineData(StgType.TKill)]
    [InlineData(StgType.THeadshot)]
    public void A_counted_goal_is_won_when_its_last_mark_has_landed(StgType type)
    {
        using var run = new MissionRun(ThreeWalkers, Script.Goal(type, 2));
        run.ShootHeadsUntil(() => StgZombieBornDealer.normalHeadshotCount == 1);
        Assert.Equal("0/2", Goal.descLabel.Text);
        run.ShootHeadsUntil(() => StgZombieBornDealer.normalHeadshotCount == 2);
        Assert.True(run.PlayToEnd(within: 2.2f));
        Assert.Equal("2/2", Goal.descLabel.Text);
    }

    [Theory]
    [InlineData(CMissionName.MainLine, false)]
    [InlineData(CMissionName.WeaponLearn, true)]
    [InlineData(CMissionName.ACTIVITY, true)]
    public void The_score_is_shown_where_it_is_played_for(CMissionName kind, bool isShown)
    {
        using var run = new MissionRun(Script.LongWait);
        GameStgLoader.missionName = kind;
        Goal.SetStageHead(run.Hero.stgData.dataHead);
        StgZombieBornDealer.actScore = 40;
        run.Play(0.1f);
        string text = isShown ? $"{WordResources.GetWord("29022")} 40" : "";
        Assert.Equal((isShown, text), (Goal.scoreBack.Active, Goal.scoreLabel.Text));
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void Its_mark_lands_on_the_counter_in_any_window(int width, int height)
    {
        using var run = new MissionRun(goal: Script.Goal(StgType.TKill, 20));
        Screen.Resize(width, height);
        GameMenuModeKillEffect.Show("zombie");
        var mark = Assert.Single(Scene.All<GameMenuModeKillEffect>()).Owner;
        var landing = Vector3.Zero;
        run.Until(() =>
        {
            if (!mark.IsDestroyed) landing = mark.Position;
            return Goal.current == 1;
        });
        var counter = Goal.countBack.Require<Sprite>();
        Assert.True(counter.Rect.Contains(counter.Owner.ToLocal(landing).AsVector2()), $"{landing}");
    }

    [Fact]
    public void A_kill_counts_at_once_when_the_mark_is_missing()
    {
        var noMark = ("Prefabs/UI/GameModeKillEffect.xml", "<Object/>");
        using var run = new MissionRun(ThreeWalkers, Script.Goal(StgType.TKill, 1), files: noMark);
        run.ShootHeadsUntil(() => StgZombieBornDealer.normalKillCount == 1);
        Assert.True(run.PlayToEnd(within: 1.1f));
    }

    [Fact]
    public void Only_the_wanted_kind_counts_and_the_last_third_is_marked()
    {
        using var run = new MissionRun(goal: Script.Goal(StgType.TKill, 20, special: "fat"));
        Assert.False(GameMenuModeKillEffect.Show("nurse"));
        Assert.False(GameMenuModeHeadshotEffect.Show());
        for (int kills = 1; kills <= 13; kills++)
        {
            Assert.False(Goal.fireObj.Active);
            GameMenuModeKillEffect.Show("zombie_fat_2");
            run.Play(1.2f);
        }
        Assert.Equal(("13/20", true), (Goal.descLabel.Text, Goal.fireObj.Active));
    }
}
