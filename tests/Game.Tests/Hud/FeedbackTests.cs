using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

public sealed class FeedbackTests
{
    [Fact]
    public void A_medal_leaves_the_health_of_those_free_whom_the_hero_protects()
    {
        using var run = new MissionRun(Script.Item("ZombieTargetPerson", at: "14,0,0") + Script.LongWait);
        run.Play(1);
        var mark = Scene.All<TargetHealthBar>().Single().Owner.Position;
        GameMenuKillSpecialEffect.Show(mark, "polluter");
        var medal = Scene.All<GameMenuKillSpecialEffect>().Single().Owner.LocalPosition;
        Assert.InRange(medal.Y - UICamera.Project(run.Rig.sceneCamera, mark).Y, 90, 110);
    }

    [Fact]
    public void Beside_a_mark_below_the_goal_a_medal_has_room()
    {
        using var run = new MissionRun(Script.Item("ZombieTargetPerson", at: "3,0,-0.6") + Script.LongWait);
        run.Play(1);
        var mark = UICamera.Project(run.Rig.sceneCamera, Scene.All<TargetHealthBar>().Single().Owner.Position);
        GameMenuContinuousKillEffect.Show(3);
        var medal = Scene.All<GameMenuContinuousKillEffect>().Single().Owner.LocalPosition;
        Assert.InRange(mark.X, 50, 250);
        Assert.InRange(mark.Y, 80, 600);
        Assert.InRange(medal.Y, 0, 175);
        Assert.True(Math.Abs(medal.X - mark.X) >= 115, $"{medal} lies on {mark}");
    }

    [Fact]
    public void The_points_of_quick_hits_stand_side_by_side_below_the_goal()
    {
        using var run = new MissionRun();
        for (int hit = 0; hit < 40; hit++)
        {
            // A hit close by, whose points would rise above the window.
            if (hit % 4 == 0) GameMenuGetScoreEffect.Show(new Vector3(4, 8, 0), 14);
            else if (hit % 4 == 2) GameMenuGetScoreEffect.Show(14);
            run.Play(0.1f);
            Vector2[] shown = [.. Scene.All<GameMenuGetScoreEffect>().Select(popUp => popUp.label.Center)];
            Assert.All(shown, place => Assert.InRange(place.Y, -UICamera.Height / 2 + 60, 220));
            var pairs = shown.SelectMany((one, i) => shown.Skip(i + 1), (one, other) => Vector2.Abs(one - other));
            Assert.All(pairs, gap => Assert.True(gap.X > 50 || gap.Y > 35, $"{gap}"));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lost_health_shows_in_the_bar_and_at_the_edge_of_any_window(bool tonedDown)
    {
        using var run = new MissionRun(beforeLoading: () => Profile.isRiverCrab = tonedDown);
        Screen.Resize(2560, 1080);
        run.Hero.Hit(63, isRight: false);
        run.Play(0.5f);

        var bar = Hud.Owner.GetBelow<GameMenuHeroBloodView>()!;
        Assert.Equal("37%", bar.hpLabel.Text);
        Assert.InRange(bar.bottomFillSprite.FillAmount, 0.6f, 0.9f);
        var edge = Assert.Single(Hud.Owner.GetAllBelow<Image>(), image => image is { Texture.Name: "blood_edge", IsRunning: true });
        Assert.InRange(edge.Alpha, 0.42f, 0.631f);
        Assert.True(edge.Size.X > UICamera.Width);
        Assert.Equal(tonedDown, edge.Color.G > edge.Color.R);
    }

    [Fact]
    public void Pop_ups_pay_once_and_clear_themselves_away_in_a_pause_too()
    {
        using var run = new MissionRun();
        var before = (Profile.Cash, run.Weapon.currentBullet);
        GameMenuContinuousKillEffect.Show(10);
        GameMenuAddCoinEffect.Show(3000, isAdd: true);
        GameMenuAddCoinEffect.Show(15, isAdd: false);
        GameMenuAddBulletEffect.Show(12, isAdd: true);
        GameMenuGetScoreEffect.Show(new Vector3(10, 3, 0), -20);
        GameMenuHeadshotEffect.Show();
        run.Tap(Key.Escape);
        run.Play(0.4f);
        Assert.Equal(10 + 20 + 2, Scene.All<GameUIGoldBoomEffectItem>().Count);
        Assert.Equal("[ff0000]-20", Scene.All<GameMenuGetScoreEffect>()[0].label.Text);

        run.Play(2);
        Assert.Empty(Hud.effect2PanelTrans.Children);
        Assert.Equal((before.Cash + 3000, before.currentBullet + 12), (Profile.Cash, run.Weapon.currentBullet));
        Assert.Equal((1, 10), (Profile.mercilessKillCount, GameMenuContinuousKillEffect.cashReward));
    }

    [Fact]
    public void A_medal_takes_the_place_of_the_last_one()
    {
        using var run = new MissionRun();
        GameMenuContinuousKillEffect.Show(3);
        run.Play(0.5f);
        GameMenuContinuousKillEffect.Show(5);
        run.Play(0.1f);
        Assert.Equal(5, Assert.Single(Scene.All<GameMenuContinuousKillEffect>()).killCount);
    }

    [Fact]
    public void Pop_ups_over_a_point_of_the_level_stand_where_the_hero_sees_it()
    {
        using var run = new MissionRun(goal: Script.Goal(StgType.TKill, 9, "fat"));
        Vector3 left = new(20, 3.3f, 5), right = new(20, 3.3f, -5);
        GameMenuTextEffect.Show(left, "here");
        GameMenuContinuousKillEffect.Show(right, 3);
        Assert.False(GameMenuModeKillEffect.Show(left, "walker"));
        Assert.True(GameMenuModeKillEffect.Show(left, "fatguy"));
        run.Step();
        var text = Assert.Single(Scene.All<GameMenuTextEffect>());
        var medal = Assert.Single(Scene.All<GameMenuContinuousKillEffect>());
        Assert.Equal(-text.Owner.LocalPosition.X, medal.Owner.LocalPosition.X, 2f);
        Assert.InRange(text.Owner.LocalPosition.X, -250, -150);
        Assert.Equal((3, 0, 0), (StgZombieBornDealer.actScore, Profile.trebleKillCount, GameMenuContinuousKillEffect.cashReward));
        run.Until(() => Hud.gameInfomation.descLabel.Text == "1/9", within: 5);
    }

    [Fact]
    public void Ten_labels_of_collected_things_are_used_in_turn()
    {
        using var run = new MissionRun();
        for (int i = 0; i < 12; i++)
            GameItemGotEffect.Show("gamemenu_cash", $"+{i}", new(20, 2, i));
        Assert.Equal(10, Scene.All<GameItemGotEffect>().Count);
        run.Play(2);
        Assert.Empty(Scene.All<GameItemGotEffect>());
        GameItemGotEffect.Show("gamemenu_cash", "+1", new(20, 2, 0));
        Assert.Equal("+1", Assert.Single(Scene.All<GameItemGotEffect>()).label.Text);
    }
}
