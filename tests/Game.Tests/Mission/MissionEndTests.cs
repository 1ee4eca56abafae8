using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>A mission ends once, whatever happens in its last second.</summary>
public sealed class MissionEndTests
{
    static bool ResultShows => GameMenu.INSTANCE!.endMenu.Rewards != null;

    [Fact]
    public void Asking_for_the_win_in_every_step_does_not_put_it_off()
    {
        using var run = new MissionRun();
        float seconds = run.Until(() =>
        {
            run.Hero.MissionCompleted();
            return run.Hero.isLoaded;
        });
        Assert.Equal(1, seconds, 0.05);
        run.Hero.MissionFailed();
        run.Hero.Hit(1000, isRight: true);
        Assert.Equal(1, run.Until(() => ResultShows), 0.05);
        Assert.Equal((true, 100), (Constants.IsMissionComplete, run.Hero.hp));
    }

    [Fact]
    public void A_goal_shortens_the_countdown_that_the_end_of_the_script_has_begun()
    {
        using var run = new MissionRun(events: "");
        run.Hero.MissionCompleted();
        Assert.True(run.PlayToEnd(within: 1.05f));
    }

    [Fact]
    public void While_he_falls_no_event_starts_none_acts_and_nothing_heals_him()
    {
        string waiting = Item("DmgReduceSetter", "2", blocks: false, delay: 1.1f) + Item("EventDelay", "1.1");
        using var run = new MissionRun(Item("ItemBox", "1,blood,100", "14,0,0") + waiting + LongWait);
        run.Until(() => Time.InScene > 1);
        int reached = run.Hero.eventIndex;
        run.Hero.Hit(1000, isRight: true);
        Scene.All<GameItemItemBox>()[0].Hit(5, 0, Vector3.UnitX, Vector3.Zero, isHitByBullet: false);

        Assert.False(run.PlayToEnd());
        Assert.True(Time.InScene > 1.5f);
        Assert.Equal((reached, 1, 0), (run.Hero.eventIndex, StgZombieBornDealer.hpMul, run.Hero.hp));
    }

    [Fact]
    public void A_killing_blow_during_the_countdown_loses_in_slow_motion_and_no_event_acts_any_more()
    {
        using var run = new MissionRun(Move("20,0,0", blocks: false, delay: 1.2f) + Zombies(Wave("60,0,0"), delay: 1.2f));
        run.Hero.MissionCompleted();
        run.Hero.Hit(150, isRight: false);
        run.Play(1.9f);
        Assert.Equal((0, 0.01f, false), (run.Hero.hp, Time.Speed, run.Hero.isLoaded));
        Assert.Equal(2.1, run.Until(() => ResultShows), 0.1);
        run.Play(3);
        Assert.Equal((false, 1), (Constants.IsMissionComplete, Time.Speed));
        Assert.True(run.Hero.Owner.Position.Length() < 0.5f);
        Assert.Empty(StgZombieBornDealer.zombies);
    }

    [Theory]
    [InlineData("GameWin", true)]
    [InlineData("MissionFailed", false)]
    public void Countdowns_stand_still_in_a_pause(string prop, bool isWon)
    {
        using var run = new MissionRun(Item(prop, blocks: false, delay: 2) + LongWait);
        run.Until(() => Scene.Find(prop) != null);
        run.Tap(Key.Escape);
        run.Play(10);
        Assert.Equal((true, false), (Time.Stopped, run.Hero.isLoaded));
        run.Tap(Key.Escape);
        Assert.Equal(isWon, run.PlayToEnd(within: 3));
    }

    [Theory]
    [InlineData(0, 5, 50)]
    [InlineData(20, 50, 95)]
    public void The_damage_divisor_is_kept_within_bounds(float divisor, float damage, float left)
    {
        using var run = new MissionRun();
        run.Hero.heroHPScale = divisor;
        run.Hero.Hit(damage, isRight: true);
        Assert.Equal(left, run.Hero.hp, 0.01);
    }

    [Fact]
    public void In_the_tutorial_he_neither_dies_nor_runs_dry()
    {
        using var run = new MissionRun(beforeLoading: () => Constants.isTutorial = true);
        run.Hero.Hit(135, isRight: true);
        Input.Post(InputEvent.Down(Key.MouseLeft));
        run.Play(90);
        Assert.Equal((0, true), (run.Hero.hp, run.Hero.IsPlaying));
        Assert.InRange(run.Weapon.currentBullet, 6, 36);
        run.Hero.MissionCompleted();
        Assert.True(run.PlayToEnd());
    }

    [Theory]
    [InlineData("fat，2", 2)]
    [InlineData(",3", 3)]
    [InlineData("fat", 3)]
    public void A_kill_counter_wins_at_its_number(string text, int kills)
    {
        string fatMen = Wave("70,0,0", count: 5, type: 6, behaviour: Fight.FatWalker, range: 3);
        using var run = new MissionRun(Item("CountNumber", text) + Zombies(fatMen));
        for (int killed = 0; killed < kills; killed++)
        {
            Assert.Equal((false, $"{killed}/{kills}"), (run.Hero.isLoaded, GameMenu.INSTANCE!.gameInfomation.descLabel.Text));
            StgZombieBornDealer.zombies[0].Kill();
            run.Play(3);
        }
        Assert.True(run.PlayToEnd(within: 0));
    }

    [Theory]
    [InlineData("5", 5)]
    [InlineData("0", 15)]
    [InlineData("soon", 15)]
    public void A_time_counter_wins_when_it_has_run_out(string text, float seconds)
    {
        using var run = new MissionRun(Item("CountTime", text, delay: 1) + LongWait);
        run.Until(() => Scene.Find("CountTime") != null);
        run.Step();
        Assert.Equal(CommonTools.FormatTime((int)seconds - 1), GameMenu.INSTANCE!.gameInfomation.descLabel.Text);
        Assert.Equal(seconds + 1, run.Until(() => run.Hero.isLoaded), 0.1);
    }
}
