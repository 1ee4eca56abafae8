using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class ScoreTargetTests
{
    const string Ahead = "14,0,0";

    static void Hit(GameItemInteractive item, float damage = 1) =>
        item.Hit(damage, 0, Vector3.UnitX, item.Owner.Position, isHitByBullet: true);

    static GameItemTargetCollider Zone(string name) => Scene.Find(name)!.Require<GameItemTargetCollider>();

    [Theory]
    [InlineData(3, 0.5f, 36)]
    [InlineData(4, 1.1f, 40)]
    [InlineData(10, 0.2f, 136)]
    [InlineData(13, 0.2f, 172)]
    public void Bottles_broken_in_quick_succession_earn_more(int count, float gap, int score)
    {
        using var run = new MissionRun(string.Concat(Enumerable.Repeat(Item("WineBottle", "", Ahead), count)) + LongWait);
        foreach (var bottle in Scene.All<GameItemWineBottle>().ToArray())
        {
            for (int pellet = 0; pellet < 3; pellet++) Hit(bottle);
            run.Play(gap);
        }
        Assert.Equal(score, StgZombieBornDealer.actScore);
    }

    [Fact]
    public void A_red_stone_costs_points_but_never_more_than_there_are()
    {
        using var run = new MissionRun(Item("Stone", "99,1", Ahead) + Item("StoneRed", "99,1", "14,0,3") + LongWait);
        foreach (var stone in Scene.All<GameItemOneBrick>().OrderByDescending(stone => stone.score).ToArray())
        {
            for (int pellet = 0; pellet < 3; pellet++) Hit(stone);
            Assert.Equal(Math.Max(0, stone.score), StgZombieBornDealer.actScore);
        }
        Assert.Equal("[ff0000]-20", Scene.All<GameMenuGetScoreEffect>()[^1].label.Text);
    }

    [Fact]
    public void A_stone_is_gone_at_the_end_of_its_way_without_points()
    {
        using var run = new MissionRun(Item("Stone", "4,2", Ahead) + LongWait);
        var stone = Scene.All<GameItemOneBrick>()[0];
        run.Until(() => stone.IsDestroyed, within: 2.1f);
        Assert.Equal(0, StgZombieBornDealer.actScore);
        Assert.Equal(4, stone.Owner.Position.Z, 0.1f);
    }

    [Fact]
    public void The_script_waits_until_a_target_is_shot_down_and_a_head_counts_double()
    {
        using var run = new MissionRun(Item("RangeTarget", "100", Ahead) + Item("GameWin"));
        run.Play(2);
        Hit(Zone("chest"), 60);
        Hit(Zone("head"), 19);
        Assert.False(run.Hero.IsWinning);
        for (int pellet = 0; pellet < 3; pellet++) Hit(Zone("head"), 30);
        Assert.Equal(20, StgZombieBornDealer.actScore);
        run.Until(() => run.Hero.IsWinning && Scene.Find("RangeTarget") == null, within: 1);
    }

    [Fact]
    public void A_target_without_zones_does_not_hold_the_script()
    {
        const string Bare = """
            <Object active="false"> <GameItemTarget rotTweener="board"/> <TweenRotation name="board" on="false"/> </Object>
            """;
        using var run = new MissionRun(Item("Bare") + Item("GameWin"), files: ("Prefabs/Item/Bare.xml", Bare));
        run.Until(() => run.Hero.IsWinning, within: 1);
        Assert.Contains("no zones", Assert.Single(run.Warnings));
        run.Warnings.Clear();
    }

    [Theory]
    [InlineData(false, 0, 2.7)]
    [InlineData(true, 25, 0)]
    public void A_disc_ends_its_event_when_its_time_is_up_or_it_is_shot_down(bool isShot, int score, double seconds)
    {
        using var run = new MissionRun(Item("RangeDisc", "3", Ahead) + Item("GameWin"));
        run.Play(0.9f);
        if (isShot) Hit(Zone("middle"));
        Assert.Equal(seconds, run.Until(() => run.Hero.IsWinning), 0.2);
        Assert.Equal(score, StgZombieBornDealer.actScore);
        run.Until(() => Scene.Find("RangeDisc") == null, within: 1);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 7)]
    public void A_hen_survives_at_exactly_0_and_scores_only_in_its_trial(int isCapMission, int score)
    {
        using var run = new MissionRun(Item("Chicken", "60,0,0,5,10,7,1", Ahead) + LongWait);
        GameStgLoader.isCapMission = isCapMission;
        var hen = Scene.All<ChickenRun>()[0];
        Hit(hen, 10);
        Assert.False(hen.isDead);
        for (int pellet = 0; pellet < 3; pellet++) Hit(hen);
        Assert.Equal((true, 1, score), (hen.isDead, StgZombieBornDealer.normalKillCount, StgZombieBornDealer.actScore));
        Assert.True(Scene.Find("feathers")!.Active);
    }

    [Theory]
    [InlineData("30,0,0,8,1,7,1", "30,0,0")]
    [InlineData("30,0,0,8,1,7,0", "30,0,0")]
    [InlineData("30,0,300,8,1,7,-2", null)]
    public void A_hen_leaves_where_it_arrives_or_can_go_no_further(string text, string? end)
    {
        using var run = new MissionRun(Item("Chicken", text, Ahead) + LongWait);
        var hen = Scene.All<ChickenRun>()[0];
        Assert.Equal(1, hen.Owner.LocalScale.X);
        run.Until(() => hen.IsDestroyed, within: 12);
        Assert.Equal(0, StgZombieBornDealer.actScore);
        if (end != null) Assert.InRange(hen.Owner.Position.X, 26.5f, 27.5f);
    }
}
