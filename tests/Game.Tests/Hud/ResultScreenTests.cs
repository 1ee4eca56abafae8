using static Linxi.Game.CMissionName;

namespace Linxi.Game.Tests;

public sealed class ResultScreenTests : IDisposable
{
    static readonly MissionResult Won =
        new() { IsWon = true, Reward = 30, BaseReward = 100, Kills = 40, Headshots = 9, Score = 250 };

    readonly SavedGame game = new SavedGame(("Scenes/_gameUnloader.xml", "<Scene/>")).Start();
    readonly GameMenuEnd screen;

    public ResultScreenTests()
    {
        var hud = new SceneObject("hud");
        hud.Add<UICamera>();
        screen = PrefabResources.Get("UI/GameMenuEnd")!.Copy(hud).Require<GameMenuEnd>();
    }

    string Lines => string.Join(", ", screen.Owner.GetAllBelow<TweenLabelNumber>()
        .Where(line => line.Owner.ActiveInScene).Select(line => line.cachedLabel.Text));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(MainLine, true, "", "30 c, 8 c, 3 c, 41 c")]
    [InlineData(MainLine, false, "", "0 c, 8 c, 3 c, 11 c")]
    [InlineData(Sniper, true, "", "30 v, 200 c, 90 c, 30 v + 290 c")]
    [InlineData(Sniper, false, "", "0 v, 200 c, 90 c, 0 v + 290 c")]
    [InlineData(WeaponLearn, true, "caps", "30 m, 250 c, 0 c, 30 m + 250 c")]
    [InlineData(ACTIVITY, false, "", "0 s, 250 s, 0 s, 250 s")]
    [InlineData(MainLine, true, "downloadable", "30 g + 1 v, 0 g, 0 g, 30 g + 1 v")]
    public void Each_line_ends_at_its_amount_in_its_currency(CMissionName kind, bool isWon, string special, string lines)
    {
        screen.Show(Won with { Kind = kind, IsWon = isWon, IsCapMission = special == "caps", IsDlc = special == "downloadable" });
        game.Run.Play(2);
        Assert.Equal(lines, Lines);
        Assert.Equal(isWon || kind == ACTIVITY, screen.succeedObj.IsRunning);
    }

    [Theory]
    [InlineData(MainLine, "result_kill", "× 40")]
    [InlineData(WeaponLearn, "29022", "250")]
    [InlineData(ACTIVITY, "29022", "275", 1.1f)]
    public void It_counts_kills_or_the_score_that_was_played_for(
        CMissionName kind, string caption, string count, float factor = 1)
    {
        screen.Show(Won with { Kind = kind, ScoreFactor = factor });
        game.Run.Play(1);
        var lines = screen.succeedObj.rewardLines;
        Assert.Equal((caption, count), (lines.killsCaption.Word, lines.killsLabel.Text));
    }

    [Fact]
    public void A_second_opening_neither_pays_again_nor_turns_a_win_into_a_loss()
    {
        screen.Show(Won);
        game.Run.Play(1);
        screen.Show(Won with { IsWon = false });
        game.Run.Play(1);
        Assert.Equal((841, 40, false), (Profile.Cash, Profile.killCount, screen.failedObj.IsRunning));
    }

    [Fact]
    public void A_game_killed_before_the_panel_shows_has_the_coins_and_the_progress()
    {
        screen.Show(Won);
        game.Start(game.OnDisk);
        Assert.Equal((841, 40, 1), (Profile.Cash, Profile.killCount, ProfileStgData.GetStgData(0).mainMissionIndex));
        Assert.Equal([0], ProfileStgData.firstPassList);
    }

    [Fact]
    public void The_write_before_the_settlement_holds_nothing_of_it()
    {
        game.Run.Step();
        screen.Show(Won);

        game.Start(game.Backup);
        Assert.Equal((800, 0, 0), (Profile.Cash, Profile.killCount, ProfileStgData.GetStgData(0).mainMissionIndex));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void Continue_comes_after_three_seconds_and_leaves_once_though_time_stands_still(Key key)
    {
        Time.Scale = 0;
        screen.Show(Won);
        game.Run.Play(2.9f);
        game.Run.Tap(key);
        Assert.False(screen.overlayTweener.IsRunning);

        game.Run.Play(0.4f);
        game.Run.Tap(key);
        game.Run.Play(0.3f);
        game.Run.Tap(key);
        game.Run.Until(() => Scene.Name == "_gameUnloader", within: 0.2f);
    }
}
